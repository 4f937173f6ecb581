/*
 * The first Update only notes and readies what the cell holds through Begin; each later one hits
 * it once, until HitOnce reports that nothing is left or nothing changed.
 */
namespace orvel.game;

/// <summary>Clears a cell that a lawnmower drives over. Notes and colour bombs stay.</summary>
public sealed class ClearCellCmd(CellModel cell, float recieveDelayTime) : ClearingCmd(cell, ElimSource.Lawnmower)
{
    private bool _hasBegun;

    public override string ToString() => "ClearCellCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        // Renewed on each frame until the command is done, so the delay does not run out between
        // hits.
        if (recieveDelayTime > 0) engine.SetCellRecvDelayTime(Cell, recieveDelayTime);
        if (_hasBegun)
        {
            if (!HitOnce()) Done();
            return;
        }

        _hasBegun = true;
        Begin();
    }

    protected override bool Accepts(ElementModel element) =>
        !Engine.IsLeftToLawnmower(element, ElimSource.Lawnmower) && base.Accepts(element);

    protected override int HandleSpecialElement(ElementModel element)
    {
        // Set before the base call, which then treats the door as the spoon does.
        if (element.type == ElementType.Door) element.hp = 1;
        return base.HandleSpecialElement(element);
    }
}
