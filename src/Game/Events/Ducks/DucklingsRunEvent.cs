/*
 * Moves the visitor's ducklings between their places and a half ring around them. Trigger collects
 * them and notes where they stand, UpdateTime places them for a moment of the span, and EndSpan
 * settles the final state. Without a visitor or brood the list is empty and nothing moves.
 */
namespace orvel.game;

/// <summary>The ducklings of the scene's visitor come running from all sides, or run off to hide.</summary>
public sealed class DucklingsRunEvent : TimelineItem
{
    /// <summary>World units.</summary>
    private const float Reach = 3.4f;

    /// <summary>
    /// Home is the local position at Trigger, to which each offset is added.
    /// </summary>
    private (SkeletonRenderer Duckling, Vector3 Home)[] _brood = [];

    public bool away { get; set; }

    public override void Trigger()
    {
        var brood = Timeline.Object.GetComponentInChildren<HuntVisitorEvent>()?.Visitor?.Find("Brood");
        _brood =
            [.. (brood?.GetComponentsInChildren<SkeletonRenderer>() ?? [])
                .Select(duckling => (duckling, duckling.Object.LocalPosition))];
        foreach (var (duckling, _) in _brood) duckling.Play("run", true);
        // The sound is left out when the timeline is in any state but Playing.
        if (Timeline.State == TimelineState.Playing)
        {
            SoundManager.Instance?.PlaySoundBundle(FindDucksActivityMapDucksManager.BABY_DUCK_SOUND);
        }

        UpdateTime(0);
    }

    public override void UpdateTime(float time)
    {
        // 0 is at home and 1 is out at full Reach.
        var gone = away ? time / Duration : 1 - (time / Duration);
        for (var i = 0; i < _brood.Length; i++)
        {
            var (duckling, home) = _brood[i];
            // Fans them from 0.95π to 2.05π, left to right through below; three get 0.95π, 1.5π
            // and 2.05π. The spread divides by the count less one, so it takes at least two.
            var (sin, cos) = MathF.SinCos(MathF.PI * (0.95f + (1.1f * i / (_brood.Length - 1))));
            duckling.Object.LocalPosition = home + (new Vector3(cos, sin / 2, 0) * Reach * gone);
            // They face outwards when running off and inwards when coming.
            duckling.FlipX = cos < 0 == away;
            // Opaque up to 0.8 of the way out, then fading to nothing at 1.
            duckling.Tint = Color.White.WithAlpha(Math.Clamp(5 * (1 - gone), 0, 1));
        }
    }

    public override void EndSpan()
    {
        UpdateTime(Duration);
        foreach (var (duckling, _) in _brood)
        {
            duckling.Object.SetActive(!away);
            duckling.Play("hop", true);
        }
    }
}
