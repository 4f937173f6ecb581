namespace orvel.game;

/// <summary>What a belt carries from one cell to the next. Tracks stay, and so does what can't be moved.</summary>
internal readonly record struct BeltLoad(
    ElementModel? Element, ObstacleModel? Obstacle, AdditionModel? Addition, bool HasJam, DyeRug? Rug, CollectionModel? Hidden,
    PosWeights? Progress)
{
    public static BeltLoad Take(CellModel cell)
    {
        var load = new BeltLoad(
            cell.element, cell.obstacle, cell.addition is { IsConvey: true } ? cell.addition : null, cell.hasJam, cell.dyeRug,
            cell.collectionModel is { type: CollectionType.Mice or CollectionType.Antique } ? cell.collectionModel : null,
            cell.element?.MinPosWeight);
        cell.element = null;
        cell.obstacle = null;
        if (load.Addition != null) cell.PutAddition(null);
        cell.hasJam = false;
        cell.dyeRug = null;
        if (load.Hidden != null) cell.collectionModel = null;
        return load;
    }

    /// <param name="progress">How far the piece that lay there had come in its stream: the new one goes on from there.</param>
    public void PutDown(CellModel cell, PosWeights? progress)
    {
        if (Element != null)
        {
            Element.SetPosition(cell.row, cell.col);
            Element.MinPosWeight = progress;
            if (progress == null) Element.UpdateMinPosWeight(cell);
            cell.element = Element;
        }

        if (Obstacle != null)
        {
            Obstacle.SetPosition(cell.row, cell.col);
            cell.obstacle = Obstacle;
        }

        if (Addition != null) cell.PutAddition(Addition);
        if (HasJam) cell.hasJam = true;
        if (Rug != null)
        {
            Rug.SetPosition(cell.row, cell.col);
            cell.dyeRug = Rug;
        }

        if (Hidden != null)
        {
            (Hidden.row, Hidden.col) = (cell.row, cell.col);
            Hidden.RefreshName();
            cell.collectionModel = Hidden;
        }

        cell.ResetCellReceiveModeOnStable();
    }
}
