namespace orvel.game;

/// <summary>
/// A cuckoo clock. A hit opens its doors, the next one takes it away, and between moves the doors may close again.
/// </summary>
public sealed class ElementCuckooClock : Element
{
    public override void OnHPChange()
    {
        if (element is not { } clock || clock.hp == clock.lastHp) return;
        var (name, seconds) = clock.hp switch
        {
            2 => ("close", 0.767f),
            1 => ("open", 1.333f),
            _ => ("eliminate", 0.5f),
        };
        ShowAnim(name);
        grid?.scene?.effects.PlayElimElementEffect(this);
        UpdateLater(seconds);
    }

    public override void ShowClickAnim()
    {
        if (CurrentAnim != "open") base.ShowClickAnim();
    }

    protected override string? SkinOf(ElementModel piece) => piece.hp switch { 2 => "close_2", 1 => "open_1", _ => null };
}
