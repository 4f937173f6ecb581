using System.Numerics;

namespace Stage;

/// <summary>
/// A floor seen from above at a slant. The camera stays straight and the floor is tilted: its x runs to the upper right, its z
/// to the upper left, and its y is the height.
/// </summary>
public static class Ground
{
    /// <summary>World units in a metre of a floor plan.</summary>
    public const float Metre = 1.41421356f;

    /// <summary>Turns what is given in the floor's axes into the world's.</summary>
    public static readonly Quaternion Rotation = Quaternion.Inverse(Angles.FromEuler(new(30, 45, 0)));

    private static readonly Quaternion Back = Quaternion.Inverse(Rotation);

    /// <summary>Where a height leads in the world.</summary>
    public static Vector3 Up => ToWorld(Vector3.UnitY);

    /// <summary>From x, height and z to the world; both count in world units. Serves for directions as well.</summary>
    public static Vector3 ToWorld(Vector3 onGround) => Vector3.Transform(onGround, Rotation);

    /// <summary>From the world to x, height and z.</summary>
    public static Vector3 FromWorld(Vector3 inWorld) => Vector3.Transform(inWorld, Back);

    /// <summary>The place in the world of a point of a floor plan, which counts in metres.</summary>
    public static Vector3 At(float x, float z, float height = 0) => ToWorld(new Vector3(x, height, z) * Metre);

    /// <summary>The facing of a direction of the plan: 0 looks along z, 90 along x.</summary>
    public static float FacingOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y));

    /// <summary>One metre of the plan in the direction of a facing.</summary>
    public static Vector2 Towards(float facing)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(facing));
        return new(sin, cos);
    }

    /// <summary>The point of the floor that the camera sees at this x and y of the world.</summary>
    public static Vector3 Under(Vector2 seen) => At(seen.Y + (seen.X / 2), seen.Y - (seen.X / 2));
}
