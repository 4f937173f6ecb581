namespace Stage;

/// <summary>
/// Says what layout groups give its object, whatever the object's content asks for. Numbers below 0 say nothing.
/// </summary>
public sealed class LayoutElement : Component, IUsesUiRect
{
    /// <summary>True keeps it out of its parent's layout group.</summary>
    public bool IsIgnored { get; set; }

    public float MinWidth { get; set; } = -1;

    public float MinHeight { get; set; } = -1;

    public float PreferredWidth { get; set; } = -1;

    public float PreferredHeight { get; set; } = -1;

    public float FlexibleWidth { get; set; } = -1;

    public float FlexibleHeight { get; set; } = -1;

    internal LayoutSize Correct(int axis, LayoutSize content)
    {
        var min = axis == 0 ? MinWidth : MinHeight;
        var preferred = axis == 0 ? PreferredWidth : PreferredHeight;
        var flexible = axis == 0 ? FlexibleWidth : FlexibleHeight;
        return new(
            min >= 0 ? min : content.Min,
            preferred >= 0 ? preferred : content.Preferred,
            flexible >= 0 ? flexible : content.Flexible);
    }
}
