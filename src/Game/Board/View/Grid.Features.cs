namespace orvel.game;

/// <content>What lies in cells besides pieces and layers, and what belongs to the board as a whole.</content>
public sealed partial class Grid
{
    private readonly Dictionary<CellModel, SceneObject> _jams = [];
    private readonly Dictionary<CollectionModel, SceneObject> _collections = [];
    private readonly Dictionary<CurtainModel, CurtainView> _curtains = [];
    private readonly Dictionary<GridPosition, SceneObject> _walls = [];
    private readonly Dictionary<GridPosition, (int Code, SceneObject Picture)> _foam = [];

    private ElementFairy? Fairy => GetElement(Board.ship) as ElementFairy;

    /// <summary>The picture of something that hides in the board, or nothing.</summary>
    public SceneObject? GetCollection(CollectionModel collection) => _collections.GetValueOrDefault(collection);

    /// <summary>Covers a cell with jam.</summary>
    public void AddJamView(CellModel cell)
    {
        if (_jams.Remove(cell, out var old)) AssetUtility.PoolDestroy(old);
        if (AssetUtility.CreateJamView(cell) is not { } jam) return;
        _jams[cell] = jam;
        Put(jam, GridHolderType.Jams);
        jam.ShowSpineAnim("jam_appear");
    }

    /// <summary>The curtain before a cell feels a hit on it.</summary>
    public void ShakeCurtain(CellModel cell)
    {
        if (cell.Curtain is { } curtain && _curtains.GetValueOrDefault(curtain) is { } view) view.Shake(onlyWhenClosed: cell.col == curtain.col + 1);
    }

    public void UpdateCornerItemViews(GridRange range)
    {
        if (Board.cornerModel is not { } corners) return;
        corners.Refresh(range);
        for (var row = range.minRow; row <= range.maxRow + 1; row++)
        {
            for (var col = range.minCol; col <= range.maxCol + 1; col++) UpdateFoam(corners, new(row, col));
        }
    }

    /// <summary>Draws the ends of a wall anew, which may be gone.</summary>
    public void RemoveBorderView(BorderModel border)
    {
        foreach (var corner in EndsOf(border)) UpdateWall(corner);
        if (Board.GetBorder(border.key1, border.key2) == null)
            scene?.effects.ShowEffectAndDestroy("Effects/Particle/wall/wall_break", new(border.key2 * 0.5f, border.key1 * 0.5f, 0), duration: 1);
    }

    public void RemoveCollection(CollectionModel collection)
    {
        if (_collections.Remove(collection, out var view)) AssetUtility.PoolDestroy(view);
    }

    public void HideCollection(CollectionModel collection, CellModel? at)
    {
        if (GetCollection(collection) is not { } view) return;
        if (at != null) view.LocalPosition = new(at.col, at.row, view.LocalPosition.Z);
        view.SetActive(false);
    }

    /// <summary>A mouse runs over the board to the next cell, in a second.</summary>
    public void ShowMouseRun(CollectionModel mouse, CellModel from, CellModel to)
    {
        if (GetCollection(mouse) is not { } view) return;
        view.SetActive(true);
        view.LocalPosition = new(from.col, from.row, view.LocalPosition.Z);
        SetBetweenItemTopAndEffect(view);
        view.ShowSpineAnim("run", true);
        view.RunAction(new KKMoveTo(1, new(to.col, to.row, view.LocalPosition.Z)));
    }

    public void OnRoadCleaned() => Fairy?.OnRoadCleaned();

    public void OnRoundEnded() => Fairy?.OnRoundEnded();

    /// <summary>A wall was hit and trembles.</summary>
    public void ShowBorderAnim(BorderModel border, string name)
    {
        foreach (var end in EndsOf(border))
        {
            if (_walls.GetValueOrDefault(end) is not { } wall) continue;
            wall.StopAllActions();
            wall.LocalScale = Vector3.One;
            wall.RunActions(new KKScaleTo(0.06f, 1.18f), new KKScaleTo(0.1f, 0.94f), new KKScaleTo(0.12f, 1));
        }
    }

    private void InitCellFeatures(CellModel cell)
    {
        if (cell.conveyor is { } conveyor) _belts[cell] = Put(AssetUtility.CreateConveyor(conveyor), GridHolderType.Conveyors);
        if (cell.roadNodeModel is { } road) Put(AssetUtility.CreateRoadNodeView(road), GridHolderType.Road);
        if (cell.dyeRug is { } rug) _rugs[rug] = Put(AssetUtility.CreateDyeRug(rug), GridHolderType.DyeRug);
        if (cell.hasJam) AddJamView(cell);
        if (cell.Curtain is { } curtain && curtain.position == cell.pos) AddCurtain(curtain);
    }

