/*
 * Keeps the telephone's look in step with the model by polling: OnUpdate compares the wanted state
 * with the shown one, plays the change, and the end of that animation leads into the matching
 * still loop.
 */
namespace orvel.game;

/// <summary>A telephone. The one whose turn it is rings once play has begun; the others wait.</summary>
public sealed class ElementTelephone : Element
{
    private bool _isRinging;

    private bool ShouldRing =>
        grid?.model?.IsCurrentTelephone(element) == true
            && Engine.Instance.levelPlay.PlayStep is not (LevelPlayStep.None or LevelPlayStep.Start);

    public override void ShowStillAnim() => ShowAnim(_isRinging ? "still_2" : "still_1", true);

    public override void ShowClickAnim()
    {
        if (_isRinging) SoundManager.Instance?.PlaySoundTelephone(SoundManager.TelephoneSoundType.Ring);
        ShowAnim("click");
    }

    protected override void OnUpdate(float delta)
    {
        if (element is not { isDead: false } || _isRinging == ShouldRing) return;
        // The two are known to differ here, so flipping the flag brings it level with ShouldRing.
        _isRinging = !_isRinging;
        ShowAnim(_isRinging ? "strike_1" : "strike_2");
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (play.Animation is "strike_1" or "strike_2" or "click") ShowStillAnim();
    }
}
