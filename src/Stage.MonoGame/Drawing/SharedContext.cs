using System.Runtime.InteropServices;

namespace Stage.MonoGame;

/// <summary>A second way to the textures of the graphics device, for one other thread.</summary>
internal sealed unsafe partial class SharedContext : IDisposable
{
    private const int Picture = 0x0DE1, Rgba = 0x1908, Bytes = 0x1401;

    private readonly nint _window;
    private readonly nint _context;
    private readonly delegate* unmanaged<int, int, void> _bind =
        (delegate* unmanaged<int, int, void>)Sdl.FindGraphicsCall("glBindTexture");
    private readonly delegate* unmanaged<int, int, int, void> _set =
        (delegate* unmanaged<int, int, int, void>)Sdl.FindGraphicsCall("glTexParameteri");
    private readonly delegate* unmanaged<int, int, int, int, int, int, int, int, byte*, void> _fill =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, byte*, void>)Sdl.FindGraphicsCall("glTexImage2D");
    private readonly delegate* unmanaged<void> _finish = (delegate* unmanaged<void>)Sdl.FindGraphicsCall("glFinish");

    private SharedContext(nint window, nint context)
    {
        _window = window;
        _context = context;
    }

    /// <summary>To be called on the device's own thread.</summary>
    public static SharedContext? TryCreate()
    {
        const int SharesWithCurrent = 22, ForGraphics = 2, Hidden = 8;
        var (ownWindow, own) = (CurrentWindow(), CurrentContext());
        if (own == 0) return null;

        // One window can't be drawn on from two threads everywhere, so this thread has its own, which nobody sees.
        var window = CreateWindow("", 0, 0, 1, 1, ForGraphics | Hidden);
        if (window == 0) return null;
        _ = SetAttribute(SharesWithCurrent, 1);
        var context = CreateContext(window);
        _ = SetAttribute(SharesWithCurrent, 0);
        _ = MakeCurrent(ownWindow, own);
        if (context != 0) return new(window, context);
        DestroyWindow(window);
        return null;
    }

    /// <summary>
    /// Gives a texture its pixels, with all smaller versions, and returns their number. Everybody can draw with it from then on.
    /// </summary>
    public int Fill(int texture, ReadOnlySpan<byte> pixels, int width, int height)
    {
        const int WhenSmaller = 0x2801, BetweenVersions = 0x2703, LastVersion = 0x813D, Any = 1000;
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, width * height * 4);
        if (MakeCurrent(_window, _context) != 0) throw new InvalidOperationException("The device can't be used from here.");

        // From the collector, such large room would not come back for long.
        var room = pixels.Length / 2;
        var smaller = (byte*)NativeMemory.Alloc((nuint)room);
        try
        {
            _bind(Picture, texture);

            // Room for all versions is set aside with the first, or the device would move them all when it first draws with them.
            _set(Picture, WhenSmaller, BetweenVersions);
            _set(Picture, LastVersion, Any);
            var levels = 0;
            fixed (byte* whole = pixels)
            {
                for (var version = whole; ; version = smaller)
                {
                    _fill(Picture, levels++, Rgba, width, height, 0, Rgba, Bytes, version);
                    if (width == 1 && height == 1) break;
                    TextureUpload.Half(new(version, width * height * 4), new(smaller, room), width, height);
                    width = Math.Max(1, width / 2);
                    height = Math.Max(1, height / 2);
                }
            }

            _bind(Picture, 0);
            _finish();
            return levels;
        }
        finally
        {
            NativeMemory.Free(smaller);
            _ = MakeCurrent(_window, 0);
        }
    }

    public void Dispose()
    {
        DeleteContext(_context);
        DestroyWindow(_window);
    }

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_CreateWindow", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint CreateWindow(string title, int x, int y, int width, int height, int flags);

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_DestroyWindow")]
    private static partial void DestroyWindow(nint window);

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_GL_SetAttribute")]
    private static partial int SetAttribute(int attribute, int value);

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_GL_CreateContext")]
    private static partial nint CreateContext(nint window);

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_GL_DeleteContext")]
    private static partial void DeleteContext(nint context);

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_GL_MakeCurrent")]
    private static partial int MakeCurrent(nint window, nint context);

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_GL_GetCurrentWindow")]
    private static partial nint CurrentWindow();

    [LibraryImport(Sdl.Library, EntryPoint = "SDL_GL_GetCurrentContext")]
    private static partial nint CurrentContext();
}
