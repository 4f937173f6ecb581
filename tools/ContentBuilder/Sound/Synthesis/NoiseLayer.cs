using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>Noise: a steady hiss, or single grains, so many a second, that crackle, patter or sparkle.</summary>
internal sealed class NoiseLayer : Layer
{
    private readonly Line? _grains;

    public NoiseLayer(DataNode node)
        : base(node.Only([.. Common, "noise"]))
    {
        var noise = node["noise"]!;
        if (noise.IsText && noise.Text != "hiss") throw noise.Error("Noise is \"hiss\", or the number of grains a second.");
        _grains = noise.IsText ? null : Line.Read(noise, true);
    }

    protected override void Fill(Span<float> samples, float[] hertz, Note note)
    {
        var noise = new Noise(note.Variant + 1);
        if (_grains == null)
        {
            foreach (ref var sample in samples) sample = noise.Next();
            return;
        }

        // As rain falls: at any moment, and drops of all sizes.
        for (var at = 0f; at < samples.Length;)
        {
            var size = noise.Next();
            samples[(int)at] += 7 * size * MathF.Abs(size);
            at += 1 - (Tone.Rate / _grains.At(at / Tone.Rate) * MathF.Log(Math.Max(1e-3f, MathF.Abs(noise.Next()))));
        }
    }
}
