using System.Diagnostics;

namespace Game.Tests.Startup;

/// <summary>Waits for what other threads, the disk or the network do, however busy the machine is.</summary>
internal static class RealTime
{
    /// <summary>Only what hangs takes so long.</summary>
    public static readonly TimeSpan Limit = TimeSpan.FromMinutes(5);

    /// <param name="frame">
    /// The seconds that pass in the game with each frame. By default its clock runs no faster than the real one, so that it
    /// doesn't lose patience before a starved thread has had its turn.
    /// </param>
    public static void Until(World world, Func<bool> isSo, double frame = 0.01)
    {
        for (var watch = Stopwatch.StartNew(); !isSo();)
        {
            Assert.True(watch.Elapsed < Limit, "What the test waits for does not come.");
            Thread.Sleep(10);
            world.Step(frame);
        }
    }
}
