/*
 * Converts between quaternions and angles in degrees, and turns one rotation towards another by a
 * limited step. The methods keep no state, and ToEuler brings its results into range through Wrap.
 */
using System.Numerics;

namespace Stage;

/// <summary>Turns between rotations and angles in degrees, applied in the order z, x, y.</summary>
public static class Angles
{
    private const float Radians = MathF.PI / 180;

    public static Quaternion Flat(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * Radians);

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Radians, degrees.X * Radians, degrees.Z * Radians);

    /// <summary>Every angle from 0 up to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        // Rounding can push the sine just past 1, where Asin would give NaN.
        var sinX = Math.Clamp(2 * ((q.W * q.X) - (q.Y * q.Z)), -1, 1);
        float x = MathF.Asin(sinX), y, z;
        if (MathF.Abs(sinX) < 0.99999f)
        {
            y = MathF.Atan2(2 * ((q.X * q.Z) + (q.W * q.Y)), 1 - (2 * ((q.X * q.X) + (q.Y * q.Y))));
            z = MathF.Atan2(2 * ((q.X * q.Y) + (q.W * q.Z)), 1 - (2 * ((q.X * q.X) + (q.Z * q.Z))));
        }
        else
        {
            // With x near 90 or 270, y and z turn about the same axis, so z becomes 0 and y takes
            // the whole turn.
            y = MathF.Atan2(-2 * ((q.X * q.Z) - (q.W * q.Y)), 1 - (2 * ((q.Y * q.Y) + (q.Z * q.Z))));
            z = 0;
        }

        return new(Wrap(x / Radians), Wrap(y / Radians), Wrap(z / Radians));
    }

    /// <summary>Turns by at most so many degrees, the short way round.</summary>
    public static Quaternion TurnTowards(Quaternion from, Quaternion to, float degrees)
    {
        // A quaternion and its negative are the same rotation, so Abs measures the shorter way.
        var angle = 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(from, to)))) / Radians;
        // With 90 degrees between them and a limit of 30, this goes a third of the way.
        return angle <= degrees ? to : Quaternion.Slerp(from, to, degrees / angle);
    }

    public static float Wrap(float degrees)
    {
        var wrapped = degrees % 360;
        if (wrapped < 0) wrapped += 360;
        // Adding 360 to a tiny negative such as -0.000001 rounds to exactly 360, which must become
        // 0.
        return wrapped >= 360 ? 0 : wrapped;
    }
}
