/*
 * Animates the width of a row's strip between one button and as many as show. Expand, Collapse and
 * RefreshAfterActiveEntriesChanged set a target through Change, and OnUpdate runs towards it and
 * settles in Expanded or Collapsed. Init must come first, since both lean on _group.
 */
namespace orvel.game;

/// <summary>
/// The strip of a row: one button wide, or as wide as all that the row shows. Its first child holds the buttons.
/// </summary>
public sealed class MapButtonEntryGroupContent : Component
{
    public const float CHANGE_TIME = 0.6f;

    private MapButtonEntryGroup _group = null!;
    private float _widthBeforeChange;
    private float _targetWidth;
    private float _stateTime;

    public enum State
    {
        None,
        Collapsed,
        Collapsing,
        Expanding,
        Expanded,
    }

    public State state { get; private set; }

    private bool IsClosed => state is State.Collapsed or State.Collapsing;

    public void Init(MapButtonEntryGroup group)
    {
        _group = group;
        Object.GetUiRect().Width = group.itemWidth;
    }

    public void Expand(int childCount)
    {
        if (state is not (State.Expanding or State.Expanded)) Change(State.Expanding, childCount);
    }

    public void Collapse()
    {
        if (!IsClosed) Change(State.Collapsing, 1);
    }

    /// <summary>An open strip follows the number of its buttons.</summary>
    public void RefreshAfterActiveEntriesChanged(int childCount)
    {
        if (!IsClosed) Change(State.Expanding, childCount);
    }

    protected override void OnUpdate(float delta)
    {
        if (state is not (State.Expanding or State.Collapsing)) return;
        var at = (_stateTime += delta) / CHANGE_TIME;
        // Where the width needn't change, the state settles at the next update and not after
        // CHANGE_TIME.
        var isThere = at >= 1 || MathF.Abs(_targetWidth - _widthBeforeChange) < 0.001f;
        // Closing reads a curve of what is still to go, hence the 1 minus: from 450 to 150, a
        // value of 0.25 gives 0.75 done and a width of 225.
        var done = IsClosed ? 1 - _group.Container.inCurveAction.At(at) : _group.Container.groupExpandCurve.At(at);
        Object.GetUiRect().Width = isThere ? _targetWidth : float.Lerp(_widthBeforeChange, _targetWidth, done);
        if (isThere) SetState(IsClosed ? State.Collapsed : State.Expanded);
    }

    private void Change(State how, int buttons)
    {
        // Measured anew, so a change half way goes on from the present width.
        _widthBeforeChange = Object.GetUiRect().Width;
        _targetWidth = buttons * _group.itemWidth;
        _stateTime = 0;
        SetState(how);
    }

    private void SetState(State next)
    {
        if (next == state) return;
        (var from, state) = (state, next);
        foreach (var entry in _group.entries) entry.OnContentStateChanged(from, next);
    }
}
