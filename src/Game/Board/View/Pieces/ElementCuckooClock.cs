/*
 * Maps hit points to the clock's state: 2 is closed, 1 is open and 0 is gone. OnHPChange plays the
 * animation for the new state, starts the elimination effect and schedules an update for when the
 * animation's time is over.
 */
namespace orvel.game;

/// <summary>
/// A cuckoo clock. A hit opens its doors, the next one takes it away, and between moves the doors may close again.
/// </summary>
public sealed class ElementCuckooClock : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.CuckooClock);

    protected override bool needToPlayStillAfterClick => true;

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_COLLECTION, "show", "flying", Delay: 0.23f, Hold: 0.7f, HasBurst: true,
        Trail: CollectFlight.Sparks);

    /// <summary>
    /// Only a dead clock bursts; for opening and closing this is null.
    /// </summary>
    public override Burst? BurstOf(ElementModel piece) =>
        piece.isDead ? new("Effects/Particle/CuckooClock/CuckooClock_eliminate", 1.5f, Delay: 0.18f) : null;

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.PlaySoundCuckoo(piece.hp switch
    {
        0 => SoundManager.CuckooSoundType.Clear,
        1 => SoundManager.CuckooSoundType.Open,
        _ => SoundManager.CuckooSoundType.Close,
    });

    public override void OnHPChange()
    {
        // Hit points may rise as well as fall, since the doors can close again, so any difference
        // counts.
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
        // A click must not cut off the doors while they open.
        if (CurrentAnim != "open") ShowAnim("click");
    }

    /// <summary>
    /// At 0 no skin is named.
    /// </summary>
    protected override string? SkinOf(ElementModel piece) => piece.hp switch { 2 => "close_2", 1 => "open_1", _ => null };
}
