namespace Game.Tests.Startup;

public sealed class PoolTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> errors = [];
    private readonly GameObjectPoolManager pools;

    public PoolTests()
    {
        world.Log.Written += (_, text) => errors.Add(text);
        AddTemplate("spark", PoolPlace.Level);
        AddTemplate("leaf", PoolPlace.Map);
        AddTemplate("both", PoolPlace.Map | PoolPlace.Level);
        AddTemplate("coin", PoolPlace.Global);
        pools = (GameObjectPoolManager)new SceneObject("Pools").AddComponent(new GameObjectPoolManager
        {
            poolConfig =
            {
                [PoolPlace.Global] = [new("coin", 2)],
                [PoolPlace.Level] = [new("spark", 3), new("both", 1)],
                [PoolPlace.Map] = [new("leaf", 1), new("both", 1)],
            },
        });
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_place_is_prepared_and_kept_until_another_needs_the_room()
    {
        Assert.Equal(2, Waiting("coin"));
        pools.OnSceneLoad(PoolPlace.Level);
        Assert.Equal((1, 3), (pools.preloadProgress, Waiting("spark")));

        var spark = pools.Get("spark")!;
        pools.OnSceneLoad(PoolPlace.Level);
        Assert.Equal((1, 2), (pools.preloadProgress, Waiting("spark")));

        pools.OnSceneLoad(PoolPlace.Map);
        world.Step(0.02);
        Assert.Equal((null, 1, 1, 2), (pools.Get("spark"), Waiting("both"), Waiting("leaf"), Waiting("coin")));
        Assert.False(spark.Exists(), "It still hung in its pool.");

        pools.ClearExceptGlobal();
        Assert.Equal((null, 2), (pools.Get("both"), Waiting("coin")));
    }

    [Fact]
    public void What_is_given_back_waits_once_and_comes_again_like_new()
    {
        var coin = pools.Get("coin")!;
        coin.Object.SetParent(null);
        coin.Object.LocalScale = new(3);
        AssetUtility.PoolDestroy(coin.Object);
        Assert.Equal((true, false, 2), (coin.isInPool, coin.Object.IsActive, Waiting("coin")));
        AssetUtility.PoolDestroy(coin.Object);
        Assert.StartsWith("GameObject Pool Error", Assert.Single(errors), StringComparison.Ordinal);

        var again = AssetUtility.InstantiatePrefab("coin")!;
        Assert.Equal((coin.Object, Vector3.One, true), (again, again.LocalScale, again.IsActive));
        var more = new[] { pools.Get("coin"), pools.Get("coin") };
        Assert.DoesNotContain(null, more);
    }

    [Fact]
    public void A_delayed_return_is_dropped_when_a_place_is_prepared_and_parts_go_home_before_the_whole()
    {
        var coin = pools.Get("coin")!;
        AssetUtility.PoolDestroy(coin.Object, 0.5f);
        pools.OnSceneLoad(PoolPlace.Level);
        world.Run(1);
        Assert.False(coin.isInPool);

        var whole = new SceneObject("whole");
        coin.Object.SetParent(new SceneObject("part", whole));
        AssetUtility.PoolDestroy(whole, 0.5f, true);
        Assert.False(coin.isInPool);
        world.Run(0.6);
        Assert.Equal((true, false), (coin.isInPool, whole.Exists()));
        Assert.Empty(errors);
    }

    private void AddTemplate(string path, PoolPlace place) => world.Templates.Register(path, root => root.AddComponent(new PooledObj { place = place }));

    private int Waiting(string path) => world.Scenes.Find(path, true)!.GetComponent<GameObjectPool>()!.countInactive;
}
