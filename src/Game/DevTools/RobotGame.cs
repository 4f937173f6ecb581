namespace orvel.game;

/// <summary>How one unseen game of the robot went.</summary>
/// <param name="MovesLeft">When the last target was met; 0 for a lost game.</param>
/// <param name="LongestCascade">The most waves that one move set off.</param>
/// <param name="Seconds">Real seconds that it took to play.</param>
public sealed record RobotGame(int Level, bool IsWon, int MovesLeft, int LongestCascade, double Seconds)
{
    private const double Frame = 1 / 60.0;

    /// <summary>No level takes as long: it must have got stuck.</summary>
    private const double LongestGame = 3600;

    /// <summary>
    /// Plays a level once in this thread's world, which needs the game's tables. The same seed gives the same game, whatever
    /// was played before.
    /// </summary>
    public static RobotGame Play(World world, int level, ulong seed)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        world.Chance.Seed(seed);
        world.RemoveSingle<DiffController>();
        GameManager.Instance.CurrLevelStatus = new(UserModel.Create(false), level, LevelGroupType.Other);
        if (!world.Scenes.Knows(nameof(RobotGame))) world.Scenes.Register(nameof(RobotGame), BuildLevel);
        world.Scenes.Load(nameof(RobotGame));
        if (LevelController.Current is not { level: { } board } play) throw new InvalidOperationException($"Level {level} can't be opened.");

        var longest = 0;
        var isLost = false;
        play.Ended += _ => isLost = true;
        for (var end = world.Clock.Now + LongestGame; play.PlayStep != LevelPlayStep.JammingTime && !isLost;)
        {
            if (world.Clock.Now > end) throw new InvalidOperationException($"Level {level} never ends with seed {seed}.");
            if (play.IsOperatable(false)) RobotPlayer.DoSimSwap(play);
            world.Step(Frame);
            longest = Math.Max(longest, Engine.Instance.round.collapseTimes);
        }

        return new(level, !isLost, isLost ? 0 : board.moves, longest, watch.Elapsed.TotalSeconds);
    }

    private static void BuildLevel()
    {
        new SceneObject("Engine").AddComponent<Engine>();
        new SceneObject("Level").AddComponent<LevelController>();
    }
}
