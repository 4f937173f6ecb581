using System.Numerics;

namespace Stage;

/// <summary>
/// What the player's fingers and keys do in this frame. Devices, scripts and tests feed it at any time; what they report
/// counts from the next frame on. A finger that goes down and up between two frames still is down in one and up in the next.
/// </summary>
public sealed class InputState
{
    private const int MouseFinger = 0;

    private readonly World world;
    private readonly List<Touch> touches = [];
    private readonly List<Report> reports = [];
    private readonly List<Key> keys = [], nextKeys = [];
    private string nextText = "";
    private float nextWheel;
    private bool nextBack;

    internal InputState(World world) => this.world = world;

    /// <summary>Raised when this frame's input stands, before anything else runs.</summary>
    public event Action? Stepped;

    /// <summary>In the order the fingers went down.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>How many pixels two fingers moved apart in this frame, or together where negative. The wheel counts as such, too.</summary>
    public float Pinch { get; private set; }

    /// <summary>How many steps the wheel turned away from the player.</summary>
    public float Wheel { get; private set; }

    /// <summary>Where the mouse was last seen, pressed or not, in pixels from the lower left corner.</summary>
    public Vector2? Mouse { get; private set; }

    /// <summary>True in the frame in which the back key was let go.</summary>
    public bool Back { get; private set; }

    /// <summary>Keys pressed in this frame, repeated ones as well.</summary>
    public IReadOnlyList<Key> Keys => keys;

    /// <summary>What was typed in this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>A finger goes down; positions are in pixels from the lower left corner.</summary>
    public void TouchDown(int finger, Vector2 position) => Take(finger, TouchPhase.Began, position);

    public void TouchMove(int finger, Vector2 position) => Take(finger, TouchPhase.Moved, position);

    public void TouchUp(int finger, Vector2 position) => Take(finger, TouchPhase.Ended, position);

    public void TouchCancel(int finger) => reports.Add(new(finger, TouchPhase.Canceled, default));

    public void TurnWheel(float steps) => nextWheel += steps;

    public void PressKey(Key key) => nextKeys.Add(key);

    public void ReleaseKey(Key key) => nextBack |= key == Key.Escape;

    public void Type(string text) => nextText += text;

    internal void Step()
    {
        StepTouches();
        Pinch = Spread() + (nextWheel * PixelsPerWheelStep);
        Wheel = nextWheel;
        Back = nextBack;
        Text = nextText;
        keys.Clear();
        keys.AddRange(nextKeys);

        nextKeys.Clear();
        nextText = "";
        nextWheel = 0;
        nextBack = false;
        Stepped?.Invoke();
    }

    private const float PixelsPerWheelStep = 60;

    private void Take(int finger, TouchPhase phase, Vector2 position)
    {
        if (finger == MouseFinger) Mouse = position;
        reports.Add(new(finger, phase, position));
    }

    private void StepTouches()
    {
        var seconds = world.Clock.UnscaledDelta;
        touches.RemoveAll(static touch => touch.IsOver);
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = default, Seconds = seconds };

        var kept = 0;
        for (var i = 0; i < reports.Count; i++)
        {
            if (!Take(reports[i], seconds)) reports[kept++] = reports[i];
        }

        reports.RemoveRange(kept, reports.Count - kept);
    }

    /// <summary>Returns false where the report has to wait: a finger begins and ends in frames of their own.</summary>
    private bool Take(in Report report, float seconds)
    {
        var finger = report.Finger;
        var at = touches.FindIndex(touch => touch.Finger == finger);
        if (at < 0)
        {
            if (report.Phase == TouchPhase.Began)
                touches.Add(new(finger, TouchPhase.Began, report.Position, default, world.Screen.ToDesign(report.Position), seconds));
            return true;
        }

        var touch = touches[at];
        if (touch.Phase == TouchPhase.Began || touch.IsOver) return false;
        if (report.Phase == TouchPhase.Began)
        {
            // The release was lost: the finger can't go down twice.
            touches[at] = touch with { Phase = TouchPhase.Canceled };
            return false;
        }

        var position = report.Phase == TouchPhase.Canceled ? touch.Position : report.Position;
        var delta = touch.Delta + position - touch.Position;
        var phase = report.Phase == TouchPhase.Moved && delta == default ? TouchPhase.Stationary : report.Phase;
        touches[at] = touch with { Phase = phase, Position = position, Delta = delta, Design = world.Screen.ToDesign(position) };
        return true;
    }

    private float Spread()
    {
        if (touches.Count != 2) return 0;
        var (one, other) = (touches[0], touches[1]);
        return Vector2.Distance(one.Position, other.Position)
            - Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
    }

    private readonly record struct Report(int Finger, TouchPhase Phase, Vector2 Position);
}
