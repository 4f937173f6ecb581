namespace orvel.game;

/// <content>What goes over several cells: tunnels, trains and walls.</content>
public sealed partial class EditorBoard
{
    /// <summary>The end of a tunnel dives under a belt that lies in its way.</summary>
    private bool IsLowered(CellConfig record, int row, int col)
    {
        if (record.conveyor is not { } belt || (belt.teleInId == 0 && belt.teleOutId == 0)) return false;
        var step = belt.teleInId != 0 ? belt.outDirection : -belt.inDirection;
        return Shown!.GetCell(row + (int)step.Y, col + (int)step.X) is { enable: true, isShaft: false, conveyor: not null };
    }

    /// <summary>
    /// The sub type that the train gives a piece in play: 1 for the engine, 2 for a car, the side of its gate for a station.
    /// </summary>
    private int PartOfTrain(CellConfig record, int row, int col)
    {
        if (record.roadNode is not { } road) return 0;
        if (record.element?.type == ElementType.TrainStation) return ToyTrainModel.SubTypeOfStation(road.entrySide);
        if (record.element?.type != ElementType.TrainCarriage) return 0;
        var way = FeatureBrushes.WayOf(road.exitSide);
        return Shown!.GetCell(row + (int)way.Y, col + (int)way.X) is { element.type: ElementType.TrainCarriage } ? 2 : 1;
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
            Grid.PaintWalls(
                piece, row, col, (r, c) => grid.borders.GetValueOrDefault(r)?.GetValueOrDefault(c) is { isSteady: false });
        }
    }
}
