namespace Stage;

/// <summary>What all texts of a world share.</summary>
public sealed class Lettering
{
    public static Lettering Current => World.Current.Single<Lettering>();

    /// <summary>
    /// Who draws the scripts that our typeface does not have. Without one they are measured by rule and drawn as boxes.
    /// </summary>
    public ITextShaper Shaper { get; set; } = new BoxShaper();

    /// <summary>The letters on textures.</summary>
    internal GlyphAtlas Atlas { get; } = new();
}
