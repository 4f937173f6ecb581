/*
 * Plans one step per particle file, which parses the effect against the known sprite names and
 * then writes the file's bytes unchanged.
 */
using ContentBuilder.Art;
using ContentBuilder.Building;
using Stage;

namespace ContentBuilder.Particles;

/// <summary>Checks the particle effects and passes them on.</summary>
public sealed class ParticleKind : SourceKind
{
    public override string Folder => "particles";

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var sprites = ArtKind.SpriteNames(sources);
        // Sorted, so that the same set of sprites gives the same text whatever its order.
        var names = string.Join('\n', sprites.Order());
        return sources.Below(Folder).Select(file => new BuildStep(file.Path, [file], results =>
        {
            var bytes = file.Read();
            // The effect it returns is dropped; reading serves only to throw on a broken source
            // before anything is written.
            ParticleReader.Read(
                file.Name, DataNode.Parse(bytes, file.FullPath), sprite => sprites.Contains(sprite) ? Sprite.Blank : null);
            results.Write(file.Path, bytes);
        })
        {
            Depends = names,
        });
    }
}
