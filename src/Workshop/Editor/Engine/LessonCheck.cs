namespace orvel.game;

/// <summary>
/// Does what the lesson of a level shows, on a board that nobody sees. The game leaves out in silence what the board doesn't
/// allow.
/// </summary>
internal static class LessonCheck
{
    /// <summary>A swap has long come to rest by then.</summary>
    private const int MostFrames = 3600;

    /// <summary>The steps that no player would see, in a world of its own.</summary>
    /// <param name="level">As the game reads it.</param>
    /// <param name="rows">The level's rows of "tutoConf".</param>
    public static List<string> LostSteps(LevelConfig level, IEnumerable<(string Name, CustomJSONObject Row)> rows, string content)
    {
        var steps = rows.Select(row => (row.Name, Step: new TutorStep(row.Row))).Where(each => each.Step.IsInLevel).ToList();
        var lost = steps.FindAll(each => !AreThere(level, each.Step.hightCells) || !AreThere(level, each.Step.ctrlCells));
        var swaps = steps.FindAll(each => each.Step is { tutoType: TutorLayer.SWAP_TYPE, ctrlCells.Count: 2 });
        if (swaps.Count > 0) lost.AddRange(PlaySwaps(level, swaps, content));
        return [.. lost.Select(each => each.Name).Distinct()];
    }

    private static bool AreThere(LevelConfig level, IReadOnlyList<GridPosition> cells) =>
        cells.All(cell => level.seeds![0].grids[0].cells.ElementAtOrDefault(cell.row)?.ElementAtOrDefault(cell.col) != null);

    /// <summary>One after the other, as long as each follows at once: nobody knows the board after a free move.</summary>
    private static IEnumerable<(string Name, TutorStep Step)> PlaySwaps(
        LevelConfig level, List<(string Name, TutorStep Step)> swaps, string content)
    {
        using var world = new World();
        world.Folders.Content = content;
        GameConfig.Instance.LoadNow();
        GameConfig.Instance.ParseLevels(CustomJSON.Deserialize($"{{\"levels\":[{level.GetJsonData()}]}}", false));
        GameConfig.Instance.GetLevel(level.id)!.seeds = level.seeds;
        var play = RobotGame.Open(world, new(UserModel.Create(false), level.id, LevelGroupType.Other));
        while (swaps.Find(each => each.Step.IsDue(play.level.costMoves)) is { Step: not null } due)
        {
            for (var i = 0; i < MostFrames && !play.IsOperatable(false); i++) world.Step(RobotGame.Frame);
            if (due.Step.FindSwap(play) is not { } swap) return [due];
            swaps.Remove(due);
            play.swapActiveCell = swap.activeCell;
            play.swapPassiveCell = swap.passiveCell;
            play.DoSwap();
        }

        return [];
    }
}
