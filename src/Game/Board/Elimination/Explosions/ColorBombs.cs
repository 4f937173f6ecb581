namespace orvel.game;

/// <summary>
/// What the colour bombs of one move know of each other: those that choose their own colour choose different ones.
/// </summary>
internal sealed class ColorBombs
{
    private readonly List<ElementColor> _exceptColors = [];

    /// <summary>
    /// The most frequent colour that is neither taken nor asked for by the level, or any if there is no such colour.
    /// </summary>
    public ElementColor PickColor(Engine engine, bool isOtherComplex)
    {
        List<ElementColor> except = [.. _exceptColors];
        foreach (var target in engine.level.targets)
        {
            if (target.type == ItemType.Element && target.color != ElementColor.None) except.Add(target.color);
        }

        var color = engine.GetMajorColor(except, isOtherComplex);
        if (color == ElementColor.None) color = engine.GetMajorColor(null, isOtherComplex);
        if (color != ElementColor.None) _exceptColors.Add(color);
        return color;
    }

    public void Free(ElementColor color) => _exceptColors.Remove(color);

    public void Reset() => _exceptColors.Clear();
}
