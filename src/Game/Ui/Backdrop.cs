namespace orvel.game;

/// <summary>
/// A picture behind everything: it covers its parent, whatever the shape of the window, and lets the rest hang over.
/// </summary>
public sealed class Backdrop : Component, IUsesUiRect
{
    /// <summary>Which point of the picture stays in sight, as shares from its lower left corner.</summary>
    public Vector2 Focus { get; set; } = new(0.5f);

    protected override void OnCreated() => Fit();

    protected override void OnLateUpdate(float delta) => Fit();

    private void Fit()
    {
        var rect = Object.UiRect!;
        var outer = Object.Parent!.GetUiRect().Size;
        var scale = Math.Max(outer.X / rect.Width, outer.Y / rect.Height);
        Object.LocalScale = new(scale, scale, 1);
        rect.AnchoredPosition = (new Vector2(0.5f) - Focus) * ((rect.Size * scale) - outer);
    }
}
