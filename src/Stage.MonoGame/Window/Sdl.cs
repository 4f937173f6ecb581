using System.Runtime.InteropServices;

namespace Stage.MonoGame;

/// <summary>The few calls of the window library that the graphics library doesn't pass on.</summary>
internal static unsafe partial class Sdl
{
    public const string Library = "SDL2";

    /// <summary>Finds the copy that the graphics library has loaded, whatever its file is called on this system.</summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, static (name, assembly, path) =>
    {
        if (name != Library) return 0;
        var file = "libSDL2-2.0.so.0";
        if (OperatingSystem.IsWindows()) file = "SDL2.dll";
        if (OperatingSystem.IsMacOS()) file = "libSDL2-2.0.0.dylib";
        return NativeLibrary.Load(file, assembly, path);
    });

    /// <summary>What draws: a graphics card's name, or that of a program that stands in for one.</summary>
    public static string RendererName()
    {
        const uint Renderer = 0x1F01;
        var getText = (delegate* unmanaged<uint, nint>)FindGraphicsCall("glGetString");
        return getText == null ? "" : Marshal.PtrToStringUTF8(getText(Renderer)) ?? "";
    }

    /// <summary>
    /// Reads what was drawn on the target that is set: RGBA, rows from the top. The graphics library can do it too, but makes
    /// as much garbage as the picture is large.
    /// </summary>
    public static void ReadPicture(byte[] pixels, int width, int height)
    {
        const uint Rgba = 0x1908, Bytes = 0x1401;
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, width * height * 4);
        var read = (delegate* unmanaged<int, int, int, int, uint, uint, byte*, void>)FindGraphicsCall("glReadPixels");
        fixed (byte* first = pixels) read(0, 0, width, height, Rgba, Bytes, first);
    }

    /// <summary>What the player likes to read best, such as "pt-BR", or nothing.</summary>
    public static string Language()
    {
        var all = PreferredLocales();
        if (all == 0) return "";
        var language = Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(all)) ?? "";
        var country = Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(all, nint.Size)) ?? "";
        Free(all);
        return country == "" ? language : $"{language}-{country}";
    }

    /// <summary>How windows reach the screen, such as "x11".</summary>
    public static string VideoDriver() => Marshal.PtrToStringUTF8(CurrentVideoDriver()) ?? "";

    /// <summary>Gives a window its picture: RGBA, rows from the top.</summary>
    public static void SetIcon(nint window, byte[] pixels, int width, int height)
    {
        const int BytesOfRgba = 0x16762004;
        fixed (byte* first = pixels)
        {
            var picture = WrapPixels(first, width, height, 32, width * 4, BytesOfRgba);
            SetWindowIcon(window, picture);
            FreePicture(picture);
        }
    }

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_GetPowerInfo")]
    public static partial int ReadPower(out int secondsLeft, out int percent);

    /// <summary>How many dots a screen has to an inch. Returns 0 where the system knows.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayDPI")]
    public static partial int ReadDots(int screen, out float diagonal, nint across, nint down);

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessage(uint kind, string title, string text, nint window);

    /// <summary>Pairs of texts, language and country, until one without a language.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetPreferredLocales")]
    private static partial nint PreferredLocales();

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(nint memory);

    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint CurrentVideoDriver();

    [LibraryImport(Library, EntryPoint = "SDL_CreateRGBSurfaceWithFormatFrom")]
    private static partial nint WrapPixels(byte* pixels, int width, int height, int depth, int pitch, int format);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    private static partial void SetWindowIcon(nint window, nint picture);

    [LibraryImport(Library, EntryPoint = "SDL_FreeSurface")]
    private static partial void FreePicture(nint picture);

    [LibraryImport(Library, EntryPoint = "SDL_GL_GetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint FindGraphicsCall(string name);
}
