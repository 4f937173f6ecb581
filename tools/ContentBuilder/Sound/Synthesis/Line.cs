using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>A value that may change while a note sounds: a number, or a list of [second, value].</summary>
internal sealed class Line
{
    private readonly (float Time, float Value)[] _points;
    private readonly bool _isGeometric;

    private Line((float Time, float Value)[] points, bool isGeometric)
    {
        _points = points;
        _isGeometric = isGeometric;
    }

    public static Line Of(float value) => new([(0, value)], false);

    public static Line Read(DataNode? node, float otherwise) => node == null ? Of(otherwise) : Read(node, false);

    /// <param name="node">A number, or a list of [second, value].</param>
    /// <param name="isGeometric">For frequencies: equal steps are equal intervals.</param>
    public static Line Read(DataNode node, bool isGeometric)
    {
        if (!node.IsList) return new([(0, node.Number)], isGeometric);
        var points = node.Items.Select(point => (point.Items[0].Number, point.Items[1].Number)).ToArray();
        for (var i = 1; i < points.Length; i++)
        {
            if (points[i].Item1 <= points[i - 1].Item1) throw node.Error("Put the points in the order of their times.");
        }

        return new(points, isGeometric);
    }

    public float At(float time)
    {
        if (time <= _points[0].Time) return _points[0].Value;
        for (var i = 1; i < _points.Length; i++)
        {
            if (time >= _points[i].Time) continue;
            var (fromTime, from) = _points[i - 1];
            var (toTime, to) = _points[i];
            var share = (time - fromTime) / (toTime - fromTime);
            return _isGeometric ? from * MathF.Pow(to / from, share) : from + ((to - from) * share);
        }

        return _points[^1].Value;
    }
}
