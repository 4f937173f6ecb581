/*
 * Feeds raw touches, keys and wheel turns into a world's input and checks what each frame makes of
 * them. Reports made between two steps are collected, and World.Step turns them into the state
 * that the frame shows. The Step helper here advances one frame and compares all its touches as
 * text, so the order of its calls is the order of frames.
 */
using System.Numerics;

namespace Stage.Tests.Input;

public sealed class InputStateTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_finger_begins_moves_rests_and_ends_in_frames_of_their_own()
    {
        var input = _world.Input;
        input.TouchDown(3, new(10, 10));
        input.TouchMove(3, new(15, 10));
        // Two moves within one frame add up: from 10 to 20 gives a delta of 10.
        input.TouchMove(3, new(20, 10));
        Step("3 Began <0, 0>");
        Step("3 Moved <10, 0>");
        Step("3 Stationary <0, 0>");
        input.TouchUp(3, new(21, 10));
        input.TouchDown(3, new(50, 50));
        // Release, press and release arrive before a single frame, yet each phase gets its own.
        // The new touch starts at 50 without a delta from 21.
        input.TouchUp(3, new(50, 50));
        Step("3 Ended <1, 0>");
        Step("3 Began <0, 0>");
        Step("3 Ended <0, 0>");
        Step("");
    }

    [Fact]
    public void A_second_press_without_a_release_cancels_the_first()
    {
        _world.Input.TouchDown(0, new(10, 10));
        Step("0 Began <0, 0>");
        _world.Input.TouchDown(0, new(30, 10));
        Step("0 Canceled <0, 0>");
        Step("0 Began <0, 0>");
    }

    [Fact]
    public void Clicks_on_a_game_that_hangs_do_not_go_on_long_after_it()
    {
        // Forty reports at one phase a frame would last 40 frames; after ten they must be gone,
        // and a new press begins at once.
        for (var i = 0; i < 20; i++)
        {
            _world.Input.TouchDown(0, new(10, 10));
            _world.Input.TouchUp(0, new(10, 10));
        }

        for (var frame = 0; frame < 10; frame++) _world.Step(0.25);
        Step("");
        _world.Input.TouchDown(0, new(30, 10));
        Step("0 Began <0, 0>");
    }

    [Fact]
    public void Two_fingers_and_the_wheel_pinch()
    {
        _world.Input.TouchDown(0, new(100, 100));
        _world.Input.TouchDown(1, new(200, 100));
        _world.Step(0.1);
        _world.Input.TouchMove(1, new(230, 100));
        _world.Step(0.1);
        // The distance between the fingers grows from 100 to 130.
        Assert.Equal(30, _world.Input.Pinch);
        _world.Input.TurnWheel(-1);
        _world.Step(0.1);
        Assert.True(_world.Input.Pinch < 0);
        _world.Step(0.1);
        Assert.Equal(0, _world.Input.Pinch);
    }

    [Fact]
    public void Escape_is_the_back_key_when_it_is_let_go()
    {
        _world.Input.PressKey(Key.Escape);
        _world.Step(0.1);
        Assert.False(_world.Input.Back);
        _world.Input.ReleaseKey(Key.Escape);
        _world.Step(0.1);
        Assert.True(_world.Input.Back);
        _world.Step(0.1);
        Assert.False(_world.Input.Back);
    }

    private void Step(string expected)
    {
        _world.Step(0.1);
        // An empty text stands for a frame without touches.
        Assert.Equal(
            expected, string.Join(", ", _world.Input.Touches.Select(touch => $"{touch.Finger} {touch.Phase} {touch.Delta}")));
    }
}
