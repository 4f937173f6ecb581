using System.Runtime.InteropServices;

namespace Stage.MonoGame;

/// <summary>Sets environment variables so that native libraries of this process see them.</summary>
internal static partial class NativeEnvironment
{
    /// <summary>A value that the user gave stays.</summary>
    public static void SetDefault(string name, string value)
    {
        if (Environment.GetEnvironmentVariable(name) == null) Set(name, value);
    }

    public static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        if (!OperatingSystem.IsWindows()) _ = SetVariable(name, value, 1);
    }

    /// <summary>
    /// Large pieces of native memory go back to the system as soon as they are free. By itself the C library learns to keep them:
    /// where no graphics card helps, textures would leave 120 MB behind.
    /// </summary>
    public static void GiveMemoryBack()
    {
        // Most pages of pictures take more than that. Smaller pieces come and go in every frame.
        const int MapThreshold = -3, Large = 1 << 18;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetAllocator(MapThreshold, Large);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, with other habits.
        }
    }

    /// <summary>
    /// At its first fault X would end the program before anybody is told. A graphics driver that doesn't load is one.
    /// </summary>
    public static unsafe void SurviveFaultsOfScreen()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var library)) return;
        var setHandler = (delegate* unmanaged<delegate* unmanaged<nint, nint, int>, nint>)
            NativeLibrary.GetExport(library, "XSetErrorHandler");
        _ = setHandler(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static int Ignore(nint screen, nint fault) => 0;

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocator(int option, int value);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
