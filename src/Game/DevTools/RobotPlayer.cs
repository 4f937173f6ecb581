namespace orvel.game;

/// <summary>Chooses and makes one move in a level.</summary>
public static class RobotPlayer
{
    /// <summary>Plays the strongest combination, else a swap that helps the level, else any, else a special piece by a tap.</summary>
    public static void DoSimSwap(LevelController play)
    {
        var grid = play.level.currentGrid!;
        if (Engine.Instance.GetAllSwapablePairs(grid.activeRange) is { Count: > 0 } pairs)
        {
            var isPlain = pairs[0].type <= SwapType.Normal;
            var pair = isPlain ? pairs.Find(pair => IsUseful(pair, play.level)) : null;
            if (pair == null) play.swapHintPair = pair = pairs[isPlain ? play.World.Chance.Int(0, pairs.Count) : 0];
            play.swapActiveCell = pair.activeCell;
            play.swapPassiveCell = pair.passiveCell;
            play.DoSwap();
        }
        else if (grid.GetSortedBombs() is [var special, ..])
        {
            Engine.Instance.TriggerBombByClick(special);
            TutorManager.Instance.TutoDone();
        }
    }

    private static bool IsUseful(SwapablePair pair, LevelModel level) => pair.matches.Exists(
        match => AI.EstimateEliminateResult(match.matchCells, level) != 0);
}
