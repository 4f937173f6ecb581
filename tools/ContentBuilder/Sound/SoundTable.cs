using System.Runtime.InteropServices;
using ContentBuilder.Sound.Mixing;
using ContentBuilder.Sound.Synthesis;
using Stage;

namespace ContentBuilder.Sound;

/// <summary>Measures built sound files, to be balanced by.</summary>
public static class SoundTable
{
    /// <summary>What was measured, in seconds and decibels.</summary>
    /// <param name="Name">The path below the target folder.</param>
    /// <param name="Seconds">How long it is.</param>
    /// <param name="Peak">Its highest sample; 0 is the highest there can be.</param>
    /// <param name="Loudness">How loud it seems.</param>
    /// <param name="Click">The greatest jump from silence at its beginning or into silence at its end; for a loop, the one between both.</param>
    public sealed record Row(string Name, double Seconds, float Peak, float Loudness, float Click);

    public static IEnumerable<Row> Measure(string target) =>
        Directory.GetFiles(target, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".wav" or OggMusic.Ending)
            .Order(StringComparer.Ordinal).AsParallel().AsOrdered().Select(file => Measure(Path.GetRelativePath(target, file), File.ReadAllBytes(file)));

    public static void Print(string target, TextWriter output)
    {
        output.WriteLine("seconds   peak  loudness  click  name");
        foreach (var row in Measure(target)) output.WriteLine(FormattableString.Invariant($"{row.Seconds,7:0.00} {row.Peak,6:0.0} {row.Loudness,9:0.0} {row.Click,6:0}  {row.Name}"));
    }

    private static Row Measure(string name, byte[] file)
    {
        var isPacked = Path.GetExtension(name) == OggMusic.Ending;
        var channels = isPacked ? 2 : file[22];
        var samples = isPacked ? OggMusic.Unpack(new MemoryStream(file), out _) : MemoryMarshal.Cast<byte, short>(file.AsSpan(44));
        float[] left = new float[samples.Length / channels], right = new float[left.Length];
        for (var i = 0; i < left.Length; i++)
        {
            left[i] = samples[i * channels] / 32768f;
            right[i] = samples[((i + 1) * channels) - 1] / 32768f;
        }

        var peak = Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs));
        var apart = Math.Max(MathF.Abs(left[0] - left[^1]), MathF.Abs(right[0] - right[^1]));
        return new(name, left.Length / (double)Tone.Rate, Tone.ToDecibels(peak), Loudness.Loudest(left, right, Tone.Rate), Tone.ToDecibels(apart));
    }
}
