namespace orvel.game;

/// <summary>
/// Draws what lies in neighbouring cells as one: each point where cells meet shows a picture chosen by which of the four
/// cells take part. Bit 1 stands for the cell up and left of the point, 2 up and right, 4 down and left, 8 down and right.
/// </summary>
public abstract class BaseSmoothGrid
{
    private readonly Dictionary<GridPosition, ItemView> _itemViews = [];

    /// <summary>By the cell up and right of the point.</summary>
    private readonly Dictionary<GridPosition, (int Mask, SceneObject? Picture)> _corners = [];

    /// <summary>Where the pictures go.</summary>
    protected abstract SceneObject Holder { get; }

    protected abstract string GetAssetPath(int assetID);

    /// <summary>Called whenever a picture appears or changes.</summary>
    protected virtual void PlayAnimation(SceneObject picture)
    {
    }

    /// <summary>The cell takes part from now on; its own art hides.</summary>
    public void AddView(GridPosition gridPos, ItemView view)
    {
        if (gridPos.row < 0 || gridPos.col < 0 || !_itemViews.TryAdd(gridPos, view)) return;
        view.childNode?.SetActive(false);
        UpdateView(gridPos);
    }

    public void RemoveView(GridPosition gridPos)
    {
        if (_itemViews.Remove(gridPos)) UpdateView(gridPos);
    }

    /// <summary>Looks again at the four corners of a cell.</summary>
    public void UpdateView(GridPosition gridPos)
    {
        for (var dRow = 0; dRow <= 1; dRow++)
        {
            for (var dCol = 0; dCol <= 1; dCol++) UpdateCorner(gridPos.Add(dRow, dCol));
        }
    }

    private void UpdateCorner(GridPosition corner)
    {
        var mask = (ViewAt(corner, 0, -1) is { leftUpActive: true } ? 1 : 0)
            | (ViewAt(corner, 0, 0) is { rightUpActive: true } ? 2 : 0)
            | (ViewAt(corner, -1, -1) is { leftDownActive: true } ? 4 : 0)
            | (ViewAt(corner, -1, 0) is { rightDownActive: true } ? 8 : 0);
        _corners.TryGetValue(corner, out var old);
        if (old.Mask == mask) return;
        if (old.Picture != null) AssetUtility.PoolDestroy(old.Picture);
        _corners[corner] = (mask, mask == 0 ? null : CreateSprite(mask, corner));
    }

    private ItemView? ViewAt(GridPosition corner, int dRow, int dCol) => _itemViews.GetValueOrDefault(corner.Add(dRow, dCol));

    private SceneObject? CreateSprite(int assetID, GridPosition corner)
    {
        if (AssetUtility.InstantiatePrefab(GetAssetPath(assetID)) is not { } picture) return null;
        picture.SetParent(Holder, false);
        picture.LocalPosition = new(corner.col - 0.5f, corner.row - 0.5f, 0);
        PlayAnimation(picture);
        return picture;
    }
}
