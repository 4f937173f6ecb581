using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>Lets the window fill the screen, and keeps the size that the player gave it until the next start.</summary>
internal sealed class WindowSize(GraphicsDeviceManager graphics, bool isRemembered)
{
    private const string WidthKey = "window.width", HeightKey = "window.height", FillsKey = "window.fillsScreen";
    private const int Least = 320;

    /// <summary>A window that is pulled larger, or on its way to or from the full screen, has no size of its own yet.</summary>
    private static readonly TimeSpan Settled = TimeSpan.FromSeconds(0.3);

    private (int Width, int Height, bool Fills)? _seen;
    private long _changed;

    /// <summary>Takes up the last size. To be called before the window opens.</summary>
    public void Restore()
    {
        if (!isRemembered) return;
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        var width = Preferences.Current.GetInt(WidthKey);
        var height = Preferences.Current.GetInt(HeightKey);
        if (width >= Least && height >= Least)
        {
            graphics.PreferredBackBufferWidth = width;
            graphics.PreferredBackBufferHeight = height;
        }
        else
        {
            var growth = GrowthOn(screen);
            graphics.PreferredBackBufferWidth = (int)(graphics.PreferredBackBufferWidth * growth);
            graphics.PreferredBackBufferHeight = (int)(graphics.PreferredBackBufferHeight * growth);
        }

        graphics.PreferredBackBufferWidth = Math.Min(graphics.PreferredBackBufferWidth, screen.Width);

        // From a larger screen. Its title and the system's own bar need some room, too.
        if (graphics.PreferredBackBufferHeight >= screen.Height) graphics.PreferredBackBufferHeight = screen.Height * 9 / 10;
        graphics.IsFullScreen = Preferences.Current.GetInt(FillsKey) != 0;
    }

    /// <summary>Fills the screen, or goes back to the size before.</summary>
    public void Toggle()
    {
        graphics.ToggleFullScreen();
        if (isRemembered) Preferences.Current.SetInt(FillsKey, graphics.IsFullScreen ? 1 : 0);
    }

    /// <summary>Keeps a size once it stays. It is saved at once: a program that is killed has no time for that.</summary>
    public void Note(int width, int height)
    {
        var size = (width, height, graphics.IsFullScreen);
        if (size != _seen)
        {
            _seen = size;
            _changed = Stopwatch.GetTimestamp();
        }

        if (_changed == 0 || Stopwatch.GetElapsedTime(_changed) < Settled) return;
        _changed = 0;
        if (!graphics.IsFullScreen)
        {
            // Where the full screen leads back to.
            graphics.PreferredBackBufferWidth = width;
            graphics.PreferredBackBufferHeight = height;
        }

        if (!isRemembered) return;
        Preferences.Current.SetInt(WidthKey, graphics.PreferredBackBufferWidth);
        Preferences.Current.SetInt(HeightKey, graphics.PreferredBackBufferHeight);
        Preferences.Current.Save();
    }

    /// <summary>
    /// The first window is as large for the eye on a screen of finer dots, unless it would fill that. Only Windows says how fine
    /// its owner likes them.
    /// </summary>
    private double GrowthOn(DisplayMode screen)
    {
        const double UsualDots = 96, MostOfScreen = 0.8;
        if (!OperatingSystem.IsWindows() || Sdl.ReadDots(0, out var dots, 0, 0) != 0) return 1;
        var most = MostOfScreen * Math.Min(
            (double)screen.Width / graphics.PreferredBackBufferWidth, (double)screen.Height / graphics.PreferredBackBufferHeight);
        return Math.Max(1, Math.Min(dots / UsualDots, most));
    }
}
