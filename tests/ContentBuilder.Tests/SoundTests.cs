/*
 * Holds the game's sounds to measured limits and checks that the sound builder turns small written
 * pieces into the right samples or the right error. Two tests read the repository, through Find:
 * one the built sounds under artifacts/content, which must exist before it runs, the other the
 * chords of two tunes in their sources. The tests with inline JSON hand it to Build, which writes
 * it into a temporary folder, runs the step that SoundKind plans and decodes the Ogg bytes into
 * 16-bit samples. The packing test goes straight to OggFile and OggReader.
 */
using ContentBuilder.Building;
using ContentBuilder.Sound;
using ContentBuilder.Sound.Mixing;
using ContentBuilder.Sound.Notes;
using Stage;

namespace ContentBuilder.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share this folder or the
    /// cache that Build puts in it.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>The game's own: none may be cut off or crackle, and all stand in balance.</summary>
    [Fact]
    public void Every_sound_is_clean_and_neither_too_loud_nor_too_soft()
    {
        var rows = SoundTable.Measure(Find("artifacts/content")).ToList();
        // Assert.All passes on an empty list, so this count keeps a missing or half-finished build
        // from passing unseen.
        Assert.True(rows.Count > 100);
        // A source with "clips" counts clip by clip under the clip's key, one without them as a
        // single piece under its file name. These names must equal the built files' names without
        // extension, or a loop is judged by its end instead of its seam.
        var looping = Looping().ToHashSet();
        Assert.NotEmpty(looping);
        Assert.All(rows,
            row => Assert.True(
                row.Peak < -4 && row.Loudness is > -33 and < -12
                    && (looping.Contains(Path.GetFileNameWithoutExtension(row.Name)) ? row.Seam < -35 : row.End <= 0),
                row.ToString()));

        // Dull music and hissing music both come about unheard, one instrument at a time.
        var tunes = rows.Where(row => row.Name.StartsWith("music", StringComparison.Ordinal) && row.Seconds > 30)
            .Where(row => !row.Name.Contains("Ambience", StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(tunes);
        Assert.All(tunes, row => Assert.InRange(row.Loudness, -19, -17));
        Assert.All(tunes, row => Assert.InRange(row.Highs, -20, -15));
        Assert.All(tunes, row => Assert.InRange(row.Air, -25, -20));
    }

    [Theory]
    [InlineData("Quillaby Kestrand Gameplay Loopable Ver 2 Mastered")]
    [InlineData("Quillaby_BGM_3_Ver_4")]
    public void No_chord_of_a_levels_tune_rubs_against_a_cascade(string tune)
    {
        var path = Find($"content/music/{tune}.json");
        // A section without chords gives null here, which OfType drops before the tokens are read.
        var chords = DataNode.Parse(File.ReadAllBytes(path), path)["sections"]!.Members
            .Select(section => section.Value["chords"]).OfType<DataNode>().SelectMany(line => Tokens.Read(line, 4, 4))
            .Select(token => Chord.Read(token.Sign)!).ToList();
        Assert.NotEmpty(chords);

        // Cascades play c, d, e, g and a, and each black key is a semitone from one of them.
        var tones = chords.SelectMany(chord => Enumerable.Range(1, 4).Select(number => chord.Tone(number, 60) % 12));
        // 60 is a multiple of 12, so the remainder is the key within the octave counted from c: 61
        // gives 1, the black key above c.
        Assert.DoesNotContain(tones, key => key is 1 or 3 or 6 or 8 or 10);
    }

    [Fact]
    public void A_sound_that_drowns_all_others_is_refused() => Assert.Throws<ContentException>(
        () => Build("""{ "loudness": -2.9, "notes": { "sine": "a4" } }"""));

    [Fact]
    public void Notes_sound_at_their_pitch_and_a_loop_closes()
    {
        // At tempo 120 a beat lasts 0.5 s, so the four beats make 2 s, or 64000 values at 32000 a
        // second.
        var sound = Build("""{ "tempo": 120, "loops": true, "room": 0, "notes": { "sine": "a4:1 .:1 x:2" } }""");
        Assert.Equal(2.0, sound.Length / 32000.0, 0.001);
        // Values 3200 to 12800 are 0.1 s to 0.4 s, well inside the first note. 440 Hz gives 132
        // crossings there, and the tolerance of 7 Hz allows for about two more or fewer.
        Assert.Equal(440, Crossings(sound.AsSpan(3200, 9600)) / 0.3, 7.0);
        // Value 20000 is at 0.625 s: the rest began at 0.5 s and the release of 0.1 s is over by
        // 0.6 s.
        Assert.InRange(sound[20000], -100, 100);
        // This stretch starts at 1.25 s, inside the last note, which lasts from 1 s to 2 s.
        Assert.Equal(262, Crossings(sound.AsSpan(40000, 9600)) / 0.3, 7.0);
        Assert.NotEqual(0, sound[100]);
    }

    [Fact]
    public void Packed_music_comes_back_in_its_place_and_at_its_length()
    {
        // A rising tone is nowhere like itself a few samples on.
        var left = Enumerable.Range(0, 50_001).Select(i => 0.4f * (float)Math.Sin((i * 0.05) + (i * (double)i * 2e-6))).ToArray();
        // The right channel is silent, so the left samples come back at the even places of the
        // interleaved result. The cast to double above matters too: 50000 squared is more than an
        // int can hold.
        var file = OggFile.Write(left, new float[left.Length], false);
        var back = OggReader.ReadAll(() => new MemoryStream(file), out var rate, out _);
        Assert.Equal(left.Length * 2, back.Length);
        // The tone's phase step grows from 0.05 to about 0.25 a sample, so a result shifted by a
        // few samples would raise this average difference.
        Assert.InRange(left.Select((sample, i) => Math.Abs(sample - (back[2 * i] / 32767f))).Average(), 0, 0.01f);
        Assert.Equal(left.Length / (double)rate, new AudioClip("a.ogg", () => new MemoryStream(file)).Length);
    }

    [Theory]
    [InlineData("h4", "\"h4\" is no note")]
    [InlineData("c4:4 | d4:3 |", "A bar ends after 3 of 4 beats: bar 2")]
    [InlineData("1", "there are no chords")]
    [InlineData(". .", "It has no notes")]
    public void A_slip_of_the_pen_is_named(string notes, string problem) =>
        Assert.Contains(
            problem, Assert.Throws<ContentException>(() => Build($$"""{ "notes": { "sine": "{{notes}}" } }""")).Message,
            StringComparison.Ordinal);

    /// <summary>A file or folder of the repository that this test stands in.</summary>
    private static string Find(string path)
    {
        // Climbs from the folder of the test binaries until the path exists below a parent. If
        // none has it, root becomes null past the drive's root and the loop ends in a
        // NullReferenceException.
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Path.Exists(Path.Combine(root.FullName, path))) root = root.Parent!;
        return Path.Combine(root.FullName, path);
    }

    /// <summary>Whatever is written to go on and on.</summary>
    private static IEnumerable<string> Looping() => new[] { "music", "sounds" }
        .SelectMany(folder => Directory.GetFiles(Find($"content/{folder}"), "*.json", SearchOption.AllDirectories))
        .Select(path => (Name: Path.GetFileNameWithoutExtension(path), Root: DataNode.Parse(File.ReadAllBytes(path), path)))
        .SelectMany(file => file.Root["clips"]?.Members ?? [new(file.Name, file.Root)])
        .Where(piece => piece.Value["loops"]?.Flag == true).Select(piece => piece.Key);

    /// <summary>
    /// Counts only steps from below zero to zero or above, which a plain tone makes once a cycle.
    /// The count divided by the seconds is therefore the pitch in hertz.
    /// </summary>
    private static int Crossings(ReadOnlySpan<short> samples)
    {
        var count = 0;
        for (var i = 1; i < samples.Length; i++) count += samples[i - 1] < 0 && samples[i] >= 0 ? 1 : 0;
        return count;
    }

    private short[] Build(string piece)
    {
        var path = Path.Combine(_folder, "a.json");
        File.WriteAllText(
            path, $$"""{ "instruments": { "sine": { "wave": "sine", "release": 0.1 } }, "clips": { "a": {{piece}} } }""");
        var results = new StepResults(new(Path.Combine(_folder, "cache")));
        try
        {
            new SoundKind().Plan(new([new("sounds/level/a.json", path, "")])).Single().Make(results);
        }
        catch (AggregateException many)
        {
            // Assert.Throws wants the exact exception type, so the first inner exception is thrown
            // in place of the aggregate around it.
            throw many.Flatten().InnerExceptions[0];
        }

        return OggReader.ReadAll(() => new MemoryStream(results.Files.Single().Bytes), out _, out _);
    }
}
