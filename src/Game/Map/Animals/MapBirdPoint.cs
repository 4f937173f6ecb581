namespace orvel.game;

/// <summary>A perch. Where it has a radius, birds land anywhere in it and hop about.</summary>
public sealed class MapBirdPoint : MapAnimalPoint
{
    public IReadOnlyList<BirdType> targetBirdTypes { get; init; } = MapAnimalArea.defaultBirdTypes;

    /// <summary>World units along the floor's x and z.</summary>
    public Vector2 maxRadius { get; init; }

    public Vector2 minRadius { get; init; }

    public bool Jumpable => maxRadius != Vector2.Zero;

    public override Vector3 GetRandomPosition() =>
        Jumpable
            ? Ahead(World.Chance.Float(minRadius.X, maxRadius.X), World.Chance.Float(minRadius.Y, maxRadius.Y))
            : Object.Position;
}
