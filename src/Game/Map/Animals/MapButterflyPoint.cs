/*
 * Draws one distance between zero and the radius and passes it to Ahead twice; a negative radius
 * counts as zero.
 */
namespace orvel.game;

/// <summary>A flower.</summary>
public class MapButterflyPoint : MapAnimalPoint
{
    public const float UsualRadius = 0.3f;

    public float radius { get; init; } = UsualRadius;

    public override Vector3 GetRandomPosition()
    {
        var distance = World.Chance.Float(0, Math.Max(0, radius));
        return Ahead(distance, distance);
    }
}
