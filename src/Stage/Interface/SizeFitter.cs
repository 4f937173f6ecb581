namespace Stage;

/// <summary>Makes its rectangle as large as its content asks for.</summary>
public sealed class SizeFitter : Component, IUsesUiRect
{
    private Fit _horizontal, _vertical;

    /// <summary>Which of the sizes that the content asks for.</summary>
    public enum Fit
    {
        /// <summary>The size stays as it is.</summary>
        None,
        Min,
        Preferred,
    }

    public Fit Horizontal
    {
        get => _horizontal;
        set
        {
            _horizontal = value;
            Object?.UiRect?.ContentChanged();
        }
    }

    public Fit Vertical
    {
        get => _vertical;
        set
        {
            _vertical = value;
            Object?.UiRect?.ContentChanged();
        }
    }

    internal override void RunningChanged(bool isRunning) => Object.UiRect?.ContentChanged();

    internal void Apply(int axis)
    {
        var fit = axis == 0 ? _horizontal : _vertical;
        if (fit == Fit.None) return;
        var wish = LayoutPass.Measure(Object.UiRect!, axis);
        Object.UiRect!.ResizeByLayout(axis, fit == Fit.Min ? wish.Min : Math.Max(wish.Min, wish.Preferred));
    }
}
