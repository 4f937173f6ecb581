namespace ContentBuilder.Sound.Synthesis;

/// <summary>The echo of a room: eight delays that feed each other, each a little duller than it came in.</summary>
internal sealed class Room
{
    private static readonly int[] Lengths = [887, 1009, 1153, 1301, 1447, 1597, 1753, 1907];
    private static readonly int[] Diffusers = [113, 181, 263];

    private const float Dull = 0.35f;

    private readonly float[][] _lines = [.. Lengths.Select(length => new float[length])];
    private readonly float[][] _diffusers = [.. Diffusers.Select(length => new float[length])];
    private readonly float[] _gains;
    private readonly float[] _last = new float[8];
    private int _at;

    /// <param name="seconds">How long it takes to fall by 60 decibels.</param>
    public Room(float seconds) => _gains = [.. Lengths.Select(length => MathF.Pow(10, -3f * length / (seconds * Tone.Rate)))];

    /// <summary>Adds the echo of a signal to both sides.</summary>
    public void AddTo(Span<float> left, Span<float> right, ReadOnlySpan<float> signal)
    {
        Span<float> heard = stackalloc float[8];
        for (var i = 0; i < left.Length; i++, _at++)
        {
            var input = i < signal.Length ? signal[i] : 0;
            foreach (var diffuser in _diffusers)
            {
                ref var slot = ref diffuser[_at % diffuser.Length];
                var delayed = slot;
                slot = input + (0.6f * delayed);
                input = delayed - (0.6f * slot);
            }

            var sum = 0f;
            for (var line = 0; line < 8; line++)
            {
                var value = _lines[line][_at % Lengths[line]];
                _last[line] += (value - _last[line]) * (1 - Dull);
                heard[line] = _last[line] * _gains[line];
                sum += heard[line];
            }

            // Every line hears all others: what a mirror at the mean does.
            sum *= 0.25f;
            for (var line = 0; line < 8; line++) _lines[line][_at % Lengths[line]] = heard[line] - sum + input;
            left[i] += 0.35f * (heard[0] - heard[2] + heard[4] - heard[6]);
            right[i] += 0.35f * (heard[1] - heard[3] + heard[5] - heard[7]);
        }
    }
}
