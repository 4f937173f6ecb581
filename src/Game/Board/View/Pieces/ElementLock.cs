namespace orvel.game;

/// <summary>A lock that opens for one colour. It lies over the chain between locks.</summary>
public sealed class ElementLock : Element
{
    protected override float ElimTime => 0.6f;

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.Locks);

    public override Burst BurstOf(ElementModel piece) => new("game/particles/cake_break", 1.4f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimTeaCup();

    public override void ShowClickAnim() => ShowAnim("click");

    protected override string SkinOf(ElementModel piece) => "ColorLock_" + (int)piece.color;
}
