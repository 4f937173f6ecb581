/*
 * Drives a bare camera rig by hand, by command and by resizing the window, and checks where it
 * comes to stand. The constructor hangs a main camera below the rig and steps once, so that both
 * are running before a test begins. Tests send touches or call the rig's moves, step the world's
 * clock and then read Place, the camera's size or the world point under a pixel. No map is loaded,
 * so nothing but the rig decides the result.
 */
using System.Numerics;

namespace Game.Tests.Map;

public sealed class MapCameraTests : IDisposable
{
    private const double Frame = 1 / 60.0;

    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly MapCamera _rig;

    public MapCameraTests()
    {
        var rig = new SceneObject("Rig");
        _rig = new() { camera = new SceneObject("Camera", rig).AddComponent(new Camera { IsMain = true }) };
        rig.AddComponent(_rig);
        _world.Step(Frame);
    }

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(0.2)]
    [InlineData(3)]
    public void The_map_follows_a_fast_or_a_slow_hand_and_comes_to_rest(double seconds)
    {
        // The hand goes 300 pixels to the left, so the camera must go right.
        var drag = new WorldDriver(_world).Dragging(new(800, 400), new(500, 400), seconds);
        while (drag.MoveNext()) _world.Step(Frame);
        // The window's height is taken as 11 world units. At 800 pixels that is 300 / 800 * 11 =
        // 4.125, of which nine tenths, 3.71, must be passed.
        Assert.True(_rig.Place.X > 0.9f * 300 / _world.Screen.Size.Y * 11);
        _world.Run(0.85);
        // The glide must be over after 0.85 seconds; the next second may not change the place at
        // all.
        var rest = _rig.Place;
        _world.Run(1);
        Assert.Equal(rest, _rig.Place);
    }

    [Fact]
    public void It_stands_closer_in_a_tall_window_unless_the_player_has_zoomed()
    {
        Assert.Equal(MapCamera.cameraDefaultOrthographicSize, Resized(1280, 800));
        var near = Resized(800, 1100);
        Assert.InRange(near, 3.5f, 4.5f);
        Assert.Equal(MapCamera.cameraDefaultOrthographicSize, Resized(1280, 800));
        // From here on the size counts as chosen, and the tall window must leave it at 7.
        _rig.SetOrthographicSize(7);
        Assert.Equal(7, Resized(800, 1100));

        float Resized(int width, int height)
        {
            _world.Screen.Resize(width, height);
            _world.Step(Frame);
            return _rig.camera.Size;
        }
    }

    [Theory]
    [InlineData(1280, 800, 1)]
    [InlineData(800, 1100, 3)]
    [InlineData(1000, 1000, 7)]
    public void The_map_stays_under_a_mouse_that_reports_seldom_and_a_resting_hand_does_not_throw_it(
        int width, int height, int framesPerReport)
    {
        _world.Screen.Resize(width, height);
        _world.Step(Frame);
        _world.Input.TouchDown(0, new(500, 400));
        _world.Step(Frame);
        // The world point under the hand when it goes down; it has to stay under the hand all the
        // way.
        var held = _rig.camera.ScreenToWorld(new(500, 400));
        for (var moved = 10; moved <= 200; moved += 10)
        {
            _world.Input.TouchMove(0, new(500 - moved, 400));
            // With 3 or 7 frames for each report the hand seems to stand still in between, and the
            // map must be neither short of it nor past it at the next report.
            for (var frame = 0; frame < framesPerReport; frame++) _world.Step(Frame);
            Assert.Equal(held.X, _rig.camera.ScreenToWorld(new(500 - moved, 400)).X, 0.01f);
        }

        // After half a second of rest the speed of the drag must be forgotten, so letting go moves
        // nothing.
        _world.Run(0.5);
        var rest = _rig.Place;
        _world.Input.TouchUp(0, new(300, 400));
        _world.Run(0.5);
        Assert.Equal(rest.X, _rig.Place.X, 0.01f);
    }

    [Fact]
    public void A_long_way_is_jumped_and_ends_where_the_new_zoom_allows()
    {
        // The way is 73 units long and the zoom goes from 8.5 to 3.5 within a second.
        _rig.MoveToLocalPosition(new(-30, 0), new(43, 0), 8.5f, 3.5f, 1);
        var longest = 0f;
        for (var i = 0; i < 70 && _rig.Place.X < 43; i++)
        {
            var before = _rig.Place.X;
            _world.Step(Frame);
            longest = Math.Max(longest, _rig.Place.X - before);
        }

        // Some single frame must cover more than 30 units, which no even glide over 60 frames
        // would do.
        Assert.True(longest > 30);
        Assert.InRange(_rig.Place.X, 42.5f, 43);
    }

    [Fact]
    public void A_move_arrives_also_in_a_frame_that_takes_as_long()
    {
        _rig.MoveToLocalPosition(new(10, 0), 0.3f);
        // One frame of 0.33 seconds outlasts the move of 0.3, which must still land on 10 and not
        // beyond.
        _world.Step(0.33);
        Assert.Equal(10, _rig.Place.X, 0.001f);
        _world.Run(1);
        Assert.Equal(10, _rig.Place.X, 0.001f);
    }

    [Fact]
    public void A_free_camera_is_pushed_out_of_the_soft_edge()
    {
        _rig.MoveToLocalPosition(new(0, 500), 0);
        // 500 is held at the outer limit, 44.5. In 0.35 seconds the rig must come back by at least
        // 5.5 * 0.24 = 1.32, to 43.18 or less, but not below 42.6.
        Assert.Equal(44.5f, _rig.Place.Y);
        _world.Run(0.35);
        Assert.InRange(_rig.Place.Y, 42.6f, 44.5f - (5.5f * 0.24f));
    }

    [Fact]
    public void A_window_that_was_small_for_a_while_shows_again_what_the_player_was_looking_at()
    {
        var large = _world.Screen.Size;
        // A drag by hand near the edge makes the place the player's own choice.
        var drag = new WorldDriver(_world).Dragging(new(800, 500), new(800, 400), 0.3);
        _rig.MoveToLocalPosition(new(0, 40), 0);
        while (drag.MoveNext()) _world.Step(Frame);
        _world.Run(1.5);
        var chosen = _rig.Place;
        _world.Screen.Resize(400, 1000);
        _world.Run(1);
        // Makes sure that the narrow window really moved the camera; otherwise coming back would
        // prove nothing.
        Assert.NotEqual(chosen, _rig.Place);
        _world.Screen.Resize((int)large.X, (int)large.Y);
        _world.Run(1);
        Assert.Equal(chosen, _rig.Place);
    }

    [Fact]
    public void Following_while_time_stands_still_loses_nothing_and_is_finished_once()
    {
        var target = new SceneObject("Target") { LocalPosition = new(6, 0, 0) };
        var calls = 0;
        _world.Clock.Scale = 0;
        _world.Step(Frame);
        _rig.FollowTarget(target, 4, () => calls++);
        // No game time passes in these 0.2 seconds, so they may neither use up the way nor finish
        // it.
        _world.Run(0.2);
        _world.Clock.Scale = 1;
        _world.Run(1);
        // One second is too short to arrive, two are enough, and the callback may come only once.
        Assert.Equal(0, calls);
        _world.Run(1);
        Assert.Equal(1, calls);
        Assert.True(Vector2.Distance(new(6, 0), _rig.Place) < 0.01f);
    }
}
