using ContentBuilder.Building;
using ContentBuilder.Sound.Mixing;
using Stage;

namespace ContentBuilder.Sound;

/// <summary>Plays the sound effects of content/sounds into sound files: one for each of the "clips" in a file.</summary>
public sealed class SoundKind : SourceKind
{
    /// <summary>What a sound gets unless it says otherwise. Its peaks leave room for others at the same time.</summary>
    private static readonly Finish Usual = new(Loudness: -15, Peak: -9.5f, Bright: 0);

    /// <summary>Three times the longest there is.</summary>
    private const int MostSeconds = 15;

    /// <summary>The folders that the game looks into.</summary>
    private static readonly string[] Places = ["common", "level", "map", "bundles"];

    public override string Folder => "sounds";

    /// <summary>Playing takes long and its code rests: raise the number when anything in this folder sounds different.</summary>
    public const string Playing = "sound 15";

    public override string Code => Playing + ", ogg 2";

    /// <summary>All sounds, with the folder that the game finds them in.</summary>
    public static List<(string Name, string Folder, DataNode Node)> Clips(SourceTree sources) =>
    [
        .. sources.Below("sounds").SelectMany(
            file => (file.Parse()["clips"]?.Members ?? []).Select(clip => (clip.Key, PlaceOf(file), clip.Value))),
    ];

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var files = sources.Below(Folder).ToList();
        var instruments = files.Find(file => file.Path == "sounds/instruments.json");
        foreach (var file in files.Where(file => file != instruments))
        {
            yield return new(file.Path, instruments == null ? [file] : [instruments, file], results =>
            {
                var node = file.Parse().Only("instruments", "clips");
                var shared = instruments?.Parse();
                var place = PlaceOf(file);
                if (!Places.Contains(place))
                    throw node.Error($"Nobody hears the sounds of this folder. Known are: {string.Join(", ", Places)}.");
                var clips = (node["clips"]
                    ?? throw node.Error("The file has no \"clips\". Write the sounds there, by name.")).Members;
                foreach (var (name, sound) in clips.AsParallel().AsOrdered().Select(
                    clip => (clip.Key, Play(clip.Key, clip.Value, new(shared, node["instruments"])))))
                    results.Write($"sounds/{place}/{name}{OggReader.Ending}", sound);
            });
        }
    }

    private static string PlaceOf(SourceFile file) => file.Path.Split('/')[1];

    private static byte[] Play(string name, DataNode clip, Instruments instruments)
    {
        var piece = new Piece(clip, instruments, Usual);
        if (piece.Seconds > MostSeconds)
        {
            throw clip.Error(
                $"{name} lasts {piece.Seconds:0} seconds, and nothing ends a sound before its time. Write {MostSeconds} at most:"
                    + " a longer tune belongs into content/music, and without a \"tempo\" a beat is a second.");
        }

        return piece.Render();
    }
}
