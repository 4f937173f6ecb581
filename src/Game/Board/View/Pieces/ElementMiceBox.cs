/*
 * Skin and animations depend on both the hit points of the box and the mouse state of its cell.
 * The cell is looked up at each call, so the view keeps no copy of that state.
 */
namespace orvel.game;

/// <summary>A cheese that may hide a mouse. While the mouse runs it keeps still.</summary>
public sealed class ElementMiceBox : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.MiceBox);

    public override Burst BurstOf(ElementModel piece) =>
        new("Effects/Particle/MiceBox_broken/MiceBox_broken_" + (piece.hp + 1));

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimMiceBox(piece.hp);

    public override void ShowStillAnim()
    {
        if (CellOf(element!) is not { MouseState: MouseState.MouseMoving }) ShowAnim("still");
    }

    public override void ShowClickAnim()
    {
        if (CellOf(element!) is { HasMice: true }) ShowAnim("MiceBox_click");
    }

    protected override string? SkinOf(ElementModel piece)
    {
        // There is no skin to name without a cell or while the mouse is moving.
        if (CellOf(piece) is not { MouseState: not MouseState.MouseMoving } cell) return null;
        return SkinOf(piece, cell.HasMice);
    }

    protected override string? SkinOf(ElementModel piece, bool hides)
    {
        if (piece.hp <= 0) return null;
        return $"MiceBox_{piece.hp}{(hides ? "_has" : "_none")}";
    }

    protected override float ReactToHit(ElementModel piece)
    {
        // An update still waiting from before must not come in the middle of the breaking
        // animation.
        StopUpdateLater();
        ShowAnim("MiceBox_broken_" + (piece.hp + 1));
        return 0.833f;
    }
}
