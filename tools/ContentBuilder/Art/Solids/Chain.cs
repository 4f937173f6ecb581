/*
 * Measures how far a point lies from a tube of straight links whose radius changes evenly from the
 * first point to the last. The constructor packs the links into vectors once, a batch of
 * Lanes.Count to each entry. Distance only reads these batches, and its answer is negative inside
 * the tube.
 */
using System.Numerics;
using Lanes = System.Numerics.Vector<float>;

namespace ContentBuilder.Art.Solids;

/// <summary>The straight links of a tube, as many side by side as the processor measures at once.</summary>
internal sealed class Chain
{
    private readonly Links[] _links;

    public Chain(Vector3[] points, float firstRadius, float lastRadius)
    {
        var count = points.Length - 1;
        _links = [.. Enumerable.Range(0, count).Chunk(Lanes.Count).Select(Gather)];

        Links Gather(int[] some)
        {
            // The tiny addend keeps a link between two equal points from dividing by 0. Of 4 links
            // from radius 2 to 6, link 1 starts at 3 and grows by 1.
            return new(
                Of(i => points[i].X), Of(i => points[i].Y), Of(i => points[i].Z),
                Of(i => Along(i).X), Of(i => Along(i).Y), Of(i => Along(i).Z), Of(i => 1 / (Along(i).LengthSquared() + 1e-12f)),
                Of(i => float.Lerp(firstRadius, lastRadius, (float)i / count)), new((lastRadius - firstRadius) / count));

            // Lanes that are left over repeat a link.
            Lanes Of(Func<int, float> value) =>
                new([.. Enumerable.Range(0, Lanes.Count).Select(lane => value(some[lane % some.Length]))]);
        }

        Vector3 Along(int i) => points[i + 1] - points[i];
    }

    public float Distance(Vector3 p)
    {
        var least = new Lanes(float.MaxValue);
        foreach (ref var link in _links.AsSpan())
        {
            Lanes x = new Lanes(p.X) - link.X, y = new Lanes(p.Y) - link.Y, z = new Lanes(p.Z) - link.Z;
            // Where along the link the nearest point lies, then held between 0 at its start and 1
            // at its end.
            var t = ((x * link.AlongX) + (y * link.AlongY) + (z * link.AlongZ)) * link.PerSquare;
            t = Vector.MinNative(Vector.MaxNative(t, Lanes.Zero), Lanes.One);
            x -= link.AlongX * t;
            y -= link.AlongY * t;
            z -= link.AlongZ * t;
            least = Vector.MinNative(least, Vector.SquareRoot((x * x) + (y * y) + (z * z)) - link.Radius - (link.Growth * t));
        }

        var distance = least[0];
        for (var lane = 1; lane < Lanes.Count; lane++) distance = float.MinNative(distance, least[lane]);
        return distance;
    }

    private readonly record struct Links(
        Lanes X, Lanes Y, Lanes Z, Lanes AlongX, Lanes AlongY, Lanes AlongZ, Lanes PerSquare, Lanes Radius, Lanes Growth);
}
