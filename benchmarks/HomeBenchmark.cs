using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>A frame of the finished home at the widest zoom, while the camera pans and everybody strolls about.</summary>
internal class HomeBenchmark : Benchmark
{
    private int _mostDrawCalls;

    public override string Name => "home: a frame of panning";

    public override string Note =>
        $"at most {_mostDrawCalls} draw calls, covers {ScreenCover.Of(World.Current.Drawing):0.00} screens";

    /// <summary>From the start of the program to the finished home at rest.</summary>
    public static void ComeHome(World world)
    {
        var driver = new WorldDriver(world);
        world.Screen.Resize(1280, 720);
        GameStart.Run(world, AssetStore.Current);
        driver.Until("Btn_Play", 60);
        var user = GameManager.Instance.User!;
        foreach (var task in TaskConfig.Current.items.Keys) user.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        user.SetEventIsPlayed(EventCutsceneTrigger.Opening);
        driver.Wait(1);
        driver.Tap("Btn_Play");
        driver.Until(() => GameManager.Instance.isMapScene);

        // No box may come and hold life up.
        OrderActionManager.ClearActions();
        driver.Wait(2);
    }

    public override void SetUp(World world)
    {
        ComeHome(world);
        MapManager.Current!.mapCamera.SetOrthographicSize(MapManager.Current.viewSize.MaxSize);
    }

    public override void Run(World world)
    {
        var camera = MapManager.Current!.mapCamera;
        var map = MapManager.Current.viewSize;
        var (across, up) = Math.SinCos(world.Clock.Now * Math.Tau / 10);
        camera.MoveToLocalPosition(
            new(float.Lerp(map.viewWidthMin, map.viewWidthMax, 0.5f + ((float)across / 5)),
                float.Lerp(map.viewHeightMin, map.viewHeightMax, 0.5f + ((float)up / 5))), 0);
        world.Step(1 / 60.0);
        Draw(world);
        _mostDrawCalls = Math.Max(_mostDrawCalls, world.Drawing.Batches.Count);
    }

    protected virtual void Draw(World world) => world.Drawing.Collect();
}
