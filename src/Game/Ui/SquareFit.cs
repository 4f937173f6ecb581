namespace orvel.game;

/// <summary>
/// Fills its parent and lets what lies in it grow with the window's shorter side: a square of 1080 units can always be seen,
/// so that boxes are as easy to read in a tall window as in a wide one.
/// </summary>
public sealed class SquareFit : Component, IUsesUiRect
{
    private const float Side = 1080;

    protected override void OnCreated() => Fit();

    protected override void OnLateUpdate(float delta) => Fit();

    private void Fit()
    {
        if (Object.Parent?.UiRect?.Size is not { X: > 0, Y: > 0 } outer) return;
        var scale = Math.Min(outer.X, outer.Y) / Side;
        Object.LocalScale = new(scale, scale, 1);
        Object.UiRect!.Size = outer / scale;
    }
}
