namespace orvel.game;

/// <summary>Keeps the startled mice of the current move: each runs to a box beside it, or is caught.</summary>
public sealed class MiceHelper
{
    private readonly Engine _engine;
    private readonly List<MouseModel> _wildMice = [];

    internal MiceHelper(Engine engine) => _engine = engine;

    /// <summary>A mouse was startled. Collect: its cover was taken away by hand, so it is caught at once.</summary>
    public void MouseTouched(MouseModel mouse, bool collect)
    {
        if (mouse.fromCell.MouseState == MouseState.MouseMoving) return;
        if (collect)
        {
            CollectMouse(mouse);
            return;
        }

        foreach (var known in _wildMice)
        {
            if (known.collectionModel != mouse.collectionModel) continue;
            if (known.toCell == mouse.toCell && known.fromCell == mouse.fromCell) return;
            known.isValid = false;
            _engine.currGridView.HideCollection(known.collectionModel, known.toCell);
        }

        _wildMice.Add(mouse);
    }

    /// <summary>Gives idle mice somewhere to go.</summary>
    public void Update()
    {
        for (var i = _wildMice.Count - 1; i >= 0; i--)
        {
            var mouse = _wildMice[i];
            if (mouse.toCell != null) continue;
            mouse.toCell = TryFindMouseTarget(mouse.fromCell);
            if (mouse.toCell == null) CollectMouse(mouse);
            else if (mouse.toCell == mouse.fromCell) _engine.commander.AddCommand(new MouseMoveBackCmd(mouse, this));
            else _engine.commander.AddCommand(new MouseMoveCmd(mouse, this));
        }
    }

    public void CollectMouse(MouseModel mouse)
    {
        RemoveWildMouse(mouse);
        _engine.level.TryAddElimItemToTargets(ItemType.Collection, (int)CollectionType.Mice, ElementColor.None);
        _engine.levelPlay.PlayCollectionAnim(mouse.collectionModel);
        _engine.grid.collections.Remove(mouse.collectionModel);
        mouse.fromCell.collectionModel = null;
    }

    /// <summary>The mouse found no shelter where it is now and looks again.</summary>
    internal void KeepWild(MouseModel mouse, CellModel at)
    {
        RemoveWildMouse(mouse);
        _wildMice.Add(new MouseModel(mouse.collectionModel, at));
    }

    public void RemoveWildMouse(MouseModel mouse)
    {
        var at = _wildMice.LastIndexOf(mouse);
        if (at >= 0) _wildMice.RemoveAt(at);
    }

    public void ClearWildMouse() => _wildMice.Clear();

    /// <summary>A free box beside the cell, else the cell's own, else nothing.</summary>
    public CellModel? TryFindMouseTarget(CellModel fromCell)
    {
        var start = _engine.chance.Int(0, Engine.SIDE_DIRECTIONS.Length);
        for (var i = 0; i < Engine.SIDE_DIRECTIONS.Length; i++)
        {
            var side = Engine.SIDE_DIRECTIONS[(start + i) % Engine.SIDE_DIRECTIONS.Length];
            if (_engine.grid.GetCellByDirection(fromCell.row, fromCell.col, side) is { CanHideNewMice: true } box
                && !_engine.grid.IsBorderBlock(fromCell, box)) return box;
        }

        return fromCell.CanHideMice ? fromCell : null;
    }
}
