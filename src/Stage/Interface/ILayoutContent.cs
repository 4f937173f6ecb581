namespace Stage;

/// <summary>A component that knows how large its rectangle should be: texts, pictures, layout groups.</summary>
public interface ILayoutContent
{
    /// <summary>Axis 0 is the width, measured and set first; axis 1 the height, which may depend on it.</summary>
    LayoutSize Measure(int axis);
}
