/*
 * Checks that ScreenshotCapture fixes the length of a step, so that no picture of the film is
 * missing.
 */
namespace Game.Tests.Map;

public sealed class FilmTests
{
    [Fact]
    public void A_film_has_a_picture_for_every_step_however_slow_the_machine()
    {
        using var world = new World();
        var files = new List<string>();
        world.Single<Photographer>().Save = (_, _, file) => files.Add(file);
        new SceneObject("Film").AddComponent(new ScreenshotCapture { FrameRate = 10 });
        world.Step(0.01);
        var start = world.Clock.Now;
        // Each step asks for 0.03 but advances the clock by 0.1, a tenth at FrameRate 10: five
        // make 0.5, and with the step before them six files.
        for (var i = 0; i < 5; i++) world.Step(0.03);

        Assert.Equal(0.5, world.Clock.Now - start, 3);
        Assert.Equal((6, $"CaptureOutput/shot {world.Clock.Frame:D04}.png"), (files.Distinct().Count(), files[^1]));
    }
}
