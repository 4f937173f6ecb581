using ContentBuilder.Sound.Synthesis;

namespace ContentBuilder.Sound.Mixing;

/// <summary>Two channels into which everything is mixed.</summary>
internal sealed class Mix(int length)
{
    /// <summary>Below this nobody hears a sound's end.</summary>
    private const float Silence = 0.0006f;

    /// <summary>Above this peaks are bent, and none goes beyond <see cref="Highest"/>.</summary>
    private const float Knee = 0.6f;

    private const float Highest = 0.86f;

    private readonly float[] _room = new float[length];
    private int _filled;

    public float[] Left { get; private set; } = new float[length];

    public float[] Right { get; private set; } = new float[length];

    public void Add(ReadOnlySpan<float> track, float pan, float echo)
    {
        var angle = (pan + 1) * MathF.PI / 4;
        var (right, left) = MathF.SinCos(angle);
        var send = Tone.FromDecibels(echo);
        _filled = Math.Max(_filled, track.Length);
        for (var i = 0; i < track.Length; i++)
        {
            Left[i] += track[i] * left;
            Right[i] += track[i] * right;
            _room[i] += track[i] * send;
        }
    }

    public void AddRoom(float seconds)
    {
        _filled = Math.Min(_room.Length, _filled + Tone.Samples(seconds * 1.1));
        new Room(seconds).AddTo(Left.AsSpan(0, _filled), Right, _room);
    }

    /// <summary>Makes a ring of it: what sounds on after the end is heard at the beginning.</summary>
    public void Close(int end)
    {
        Left = Close(Left, end);
        Right = Close(Right, end);
    }

    /// <summary>Cuts off the silence at the end, and all that comes later than told, and lets the last bit die away.</summary>
    public void Trim(int latest)
    {
        var loudest = 0f;
        for (var i = 0; i < _filled; i++) loudest = Math.Max(loudest, Math.Max(MathF.Abs(Left[i]), MathF.Abs(Right[i])));
        var end = Math.Min(_filled, latest);
        while (end > 1 && Math.Max(MathF.Abs(Left[end - 1]), MathF.Abs(Right[end - 1])) < loudest * Silence) end--;
        Left = Left[..end];
        Right = Right[..end];
        var tail = Math.Min(end / 4, Tone.Samples(0.03));
        for (var i = 0; i < tail; i++)
        {
            var share = i / (float)tail;
            Left[end - 1 - i] *= share;
            Right[end - 1 - i] *= share;
        }
    }

    /// <summary>Makes it so loud, and bends what would be too high.</summary>
    public void Level(float loudness)
    {
        var gain = Tone.FromDecibels(loudness - Loudness.Loudest(Left, Right, Tone.Rate));
        Level(Left, gain);
        Level(Right, gain);
    }

    private static float[] Close(float[] channel, int end)
    {
        var ring = new float[end];
        for (var i = 0; i < channel.Length; i++) ring[i % end] += channel[i];
        return ring;
    }

    private static void Level(float[] channel, float gain)
    {
        foreach (ref var sample in channel.AsSpan())
        {
            sample *= gain;
            var over = MathF.Abs(sample) - Knee;
            if (over > 0) sample = MathF.CopySign(Knee + ((Highest - Knee) * MathF.Tanh(over / (Highest - Knee))), sample);
        }
    }
}
