namespace orvel.game;

/// <summary>
/// How far it is to a goal that is met in one go: a door has its locks, a train the cells to its station, an umbrella the colours
/// that it lacks. Lamps go out together once all are lit.
/// </summary>
internal static class GoalWay
{
    /// <summary>Counts the steps that are left; nothing for a goal that takes only one.</summary>
    public static Func<int>? To(TargetModel target, GridModel? board)
    {
        if (board == null || target.type != ItemType.Element) return null;
        var kind = (ElementType)target.subType;
        if (kind == ElementType.Lamp) return ToLightAll(target, board);
        if (target.numReq != 1) return null;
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

    /// <summary>Counts the dark lamps, unless more are still to come.</summary>
    private static Func<int>? ToLightAll(TargetModel target, GridModel board)
    {
        var lamps = board.AllCells().Select(cell => cell.element).OfType<ElementModel>()
            .Where(piece => piece.type == ElementType.Lamp).ToArray();
        return lamps.Length == target.numReq ? () => lamps.Count(lamp => lamp is { isInvincible: false, isDead: false }) : null;
    }
}
