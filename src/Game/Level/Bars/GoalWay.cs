namespace orvel.game;

/// <summary>
/// How far it is to a goal of which there is only one: a door has its locks, a train the cells to its station, an umbrella the
/// colours that it lacks.
/// </summary>
internal static class GoalWay
{
    /// <summary>Counts the steps that are left; nothing for a goal that takes only one.</summary>
    public static Func<int>? To(TargetModel target, GridModel? board)
    {
        if (board == null || target is not { type: ItemType.Element, numReq: 1 }) return null;
        var kind = (ElementType)target.subType;
        if (kind == ElementType.TrainCarriage && board.trainModel is { trainTracks.Count: > 0 } train)
            return () => train.GetTrainHeadCell() is { } head ? train.trainTracks.Count - 1 - train.trainTracks.IndexOf(head) : 0;
        var piece = board.AllCells()
            .FirstOrDefault(cell => cell.element?.type == kind && !cell.HasBigElementCellAndNotAnchor)?.element;
        return kind switch
        {
            ElementType.Door when piece != null => () => piece.hp,
            ElementType.Umbrella when piece != null => () => piece.umbrellaColorsToGet.Count,
            _ => null,
        };
    }
}
