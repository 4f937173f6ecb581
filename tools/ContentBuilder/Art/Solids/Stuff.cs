using static ContentBuilder.Art.Solids.Maths;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

/// <summary>How a surface takes the light: its highlight, how small that is, its sheen at the rim, and its mottling.</summary>
internal sealed record Stuff(
    float Gloss, float Tight, float Sheen, float Mottle, bool Grain = false, bool Mirrors = false, bool Glows = false)
{
    public static Stuff Named(string name) => name switch
    {
        "paint" => new(0.26f, 26, 0, 0),
        "wood" => new(0.3f, 26, 0, 0, Grain: true),
        "cloth" => new(0.1f, 8, 0.1f, 0.015f),
        "velvet" => new(0.3f, 22, 0.22f, 0),
        "metal" => new(0.9f, 30, 0.1f, 0, Mirrors: true),
        "glaze" => new(0.85f, 40, 0.12f, 0),
        "stone" => new(0.1f, 12, 0, 0.04f),
        "glow" => new(0, 1, 0, 0, Glows: true),
        _ => throw new FormatException($"There is no stuff \"{name}\"."),
    };
}
