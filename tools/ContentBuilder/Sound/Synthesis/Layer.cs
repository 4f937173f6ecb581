using Stage;

namespace ContentBuilder.Sound.Synthesis;

/// <summary>One source of sound with its filters and its rise and fall. An instrument is a few of them at once.</summary>
internal abstract class Layer
{
    /// <summary>A sound that fell by so much is over.</summary>
    private const float Silence = -66;

    private readonly Line _gain;
    private readonly Line _tune;
    private readonly float? _fixedHertz;
    private readonly float _at;
    private readonly float _attack;
    private readonly float? _decay;
    private readonly float? _release;
    private readonly float _drive;
    private readonly (float Rate, float Depth, float Rise) _vibrato;
    private readonly Filter[] _filters;

    protected Layer(DataNode node)
    {
        _gain = Line.Read(node["gain"], 0);
        _tune = Line.Read(node["tune"], 0);
        _fixedHertz = node["hertz"]?.Number;
        _at = node["at"]?.Number ?? 0;
        _attack = Seconds(node["attack"]) ?? 0.001f;
        _decay = Seconds(node["decay"]);
        _release = Seconds(node["release"]);
        _drive = node["drive"]?.Number ?? 0;
        _filters = Filter.ReadAll(node);
        if (node["vibrato"] is { } swing)
        {
            _vibrato = (swing.Items[0].Number, swing.Items[1].Number, swing.Items.Count > 2 ? swing.Items[2].Number : 0.2f);
        }
    }

    /// <summary>The members of a layer that mean the same for all kinds.</summary>
    protected static string[] Common { get; } =
        ["gain", "tune", "hertz", "at", "attack", "decay", "release",
            "drive", "vibrato", "high", "band", "low", "resonance", "follow"];

    /// <summary>Seconds after which the source has died away by itself; null where it goes on as long as it is held.</summary>
    protected virtual float? RingsFor(float hertz) => null;

    public static Layer Read(DataNode node)
    {
        if (node["modes"] != null) return new StruckLayer(node);
        if (node["string"] != null) return new StringLayer(node);
        if (node["wave"] != null) return new WaveLayer(node);
        if (node["noise"] != null) return new NoiseLayer(node);
        if (node["say"] != null) return new VoiceLayer(node);
        throw node.Error("A layer needs a source: \"modes\", \"string\", \"wave\", \"noise\" or \"say\".");
    }

    /// <summary>Adds the note to what is there and returns it, longer where needed.</summary>
    public float[] AddTo(float[] mix, Note note)
    {
        var hertz = _fixedHertz ?? note.Hertz;
        var samples = new float[Tone.Samples(Length(note, hertz))];
        if (samples.Length == 0) return mix;
        Fill(samples, FollowPitch(samples.Length, hertz), note);
        foreach (var filter in _filters) filter.Apply(samples, hertz);
        if (_drive > 0) Saturate(samples);
        Shape(samples, note);

        var start = Tone.Samples(_at);
        if (mix.Length < start + samples.Length) Array.Resize(ref mix, start + samples.Length);
        for (var i = 0; i < samples.Length; i++) mix[start + i] += samples[i];
        return mix;
    }

    /// <param name="samples">To be filled, about as loud as a wave between -1 and 1.</param>
    /// <param name="hertz">The pitch of each block of <see cref="Tone.Block"/> samples.</param>
    /// <param name="note">What is played.</param>
    protected abstract void Fill(Span<float> samples, float[] hertz, Note note);

    private static float? Seconds(DataNode? node) =>
        node is { Number: <= 0 } ? throw node.Error("Write more than 0 seconds here, such as 0.01.") : node?.Number;

    private float Length(Note note, float hertz)
    {
        var ends = new List<float>();
        if (RingsFor(hertz) is { } ring) ends.Add(ring);
        if (_decay is { } fall) ends.Add(_attack + (fall * Silence / -60));
        if (_release is { } let) ends.Add(note.Seconds + (let * Silence / -60));
        else if (ends.Count == 0) ends.Add(note.Seconds + 0.05f);
        return ends.Min();
    }

    private float[] FollowPitch(int length, float hertz)
    {
        var pitches = new float[(length / Tone.Block) + 1];
        for (var i = 0; i < pitches.Length; i++)
        {
            var time = i * Tone.Block / (float)Tone.Rate;
            var bend = _tune.At(time);
            if (_vibrato.Depth != 0)
            {
                bend += _vibrato.Depth * Math.Min(1, time / _vibrato.Rise) * MathF.Sin(MathF.Tau * _vibrato.Rate * time);
            }
            pitches[i] = hertz * MathF.Pow(2, bend / 12);
        }

        return pitches;
    }

    private void Saturate(Span<float> samples)
    {
        var push = 1 + (_drive * 8);
        var scale = 1 / MathF.Tanh(push);
        foreach (ref var sample in samples) sample = MathF.Tanh(sample * push) * scale;
    }

    /// <summary>Rise, fall, and what happens after the note is let go.</summary>
    private void Shape(Span<float> samples, Note note)
    {
        float Level(int sample)
        {
            var time = sample / (float)Tone.Rate;
            var decibels = _gain.At(time);
            if (_decay is { } fall) decibels -= 60 * Math.Max(0, time - _attack) / fall;
            if (_release is { } let && time > note.Seconds) decibels -= 60 * (time - note.Seconds) / let;
            var rise = time < _attack ? MathF.Sin(MathF.PI / 2 * time / _attack) : 1;
            return rise * Tone.FromDecibels(decibels);
        }

        var from = Level(0);
        for (var i = 0; i < samples.Length; i += Tone.Block)
        {
            var to = Level(i + Tone.Block);
            var end = Math.Min(samples.Length, i + Tone.Block);
            for (var j = i; j < end; j++) samples[j] *= from + ((to - from) * (j - i) / Tone.Block);
            from = to;
        }

        // Whatever is left at the end goes softly.
        var tail = Math.Min(samples.Length, Tone.Samples(0.008));
        for (var i = 1; i <= tail; i++) samples[^i] *= (i - 1) / (float)tail;
    }
}
