namespace Stage;

/// <summary>Reads curves as people write them: lists of keys, each with a time, a value and, if wanted, the way there.</summary>
public static class CurveReader
{
    /// <summary>A number, or keys [time, value], [time, value, "ease"] or [time, value, slope in, slope out].</summary>
    public static Curve Read(DataNode node) => node.IsNumber ? Curve.Always(node.Number) : Join(node, ReadKey);

    /// <summary>Two curves from keys [time, x, y] or [time, both], each with an ease at the end if wanted.</summary>
    public static (Curve X, Curve Y) ReadPair(DataNode node) =>
        (Join(node, key => ReadPairKey(key, 1)), Join(node, key => ReadPairKey(key, 2)));

    /// <summary>An ease by its name, such as "outBack".</summary>
    public static Ease ReadEase(DataNode node) =>
        Enum.TryParse<Ease>(node.Text, true, out var ease) && char.IsLetter(node.Text[0])
            ? ease
            : throw node.Error($"No ease is called \"{node.Text}\". Known are: {string.Join(", ", Enum.GetNames<Ease>())}.");

    private static CurveKey ReadKey(DataNode node) => node.Items is [var time, var value, { IsNumber: true } before, var after]
        ? new(time.Number, value.Number, before.Number, after.Number)
        : ReadPairKey(node, 1);

    private static CurveKey ReadPairKey(DataNode node, int column)
    {
        var items = node.Items;
        Ease? by = items.Count > 2 && items[^1].IsText ? ReadEase(items[^1]) : null;
        var values = items.Count - (by == null ? 1 : 2);
        if (values is < 1 or > 2)
        {
            throw node.Error("A key is [time, value] or [time, x, y], with the name of an ease after it if wanted.");
        }
        return new(items[0].Number, items[Math.Min(column, values)].Number, float.NaN, float.NaN) { By = by };
    }

    private static Curve Join(DataNode node, Func<DataNode, CurveKey> read)
    {
        var keys = node.Items.Select(read).ToArray();
        for (var i = 1; i < keys.Length; i++)
        {
            if (keys[i].Time < keys[i - 1].Time) throw node.Items[i].Error("The keys of a curve must stand in order of time.");
        }

        for (var i = 0; i < keys.Length; i++)
        {
            if (float.IsNaN(keys[i].In)) keys[i] = Smoothed(keys, i);
        }

        return new(keys);
    }

    /// <summary>
    /// Flat at the ends and at turning points, else between the slopes around it: the curve never runs beyond its keys.
    /// </summary>
    private static CurveKey Smoothed(CurveKey[] keys, int i)
    {
        var slope = 0f;
        if (i > 0 && i < keys.Length - 1)
        {
            var before = Slope(keys[i - 1], keys[i]);
            var after = Slope(keys[i], keys[i + 1]);
            if (before * after > 0) slope = 2 * before * after / (before + after);
        }

        return keys[i] with { In = slope, Out = slope };
    }

    private static float Slope(in CurveKey from, in CurveKey to) =>
        (to.Value - from.Value) / Math.Max(to.Time - from.Time, 1e-6f);
}
