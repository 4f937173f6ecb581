namespace orvel.game;

/// <summary>
/// Takes somebody in a bow to his mark over its span. Where that lies on a thing, he stays up there until he walks or stands
/// elsewhere.
/// </summary>
public sealed class JumpEvent : TimelineItem
{
    private Vector2 _start;
    private float _startHeight;

    public Stance at { get; set; }

    /// <summary>Metres above the floor at the end.</summary>
    public float height { get; set; }

    /// <summary>Metres by which the middle of his way is higher.</summary>
    public float bow { get; set; } = 0.4f;

    private MapCharactorObject? Person => Actor.OrNull()?.GetComponent<MapCharactorObject>();

    public override void Trigger()
    {
        if (Person is not { } person) return;
        if (person.IsMovingStatus()) person.StopMoving();
        _start = person.walker.Place;
        _startHeight = Ground.FromWorld(person.Object.Position).Y / Ground.Metre;
    }

    public override void UpdateTime(float time) => Show(Duration > 0 ? Math.Clamp(time / Duration, 0, 1) : 1);

    public override void EndSpan() => Show(1);

    private void Show(float share)
    {
        if (Person is not { } person) return;
        person.Stance = at with { Place = Vector2.Lerp(_start, at.Place, share) };
        var lift = float.Lerp(_startHeight, height, share) + (bow * 4 * share * (1 - share));
        person.Object.Position += Ground.Up * (Ground.Metre * lift);
    }
}
