/*
 * Adds a repeating wave to the samples by walking a phase from 0 to 1 at a speed that the pitch of
 * each block sets. Fill calls Add once, or three times at shifted pitches when there is a spread.
 * Saw and Square soften their jumps through Round, and the triangle is summed up from the square.
 */
using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>A steady wave: sine, triangle, saw or square. With "spread" three of them, a few cents apart.</summary>
internal sealed class WaveLayer : Layer
{
    private readonly string _shape;
    private readonly float _spread;

    public WaveLayer(DataNode node)
        : base(node.Only([.. Common, "wave", "spread"]))
    {
        _shape = node["wave"]!.Text;
        if (_shape is not ("sine" or "triangle" or "saw" or "square"))
            throw node["wave"]!.Error("A wave is \"sine\", \"triangle\", \"saw\" or \"square\".");
        _spread = node["spread"]?.Number ?? 0;
    }

    protected override void Fill(Span<float> samples, float[] hertz, Note note)
    {
        if (_spread == 0)
        {
            Add(samples, hertz, 1, 0, 1);
            return;
        }

        // An octave has 1200 cents, so a spread of 12 gives a ratio of about 1.007.
        var away = MathF.Pow(2, _spread / 1200);
        Add(samples, hertz, 1, 0, 0.45f);
        Add(samples, hertz, away, 0.31f, 0.35f);
        Add(samples, hertz, 1 / away, 0.64f, 0.35f);
    }

    /// <summary>Rounds the jumps of a saw, which would otherwise fold back from above the highest frequency.</summary>
    private static float Round(float phase, float step)
    {
        // Right after the jump the correction climbs from -1 to 0, and right before it from 0 to
        // 1, so a saw passes through 0 there.
        if (phase < step)
        {
            var share = phase / step;
            return share + share - (share * share) - 1;
        }

        if (phase > 1 - step)
        {
            var share = (phase - 1) / step;
            return (share * share) + share + share + 1;
        }

        return 0;
    }

    private static float Saw(float phase, float step) => (2 * phase) - 1 - Round(phase, step);

    private static float Square(float phase, float step) =>
        (phase < 0.5f ? 1 : -1) + Round(phase, step) - Round((phase + 0.5f) % 1, step);

    private void Add(Span<float> samples, float[] hertz, float ratio, float phase, float gain)
    {
        // Running sum for the triangle: half a cycle has 0.5 / step samples of 4 * step each, a
        // rise of about 2, and the leak lets an offset die away.
        var lean = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            // Below 0.5, the two rounded stretches in Round can't overlap.
            var step = Math.Min(0.45f, hertz[i / Tone.Block] * ratio / Tone.Rate);
            samples[i] += gain * _shape switch
            {
                "sine" => MathF.Sin(MathF.Tau * phase),
                "saw" => Saw(phase, step),
                "square" => Square(phase, step),
                _ => lean = (lean * (1 - step)) + (4 * step * Square(phase, step)),
            };
            phase += step;
            if (phase >= 1) phase -= 1;
        }
    }
}
