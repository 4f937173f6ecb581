using ContentBuilder.Building;

namespace ContentBuilder.Fonts;

/// <summary>Our letters are compiled into the engine layer, so there is nothing to make of them here.</summary>
public sealed class FontKind : SourceKind
{
    public override string Folder => "fonts";

    public override IEnumerable<BuildStep> Plan(SourceTree sources) => [];
}
