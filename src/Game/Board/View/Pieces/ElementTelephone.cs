/*
 * Every update compares what the view shows with whether this telephone should ring by the model
 * and the step of play. When they differ, OnUpdate flips the state and plays a strike, whose
 * completion leads to the still animation for the new state. Clicks and still poses read that same
 * state.
 */
namespace orvel.game;

/// <summary>A telephone. The one whose turn it is rings once play has begun; the others wait.</summary>
public sealed class ElementTelephone : Element
{
    /// <summary>Seconds from the turn of a telephone until it rings.</summary>
    private const float DelayRing = 0.2f;

    /// <summary>
    /// What is shown, which trails ShouldRing by the delay when ringing starts.
    /// </summary>
    private bool _isRinging;
    private float _waited;

    internal override ElementLook Look => new(Pool: PoolGroup.Telephone, PoolIsCounted: false);

    /// <summary>
    /// Without a grid or a model it does not ring.
    /// </summary>
    private bool ShouldRing =>
        grid?.model?.IsCurrentTelephone(element) == true
            && Engine.Instance.levelPlay.PlayStep is not (LevelPlayStep.None or LevelPlayStep.Start);

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_TELEPHONE, "show", "flying", Delay: 0.1f, Hold: 0.8f, Trail: CollectFlight.Sparks);

    public override Burst BurstOf(ElementModel piece) => new("Effects/Particle/Telephone/Telephone_eliminate", 2.7f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) =>
        sounds.PlaySoundTelephone(SoundManager.TelephoneSoundType.Clear, 0.05f);

    public override void ShowStillAnim() => ShowAnim(_isRinging ? "still_2" : "still_1", true);

    public override void ShowClickAnim()
    {
        if (_isRinging) SoundManager.Instance?.PlaySoundTelephone(SoundManager.TelephoneSoundType.Ring);
        ShowAnim("click");
    }

    /// <summary>One that is collected only makes way for the one that flies.</summary>
    protected override float ReactToHit(ElementModel piece)
    {
        // This asks whether the level still wants such pieces of this colour. Without a scene the
        // answer is no, and the plain elimination plays.
        var isWanted = grid?.scene?.level.CheckThenGetRemainNumOfTarget(ItemType.Element, (int)piece.type, piece.color) > 0;
        ShowAnim(isWanted ? "eliminate_collect" : "eliminate");
        return 0.533f;
    }

    protected override void OnUpdate(float delta)
    {
        // A dead telephone keeps its state, so no strike cuts into its elimination.
        if (element is not { isDead: false } || _isRinging == ShouldRing) return;
        _waited += delta;
        // Only the start of ringing waits; it stops in the first update after the turn has passed.
        if (!_isRinging && _waited < DelayRing) return;
        _isRinging = !_isRinging;
        _waited = 0;
        ShowAnim(_isRinging ? "strike_1" : "strike_2");
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        // The state was flipped before the strike began, so strike_1 leads to still_2 and strike_2
        // to still_1.
        if (play.Animation is "strike_1" or "strike_2" or "click") ShowStillAnim();
    }
}
