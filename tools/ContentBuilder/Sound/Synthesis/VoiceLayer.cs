/*
 * Builds sung vowels by sending one buzzing pulse through three resonant filters side by side and
 * adding their outputs to the samples. The constructor turns the letters of "say" into rows of the
 * vowel table, and Fill asks Between once a block where each resonance lies at that moment. The
 * whole pulse is made first, because each filter reads it from its start.
 */
using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>A small singing voice that glides from vowel to vowel: "say": "ua".</summary>
internal sealed class VoiceLayer : Layer
{
    /// <summary>How much of the pulse that drives the voice is breath.</summary>
    private const float Breath = 0.06f;

    /// <summary>The places of the mouth's resonances in Hertz, with their strengths in decibels.</summary>
    private static readonly Dictionary<char, (float Hertz, float Gain)[]> Vowels = new()
    {
        ['a'] = [(850, 0), (1250, -5), (2900, -22)],
        ['e'] = [(420, 0), (2050, -12), (2850, -16)],
        ['i'] = [(310, 0), (2500, -13), (3200, -18)],
        ['o'] = [(480, 0), (850, -7), (2850, -28)],
        ['u'] = [(350, 0), (720, -12), (2700, -34)],
    };

    private readonly (float Hertz, float Gain)[][] _vowels;
    /// <summary>
    /// Divides the frequencies of the resonances: 2 halves them, 1 leaves them as in the table.
    /// </summary>
    private readonly float _size;

    public VoiceLayer(DataNode node)
        : base(node.Only([.. Common, "say", "size"]))
    {
        var say = node["say"]!;
        // An empty text would leave Between no vowel to index.
        if (say.Text.Length == 0 || say.Text.Any(letter => !Vowels.ContainsKey(letter)))
        {
            throw say.Error("A voice can only say vowels. Write some of a, e, i, o, u.");
        }
        _vowels = [.. say.Text.Select(letter => Vowels[letter])];
        _size = node["size"]?.Number ?? 1;
    }

    protected override void Fill(Span<float> samples, float[] hertz, Note note)
    {
        var pulse = new float[samples.Length];
        var noise = new Noise(note.Variant + 5);
        var phase = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            // A soft pulse: it opens slowly and closes quickly.
            phase += hertz[i / Tone.Block] / Tone.Rate;
            if (phase >= 1) phase -= 1;
            var open = phase < 0.6f ? MathF.Sin(MathF.PI * phase / 0.6f) * phase / 0.6f : 0;
            // The opening averages 0.6 / π, about 0.19, over a cycle; taking that away leaves
            // hardly any constant offset.
            pulse[i] = open - 0.19f + (Breath * noise.Next());
        }

        for (var resonance = 0; resonance < 3; resonance++)
        {
            float first = 0, second = 0, a1 = 0, a2 = 0, damping = 0, gain = 0;
            var g = 0f;
            for (var i = 0; i < samples.Length; i++)
            {
                if (i % Tone.Block == 0)
                {
                    var (place, strength) = Between(i, note, resonance);
                    damping = (90 + (place * 0.03f)) / place;
                    // The ceiling keeps the tangent short of its pole at half the sample rate.
                    g = MathF.Tan(MathF.PI * Math.Min(place / _size, Tone.Highest) / Tone.Rate);
                    a1 = 1 / (1 + (g * (g + damping)));
                    a2 = g * a1;
                    // At resonance the band output peaks at 1 / damping, so multiplying by damping
                    // evens out narrow and wide resonances.
                    gain = Tone.FromDecibels(strength) * damping * 8;
                }

                var v3 = pulse[i] - second;
                var band = (a1 * first) + (a2 * v3);
                var low = second + (a2 * first) + (g * a2 * v3);
                first = (2 * band) - first;
                second = (2 * low) - second;
                samples[i] += band * gain;
            }
        }
    }

    private (float Hertz, float Gain) Between(int sample, Note note, int resonance)
    {
        // The glide fills the first 80 percent of the note, then rests on the last vowel. With
        // "ua" and a note of one second, sample 6400 gives 0.25, which smoothing turns into a
        // share of 0.156, so the first resonance lies at about 428 Hz.
        var place = Math.Min(1, sample / (note.Seconds * Tone.Rate * 0.8f)) * (_vowels.Length - 1);
        var index = Math.Min((int)place, _vowels.Length - 1);
        var from = _vowels[index][resonance];
        var to = _vowels[Math.Min(index + 1, _vowels.Length - 1)][resonance];
        var share = place - index;
        share = share * share * (3 - (2 * share));
        return (from.Hertz + ((to.Hertz - from.Hertz) * share), from.Gain + ((to.Gain - from.Gain) * share));
    }
}
