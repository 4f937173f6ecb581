namespace orvel.game;

/// <summary>What an achievement shows on its medallion, and how much of that the picture with its rim fills.</summary>
public sealed record Medal(Sprite? Picture, float Share)
{
    public void ShowIn(Image image)
    {
        image.Sprite = Picture;
        image.Rect.Size = image.Object.Parent!.UiRect!.Size * Share;
    }
}
