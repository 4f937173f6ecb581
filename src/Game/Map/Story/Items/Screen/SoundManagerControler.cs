/*
 * Notes the music volume on Trigger, applies BGVol once the time is above 0, and puts the noted
 * volume back at the end or on Reverse.
 */
namespace orvel.game;

/// <summary>Gives the music another volume for its span.</summary>
public sealed class SoundManagerControler : TimelineItem
{
    private float _originBGVol;

    public float BGVol { get; set; }

    public override void Trigger() => _originBGVol = SoundManager.Instance?.GetBGVol() ?? 0;

    public override void UpdateTime(float time) => SoundManager.Instance?.SetBGVol(time > 0 ? BGVol : _originBGVol);

    public override void EndSpan() => SoundManager.Instance?.SetBGVol(_originBGVol);

    public override void Reverse() => EndSpan();
}
