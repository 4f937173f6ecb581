namespace orvel.game;

/// <summary>
/// Names each picture that a frame had to wait for: the game stutters there. Add its folder to the <c>Art</c> of the scene that
/// shows it. Behind the curtain nobody notices.
/// </summary>
internal static class LateArt
{
    /// <summary>Smaller ones come within a frame.</summary>
    private const int FewPixels = 512 * 512;

    public static void Watch(DrawList drawing) => drawing.Waited += static texture =>
    {
        if (texture.Width * texture.Height > FewPixels && !LoadingTips.IsLoading)
            Log.Error($"A frame had to wait for the picture {texture.Name}, {texture.Width} × {texture.Height}.");
    };
}
