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
}
