namespace Game.Tests.Map;

public sealed class MapArtTests
{
    [Fact]
    public void A_story_does_not_wait_for_a_picture_that_was_sent_away_again()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        world.Drawing.IsRehearsed = true;
        var first = new Texture("first", 4, 4, static () => default);
        var second = new Texture("second", 4, 4, static () => default);
        var isTold = false;
        MapArt.BringSoon(new SceneObject("Story").AddComponent<SpriteRenderer>(), [first, second], () => isTold = true);
        Rehearse();
        Assert.True(first.Device != null && !isTold);
        first.Forget();
        for (var frame = 0; frame < 5; frame++) Rehearse();
        Assert.True(isTold);

        void Rehearse()
        {
            world.Drawing.Rehearse();
            world.Step(0.02);
        }
    }

    [Fact]
    public void A_picture_comes_though_it_was_sent_away_while_it_was_unpacked()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        world.Drawing.IsWatched = true;
        using var mayUnpack = new ManualResetEventSlim();
        var picture = new Texture("picture", 4, 4, () =>
        {
            mayUnpack.Wait();
            return default;
        });
        var isThere = false;
        MapArt.BringSoon(new SceneObject("Box").AddComponent<SpriteRenderer>(), [picture], () => isThere = true);
        picture.Forget();
        mayUnpack.Set();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            world.Drawing.Rehearse();
            world.Step(0.02);
            return isThere;
        }, 5000));
    }

    [Fact]
    public void What_nobody_wants_any_more_does_not_stay_unpacked()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        var picture = AssetStore.Current.Sprite("clues/postcard").Texture;
        picture.Prepare();
        Assert.True(SpinWait.SpinUntil(() => picture.IsPrepared, 5000));
        for (var frame = 0; frame < 1500; frame++) world.Drawing.Rehearse();
        ArtDelivery.Current.Sweep();
        Assert.False(picture.IsPrepared);
    }
}
