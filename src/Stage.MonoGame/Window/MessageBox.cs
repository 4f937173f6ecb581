namespace Stage.MonoGame;

/// <summary>A plain box of the window system, which needs no graphics card.</summary>
public static class MessageBox
{
    /// <summary>Without this Linux would cut a text at its first letter that isn't English.</summary>
    private const string AllLetters = "C.UTF-8";

    /// <summary>Waits until the player has closed it. Where there is no screen, none opens.</summary>
    public static void Show(string title, string text)
    {
        const uint Error = 0x10;
        var isUnseen = Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is "offscreen" or "dummy";
        if (isUnseen || !Environment.UserInteractive) return;
        if (OperatingSystem.IsLinux()) NativeEnvironment.Set("LC_ALL", AllLetters);
        _ = Sdl.ShowMessage(Error, title, text, 0);
    }
}
