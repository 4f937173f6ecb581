/*
 * Keeps the rates of the last frameRange frames in a ring, takes average, highest and lowest from
 * it on each update, and shows the average, capped at 99, from a table of ready strings.
 */
namespace orvel.game;

/// <summary>Shows the frame rate in two digits, and makes no garbage. Frames that have not been yet count as 0.</summary>
public sealed class FpsTool : Component
{
    private static readonly string[] StringsFrom00To99 = [.. Enumerable.Range(0, 100).Select(number => $"{number:00}")];

    private int[] _buffer = [];
    private int _next;

    public required Label disPlayLabel { get; init; }

    public int frameRange { get; set; } = 60;

    public int AverageFPS { get; private set; }

    public int HighestFPS { get; private set; }

    public int LowestFPS { get; private set; }

    protected override void OnUpdate(float delta)
    {
        frameRange = Math.Max(1, frameRange);
        // A changed range starts over with an empty ring.
        if (_buffer.Length != frameRange)
        {
            _buffer = new int[frameRange];
            _next = 0;
        }

        // Capped before the cast, as a delta near zero would give a rate too large for an int.
        _buffer[_next] = (int)Math.Min(1 / World.Clock.RealDelta, short.MaxValue);
        _next = (_next + 1) % frameRange;
        // Divides by the full range even while the ring fills: 30 frames at 60 in a range of 60
        // average 30.
        AverageFPS = _buffer.Sum() / frameRange;
        HighestFPS = _buffer.Max();
        LowestFPS = _buffer.Min();
        disPlayLabel.Text = StringsFrom00To99[Math.Min(AverageFPS, 99)];
    }
}
