/*
 * The flight itself belongs to the courier base class, which this view gives a sound at the start,
 * a fade by share and an ending of its own.
 */
namespace orvel.game;

/// <summary>A key. It flies to a door and turns in its lock.</summary>
public sealed class ElementKey() : ElementCourier(new(0.5f, 0.2f), 0.15f)
{
    public override void PlayHitSound(SoundManager sounds, ElementModel piece) =>
        sounds.PlaySoundDoorAndKey(SoundManager.DoorAndKeySoundType.ClearKey);

    public override void FlyTo(ElementModel target, float seconds)
    {
        SoundManager.Instance?.PlaySoundDoorAndKey(SoundManager.DoorAndKeySoundType.ClearKey);
        base.FlyTo(target, seconds);
    }

    protected override string SkinOf(ElementModel piece) => "key_" + Math.Max(1, (int)piece.color);

    protected override void Fade(float share) => Object.SetAlpha(1 - share);

    protected override void Arrive()
    {
        // Fade lowers the alpha towards 0, so the key must be made opaque again or its last
        // animation could not be seen.
        Object.SetAlpha(1);
        ShowAnim("arrived");
        UpdateLater(1);
    }
}
