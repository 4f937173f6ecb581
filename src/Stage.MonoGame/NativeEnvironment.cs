using System.Runtime.InteropServices;

namespace Stage.MonoGame;

/// <summary>Sets environment variables so that native libraries of this process see them.</summary>
internal static partial class NativeEnvironment
{
    /// <summary>A value that the user gave stays.</summary>
    public static void SetDefault(string name, string value)
    {
        if (Environment.GetEnvironmentVariable(name) != null) return;
        Environment.SetEnvironmentVariable(name, value);
        if (!OperatingSystem.IsWindows()) _ = SetVariable(name, value, 0);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
