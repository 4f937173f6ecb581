namespace orvel.game;

/// <summary>How one unseen game of the robot went.</summary>
/// <param name="Attempt">The player had tried so often, with this time.</param>
/// <param name="MovesLeft">When the last target was met, or when the level got stuck; otherwise 0.</param>
/// <param name="HadMoveAtStart">The board could be played as it was dealt.</param>
/// <param name="Shuffles">So often no move was left and the board was dealt anew.</param>
/// <param name="IsStuck">The level ended although moves were left: no board with a move could be dealt, or it never ended at
/// all.</param>
/// <param name="LongestCascade">The most waves that one move set off.</param>
/// <param name="Seconds">Real seconds that it took to play.</param>
public sealed record RobotGame(
    int Level, int Attempt, bool IsWon, int MovesLeft, bool HadMoveAtStart,
    int Shuffles, bool IsStuck, int LongestCascade, double Seconds)
{
    internal const double Frame = 1 / 60.0;

    /// <summary>No level takes as long in the game's own time: it must have got stuck.</summary>
    internal const double LongestGame = 3600;

    /// <summary>
    /// Plays a level once in this thread's world, which needs the game's tables. The same seed gives the same game, whatever
    /// was played before.
    /// </summary>
    /// <param name="attempt">The number of the attempt, from 1: later ones are given easier boards, and no lesson.</param>
    public static RobotGame Play(World world, int level, ulong seed, RobotSkill skill = RobotSkill.Careful, int attempt = 1)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        world.Chance.Seed(seed);
        world.RemoveSingle<DiffController>();
        var play = Open(world, new(UserModel.Create(false), level, LevelGroupType.Other) { PlayCount = attempt - 1 });
        var lessons = attempt == 1 ? Lessons.Current.Of(level) : [];
        var longest = 0;
        var isLost = false;
        bool? hadMove = null;
        play.Ended += _ => isLost = true;
        var end = world.Clock.Now + LongestGame;
        while (play.PlayStep != LevelPlayStep.JammingTime && !isLost && world.Clock.Now < end)
        {
            if (play.IsOperatable(false))
            {
                hadMove ??= play.levelLog.shuffleCount == 0;
                Move(play, lessons, skill);
            }

            world.Step(Frame);
            longest = Math.Max(longest, Engine.Instance.round.collapseTimes);
        }

        var isWon = play.PlayStep == LevelPlayStep.JammingTime;
        var isStuck = !isWon && !play.MeetGameOverCondition();
        return new(
            level, attempt, isWon, isWon || isStuck ? play.level.moves : 0, hadMove == true,
            play.levelLog.shuffleCount, isStuck, longest, watch.Elapsed.TotalSeconds);
    }

    /// <summary>Opens the level of a status without anything that shows it.</summary>
    internal static LevelController Open(World world, LevelStatus status)
    {
        GameManager.Instance.CurrLevelStatus = status;
        if (!world.Scenes.Knows(nameof(RobotGame))) world.Scenes.Register(nameof(RobotGame), BuildLevel);
        world.Scenes.Load(nameof(RobotGame));
        return LevelController.Current is { level: not null } play
            ? play
            : throw new InvalidOperationException($"Level {status.Level} can't be opened.");
    }

    /// <summary>A new player has no choice in the swaps that a lesson shows, so they belong to what is measured.</summary>
    internal static void Move(LevelController play, List<TutorStep> lessons, RobotSkill skill)
    {
        if (lessons.Find(step => step.IsDue(play.level.costMoves))?.FindSwap(play) is not { } swap)
        {
            RobotPlayer.DoThoughtfulMove(play, skill);
            return;
        }

        play.swapActiveCell = swap.activeCell;
        play.swapPassiveCell = swap.passiveCell;
        play.DoSwap();
    }

    private static void BuildLevel()
    {
        new SceneObject("Engine").AddComponent<Engine>();
        new SceneObject("Level").AddComponent<LevelController>();
    }
}
