/*
 * Checks how a Camera turns pixels into points of the world and back, and how the design is fitted
 * into screens of other proportions. Each test sizes the screen of its world first, because the
 * expected numbers follow from it.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public sealed class CameraTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Size is half the height seen, so 1000 pixels show 10 units, 100 pixels each. The corner
    /// (2000, 1000) lies (10, 5) from the middle, which gives (13, 9); turned by 90 degrees the
    /// offset becomes (-5, 10) and the point (-2, 14).
    /// </summary>
    [Theory]
    [InlineData(0, 1000, 500, 3, 4)]
    [InlineData(0, 2000, 1000, 13, 9)]
    [InlineData(90, 2000, 1000, -2, 14)]
    public void Points_of_the_screen_and_of_the_world_match(float angle, float pixelX, float pixelY, float worldX, float worldY)
    {
        _world.Screen.Resize(2000, 1000);
        var camera =
            new SceneObject("camera")
            {
                LocalPosition = new(3, 4, -10),
                LocalAngle = angle,
            }.AddComponent(new Camera { Size = 5 });
        var point = camera.ScreenToWorld(new(pixelX, pixelY), z: 2);
        Assert.Equal(0, Vector3.Distance(new(worldX, worldY, 2), point), 1e-4f);
        Assert.Equal(0, Vector2.Distance(new(pixelX, pixelY), camera.WorldToScreen(point)), 1e-2f);
    }

    [Fact]
    public void A_viewport_narrows_what_is_seen()
    {
        _world.Screen.Resize(2000, 1000);
        // The right half of the screen is 1000 by 1000 pixels, so the view is square and its
        // middle lies at pixel 1500.
        var camera = new SceneObject("camera").AddComponent(new Camera { Size = 5, Viewport = new(0.5f, 0, 0.5f, 1) });
        Assert.Equal(new(-5, -5, 10, 10), camera.View);
        Assert.Equal(new Vector2(1500, 500), camera.WorldToScreen(Vector3.Zero));
        Assert.Equal(new Vector3(5, 5, 0), camera.ScreenToWorld(new(2000, 1000)));
    }

    /// <summary>
    /// The narrow screen still shows 19.2 units across and gains height; the wide one keeps 10.8
    /// units of height and gains width.
    /// </summary>
    [Theory]
    [InlineData(960, 1080, 19.2f, 21.6f)]
    [InlineData(2160, 1080, 21.6f, 10.8f)]
    public void The_scenes_own_camera_never_cuts_the_width_of_the_design(int width, int height, float seenWidth, float seenHeight)
    {
        _world.Screen.Resize(width, height);
        var camera = new SceneObject("camera").AddComponent(new Camera { IsMain = true });
        Assert.Equal((seenWidth, seenHeight), (MathF.Round(camera.View.Width, 3), MathF.Round(camera.View.Height, 3)));
        Assert.Equal(new Vector2(width, height) / 2, camera.WorldToScreen(Vector3.Zero));
    }

    [Fact]
    public void The_design_stands_in_the_middle_of_any_screen()
    {
        _world.Screen.Resize(1920, 1280);
        // The design is 1080 high, which leaves 100 of the 1280 pixels above and below it.
        Assert.Equal(new Vector2(0, -100), _world.Screen.ToDesign(Vector2.Zero));
        Assert.Equal(new Vector2(960, 640), _world.Screen.FromDesign(new(960, 540)));
    }
}
