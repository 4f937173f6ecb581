/*
 * Checks that a driver finds buttons by name, partial path or screen position, and taps only what
 * is uncovered. Two boxes each hold a button called "play", whose handler notes the box.
 */
namespace Stage.Tests.Running;

public sealed class WorldDriverTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Targets_are_tapped_by_name_path_or_place_once_nothing_covers_them()
    {
        new SceneObject("camera").AddComponent(new Camera());
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        var taps = new List<string>();
        foreach (var (box, x, y) in new[] { ("Shop", -300f, 200f), ("Map", 300f, 0f) })
        {
            var parent = new SceneObject(box, canvas);
            parent.GetUiRect().Place(x, y, 400, 400);
            var play = new SceneObject("play", parent);
            play.AddComponent<Image>();
            play.AddComponent<Button>().Clicked += () => taps.Add(box);
        }

        // Made last and stretched over the canvas, the cover lies above both buttons until it is
        // destroyed after half a second, within the second that Until may wait.
        var cover = new SceneObject("cover", canvas);
        cover.AddComponent<Image>().Rect.Stretch();
        var driver = new WorldDriver(_world);
        driver.Wait(0.1);
        Assert.False(driver.CanTap("Map/play"));
        cover.Destroy(0.5);
        Assert.True(driver.Until("Map/play", 1));
        driver.Tap("Map/play");
        // This fits a screen of 1920 by 1080 with y counted from the top: 960 - 300 = 660 and 540
        // - 200 = 340, the middle of Shop.
        driver.Tap("660,340");
        Assert.Equal(["Map", "Shop"], taps);
        // Two buttons match the bare name, so the driver refuses to choose and lists their paths.
        Assert.Contains("UI/Shop/play", Assert.Throws<ArgumentException>(() => driver.Tap("play")).Message);
        Assert.False(driver.Until("nowhere", 0.1));
    }
}
