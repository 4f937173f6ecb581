using System.Numerics;

namespace Stage;

/// <summary>
/// What the player's fingers and keys do in this frame. Devices, scripts and tests feed it at any time; what they report
/// counts from the next frame on. A finger that goes down and up between two frames still is down in one and up in the next.
/// </summary>
public sealed class InputState
{
    private const int MouseFinger = 0;

    /// <summary>So many clicks wait for frames of their own. The next would only hit what nobody has seen yet.</summary>
    private const int MostWaiting = 4;

    private readonly World _world;
    private readonly List<Touch> _touches = [];
    private readonly List<Report> _reports = [];
    private readonly List<Key> _keys = [], _nextKeys = [];
    private string _nextText = "";
    private float _nextWheel;
    private bool _nextBack;

    internal InputState(World world) => _world = world;

    /// <summary>Raised when this frame's input stands, before anything else runs.</summary>
    public event Action? Stepped;

    /// <summary>In the order the fingers went down.</summary>
    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>
    /// How many pixels two fingers moved apart in this frame, or together where negative. The wheel counts as such, too.
    /// </summary>
    public float Pinch { get; private set; }

    /// <summary>How many steps the wheel turned away from the player.</summary>
    public float Wheel { get; private set; }

    /// <summary>Where the mouse is in the window, pressed or not, in pixels from the lower left corner.</summary>
    public Vector2? Mouse { get; private set; }

    /// <summary>True in the frame in which the back key was let go.</summary>
    public bool Back { get; private set; }

    /// <summary>Keys pressed in this frame, repeated ones as well.</summary>
    public IReadOnlyList<Key> Keys => _keys;

    /// <summary>What was typed in this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>A finger goes down; positions are in pixels from the lower left corner.</summary>
    public void TouchDown(int finger, Vector2 position)
    {
        if (_reports.Count(report => report.Finger == finger && report.Phase == TouchPhase.Began) < MostWaiting)
            Take(finger, TouchPhase.Began, position);
    }

    public void TouchMove(int finger, Vector2 position) => Take(finger, TouchPhase.Moved, position);

    public void TouchUp(int finger, Vector2 position) => Take(finger, TouchPhase.Ended, position);

    public void TouchCancel(int finger) => _reports.Add(new(finger, TouchPhase.Canceled, default));

    public void MouseLeaves() => Mouse = null;

    public void TurnWheel(float steps) => _nextWheel += steps;

    public void PressKey(Key key) => _nextKeys.Add(key);

    public void ReleaseKey(Key key) => _nextBack |= key == Key.Escape;

    public void Type(string text) => _nextText += text;

    internal void Step()
    {
        StepTouches();
        Pinch = Spread() + (_nextWheel * PixelsPerWheelStep);
        Wheel = _nextWheel;
        Back = _nextBack;
        Text = _nextText;
        _keys.Clear();
        _keys.AddRange(_nextKeys);

        _nextKeys.Clear();
        _nextText = "";
        _nextWheel = 0;
        _nextBack = false;
        Stepped?.Invoke();
    }

    private const float PixelsPerWheelStep = 60;

    private void Take(int finger, TouchPhase phase, Vector2 position)
    {
        if (finger == MouseFinger) Mouse = position;
        _reports.Add(new(finger, phase, position));
    }

    private void StepTouches()
    {
        var seconds = _world.Clock.UnscaledDelta;
        _touches.RemoveAll(static touch => touch.IsOver);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { Phase = TouchPhase.Stationary, Delta = default, Seconds = seconds };

        var kept = 0;
        for (var i = 0; i < _reports.Count; i++)
        {
            if (!Take(_reports[i], seconds)) _reports[kept++] = _reports[i];
        }

        _reports.RemoveRange(kept, _reports.Count - kept);
    }

    /// <summary>Returns false where the report has to wait: a finger begins and ends in frames of their own.</summary>
    private bool Take(in Report report, float seconds)
    {
        var finger = report.Finger;
        var at = _touches.FindIndex(touch => touch.Finger == finger);
        if (at < 0)
        {
            if (report.Phase == TouchPhase.Began)
                _touches.Add(
                    new(finger, TouchPhase.Began, report.Position, default, _world.Screen.ToDesign(report.Position), seconds));
            return true;
        }

        var touch = _touches[at];
        if (touch.Phase == TouchPhase.Began || touch.IsOver) return false;
        if (report.Phase == TouchPhase.Began)
        {
            // The release was lost: the finger can't go down twice.
            _touches[at] = touch with { Phase = TouchPhase.Canceled };
            return false;
        }

        var position = report.Phase == TouchPhase.Canceled ? touch.Position : report.Position;
        var delta = touch.Delta + position - touch.Position;
        var phase = report.Phase == TouchPhase.Moved && delta == default ? TouchPhase.Stationary : report.Phase;
        _touches[at] =
            touch with { Phase = phase, Position = position, Delta = delta, Design = _world.Screen.ToDesign(position) };
        return true;
    }

    private float Spread()
    {
        if (_touches.Count != 2) return 0;
        var one = _touches[0];
        var other = _touches[1];
        return Vector2.Distance(one.Position, other.Position)
            - Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
    }

    private readonly record struct Report(int Finger, TouchPhase Phase, Vector2 Position);
}
