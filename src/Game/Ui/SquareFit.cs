namespace orvel.game;

/// <summary>
/// Fills its parent and lets what lies in it grow as far as the window allows, so that everything is as easy to read in a
/// tall window as in a wide one.
/// </summary>
public sealed class SquareFit : Component, IUsesUiRect
{
    /// <summary>How much can always be seen, in units of its own.</summary>
    public Vector2 Needs { get; set; } = new(1080);

    /// <summary>The same in a tall window, where its parts may stand otherwise.</summary>
    public Vector2? NeedsInTall { get; set; }

    protected override void OnCreated() => Fit();

    protected override void OnLateUpdate(float delta) => Fit();

    private void Fit()
    {
        if (Object.Parent?.UiRect?.Size is not { X: > 0, Y: > 0 } outer) return;
        var needs = outer.X < outer.Y ? NeedsInTall ?? Needs : Needs;
        var scale = Math.Min(outer.X / needs.X, outer.Y / needs.Y);
        Object.LocalScale = new(scale, scale, 1);
        Object.UiRect!.Size = outer / scale;
    }
}
