using ContentBuilder.Sound.Synthesis;

namespace ContentBuilder.Sound.Mixing;

/// <summary>Two channels into which everything is mixed.</summary>
internal sealed class Mix(int length)
{
    /// <summary>Below this nobody hears a sound's end.</summary>
    private const float Silence = 0.0006f;

    /// <summary>Where the highs begin that <see cref="Brighten"/> lifts, in Hertz.</summary>
    private const float Highs = 5200;

    private float[] _room = new float[length];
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

    /// <summary>Once everything is added.</summary>
    public void AddRoom(float seconds)
    {
        _filled = Math.Min(_room.Length, _filled + Tone.Samples(seconds * 1.1));
        new Room(seconds).AddTo(Left.AsSpan(0, _filled), Right, _room);
        _room = [];
    }

    /// <summary>Lifts the highs by so many decibels.</summary>
    public void Brighten(float decibels)
    {
        if (decibels == 0) return;
        Brighten(Left, Tone.FromDecibels(decibels) - 1);
        Brighten(Right, Tone.FromDecibels(decibels) - 1);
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

    /// <summary>Makes it so loud, and turns it down where it would be too high.</summary>
    public void Level(float loudness, float peak, bool loops)
    {
        // What loses its peaks is softer than it should be, so it gets a second turn.
        for (var turn = 0; turn < 2; turn++)
        {
            var gain = Tone.FromDecibels(loudness - Loudness.Loudest(Left, Right, Tone.Rate));
            for (var i = 0; i < Left.Length; i++)
            {
                Left[i] *= gain;
                Right[i] *= gain;
            }

            Limiter.Apply(Left, Right, Tone.FromDecibels(peak), loops);
        }
    }

    private static float[] Close(float[] channel, int end)
    {
        var ring = new float[end];
        for (var i = 0; i < channel.Length; i++) ring[i % end] += channel[i];
        return ring;
    }

    /// <summary>Adds once more what changes faster than a slow follower can go with.</summary>
    private static void Brighten(float[] channel, float more)
    {
        var pace = 1 - MathF.Exp(-MathF.Tau * Highs / Tone.Rate);
        var low = 0f;
        foreach (ref var sample in channel.AsSpan())
        {
            low += (sample - low) * pace;
            sample += (sample - low) * more;
        }
    }
}
