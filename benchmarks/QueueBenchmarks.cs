using orvel.game;
using Stage;

namespace Benchmarks;

/// <summary>A year of play without a server: the record of events is full, and ten requests a day have been queued.</summary>
internal abstract class QueueBenchmark : Benchmark
{
    private const int Requests = 3650;

    public override int Rounds => 50;

    protected Tracker Tracker { get; private set; } = null!;

    public override void SetUp(World world)
    {
        GameManager.Instance.User = UserModel.Create(true);
        Tracker = new SceneObject("Tracker").AddComponent<Tracker>();
        for (var i = 0; i < VaxoTracker.MostEvents; i++)
        {
            Tracker.TrackLevelEnd(new() { level = i, targetInfo = "1.20.20;4.8.12" });
        }

        Tracker.SaveQueue();
        for (var i = 0; i < Requests; i++) GameServerHelper.Instance.TapWishingTree($"neighbour{i}");
        world.Step(1 / 60.0);
    }
}

/// <summary>What a start pays for both files.</summary>
internal sealed class ReadQueuesBenchmark : QueueBenchmark
{
    public override string Name => "queues of a year: reading";

    public override void Run(World world)
    {
        var start = new SceneObject("Start");
        start.AddComponent<VaxoTracker>();
        _ = start.AddComponent<GameServerHelper>().OfflineRequests;
        start.DestroyNow();
    }
}

internal sealed class SaveQueuesBenchmark : QueueBenchmark
{
    private int _round;

    public override string Name => "queues of a year: frame that saves both";

    public override void Run(World world)
    {
        world.Clock.UtcNow += TimeSpan.FromSeconds(11);
        Tracker.Record("round", _round++);
        GameServerHelper.Instance.TapWishingTree("neighbour");
        world.Step(1 / 60.0);
    }

    /// <summary>While one saving lasts, no other begins.</summary>
    public override void Rest()
    {
        Tracker.SaveQueue();
        GameServerHelper.Instance.SaveQueues();
    }
}
