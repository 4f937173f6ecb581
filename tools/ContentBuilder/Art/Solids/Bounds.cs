/*
 * Holds an axis-aligned box round points, which can grow evenly and tell its distance.
 */
using System.Numerics;
using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

internal readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// Throws on an empty sequence, as Aggregate has no seed here.
    /// </summary>
    public static Bounds Of(IEnumerable<Vector3> points) => new(points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));

    public Bounds Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>
    /// Inside, both differences are negative and rise to 0, so the distance is 0.
    /// </summary>
    public float Distance(Vector3 p) => Vector3.MaxNative(Vector3.MaxNative(Min - p, p - Max), default).Length();

    public Vector3[] Corners() =>
    [
        Min, Min with { X = Max.X }, Min with { Y = Max.Y }, Min with { Z = Max.Z },
        Max, Max with { X = Min.X }, Max with { Y = Min.Y }, Max with { Z = Min.Z },
    ];
}
