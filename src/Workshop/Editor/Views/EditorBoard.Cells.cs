namespace orvel.game;

/// <content>What a cell shows.</content>
public sealed partial class EditorBoard
{
    private static readonly Color Entrance = Color.Hex("#2f9e4f"), Exit = Color.Hex("#d8394a"), Way = Color.White;

    private List<SceneObject> InitCell(CellConfig record, int row, int col, List<CollectionConfig> hidden)
    {
        var views = new List<SceneObject>();
        var here = new Vector3(col, row, 0);
        var tint = Color.Hex((row + col) % 2 == 0 ? "#10324a" : "#153b55");
        if (record.isShaft) tint = Color.Hex("#3f9d6a");
        if (!record.enable) tint = Color.White.WithAlpha(0.05f);
        Put(Plate($"Tile{row}_{col}", null, "plate", tint, new(0.96f)), GridHolderType.Tiles)!.LocalPosition = here;
        foreach (var each in hidden) Put(PieceLooks.Of(each, blinks: true), GridHolderType.Collection);
        if (!record.enable) return views;
        if (record.generatorId > 0) Number(record.generatorId, GridHolderType.EditRuleShow, -0.3f, 0.32f, EditorParts.Blue);
        if (record.isShaft) return views;

        var cell = new CellModel(row, col, record, new BoardContext());
        if (record.element is { } piece)
        {
            Put(PieceLooks.Of(piece, hidden.FirstOrDefault()?.type), GridHolderType.Elements)?.LocalPosition = here;
            if (piece.type == ElementType.Lawnmower) Number(piece.hp, GridHolderType.Locks, 0.28f, -0.28f, EditorParts.Slate);
        }

        if (cell.addition != null) Put(AssetUtility.CreateAddition(cell.addition, false)?.Object, GridHolderType.Addition);
        if (cell.obstacle != null) Put(AssetUtility.CreateObstacle(cell.obstacle, false)?.Object, GridHolderType.Obstacles);
        if (cell.hasJam) Put(AssetUtility.CreateJamView(cell), GridHolderType.Jams);
        if (cell.Curtain != null) Put(AssetUtility.CreateCurtain(cell.Curtain)?.Object, GridHolderType.Curtains);
        if (cell.isExit) Put(AssetUtility.CreateExit(cell), GridHolderType.OutElements);
        if (record.dyeRug != null)
            Put(AssetUtility.CreateDyeRug(new(record.dyeRug)), GridHolderType.DyeRug)?.LocalPosition = here;
        if (record.roadNode is { } road)
        {
            Put(AssetUtility.CreateRoadNodeView(new(road)), GridHolderType.Road)?.LocalPosition = here;
            Arrow(-FeatureBrushes.WayOf(road.entrySide), FeatureBrushes.WayOf(road.exitSide), GridHolderType.Guides);
        }

        if (cell.conveyor is { } belt)
        {
            var below = new Vector3(0, 0, IsLowered(record, row, col) ? 0.1f : 0);
            Put(AssetUtility.CreateConveyor(belt), GridHolderType.Conveyors)?.LocalPosition += below;
            if (belt.isTeleIn && below.Z > 0)
            {
                Put(AssetUtility.CreateConveyor(belt, isUnder: true), GridHolderType.Conveyors)?.LocalPosition += below;
            }
            Arrow(belt.inDirection, belt.outDirection, GridHolderType.Conveyors);
            var tunnel = belt.teleInId != 0 ? belt.teleInId : belt.teleOutId;
            if (tunnel != 0) Number(tunnel, GridHolderType.Conveyors, 0.28f, 0.28f, belt.teleOutId != 0 ? Entrance : Exit)
                .AddComponent<EditorPulse>();
        }

        if (record.teleporterId > 0)
        {
            Put(AssetUtility.CreatePortal(cell), GridHolderType.OutElements);
            Number((record.teleporterId + 1) / 2, GridHolderType.OutElements, 0.3f, cell.isInTeleporter
                ? -0.16f
                : 0.16f, Color.Hex("#8a4fd0"));
        }

        return views;

        SceneObject? Put(SceneObject? view, GridHolderType layer)
        {
            view?.SetParent(_layers[layer], false);
            if (view != null) views.Add(view);
            return view;
        }

        SceneObject Number(int value, GridHolderType layer, float x, float y, Color ground) =>
            Put(RuleNumber.Create(value, null, here + new Vector3(x, y, -0.6f), ground), layer)!;

        void Arrow(Vector2 comes, Vector2 leaves, GridHolderType layer)
        {
            var arrow = Put(new("Arrow") { LocalPosition = here with { Z = -0.5f } }, layer)!;
            arrow.AddComponent(new SpriteRenderer(PieceLooks.TurnArrow(arrow, comes, leaves, 0.6f)) { Tint = Way });
        }
    }

