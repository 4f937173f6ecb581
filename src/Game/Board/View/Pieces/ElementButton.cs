/*
 * Names a button's animations and bursts by its hit points before and after a hit, while its skin
 * depends on subType alone.
 */
namespace orvel.game;

/// <summary>A button. It loses a thread with every hit, and tugs at its neighbours when it jumps.</summary>
public sealed class ElementButton : Element
{
    protected override bool KeepsPose => true;

    protected override CollectFlight WayToCounter =>
        new(Show: "show", Flying: "flying", Delay: 0.4f, Hold: 0.967f, Trail: CollectFlight.Sparks);

    public override Burst BurstOf(ElementModel piece)
    {
        // At 0 hit points lastHp decides: a fall from 3 gives 3_4_0, one from 1 gives 1_2_0.
        var loss = piece.hp switch { 2 => "3_2_0", > 0 => "4_32_1_0", _ => piece.lastHp > 2 ? "3_4_0" : "1_2_0" };
        return new("Effects/Particle/Button/Button_" + loss);
    }

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimButton();

    public override void ShowStillAnim() => ShowAnim("still_" + model!.hp);

    /// <summary>
    /// The numbers run against the hit points: 4 left plays idle_1, 1 left plays idle_4.
    /// </summary>
    public override void ShowIdleAnim() => ShowAnim("idle_" + (5 - model!.hp));

    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        // The neighbours shake only when Jump returns true.
        if (Jump(0.15f * jumpHeightScale, 1.1f)) grid?.ShakeButtonLines(model!.position, toLeft);
    }

    protected override string SkinOf(ElementModel piece) => "Button_" + Math.Max(1, piece.subType);

    protected override float ReactToHit(ElementModel piece)
    {
        // Drops an update still waiting from an earlier hit before the new break animation starts.
        StopUpdateLater();
        ShowAnim($"Button_break_{piece.lastHp}_{piece.hp}");
        return 0.97f;
    }

    protected override SceneObject? MakeFlyingView(ElementModel piece, LevelBoard scene, int index)
    {
        var flier = base.MakeFlyingView(piece, scene, index);
        // The base may return no flier; one that exists is shown without threads, as still_0.
        flier?.GetComponent<Element>()?.ShowAnim("still_0", setUpPose: false);
        return flier;
    }
}
