using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>A plucked string: its shape runs round a loop as long as the wave and grows duller with every turn.</summary>
internal sealed class StringLayer : Layer
{
    private readonly float _brightness;
    private readonly float _softness;
    private readonly float _pick;
    private readonly float _seconds;

    public StringLayer(DataNode node)
        : base(node.Only([.. Common, "string"]))
    {
        var settings = node["string"]!.Only("bright", "soft", "pick", "ring");
        _brightness = settings["bright"]?.Number ?? 0.5f;
        _softness = settings["soft"]?.Number ?? 0.5f;
        _pick = settings["pick"]?.Number ?? 0.2f;
        _seconds = settings["ring"]?.Number ?? 2;
    }

    protected override float? RingsFor(float hertz) => Ring(hertz) * 1.1f;

    protected override void Fill(Span<float> samples, float[] hertz, Note note)
    {
        var turn = MathF.Tau * hertz[0] / Tone.Rate;
        var period = Tone.Rate / hertz[0];

        // The duller of two neighbours: (1 - dull) x[n] + dull x[n - 1]. Its delay and the fraction of a sample that is
        // left are made up for, or high strings would be out of tune.
        var dull = (0.5f - (0.48f * _brightness)) * Math.Min(1, MathF.Sqrt(330 / hertz[0]));
        var (sin, cos) = MathF.SinCos(turn);
        var real = 1 - dull + (dull * cos);
        var imaginary = -dull * sin;
        var left = period - (MathF.Atan2(-imaginary, real) / turn);
        var length = (int)(left - 0.3f);
        var fraction = left - length;
        var bend = MathF.Sin((1 - fraction) * turn / 2) / MathF.Sin((1 + fraction) * turn / 2);
        var keep =
            MathF.Pow(10, -3 * period / (Ring(hertz[0]) * Tone.Rate)) / MathF.Sqrt((real * real) + (imaginary * imaginary));
        keep = Math.Min(keep, 0.99995f);

        var loop = Pluck(length, note.Variant);
        float before = 0, bentIn = 0, bentOut = 0;
        for (int i = 0, at = 0; i < samples.Length; i++)
        {
            var current = loop[at];
            samples[i] = current;
            var duller = keep * (((1 - dull) * current) + (dull * before));
            before = current;
            bentOut = (bend * duller) + bentIn - (bend * bentOut);
            bentIn = duller;
            loop[at] = bentOut;
            if (++at == length) at = 0;
        }
    }

    private float Ring(float hertz) => _seconds * MathF.Pow(220 / hertz, 0.5f);

    /// <summary>
    /// The string's shape at the moment it is let go: a corner where it was plucked, rounder under a soft finger.
    /// </summary>
    private float[] Pluck(int length, int variant)
    {
        const float Scratch = 0.05f;
        var noise = new Noise(variant + 11);
        var place = _pick * (1 + (0.05f * noise.Next()));
        var roundest = 400 + (5000 * MathF.Pow(1 - _softness, 1.5f));
        var shape = new float[length];
        for (var partial = 1; partial < length / 2; partial++)
        {
            var over = partial * Tone.Rate / (float)length / roundest;
            var strength = MathF.Sin(partial * MathF.PI * place) / partial / (1 + (over * over));
            if (MathF.Abs(strength) < 1e-4f) continue;
            var (sin, cos) = MathF.SinCos(MathF.Tau * partial / length);
            float real = strength, imaginary = 0;
            for (var i = 0; i < length; i++)
            {
                shape[i] += imaginary;
                (real, imaginary) = ((real * cos) - (imaginary * sin), (real * sin) + (imaginary * cos));
            }
        }

        var power = MathF.Sqrt(shape.Sum(value => value * value) / length) + 1e-6f;
        for (var i = 0; i < length; i++) shape[i] = 0.5f * ((shape[i] / power) + (Scratch * noise.Next()));
        return shape;
    }
}
