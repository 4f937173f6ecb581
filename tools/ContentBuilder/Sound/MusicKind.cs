using ContentBuilder.Building;
using ContentBuilder.Sound.Mixing;
using Stage;

namespace ContentBuilder.Sound;

/// <summary>Plays the music of content/music into sound files, one a piece.</summary>
public sealed class MusicKind : SourceKind
{
    /// <summary>As loud as music on other screens, with room above its peaks for all that happens at the same time.</summary>
    private static readonly Finish Usual = new(Loudness: -18, Peak: -8, Bright: 6);

    public override string Folder => "music";

    /// <summary>As for sound effects.</summary>
    public override string Code => SoundKind.Playing + ", ogg 1";

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var files = sources.Below(Folder).ToList();
        var instruments = files.Find(file => file.Path == "music/instruments.json");
        foreach (var file in files.Where(file => file != instruments))
        {
            yield return new(file.Path, instruments == null ? [file] : [instruments, file], results =>
            {
                var piece = new Piece(file.Parse(), new(instruments?.Parse(), null), Usual);
                results.Write($"music/{file.Name}{OggReader.Ending}", piece.Render());
            });
        }
    }
}
