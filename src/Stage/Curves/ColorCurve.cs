namespace Stage;

/// <summary>A colour that changes over time from key to key.</summary>
public sealed class ColorCurve(params (float Time, Color Color)[] keys)
{
    public static ColorCurve White { get; } = new((0, Color.White));

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    public Color At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Color;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time >= keys[i].Time) continue;
            var from = keys[i - 1];
            var to = keys[i];
            return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
        }

        return keys[^1].Color;
    }

    /// <summary>Reads a colour "#ff8a7a" or a list of keys [time, "#ff8a7a"].</summary>
    public static ColorCurve Read(DataNode node)
    {
        if (node.IsText) return new((0, ReadColor(node)));
        if (node.Items.Count == 0) throw node.Error("At least one key [time, \"#colour\"] is expected here.");
        return new([.. node.Items.Select(key => key.Items is [var time, var color]
            ? (time.Number, ReadColor(color))
            : throw key.Error("A key is [time, \"#colour\"]."))]);
    }

    public static Color ReadColor(DataNode node)
    {
        try
        {
            return Color.Hex(node.Text);
        }
        catch (FormatException error)
        {
            throw node.Error(error.Message);
        }
    }
}
