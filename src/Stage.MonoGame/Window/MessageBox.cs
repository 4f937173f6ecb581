using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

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
        if (!OperatingSystem.IsLinux())
        {
            Open();
            return;
        }

        // The plain letters of X show other signs in place of these.
        text = text.Replace('’', '\'').Replace('“', '"').Replace('”', '"');
        NativeEnvironment.Set("LC_ALL", AllLetters);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseBox);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseBox);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseBox);
        if (!Open()) ShowByDesktop(title, text);

        bool Open()
        {
            try
            {
                return Sdl.ShowMessage(Error, title, text, 0) == 0;
            }
            catch (DllNotFoundException)
            {
                // The box may be about just that.
                return false;
            }
        }
    }

    /// <summary>
    /// On Linux the box is a process of its own. It would outlast this one, and whoever reads our output would wait for it.
    /// </summary>
    private static void CloseBox(PosixSignalContext context)
    {
        try
        {
            var children = File.ReadAllText($"/proc/self/task/{Environment.ProcessId}/children");
            foreach (var child in children.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                using var box = Process.GetProcessById(int.Parse(child, CultureInfo.InvariantCulture));
                box.Kill();
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or Win32Exception)
        {
            // It is closed already.
        }
    }

    /// <summary>
    /// The window library's own box needs letters that new systems often lack, and the library a system that isn't too old. Else
    /// the console has said it.
    /// </summary>
    private static void ShowByDesktop(string title, string text)
    {
        foreach (var (program, words) in new (string, string[])[]
        {
            ("kdialog", ["--title", title, "--error", text]), ("zenity", ["--error", "--title", title, "--text", text]),
        })
        {
            try
            {
                using var box = Process.Start(program, words);
                box.WaitForExit();
                return;
            }
            catch (Win32Exception)
            {
                // It isn't there.
            }
        }
    }
}
