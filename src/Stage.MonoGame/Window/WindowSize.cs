using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>Lets the window fill the screen, and keeps the size that the player gave it until the next start.</summary>
internal sealed class WindowSize(GraphicsDeviceManager graphics)
{
    private const string WidthKey = "window.width", HeightKey = "window.height", FillsKey = "window.fillsScreen";
    private const int Least = 320;

    /// <summary>While a window is pulled larger, it has a new size every frame.</summary>
    private static readonly TimeSpan Settled = TimeSpan.FromSeconds(1);

    private (int Width, int Height, bool Fills)? _noted;
    private long _changed;

    /// <summary>Takes up the last size. To be called before the window opens.</summary>
    public void Restore()
    {
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        var width = Preferences.Current.GetInt(WidthKey);
        var height = Preferences.Current.GetInt(HeightKey);
        if (width >= Least && height >= Least)
        {
            graphics.PreferredBackBufferWidth = Math.Min(width, screen.Width);
            graphics.PreferredBackBufferHeight = Math.Min(height, screen.Height);
        }

        graphics.IsFullScreen = Preferences.Current.GetInt(FillsKey) != 0;
    }

    /// <summary>Fills the screen, or goes back to the size before.</summary>
    public void Toggle()
    {
        if (!graphics.IsFullScreen)
        {
            var size = graphics.GraphicsDevice.PresentationParameters;
            graphics.PreferredBackBufferWidth = size.BackBufferWidth;
            graphics.PreferredBackBufferHeight = size.BackBufferHeight;
        }

        graphics.ToggleFullScreen();
    }

    /// <summary>Notes the size, and saves it once it stays: a program that is killed has no time for that.</summary>
    public void Note(int width, int height)
    {
        var size = (width, height, graphics.IsFullScreen);
        if (size != _noted)
        {
            _changed = _noted == null ? 0 : Stopwatch.GetTimestamp();
            _noted = size;
            Preferences.Current.SetInt(FillsKey, graphics.IsFullScreen ? 1 : 0);
            if (graphics.IsFullScreen) return;
            Preferences.Current.SetInt(WidthKey, width);
            Preferences.Current.SetInt(HeightKey, height);
        }
        else if (_changed != 0 && Stopwatch.GetElapsedTime(_changed) > Settled)
        {
            _changed = 0;
            Preferences.Current.Save();
        }
    }
}
