using System.Numerics;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>The projection and the sun, the same for everything at home.</summary>
internal static class View
{
    public static readonly Vector3 Eye = Vector3.Normalize(new(1, 1, 1 / 1.5f));
    public static readonly Vector3 Sun = Vector3.Normalize(new(-0.2f, 0.56f, 0.8f));

    public static Vector2 Project(Vector3 p) => new(p.X - p.Y, ((p.X + p.Y) / 2) - (1.5f * p.Z));

    public static Vector3 FloorAt(Vector2 screen) => new(screen.Y + (screen.X / 2), screen.Y - (screen.X / 2), 0);

    /// <summary>Where a point's shadow meets the floor, with the point's own height.</summary>
    public static Vector3 AlongSun(Vector3 p) => (p - (Sun * (p.Z / Sun.Z))) with { Z = p.Z };

    /// <summary>A point as two coordinates in a plane and its distance in front of it.</summary>
    public static Vector3 InPlane(string plane, Vector3 p) => plane switch
    {
        "top" => p,
        "side" => new(p.Y, p.Z, p.X),
        _ => new(p.X, p.Z, p.Y),
    };
}
