using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>
/// A struck body, such as a bell, a glass or a bar of wood: a few partials, each of which dies away in its own time.
/// </summary>
internal sealed class StruckLayer : Layer
{
    /// <summary>High notes ring shorter, by this power of the frequency.</summary>
    private const float Shortening = 0.4f;

    private readonly (float Ratio, float Gain, float Seconds)[] _modes;

    public StruckLayer(DataNode node)
        : base(node.Only([.. Common, "modes"]))
    {
        _modes = [.. node["modes"]!.Items.Select(mode =>
            (mode.Items[0].Number, Tone.FromDecibels(mode.Items[1].Number), mode.Items[2].Number))];
    }

    protected override float? RingsFor(float hertz) => _modes.Max(mode => mode.Seconds) * Stretch(hertz) * 1.1f;

    protected override void Fill(Span<float> samples, float[] hertz, Note note)
    {
        foreach (var (ratio, gain, seconds) in _modes)
        {
            var fall = MathF.Pow(10, -3 / (seconds * Stretch(hertz[0]) * Tone.Rate));
            float real = gain, imaginary = 0, turnReal = 0, turnImaginary = 0;
            for (var i = 0; i < samples.Length; i++)
            {
                if (i % Tone.Block == 0)
                {
                    var pitch = hertz[i / Tone.Block] * ratio;
                    if (pitch > Tone.Highest || MathF.Abs(real) + MathF.Abs(imaginary) < 1e-5f) break;
                    (turnImaginary, turnReal) = MathF.SinCos(MathF.Tau * pitch / Tone.Rate);
                    turnReal *= fall;
                    turnImaginary *= fall;
                }

                samples[i] += imaginary;
                (real, imaginary) =
                    ((real * turnReal) - (imaginary * turnImaginary), (real * turnImaginary) + (imaginary * turnReal));
            }
        }
    }

    private static float Stretch(float hertz) => MathF.Pow(440 / hertz, Shortening);
}