    private void AddCurtain(CurtainModel curtain)
    {
        if (Put(AssetUtility.CreateCurtain(curtain), GridHolderType.Curtains) is { } view) _curtains[curtain] = view.GetComponent<CurtainView>()!;
    }

    private void InitBoardFeatures()
    {
        foreach (var border in Board.borders) RemoveBorderView(border);
        foreach (var collection in Board.collections)
        {
            if (Put(AssetUtility.CreateCollection(collection), GridHolderType.Collection) is not { } view) continue;
            _collections[collection] = view;
            view.SetActive(collection.type is not (CollectionType.Mice or CollectionType.Antique));
        }

        foreach (var nozzle in Board.outBubbleNozzles) Put(AssetUtility.CreateOutBubbleNozzle(nozzle), GridHolderType.OutElements);
        foreach (var cell in Board.AllCells())
        {
            if (cell.isInTeleporter || cell.isOutTeleporter) Put(AssetUtility.CreatePortal(cell), GridHolderType.OutElements);
            if (cell.isExit) Put(AssetUtility.CreateExit(cell), GridHolderType.OutElements);
            if (cell.obstacle is { type: ObstacleType.Chain } chain) AddItem(AssetUtility.CreateObstacle(chain, false, this));
        }

        InitLinks();
        if (Board.cornerModel is { itemChecker.BundleType: ElementType.CottonCandy }) UpdateCornerItemViews(Board.range);
    }

    private SceneObject? Put(SceneObject? thing, GridHolderType layer)
    {
        if (thing == null) return null;
        thing.SetParent(GetHolder(layer), false);
        if (layer < GridHolderType.Elements && scene != null) scene.gridMask.MaskGameObject(thing);
        return thing;
    }

    private void UpdateFoam(CornerItemGridModel corners, GridPosition corner)
    {
        var code = corners.GetItemID(corner);
        if (_foam.TryGetValue(corner, out var shown))
        {
            if (shown.Code == code) return;
            AssetUtility.PoolDestroy(shown.Picture);
            _foam.Remove(corner);
        }

        if (code == 0 || Put(corners.itemChecker.CreateCornerItem(code), GridHolderType.Foams) is not { } picture) return;
        picture.LocalPosition = new(corner.col - 0.5f, corner.row - 0.5f, 0);
        scene?.gridMask.MaskGameObject(picture);
        _foam[corner] = (code, picture);
    }

    /// <summary>The two points at the ends of a wall, in doubled coordinates of cells.</summary>
    private static GridPosition[] EndsOf(BorderModel border)
    {
        var upright = border.key2 & 1;
        return [new(border.key1 - upright, border.key2 - 1 + upright), new(border.key1 + upright, border.key2 + 1 - upright)];
    }

    /// <summary>Shows the piece for the walls that meet at a point: one digit for each way, up, right, down and left.</summary>
    private void UpdateWall(GridPosition point)
    {
        if (_walls.Remove(point, out var old)) AssetUtility.PoolDestroy(old);
        var name = GetBorderContinuousName(point.row, point.col);
        if (name == "0000" || Put(AssetUtility.InstantiatePrefab("Level/Border/border_" + name), GridHolderType.Borders) is not { } piece) return;
        piece.Name = $"border_{point.row}_{point.col}";
        piece.LocalPosition = new(point.col * 0.5f, point.row * 0.5f, 0);
        _walls[point] = piece;

        // Walls that can break are made of sugar.
        for (var way = 0; way < 4; way++)
        {
            var wall = Board.GetBorder(point.row + ((1 - way) % 2), point.col + ((2 - way) % 2));
            piece.Find("arm" + way)?.GetComponent<SpriteRenderer>()?.Sprite = AssetStore.Current.Sprite(wall is { IsSteady: false } ? "board/wallWeak" : "board/wall");
        }
    }

    private string GetBorderContinuousName(int row, int col)
    {
        var (upper, right) = ((row + 1) / 2, (col + 1) / 2);
        bool upRight = IsCell(upper, right), upLeft = IsCell(upper, right - 1), downLeft = IsCell(upper - 1, right - 1), downRight = IsCell(upper - 1, right);
        return string.Concat(
            Digit(upRight && upLeft, row + 1, col), Digit(upRight && downRight, row, col + 1),
            Digit(downLeft && downRight, row - 1, col), Digit(upLeft && downLeft, row, col - 1));

        bool IsCell(int r, int c) => Board.GetCellAt(r, c) is { isShaft: false };
        string Digit(bool areCells, int key1, int key2) => areCells && Board.GetBorder(key1, key2) != null ? "1" : "0";
    }
}
