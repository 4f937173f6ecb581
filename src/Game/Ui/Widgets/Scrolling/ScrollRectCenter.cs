/*
 * The end of a drag starts a chain of phases that OnUpdate moves on: it watches the content until
 * it hardly moves, picks the nearest cell border and glides there. A new drag sets it back to
 * idle, so the glide gives way to the finger. Without a scroll view whose content has a layout
 * group, _content stays null and nothing glides.
 */
namespace orvel.game;

/// <summary>Lets a row of equal cells that has come to rest glide on until a cell begins at the left edge.</summary>
public sealed class ScrollRectCenter : Component, IDragHandler
{
    private const int CellsSeen = 4;
    private const int FramesBetweenLooks = 5;

    private SceneObject? _content;
    private int _cellCount;
    private Phase _phase;
    private int _frames;
    private float _lastPosX;
    private float _targetPosX;

    private enum Phase
    {
        Idle,
        Rolling,
        Resting,
        Gliding,
    }

    public float cellWidth { get; set; } = 420;

    /// <summary>The share of the way that it would glide in a second at its first speed.</summary>
    public float MoveToCenterSpeed { get; set; } = 5;

    public void OnDragStart(PointerEvent pointer) => _phase = Phase.Idle;

    public void OnDrag(PointerEvent pointer)
    {
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (_content != null)
        {
            _phase = Phase.Rolling;
            _frames = 0;
            _lastPosX = _content.LocalPosition.X;
        }
    }

    protected override void OnCreated()
    {
        if (GetComponent<ScrollView>() is not { } view) GameDebug.LogError("ScrollRect is null.");
        else if (view.Content?.GetComponent<LayoutGroup>() == null) GameDebug.LogError("LayoutGroup comment is null.");
        else
        {
            _content = view.Content.Object;
            // Counted once, so cells added or removed later don't change the range in which it
            // glides.
            _cellCount = view.Content.Object.Children.Count;
        }
    }

    protected override void OnUpdate(float delta)
    {
        if (_content == null) return;
        var x = _content.LocalPosition.X;
        switch (_phase)
        {
            case Phase.Rolling when ++_frames % FramesBetweenLooks == 0:
                // Less than 2 units between two looks counts as rest.
                if (Math.Abs(x - _lastPosX) < 2) _phase = Phase.Resting;
                _lastPosX = x;
                break;
            case Phase.Resting:
                _targetPosX = MathF.Round(x / cellWidth, MidpointRounding.AwayFromZero) * cellWidth;
                // It glides only strictly between the ends: with 10 cells of 420 that is between
                // -2520 and 0, so from -1000 it goes to -840. With 4 cells or fewer the range is
                // empty.
                _phase = x < 0 && x > cellWidth * (CellsSeen - _cellCount) ? Phase.Gliding : Phase.Idle;
                break;
            case Phase.Gliding:
                // The cap at 1 keeps a long frame from carrying it past the target.
                x = float.Lerp(x, _targetPosX, Math.Min(1, MoveToCenterSpeed * delta));
                _content.LocalPosition = _content.LocalPosition with { X = x };
                if (Math.Abs(x - _targetPosX) < 0.01f) _phase = Phase.Idle;
                break;
        }
    }
}
