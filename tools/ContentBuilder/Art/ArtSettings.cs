using System.Numerics;
using ContentBuilder.Building;
using Stage;

namespace ContentBuilder.Art;

/// <summary>
/// What an art.json says about the pictures of its folder and those below: one atlas for all of them, their scale, and
/// pivots and borders, for all or one by one.
/// </summary>
internal sealed class ArtSettings
{
    public const string FileName = "art.json";

    private readonly Dictionary<string, DataNode> _single = [];
    private readonly DataNode? _all;

    /// <summary>Without a file, everything is as usual.</summary>
    public ArtSettings()
    {
    }

    public ArtSettings(SourceFile file, IEnumerable<string> names)
    {
        _all = file.Parse().Only("scale", "pixelsPerUnit", "pivot", "border", "trim", "alone", "sprites");
        var folder = file.Folder[(file.Folder.IndexOf('/') + 1)..];
        var known = names.ToHashSet();
        foreach (var (name, node) in _all["sprites"]?.Members ?? [])
        {
            node.Only("scale", "pixelsPerUnit", "pivot", "border", "trim");
            if (!known.Contains($"{folder}/{name}")) throw node.Error($"There is no picture {name}.svg below this folder.");
            _single[$"{folder}/{name}"] = node;
        }
    }

    /// <summary>Pictures with so many pixels have a page to themselves.</summary>
    public int? AloneFrom => (int?)_all?["alone"]?.Number;

    /// <summary>Pixels in the atlas for each unit of the drawing.</summary>
    public float Scale(string sprite) => Find(sprite, "scale")?.Number ?? 1;

    /// <summary>Units of the drawing to a world unit.</summary>
    public float PixelsPerUnit(string sprite) => Find(sprite, "pixelsPerUnit")?.Number ?? 100;

    /// <summary>In shares of the drawing, from its lower left corner.</summary>
    public Vector2 Pivot(string sprite, Vector2 origin) => Find(sprite, "pivot") switch
    {
        null => new(0.5f, 0.5f),
        { IsText: true, Text: "origin" } => origin,
        { Items: [var x, var y] } => new(x.Number, y.Number),
        var node => throw node.Error("A pivot is [x, y], from 0 to 1 and from the lower left corner, or \"origin\"."),
    };

    /// <summary>In units of the drawing: left, bottom, right, top.</summary>
    public Vector4 Border(string sprite) => Find(sprite, "border") switch
    {
        null => default,
        { IsNumber: true } node => new(node.Number),
        { Items: [var x, var y] } => new(x.Number, y.Number, x.Number, y.Number),
        { Items: [var left, var bottom, var right, var top] } => new(left.Number, bottom.Number, right.Number, top.Number),
        var node => throw node.Error("A border is one number, [sides, ends] or [left, bottom, right, top]."),
    };

    /// <summary>False keeps empty rims: for tiles, and for sheets that the game cuts up.</summary>
    public bool Trims(string sprite) => Border(sprite) == default && (Find(sprite, "trim")?.Flag ?? true);

    private DataNode? Find(string sprite, string key) =>
        (_single.TryGetValue(sprite, out var own) ? own[key] : null) ?? _all?[key];
}
