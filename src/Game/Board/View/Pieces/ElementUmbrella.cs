/*
 * Shows a parasol whose open panels are animations of their own beside the main one, one for each
 * number in the model's umbrellaColorsGot. Clicks and nudges fall back to the still animation,
 * while the last hit runs on from strike into eliminate.
 */
namespace orvel.game;

/// <summary>A parasol. It opens a panel for each colour that it gets, and so never goes back to its first pose.</summary>
public sealed class ElementUmbrella : Element
{
    protected override bool KeepsPose => true;

    protected override CollectFlight WayToCounter =>
        new(EffectController.CURVE_UMBRELLA_FLY, Flying: "fly", Trail: CollectFlight.Sparks);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) =>
        sounds.PlayUmbrellaSound(SoundManager.UmbrellaSoundType.Match);

    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        base.UpdateAnimSkin(animName, loop, startTime);
        // The panels come after the base call, so that a change of animation or skin there does
        // not leave them out.
        ShowColors();
    }

    public override void ShowStillAnim() => ShowAnim("still", setUpPose: false);

    public override void ShowClickAnim()
    {
        // Only a resting parasol answers a click, so a tap cannot cut off strike or eliminate.
        if (CurrentAnim == "still") ShowAnim("click", setUpPose: false);
    }

    /// <summary>It is too heavy to jump.</summary>
    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (CurrentAnim != "affected") PlayAffectedAni();
    }

    protected override string SkinOf(ElementModel piece) => "umbrella_" + piece.subType;

    protected override float ReactToHit(ElementModel piece)
    {
        StopUpdateLater();
        ShowColors();
        ShowAnim("strike", setUpPose: false);
        // The last hit queues eliminate behind strike and reports the longer time, 3.68 in place
        // of 1.14.
        if (piece.isDead) AddAnim("eliminate", delay: 0.8f);
        return piece.isDead ? 3.68f : 1.14f;
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (play.Animation is "click" or "affected") ShowStillAnim();
    }

    private void ShowColors()
    {
        foreach (int color in element!.umbrellaColorsGot) anim?.Show($"{color}", $"{color}");
    }
}
