namespace orvel.game;

/// <summary>
/// The picture of the edited board, a unit a cell. It is drawn from the record alone, which may be half finished.
/// </summary>
public sealed partial class EditorBoard : Component
{
    private const float SmallestZoom = 0.2f, LargestZoom = 5, Front = -50;

    /// <summary>What the window leaves free, in the world.</summary>
    private static readonly Rect Room = new(-6.3f, -5.1f, 9.9f, 9.2f);

    private readonly Dictionary<GridHolderType, SceneObject> _layers = [];
    private readonly Dictionary<GridPosition, (string Record, List<SceneObject> Views)> _cells = [];
    private SceneObject? _hint;
    private GridHolderType _front = GridHolderType.None;

    /// <summary>Nothing while no board is shown.</summary>
    public GridConfig? Shown { get; private set; }

    private Vector3 Middle => new((Shown!.colSpan - 1) / 2f, (Shown.rowSpan - 1) / 2f, 0);

    /// <summary>Makes room for a whole board, in the middle of what is free. <see cref="Refresh"/> draws its cells.</summary>
    public void Show(GridConfig? grid)
    {
        Object.RemoveAllChildren();
        _layers.Clear();
        _cells.Clear();
        Shown = grid;
        if (grid == null) return;
        foreach (var layer in Enum.GetValues<GridHolderType>()) _layers[layer] = new(layer.ToString(), Object);
        PlaceLayers(_front);
        _hint = Plate("SelectHint", Object, "ring", EditorParts.Gold, new(1.04f));
        _hint.SetActive(false);

        var scale = Math.Min(1.1f, Math.Min(Room.Width / (grid.colSpan + 0.6f), Room.Height / (grid.rowSpan + 0.6f)));
        Object.LocalScale = new(scale, scale, 1);
        Object.LocalPosition =
            new Vector3(Room.X + (Room.Width / 2) + 0.2f, Room.Y + (Room.Height / 2) + 0.2f, 0) - (Middle * scale);
        for (var row = 0; row < grid.rowSpan; row++) RuleNumber.Create(row, _layers[GridHolderType.Tiles], new(-0.8f, row, 0));
        for (var col = 0; col < grid.colSpan; col++) RuleNumber.Create(col, _layers[GridHolderType.Tiles], new(col, -0.8f, 0));
    }

    /// <summary>Draws the cells anew whose record has changed, and the walls.</summary>
    public void Refresh()
    {
        if (Shown is not { } grid) return;
        foreach (var place in new GridRange(0, 0, grid.rowSpan, grid.colSpan).Positions())
        {
            var hidden = grid.collections.FindAll(each => each.row == place.row && each.col == place.col);
            var cell = grid.GetCell(place.row, place.col);
            var isLowered = IsLowered(cell, place.row, place.col);
            var partOfTrain = PartOfTrain(cell, place.row, place.col);
            var record = cell.GetJsonData() + string.Concat(hidden.Select(each => each.GetJsonData())) + isLowered + partOfTrain;
            if (_cells.TryGetValue(place, out var old) && old.Record == record) continue;
            old.Views?.ForEach(view => view.DestroyNow());
            var drawn = new EditorCell(cell, place.row, place.col, _layers);
            drawn.Draw(hidden, isLowered, partOfTrain);
            _cells[place] = (record, drawn.Views);
        }

        InitBorders(grid);
        InitToyTrain(grid);
    }

    /// <summary>The cell under a point of the board's parent.</summary>
    public GridPosition? CellAt(Vector3 point)
    {
        var local = (point - Object.LocalPosition) / Object.LocalScale;
        var cell = new GridPosition((int)MathF.Round(local.Y), (int)MathF.Round(local.X));
        return _cells.ContainsKey(cell) ? cell : null;
    }

    /// <summary>Grows or shrinks round the board's middle.</summary>
    public void Zoom(float factor)
    {
        var before = Object.LocalScale.X;
        var after = Math.Clamp(before * factor, SmallestZoom, LargestZoom);
        Object.LocalScale = new(after, after, 1);
        Object.LocalPosition += Middle * (before - after);
    }

    public void ShowHint(GridPosition? place)
    {
        _hint?.SetActive(place != null);
        if (place is { } cell) _hint?.LocalPosition = new(cell.col, cell.row, Front - 1);
    }

    /// <summary>
    /// Dims the board and numbers the cells that are picked for a tutorial step. Without a list all is bright again.
    /// </summary>
    public void ShowPicked(List<GridPosition>? picked)
    {
        if (!_layers.TryGetValue(GridHolderType.TutorTileMasked, out var layer)) return;
        layer.RemoveAllChildren();
        PlaceLayers(picked == null ? _front : GridHolderType.None);
        if (picked == null) return;
        ShowHint(null);
        foreach (var place in _cells.Keys)
        {
            var index = picked.IndexOf(place);
            var mark = index < 0
                ? Plate("TutorMaskedMain", layer, "plate", HouseStyle.Shade, Vector2.One)
                : Plate("TutorMaskedTile", layer, "ring", EditorParts.Gold, Vector2.One);
            mark.LocalPosition = new(place.col, place.row, 0);
            if (index >= 0) RuleNumber.Create(index + 1, mark, new(0.26f, -0.26f, -0.1f), EditorParts.Gold);
        }
    }

    /// <summary>It stays there, whatever board is shown, until the layers are put back.</summary>
    public void BringToFront(GridHolderType layer) => PlaceLayers(_front = layer);

    public void RefreshLayerRootNodeZOrder() => BringToFront(GridHolderType.None);

    private void PlaceLayers(GridHolderType front)
    {
        foreach (var (layer, root) in _layers) root.LocalPosition = new(0, 0, layer == front ? Front : -(int)layer);
    }

    internal static SceneObject Plate(string name, SceneObject? parent, string art, Color tint, Vector2 size)
    {
        var plate = new SceneObject(name, parent);
        plate.AddComponent(new SpriteRenderer(EditorParts.Art(art)) { Shape = SpriteShape.Sliced, Size = size, Tint = tint });
        return plate;
    }
}
