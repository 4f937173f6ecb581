/*
 * Opens each level listed in the configuration, lets a robot make up to five moves, and gathers
 * whatever goes wrong on the way. Log entries above Info and missing animations go into one list
 * that is checked at the end, so a failure names them all together. Before each move the board is
 * compared with its view, and after the last one the counts of the targets are compared with what
 * has flown to them.
 */
namespace Game.Tests.Level;

/// <summary>The levels of the content, seen and played.</summary>
public sealed class EveryLevelTests
{
    /// <summary>
    /// LongestWait counts frames of 1/60 s, so 3600 of them give a move one minute of world time to
    /// settle.
    /// </summary>
    private const int Moves = 5, LongestWait = 60 * 60;

    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    public static TheoryData<int> Numbers
    {
        get
        {
            using var world = new World();
            // The configuration is loaded through shared instances, so a current world and the
            // asset store must be in place first.
            world.MakeCurrent();
            AssetStore.Use(Assets);
            GameConfig.Instance.LoadNow();
            return [.. GameConfig.Instance.levelIdList];
        }
    }

    [Theory]
    [MemberData(nameof(Numbers))]
    public void A_level_opens_and_plays_with_a_view_of_everything_on_it(int number)
    {
        using var world = new World { Log = { Rethrows = true } };
        var complaints = new List<string>();
        world.Log.Written += (level, text) =>
        {
            if (level != LogLevel.Info) complaints.Add(text);
        };
        DemoSet.Open($"levels/{number}", world, Assets);
        world.Run(0.1);
        var play = LevelController.Current!;
        AssertCentred(play.level.currentGrid!);
        // Can only be attached once the level is open, because the grid view does not exist
        // earlier.
        LevelBoard.Current!.currGridView.AnimMissed += (view, name) => complaints.Add($"{view.anim!.Skeleton} lacks \"{name}\".");
        for (var move = 0; move < Moves && !play.level.isComplete; move++)
        {
            for (var frame = 0; !play.IsOperatable(true) && !play.level.isComplete; frame++)
            {
                Assert.True(frame < LongestWait, $"Nobody may play after move {move}.");
                world.Step(1 / 60.0);
            }

            AssertSeen(LevelBoard.Current!.currGridView);
            // The robot swaps in the model; the short run and the drawing after it make the view
            // go through the change as well.
            RobotPlayer.DoSimSwap(play);
            world.Run(0.2);
            world.Drawing.Collect();
        }

        // The last move may be a long one; after it, what was collected still has to fly.
        while (Engine.Instance.isRoundRunning && !play.level.isComplete) world.Step(1 / 60.0);
        world.Run(6);
        // Everything eliminated must also have arrived; a piece lost in flight leaves
        // NumFlyArrived behind numElim.
        Assert.All(play.level.targets, target => Assert.Equal(target.numElim, target.NumFlyArrived));
        Assert.True(play.level.costMoves > 0, "No move was made.");
        Assert.True(complaints.Count == 0, string.Join('\n', complaints.Distinct()));
    }

    /// <summary>Elsewhere a narrow window would cut off the columns at one side.</summary>
    private static void AssertCentred(GridModel board)
    {
        foreach (var point in board.cameraInfo.points)
        {
            var columns = board.AllCells().Where(cell => point.cellRangeBelongToThisPoint.Contains(cell.pos))
                .Select(cell => cell.col).ToList();
            // Columns 0 to 8 have their middle at 4, so the camera point may lie between 3.5 and
            // 4.5.
            Assert.InRange(point.pos.X - ((columns.Min() + columns.Max()) / 2f), -0.5f, 0.5f);
        }
    }

    private static void AssertSeen(Grid view)
    {
        foreach (var cell in view.model!.AllCells())
        {
            // An absent or dead model needs no view; any other must have an entry in items with an
            // animation that still exists.
            foreach (var model in (ReadOnlySpan<ItemModel?>)[cell.element, cell.obstacle, cell.addition])
                Assert.True(
                    model is null or { isDead: true }
                        || view.items.GetValueOrDefault(model) is { anim: not null } seen && seen.Exists(),
                    $"{model} is not to be seen.");
        }
    }
}
