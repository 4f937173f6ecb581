/*
 * Checks how pooled scene objects are prepared, handed out, taken back and dropped. The
 * constructor registers four templates and a manager whose configuration covers three places. The
 * tests then take copies through the manager, AssetUtility or ObjectPool, give them back, and step
 * the world so that delayed returns and removals can happen. xUnit builds a new instance for each
 * test, so the world, the pools and the error list start fresh.
 */
namespace Game.Tests.Startup;

public sealed class PoolTests : IDisposable
{
    private readonly World _world = new();
    private readonly List<string> _errors = [];
    private readonly GameObjectPoolManager _pools;

    public PoolTests()
    {
        // Subscribed before the manager exists, so that errors logged during its own preparation
        // are gathered too.
        _world.Log.Written += (_, text) => _errors.Add(text);
        AddTemplate("spark", PoolPlace.Level);
        AddTemplate("leaf", PoolPlace.Map);
        AddTemplate("both", PoolPlace.Map | PoolPlace.Level);
        AddTemplate("coin", PoolPlace.Global);
        _pools = new SceneObject("Pools").AddComponent(new GameObjectPoolManager
        {
            poolConfig =
            {
                [PoolPlace.Global] = [new("coin", 2)],
                [PoolPlace.Level] = [new("spark", 3), new("both", 1)],
                [PoolPlace.Map] = [new("leaf", 1), new("both", 1)],
            },
        });
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_place_is_prepared_and_kept_until_another_needs_the_room()
    {
        // Coins wait before any OnSceneLoad, because adding the manager already prepares the
        // global place.
        Assert.Equal(2, Waiting("coin"));
        _pools.OnSceneLoad(PoolPlace.Level);
        Assert.Equal((1, 3), (_pools.preloadProgress, Waiting("spark")));

        var spark = _pools.Get("spark")!;
        // Preparing the same place again doesn't refill it: 3 sparks less the one taken stay 2.
        _pools.OnSceneLoad(PoolPlace.Level);
        Assert.Equal((1, 2), (_pools.preloadProgress, Waiting("spark")));

        _pools.OnSceneLoad(PoolPlace.Map);
        _world.Step(0.02);
        // "both" is listed with one copy for each of two places, yet 1 waits and not 2.
        Assert.Equal((null, 1, 1, 2), (_pools.Get("spark"), Waiting("both"), Waiting("leaf"), Waiting("coin")));
        Assert.False(spark.Exists(), "It still hung in its pool.");

        _pools.ClearExceptGlobal();
        Assert.Equal((null, 2), (_pools.Get("both"), Waiting("coin")));
    }

    [Fact]
    public void What_is_given_back_waits_once_and_comes_again_like_new()
    {
        var coin = _pools.Get("coin")!;
        coin.Object.SetParent(null);
        coin.Object.LocalScale = new(3);
        AssetUtility.PoolDestroy(coin.Object);
        Assert.Equal((true, false, 2), (coin.isInPool, coin.Object.IsActive, Waiting("coin")));
        AssetUtility.PoolDestroy(coin.Object);
        Assert.StartsWith("GameObject Pool Error", Assert.Single(_errors), StringComparison.Ordinal);

        // Two coins wait, and the one returned last is handed out first, with its scale reset.
        var again = AssetUtility.InstantiatePrefab("coin")!;
        Assert.Equal((coin.Object, Vector3.One, true), (again, again.LocalScale, again.IsActive));
        // Only two coins were prepared and one is out already, so the second of these calls needs
        // a newly made copy.
        var more = new[] { _pools.Get("coin"), _pools.Get("coin") };
        Assert.DoesNotContain(null, more);
    }

    [Fact]
    public void A_delayed_return_is_dropped_when_a_place_is_prepared_and_parts_go_home_before_the_whole()
    {
        var coin = _pools.Get("coin")!;
        AssetUtility.PoolDestroy(coin.Object, 0.5f);
        // Preparing a place cancels the return due after 0.5 seconds, so the coin is still out
        // after a full second.
        _pools.OnSceneLoad(PoolPlace.Level);
        _world.Run(1);
        Assert.False(coin.isInPool);

        var whole = new SceneObject("whole");
        // The coin hangs two levels below an object that has no pool. It must be back in its pool
        // before that object is destroyed.
        coin.Object.SetParent(new SceneObject("part", whole));
        AssetUtility.PoolDestroy(whole, 0.5f, true);
        Assert.False(coin.isInPool);
        _world.Run(0.6);
        Assert.Equal((true, false), (coin.isInPool, whole.Exists()));
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_copy_that_nobody_gives_back_goes_with_its_scene()
    {
        var coin = AssetUtility.InstantiatePrefab("coin")!;
        AssetUtility.PoolDestroy(coin, 0.5f);
        _world.Scenes.Register("next", static () => { });
        _world.Scenes.Load("next");
        _world.Run(1);
        Assert.False(coin.Exists());
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_pool_filled_by_hand_can_be_emptied_and_filled_again()
    {
        ObjectPool.Preload("leaf", 1);
        var first = ObjectPool.GetGameObject("leaf", true);
        Assert.Null(ObjectPool.GetGameObject("leaf", true));
        ObjectPool.PoolDestroy(first);
        Assert.Same(first, ObjectPool.GetGameObject("leaf", true));
        // The first leaf is still out, so the one found next comes from the refill.
        ObjectPool.RefillPool();
        Assert.NotNull(ObjectPool.GetGameObject("leaf", true));
        ObjectPool.Reset();
        Assert.Null(ObjectPool.GetGameObject("leaf"));
    }

    private void AddTemplate(string path, PoolPlace place) =>
        _world.Templates.Register(path, root => root.AddComponent(new PooledObj { place = place }));

    private int Waiting(string path) => _world.Scenes.Find(path, true)!.GetComponent<GameObjectPool>()!.countInactive;
}
