namespace orvel.game;

/// <summary>Puts its actor somewhere on the ground near a place.</summary>
public sealed class SetCircleRandomPositionEvent : TimelineItem
{
    public Stance at { get; set; }

    /// <summary>In world units.</summary>
    public float radius { get; set; }

    /// <summary>True counts the place from the actor's parent.</summary>
    public bool localPos { get; set; }

    public override void Trigger()
    {
        if (!Actor.Exists()) return;
        var (sin, cos) = MathF.SinCos(World.Chance.Float(-1, 1) * MathF.PI);
        var place = at.Place + (new Vector2(sin, cos) * World.Chance.Float(0, radius) / Ground.Metre);
        if (Actor.GetComponent<Walker>() is { } walker) walker.Place = place;
        else if (localPos) Actor.LocalPosition = Ground.At(place.X, place.Y);
        else Actor.Position = Ground.At(place.X, place.Y);
    }
}
