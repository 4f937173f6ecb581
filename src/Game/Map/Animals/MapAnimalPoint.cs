namespace orvel.game;

/// <summary>Base of the spots at which what flies comes down.</summary>
public abstract class MapAnimalPoint : Component
{
    public abstract Vector3 GetRandomPosition();

    /// <summary>A place of the floor so far away, within a radian of its z axis.</summary>
    protected Vector3 Ahead(float alongX, float alongZ)
    {
        var (sin, cos) = MathF.SinCos(World.Chance.Float(-1, 1));
        return Object.Position + Ground.ToWorld(new(alongX * sin, 0, alongZ * cos));
    }
}
