using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>Takes away what is below, above or beside a frequency, which may wander while the note sounds.</summary>
internal sealed class Filter(Filter.Kind kind, Line hertz, float resonance, float follow)
{
    public enum Kind
    {
        /// <summary>Keeps what is below.</summary>
        Low,

        /// <summary>Keeps what is above.</summary>
        High,

        /// <summary>Keeps what is near.</summary>
        Band,
    }

    /// <param name="samples">Changed in place.</param>
    /// <param name="pitch">Of the note, in Hertz.</param>
    public void Apply(Span<float> samples, float pitch)
    {
        var scale = MathF.Pow(pitch / 261.6f, follow);
        var damping = 1 / resonance;
        float first = 0, second = 0, a1 = 0, a2 = 0, a3 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Tone.Block == 0)
            {
                var g = MathF.Tan(MathF.PI * Math.Clamp(hertz.At(i / (float)Tone.Rate) * scale, 10, Tone.Highest) / Tone.Rate);
                a1 = 1 / (1 + (g * (g + damping)));
                a2 = g * a1;
                a3 = g * a2;
            }

            var input = samples[i];
            var v3 = input - second;
            var band = (a1 * first) + (a2 * v3);
            var low = second + (a2 * first) + (a3 * v3);
            first = (2 * band) - first;
            second = (2 * low) - second;
            samples[i] = kind switch
            {
                Kind.Low => low,
                Kind.High => input - (damping * band) - low,
                _ => band * damping,
            };
        }
    }

    /// <summary>Reads "high", "band" and "low" of a layer, in the order in which they work.</summary>
    public static Filter[] ReadAll(DataNode layer)
    {
        var resonance = layer["resonance"]?.Number ?? 0.7f;
        var follow = layer["follow"]?.Number ?? 0;
        return [.. new[] { ("high", Kind.High), ("band", Kind.Band), ("low", Kind.Low) }
            .Where(kind => layer[kind.Item1] != null)
            .Select(kind => new Filter(kind.Item2, Line.Read(layer[kind.Item1]!, true), resonance, follow))];
    }
}
