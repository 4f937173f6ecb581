namespace orvel.game;

/// <summary>Shows a picture until it is clicked: a moving one, or one of art/clues to look at closely.</summary>
public sealed class ClickableImageEvent : UIEvent<Casino>
{
    /// <summary>Below "clues/".</summary>
    public string image { get; set; } = "";

    internal IEnumerable<Texture> Art => image.Length > 0 ? [AssetStore.Current.Sprite(Path).Texture] : [];

    private string Path => "clues/" + image;

    protected override void StartAction()
    {
        if (image.Length > 0) Panel!.Show(Path);
        base.StartAction();
    }
}
