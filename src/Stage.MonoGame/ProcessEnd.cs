using System.Runtime.InteropServices;

namespace Stage.MonoGame;

/// <summary>
/// Ends the program without asking anybody. Graphics drivers clean up when a program ends, and some of those that draw in
/// software now and then wait for themselves for ever: nobody sees the program any more, yet it is still there.
/// </summary>
public static partial class ProcessEnd
{
    /// <summary>Nothing runs after this. Files must be written and closed.</summary>
    public static void AtOnce(int code)
    {
        Console.Out.Flush();
        Console.Error.Flush();
        if (OperatingSystem.IsWindows()) TerminateProcess(-1, (uint)code);
        else
        {
            RemoveDebuggersFiles();
            Exit(code);
        }
    }

    /// <summary>The runtime opens doors for debuggers in the temporary folder, and has no chance to take them away.</summary>
    private static void RemoveDebuggersFiles()
    {
        try
        {
            foreach (var kind in (string[])["dotnet-diagnostic", "clr-debug-pipe"])
            {
                var own = Directory.GetFiles(Path.GetTempPath(), $"{kind}-{Environment.ProcessId}-*");
                foreach (var file in own) File.Delete(file);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // They are empty.
        }
    }

    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void Exit(int code);

    /// <param name="process">-1 stands for this one.</param>
    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool TerminateProcess(nint process, uint code);
}
