namespace orvel.game;

/// <summary>Lets what moves in the cells of the board fade as it crosses the edge of the window.</summary>
public sealed class EdgeFade : Component
{
    private float _alpha = 1;

    /// <summary>Cells from the middle of the last one until nothing is seen.</summary>
    public float Width { get; set; } = 1;

    protected override void OnUpdate(float delta)
    {
        if (LevelBoard.Current?.gridCamera.viewport is not { } window) return;
        var place = Object.LocalPosition;
        var beyond = Math.Max(
            Math.Abs(place.X - window.centerX) - ((window.size.colSpan - 1) / 2f),
            Math.Abs(place.Y - window.centerY) - ((window.size.rowSpan - 1) / 2f));
        var alpha = Math.Clamp(1 - (beyond / Width), 0, 1);
        if (alpha == _alpha) return;
        _alpha = alpha;
        Object.SetAlpha(alpha);
    }
}
