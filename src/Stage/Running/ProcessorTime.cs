using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// How long this thread has had a processor. On a busy machine a clock on the wall counts what others do, too.
/// </summary>
public static partial class ProcessorTime
{
    private const int ThreadOnLinux = 3;

    /// <summary>In milliseconds. Only Linux tells; elsewhere all time counts.</summary>
    public static double Now()
    {
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
        _ = ReadClock(ThreadOnLinux, out var time);
        return (time.Seconds * 1e3) + (time.Nanoseconds / 1e6);
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Time time);

    private struct Time
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
