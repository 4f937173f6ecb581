namespace Stage;

/// <summary>The curves of one file, by name: the x, y, scale and others of a flight, for example.</summary>
public sealed class CurveSet(IReadOnlyDictionary<string, Curve> curves)
{
    /// <summary>The curve of this name; one without keys where the file has none.</summary>
    public Curve this[string name] => curves.GetValueOrDefault(name, Curve.None);

    /// <summary>
    /// Reads an object of curves. A curve is a number, or a list of keys: [time, value] goes there smoothly,
    /// [time, value, "outBack"] by a named ease, [time, value, in, out] with given slopes.
    /// </summary>
    public static CurveSet Read(DataNode node) =>
        new(node.Members.ToDictionary(member => member.Key, member => CurveReader.Read(member.Value)));
}
