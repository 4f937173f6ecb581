namespace orvel.game;

/// <summary>A bar whose fill keeps its shape and slides in under a mask, from the left or from below.</summary>
public sealed class MaskedProgressBar : ProgressBar
{
    private float _size;
    private float _anchored;

    /// <summary>0 for a bar that lies; any other stands.</summary>
    public int direction { get; set; }

    protected override void OnCreated()
    {
        if (FillImage?.Rect is { } fill)
            (_size, _anchored) = direction == 0 ? (fill.Width, fill.AnchoredPosition.Y) : (fill.Height, fill.AnchoredPosition.X);
        base.OnCreated();
    }

    protected override void UpdateFillView()
    {
        if (!FillImage.Exists()) return;
        var along = _size * (progress - 1);
        FillImage.Rect.AnchoredPosition = direction == 0 ? new(along, _anchored) : new(_anchored, along);
    }
}
