namespace orvel.game;

/// <summary>Tells which cells carry something whose outer corners are drawn.</summary>
public abstract class CornerItemChecker(GridModel grid)
{
    /// <summary>The kind of piece the corners belong to.</summary>
    public abstract ElementType BundleType { get; }

    protected GridModel grid { get; } = grid;

    public abstract bool VerifyCornerItem(int row, int col);

    /// <summary>The corner piece for a code.</summary>
    public abstract SceneObject? CreateCornerItem(int id);
}
