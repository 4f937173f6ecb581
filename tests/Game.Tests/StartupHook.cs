/// <summary>
/// Stands in for a graphics driver that never gets done cleaning up: "tests/command-line" starts the program with it, and the
/// program must end all the same. The runtime looks for this name outside all namespaces.
/// </summary>
internal static class StartupHook
{
    public static void Initialize() => AppDomain.CurrentDomain.ProcessExit += static (_, _) => Thread.Sleep(Timeout.Infinite);
}
