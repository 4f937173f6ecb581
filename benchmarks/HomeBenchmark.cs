using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>A frame of the finished home, with everybody strolling about.</summary>
internal sealed class HomeBenchmark : Benchmark
{
    private int _mostDrawCalls;

    public override string Name => "the home at rest";

    public override string Note => $"at most {_mostDrawCalls} draw calls";

    public override void SetUp(World world)
    {
        var driver = new WorldDriver(world);
        GameStart.Run(world, AssetStore.Current);
        driver.Until("Btn_Play", 60);
        foreach (var task in TaskConfig.Current.items.Keys) GameManager.Instance.User!.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        driver.Wait(1);
        driver.Tap("Btn_Play");
        driver.Wait(2);
        MapManager.Current!.UpdateViews();
        driver.Wait(2);
    }

    public override void Run(World world)
    {
        base.Run(world);
        _mostDrawCalls = Math.Max(_mostDrawCalls, world.Drawing.Batches.Count);
    }
}
