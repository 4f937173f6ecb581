namespace orvel.game;

/// <summary>A button. It loses a thread with every hit, and tugs at its neighbours when it jumps.</summary>
public sealed class ElementButton : Element
{
    protected override bool KeepsPose => true;

    public override void ShowStillAnim() => ShowAnim("still_" + model!.hp);

    public override void ShowIdleAnim() => ShowAnim("idle_" + (5 - model!.hp));

    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (Jump(0.15f * jumpHeightScale, 1.1f)) grid?.ShakeButtonLines(model!.position, toLeft);
    }

    protected override string SkinOf(ElementModel piece) => "Button_" + Math.Max(1, piece.subType);

    protected override float ReactToHit(ElementModel piece)
    {
        StopUpdateLater();
        ShowAnim($"Button_break_{piece.lastHp}_{piece.hp}");
        return 0.97f;
    }
}
