/*
 * Gives the interface tests a world in which a finger can be moved by single calls. Press, Move
 * and Lift hand a touch to the input and then step one frame, so its effects can be checked at
 * once.
 */
using System.Numerics;

namespace Stage.Tests.Interface;

/// <summary>A world with a camera and a canvas of 1920 × 1080, and fingers that press places counted from its middle.</summary>
public sealed class TestCanvas : IDisposable
{
    public TestCanvas()
    {
        new SceneObject("camera").AddComponent<Camera>();
        Root = new SceneObject("UI");
        Root.AddComponent<Canvas>();
    }

    public World World { get; } = new() { Log = { Rethrows = true } };

    public SceneObject Root { get; }

    public void Dispose() => World.Dispose();

    public void Press(float x, float y, int finger = 0) => Step(() => World.Input.TouchDown(finger, Pixels(x, y)));

    public void Move(float x, float y, int finger = 0) => Step(() => World.Input.TouchMove(finger, Pixels(x, y)));

    public void Lift(float x, float y, int finger = 0) => Step(() => World.Input.TouchUp(finger, Pixels(x, y)));

    /// <summary>
    /// Takes two frames, since press and release each need their own.
    /// </summary>
    public void Tap(float x, float y)
    {
        Press(x, y);
        Lift(x, y);
    }

    /// <summary>
    /// The middle is (960, 540) and y grows upwards.
    /// </summary>
    private static Vector2 Pixels(float x, float y) => new(960 + x, 540 + y);

    private void Step(Action report)
    {
        report();
        World.Step(1 / 60.0);
    }
}
