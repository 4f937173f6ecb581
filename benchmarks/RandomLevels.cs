/*
 * Plays the seeds from first to first + count - 1 in parallel and returns an exit code: 0 where no
 * board threw, otherwise 1.
 */
using System.Diagnostics;
using Game.Tests.Board;

namespace Benchmarks;

/// <summary>Plays thousands of random boards and tells what went wrong.</summary>
internal static class RandomLevels
{
    public static int Play(int count, int first)
    {
        var watch = Stopwatch.StartNew();
        var faults = 0;
        Parallel.For(first, first + count, seed =>
        {
            try
            {
                RandomPlay.Play((ulong)seed, 15);
            }
            catch (Exception fault)
            {
                // Several threads can fail at once, hence the interlocked count. Later faults
                // still count, but only ten are printed.
                if (Interlocked.Increment(ref faults) <= 10) Console.WriteLine($"Board {seed}: {fault}\n");
            }
        });
        Console.WriteLine($"{count} boards played in {watch.Elapsed.TotalSeconds:0} s, {faults} with a fault");
        return faults == 0 ? 0 : 1;
    }
}
