/*
 * Measures the way into a level and back to the select screen by stepping the world until the
 * wanted scene is active. SetUp gets to the select screen and makes the first trip itself, so its
 * one-time costs go into the note and not into the rounds.
 */
using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>
/// All frames from the closed curtain of the level select to the first one of a level, and those of the way back.
/// </summary>
internal sealed class LevelLoadBenchmark : Benchmark
{
    private int _level;
    private string _first = "";

    public override string Name => "into a level and back";

    public override int Rounds => 30;

    public override string Note => _first;

    public override void SetUp(World world)
    {
        var driver = new WorldDriver(world);
        GameStart.Run(world, AssetStore.Current);
        HomeScriptSteps.PressThroughToSelect(driver);
        driver.Until("BTN_Play");

        var before = Environment.CpuUsage.TotalTime;
        var frame = world.Clock.Frame;
        Enter(world);
        var spent = Environment.CpuUsage.TotalTime - before;
        var frames = world.Clock.Frame - frame;
        _first = $"the first way in, with compiling and pools: {spent.TotalMilliseconds:0} cpu ms in {frames} frames";
        // Back to the select screen, where each round of Run starts.
        Leave(world);
    }

    public override void Run(World world)
    {
        Enter(world);
        Leave(world);
    }

    private static void Leave(World world)
    {
        GameManager.Instance.ReturnFromLevel();
        Arrive(world);
    }

    /// <summary>
    /// Steps until the active scene bears the name of the game's current scene type, then collects
    /// one drawing list.
    /// </summary>
    private static void Arrive(World world)
    {
        while (world.Scenes.Active.Name != GameManager.Instance.CurrSceneType.ToString()) world.Step(1 / 60.0);
        world.Drawing.Collect();
    }

    private void Enter(World world)
    {
        var levels = GameConfig.Instance.levelIdList;
        // SetUp takes the first level of the list, so the rounds begin with the second and wrap
        // round at the end.
        GameManager.Instance.GotoLevelScene(levels[_level++ % levels.Count]);
        Arrive(world);
    }
}
