namespace orvel.game;

/// <summary>For developers: once a second, every text on the screen that is too large for its place vanishes.</summary>
public sealed class CheckLangConfig : Component
{
    private float _checkMultiLangAutoGapTime = 1;

    protected override void OnUpdate(float delta)
    {
        _checkMultiLangAutoGapTime -= World.Clock.UnscaledDelta;
        if (_checkMultiLangAutoGapTime >= 0) return;
        _checkMultiLangAutoGapTime = 1;
        var roots = World.Scenes.All.SelectMany(scene => scene.Roots);
        foreach (var label in roots.SelectMany(root => root.GetComponentsInChildren<Label>()))
        {
            if (Overflows(label)) label.Tint = new Color(0, 0, 0, 0);
        }
    }

    // A text that fits itself into its place is too large when its smallest size still is.
    private static bool Overflows(Label label)
    {
        var size = label.Size;
        if (label.Fits) label.Size = label.FitMin;
        var overflows = label.PreferredHeight > label.Rect.Height || label.PreferredWidth > label.Rect.Width;
        label.Size = size;
        return overflows;
    }
}
