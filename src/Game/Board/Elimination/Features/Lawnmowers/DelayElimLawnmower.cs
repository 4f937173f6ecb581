namespace orvel.game;

/// <summary>Sets a full lawnmower off as soon as its gauge shows it.</summary>
public sealed class DelayElimLawnmower(CellModel cell) : BaseCommand
{
    private readonly ElementModel mower = cell.element!;

    public override string ToString() => "DelayElimLawnmower";

    public override void Update(float deltaTime)
    {
        if (isDone || engine.World.Clock.Now < mower.readyTime) return;
        if (cell.element == mower)
        {
            mower.isInvincible = false;
            mower.hp = 1;
            engine.EliminateCell(cell, ElimSource.None);
        }

        Done();
    }
}
