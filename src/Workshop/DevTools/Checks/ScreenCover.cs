namespace orvel.game;

/// <summary>What a frame costs where no graphics card helps: how many times over its triangles cover the screen.</summary>
public static class ScreenCover
{
    /// <summary>The home with its interface may cover so many screens, wherever its people and animals have got to.</summary>
    public const float AllowedAtHome = 2.55f;

    private const int Columns = 96, Rows = 54;

    /// <summary>Collects a frame, and counts the triangles over each point of a grid.</summary>
    public static float Of(DrawList list)
    {
        list.Collect();
        var hits = 0;
        foreach (var pass in list.Passes)
        {
            foreach (var batch in list.Batches.Skip(pass.FirstBatch).Take(pass.BatchCount))
            {
                Vector2 Corner(int index)
                {
                    var seen = Vector3.Transform(
                        list.Vertices[batch.FirstVertex + list.Indices[batch.FirstIndex + index]].Position, pass.ViewProjection);
                    return new((seen.X + 1) * Columns / 2, (seen.Y + 1) * Rows / 2);
                }

                for (var i = 0; i < batch.IndexCount; i += 3) hits += PointsIn(Corner(i), Corner(i + 1), Corner(i + 2));
            }
        }

        return (float)hits / (Columns * Rows);
    }

    private static int PointsIn(Vector2 a, Vector2 b, Vector2 c)
    {
        var low = Vector2.Max(Vector2.Min(a, Vector2.Min(b, c)), Vector2.Zero);
        var high = Vector2.Min(Vector2.Max(a, Vector2.Max(b, c)), new(Columns, Rows));
        var hits = 0;
        for (var x = (int)low.X + 0.501f; x < high.X; x++)
        {
            for (var y = (int)low.Y + 0.502f; y < high.Y; y++)
            {
                var point = new Vector2(x, y);
                bool IsLeftOf(Vector2 from, Vector2 to) => Vector2.Cross(to - from, point - from) > 0;
                if (IsLeftOf(a, b) == IsLeftOf(b, c) && IsLeftOf(b, c) == IsLeftOf(c, a)) hits++;
            }
        }

        return hits;
    }
}
