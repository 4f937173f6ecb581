using System.Numerics;

namespace Stage;

/// <summary>Base of the components that arrange the active children of their rectangle.</summary>
public abstract class LayoutGroup : Component, IUsesUiRect, ILayoutContent
{
    private readonly List<UiRect> _members = [];
    private Vector4 _padding;
    private Alignment _alignment;

    /// <summary>What stays free inside the rectangle: left, bottom, right, top.</summary>
    public Vector4 Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Where the children stand when they leave room.</summary>
    public Alignment Alignment
    {
        get => _alignment;
        set => Set(ref _alignment, value);
    }

    public abstract LayoutSize Measure(int axis);

    internal abstract void Arrange(int axis);

    internal override void RunningChanged(bool isRunning) => Object.UiRect?.ContentChanged();

    /// <summary>The children that take part, in order.</summary>
    protected List<UiRect> Members()
    {
        _members.Clear();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not { ActiveSelf: true, UiRect: { } rect } child) continue;
            if (child.GetComponent<LayoutElement>() is not { IsIgnored: true }) _members.Add(rect);
        }

        return _members;
    }

    protected float PaddingBefore(int axis) => axis == 0 ? _padding.X : _padding.W;

    protected float PaddingOf(int axis) => axis == 0 ? _padding.X + _padding.Z : _padding.Y + _padding.W;

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Object?.UiRect?.ContentChanged();
    }
}
