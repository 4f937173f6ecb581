/*
 * Opens each named demo in a world of its own and runs it for about four seconds, failing on an
 * error in the log, a missing animation or an empty picture.
 */
namespace Game.Tests.Workshop;

public class DemoTests
{
    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    public static TheoryData<string> Names =>
        [.. DemoSet.Names, "art/curtain", "skeletons/story/hand", "particles/board/blast", "levels/2/played"];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_demo_runs_without_a_complaint(string name)
    {
        using var world = new World { Log = { Rethrows = true } };
        var complaints = new List<string>();
        world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) complaints.Add(text);
        };
        DemoSet.Open(name, world, Assets);
        // The first step comes before the subscription below, which is passed over when there is
        // no current board, as in demos that show none.
        world.Step(1 / 60.0);
        LevelBoard.Current?.currGridView.AnimMissed += (view, name) => complaints.Add($"{view.anim!.Skeleton} lacks \"{name}\".");
        for (var second = 0; second < 4; second++)
        {
            world.Run(1);
            world.Drawing.Collect();
        }

        Assert.True(complaints.Count == 0, string.Join('\n', complaints.Distinct()));
        Assert.True(world.Drawing.Batches.Count > 0, "Nothing is drawn.");
    }
}
