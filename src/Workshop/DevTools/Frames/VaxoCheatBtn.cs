/*
 * Counts frames until more than UpdateInterval of real time has passed, then writes the rate and
 * the managed memory to the labels and starts counting again.
 */
namespace Velkit;

/// <summary>Two labels with the frame rate and the memory in use. Their texts are made beforehand.</summary>
public sealed class VaxoCheatBtn : Component
{
    private static readonly string[] Rates = [.. Enumerable.Range(0, 61).Select(rate => $"FPS:{rate}")];
    private static readonly string[] Sizes = [.. Enumerable.Range(0, 512).Select(size => $"MEM:{size}")];

    private double _lastInterval;
    private int _frames;

    public float UpdateInterval { get; set; } = 0.5f;

    public required Label fpsText { get; init; }

    public required Label memText { get; init; }

    protected override void OnFirstFrame() => _lastInterval = World.Clock.Real;

    protected override void OnUpdate(float delta)
    {
        _frames++;
        var passed = World.Clock.Real - _lastInterval;
        if (passed <= UpdateInterval) return;
        // 20 frames in 0.5 seconds give 40; rates above 60 show as 60, the last entry of the
        // table.
        fpsText.Text = Rates[Math.Min(60, (int)Math.Round(_frames / passed))];
        _frames = 0;
        _lastInterval = World.Clock.Real;
        // Shifting by 20 bits turns bytes into whole mebibytes; from 512 on, the text is made on
        // the spot.
        var mebibytes = GC.GetTotalMemory(false) >> 20;
        memText.Text = mebibytes < Sizes.Length ? Sizes[mebibytes] : $"Mem:{mebibytes}";
    }
}
