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
    /// <param name="Seam">By how much the jump from its end to its beginning is higher than those just before it.</param>
    /// <param name="End">By how much its last 5 ms are louder than the 30 before them: above 0 it ends with a tick.</param>
    /// <param name="Highs">What lies above 2.5 kHz, beside the whole.</param>
    /// <param name="Air">What lies above 5 kHz, beside the whole.</param>
    public sealed record Row(
        string Name, double Seconds, float Peak, float Loudness, float Seam, float End, float Highs, float Air);

    public static IEnumerable<Row> Measure(string target) =>
        Directory.GetFiles(target, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) == OggReader.Ending)
            .Order(StringComparer.Ordinal).AsParallel().AsOrdered()
            .Select(file => Measure(Path.GetRelativePath(target, file), File.ReadAllBytes(file)));

    public static void Print(string target, TextWriter output)
    {
        output.WriteLine("seconds   peak  loudness  seam  end  >2.5 kHz  >5 kHz  name");
        foreach (var row in Measure(target))
        {
            output.Write(FormattableString.Invariant($"{row.Seconds,7:0.00} {row.Peak,6:0.0} {row.Loudness,9:0.0} "));
            output.Write(FormattableString.Invariant($"{row.Seam,5:0} {row.End,4:0} "));
            output.WriteLine(FormattableString.Invariant($"{row.Highs,9:0.0} {row.Air,7:0.0}  {row.Name}"));
        }
    }

    private static Row Measure(string name, byte[] file)
    {
        var samples = OggReader.ReadAll(() => new MemoryStream(file), out _, out var channels);
        float[] left = new float[samples.Length / channels], right = new float[left.Length];
        for (var i = 0; i < left.Length; i++)
        {
            left[i] = samples[i * channels] / 32768f;
            right[i] = samples[((i + 1) * channels) - 1] / 32768f;
        }

        var peak = Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs));
        var seam = Tone.ToDecibels(Math.Max(Jump(left), Jump(right)));
        var loudness = Loudness.Loudest(left, right, Tone.Rate);
        var highs = Above(2500, left, right);
        var air = Above(5000, left, right);
        var end = Math.Max(End(left), End(right));
        return new(name, left.Length / (double)Tone.Rate, Tone.ToDecibels(peak), loudness, seam, end, highs, air);
    }

    private static float Jump(float[] channel)
    {
        const int Beside = 200;
        var usual = 0f;
        for (var i = Math.Max(1, channel.Length - Beside); i < channel.Length; i++)
            usual = Math.Max(usual, MathF.Abs(channel[i] - channel[i - 1]));
        return MathF.Abs(channel[0] - channel[^1]) - usual;
    }

    private static float End(float[] channel)
    {
        int last = Tone.Samples(0.005), before = Tone.Samples(0.03);
        return Tone.ToDecibels(Loudest(channel.AsSpan()[^last..]) / Loudest(channel.AsSpan()[^(last + before)..^last]));
    }

    private static float Loudest(ReadOnlySpan<float> samples)
    {
        // Anything softer is silence.
        var loudest = 1e-4f;
        foreach (var sample in samples) loudest = Math.Max(loudest, MathF.Abs(sample));
        return loudest;
    }

    /// <summary>The power above a frequency as a share of all, in decibels.</summary>
    private static float Above(float hertz, float[] left, float[] right)
    {
        var high = 0.0;
        var all = 1e-12;
        foreach (var channel in new[] { left, right })
        {
            // Two filters with these resonances are as steep as four simple ones, and flat above.
            var rest = channel.ToArray();
            new Filter(Filter.Kind.High, Line.Of(hertz), 0.54f, 0).Apply(rest, hertz);
            new Filter(Filter.Kind.High, Line.Of(hertz), 1.31f, 0).Apply(rest, hertz);
            high += rest.Sum(sample => (double)sample * sample);
            all += channel.Sum(sample => (double)sample * sample);
        }

        return Tone.ToDecibels(Math.Sqrt(high / all));
    }
}
