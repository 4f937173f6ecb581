namespace orvel.game;

/// <summary>Chooses and makes one move in a level.</summary>
public static class RobotPlayer
{
    /// <summary>How much better a move may be and still be overlooked.</summary>
    private const float Inattention = 1.5f;

    private const int MovesABeginnerSees = 4;

    /// <summary>
    /// Plays as a person does who tries: the move that seems to help the level most, though not always the very best.
    /// </summary>
    public static void DoThoughtfulMove(LevelController play, RobotSkill skill = RobotSkill.Careful)
    {
        var chance = play.World.Chance;
        if (skill == RobotSkill.Middling) skill = chance.Value < 0.5f ? RobotSkill.Careful : RobotSkill.Beginner;
        var grid = play.level.currentGrid!;
        var judge = new MoveJudge(play.level, grid);
        var swaps = Engine.Instance.GetAllSwapablePairs(grid.activeRange) ?? [];
        var specials = grid.AllCells().Where(grid.IsTriggerable).ToList();
        var moves = swaps.Select(swap => (Swap: (SwapablePair?)swap, Special: (CellModel?)null))
            .Concat(specials.Select(special => (Swap: (SwapablePair?)null, Special: (CellModel?)special)));
        if (skill != RobotSkill.Careful)
            moves = moves.OrderBy(_ => chance.Float(0, 1)).Take(skill == RobotSkill.Beginner ? MovesABeginnerSees : 1);
        var best = moves
            .OrderByDescending(move => Worth(move.Swap, move.Special) + chance.Float(0, Inattention)).FirstOrDefault();
        if (best.Swap is { } chosen)
        {
            play.swapActiveCell = chosen.activeCell;
            play.swapPassiveCell = chosen.passiveCell;
            play.DoSwap();
        }
        else if (best.Special != null)
        {
            Engine.Instance.TriggerBombByClick(best.Special);
        }

        double Worth(SwapablePair? swap, CellModel? special) => swap != null ? judge.Worth(swap) : judge.WorthOfTap(special!);
    }

    /// <summary>
    /// Plays the strongest combination, else a swap that helps the level, else any, else a special piece by a tap.
    /// </summary>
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
        else if (grid.GetSortedBombs().Find(grid.IsTriggerable) is { } special)
        {
            Engine.Instance.TriggerBombByClick(special);
            TutorManager.Instance.TutoDone();
        }
    }

    private static bool IsUseful(SwapablePair pair, LevelModel level) => pair.matches.Exists(
        match => AI.EstimateEliminateResult(match.matchCells, level) != 0);
}