    /// <summary>The end of a tunnel dives under a belt that lies in its way.</summary>
    private bool IsLowered(CellConfig record, int row, int col)
    {
        if (record.conveyor is not { } belt || (belt.teleInId == 0 && belt.teleOutId == 0)) return false;
        var step = belt.teleInId != 0 ? belt.outDirection : -belt.inDirection;
        return Shown!.GetCell(row + (int)step.Y, col + (int)step.X) is { enable: true, isShaft: false, conveyor: not null };
    }

    /// <summary>Turns the carriages along their track, and couples those that follow each other.</summary>
    private void InitToyTrain(GridConfig grid)
    {
        var layer = _layers[GridHolderType.Elements];
        layer.Find("ToyTrain")?.DestroyNow();
        var train = new SceneObject("ToyTrain", layer);
        foreach (var (place, (_, views)) in _cells)
        {
            if (grid.GetCell(place.row, place.col) is not { element.type: ElementType.TrainCarriage, roadNode: { } road })
            {
                continue;
            }
            var way = FeatureBrushes.WayOf(road.exitSide);
            foreach (var carriage in views.Select(view => view.GetComponent<ElementTrainCarriage>())
                .OfType<ElementTrainCarriage>())
            {
                carriage.Face(way - FeatureBrushes.WayOf(road.entrySide));
                carriage.ShowStillAnim();
            }

            if (grid.GetCell(place.row + (int)way.Y, place.col + (int)way.X) is not { element.type: ElementType.TrainCarriage })
            {
                continue;
            }
            new SceneObject("Coupling", train)
            {
                LocalPosition = new(place.col + (way.X / 2), place.row + (way.Y / 2) - 0.2f, 0.01f),
                LocalAngle = way.Y == 0 ? 0 : 90,
                LocalScale = new(AssetUtility.ArtScale, AssetUtility.ArtScale, 1),
            }.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("obstacles/train/coupling")));
        }
    }

    /// <summary>Walls are drawn from the corners where they end, so that neighbours join.</summary>
    private void InitBorders(GridConfig grid)
    {
        var layer = _layers[GridHolderType.Borders];
        layer.RemoveAllChildren();
        var corners = grid.borders.SelectMany(line => line.Value.Keys.SelectMany(col => (col & 1) == 1
            ? new[] { (line.Key - 1, col), (line.Key + 1, col) }
            : [(line.Key, col - 1), (line.Key, col + 1)]));
        foreach (var (row, col) in corners.Distinct())
        {
            var name = Grid.GetBorderContinuousName(
                row,
                col,
                (r, c) => grid.GetCell(r, c) is { enable: true, isShaft: false },
                (key1, key2) => grid.borders.GetValueOrDefault(key1)?.ContainsKey(key2) == true);
            if (name == "0000" || World.Templates.Create("Level/Border/border_" + name, layer) is not { } piece) continue;
            piece.Name = $"border_{row}_{col}";
            piece.LocalPosition = new(col / 2f, row / 2f, 0);
        }
    }
}
