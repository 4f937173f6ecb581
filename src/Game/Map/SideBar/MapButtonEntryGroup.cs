/*
 * Runs one row through Hide, SlideIn, Stay and SlideOut, and back to Hide. Buttons call Show,
 * ForceShow and OnItemHide; the row passes a request to come in to its container, which grants the
 * place and the waiting time and calls SetState back. OnUpdate then moves the row, X for the slide
 * and Y for its place in the column, each with its own timer over the shared _from and _target.
 * Init has to run first, as it sets the container, strip, arrow and entries that the other methods
 * rely on.
 */
namespace orvel.game;

/// <summary>
/// A row of the side bar. It slides in with its first button and out with its last; the rows below make room or close up.
/// </summary>
public class MapButtonEntryGroup : Component
{
    private const float SlideInSeconds = 0.6f;
    private const float SlideOutSeconds = 0.4f;
    private const float MoveUpSeconds = 0.3f;

    /// <summary>How much further apart the buttons wait while the row is closed.</summary>
    private const float FoldedGap = 170;

    private MapButtonGroupArrow _arrow = null!;
    private MapButtonEntryGroupContent _content = null!;
    private Vector2 _from;
    private Vector2 _target;
    private float _slideTimeCur;
    /// <summary>
    /// Starts full, so that no vertical move runs until TryMoveUpOrDown sets it to 0.
    /// </summary>
    private float _moveUpTimeCur = MoveUpSeconds;
    private bool _expanded;
    /// <summary>
    /// Holds until the next OnLateUpdate after an arrow click, so that the tap which opened the row
    /// doesn't close it again there.
    /// </summary>
    private bool _arrowClicked;

    public enum State
    {
        Hide,
        SlideIn,
        SlideOut,
        Stay,
    }

    public float itemWidth { get; init; } = 130;

    public State state { get; private set; }

    /// <summary>It holds a place in the column, also while the whole bar is away.</summary>
    public bool isActive { get; internal set; }

    public IReadOnlyList<MapButtonEntry> entries { get; private set; } = [];

    public MapButtonEntryGroupContent.State contentState => _content.state;

    public bool IsAway => state is State.Hide or State.SlideOut;

    internal MapButtonEntryContainer Container { get; private set; } = null!;

    /// <summary>Sliding out does not cost it its place.</summary>
    internal bool notRemoveFromList { get; private set; }

    internal float delayTimeSlideInOut { get; set; }

    private Vector2 Place
    {
        get => Object.GetUiRect().AnchoredPosition;
        set => Object.GetUiRect().AnchoredPosition = value;
    }

    public virtual void Init(MapButtonEntryContainer container)
    {
        Container = container;
        _arrow = Object.GetComponentInChildren<MapButtonGroupArrow>(true)!;
        _content = Object.GetComponentInChildren<MapButtonEntryGroupContent>(true)!;
        // The strip needs its row and the entries before SetExpanded below, which gives it its
        // first state and tells each entry of it.
        _content.Init(this);
        entries = [.. _content.Object.Children[0].GetComponentsInChildren<MapButtonEntry>(true)];
        Place = _from = _target = Place with { X = container.poxXInScreen };
        SetExpanded(false);
    }

    public int GetActiveEntriesCount() => entries.Count(entry => entry.state == MapButtonEntry.State.Showing);

    /// <param name="fromAutoShow">It only comes back with the whole bar.</param>
    public void Show(bool fromAutoShow)
    {
        if (IsAway)
        {
            isActive = true;
            // With the bar away, OnItemShow does nothing, but both flags stay set, and ShowAll
            // brings the row in later.
            notRemoveFromList |= !fromAutoShow;
            Container.OnItemShow(this);
        }

        RefreshAfterActiveEntriesChanged();
        if (!fromAutoShow) RefreshEntriesTargetX();
    }

    public void ForceShow()
    {
        if (!IsAway) return;
        Container.SetAsFirstItem(this);
        Container.OnItemForceShow(this);
    }

    public void Hide(bool keepsPlace)
    {
        // A row that is already leaving for good stays so: in SlideOut with the flag false, even a
        // true keepsPlace gives false. Else a HideAll in the middle of the slide would make it
        // return with the bar.
        notRemoveFromList = keepsPlace && (state != State.SlideOut || notRemoveFromList);
        if (state == State.Hide) Container.OnItemHide(this);
        else SetState(State.SlideOut);
        SetExpanded(false);
        RefreshAfterActiveEntriesChanged();
    }

    public void OnItemHide()
    {
        if (GetActiveEntriesCount() == 0)
        {
            Hide(false);
            return;
        }

        RefreshAfterActiveEntriesChanged();
        RefreshEntriesTargetX();
    }

    public void UnFold()
    {
        if (isActive && !_expanded && !IsAway) SetExpanded(true);
    }

    public void Collapse()
    {
        if (_expanded) SetExpanded(false);
    }

    public void ArrowClick()
    {
        _arrowClicked = true;
        SetExpanded(!_expanded);
    }

    public virtual void AnyEntryTouched() => Collapse();

    internal void SetMoveTargetY(float y)
    {
        _target.Y = y;
        if (state == State.Hide) Place = Place with { Y = _from.Y = y };
    }

    internal void TryMoveUpOrDown()
    {
        if (!isActive || state == State.Hide || Container.GetY(this) is var y && y == Place.Y) return;
        // A move under way starts again from where the row is now, so a second change in the
        // column causes no jump.
        _from.Y = Place.Y;
        _target.Y = y;
        _moveUpTimeCur = 0;
    }

    internal void SetState(State next)
    {
        if (next == state) return;
        // Entries hear of the change while state still holds the old value; the container is
        // called once it holds the new one, because its CloseUp must pass over rows in Hide.
        foreach (var entry in entries) entry.OnGroupStateChanged(state, next);
        state = next;
        TryMoveUpOrDown();
        if (next == State.Hide) Container.OnItemHide(this);
        if (next == State.SlideOut) Container.OnItemSlideOut(this);
        if (next is State.SlideIn or State.SlideOut)
        {
            _from.X = Place.X;
            _target.X = next == State.SlideIn ? Container.posXOutScreen : Container.poxXInScreen;
            _slideTimeCur = 0;
        }
    }

    protected override void OnUpdate(float delta)
    {
        if (delayTimeSlideInOut > 0)
        {
            delayTimeSlideInOut -= delta;
            return;
        }

        if (World.Input.Text is [var key]
            && DevTools.Current.IsDeveloper
            && Object.Name.Contains("Debug", StringComparison.Ordinal))
        {
            ObeyDeveloper(key);
        }

        if (_moveUpTimeCur < MoveUpSeconds)
        {
            _moveUpTimeCur = Math.Min(_moveUpTimeCur + delta, MoveUpSeconds);
            Place = Place with { Y = float.Lerp(_from.Y, _target.Y, Container.upCurveAction.At(_moveUpTimeCur / MoveUpSeconds)) };
        }

        if (state is not (State.SlideIn or State.SlideOut)) return;
        var at = Math.Min((_slideTimeCur += delta) / (state == State.SlideIn ? SlideInSeconds : SlideOutSeconds), 1);
        // The curve gives the share still to go, so the target comes first: from -320 to 0, a
        // value of 0.25 puts the row at -80.
        Place = Place with { X = float.Lerp(_target.X, _from.X, Container.inCurveAction.At(at)) };
        if (at >= 1) SetState(state == State.SlideIn ? State.Stay : State.Hide);
    }

    /// <summary>A tap anywhere but on its arrow closes it.</summary>
    protected override void OnLateUpdate(float delta)
    {
        if (_expanded && !_arrowClicked && World.Input.Touches is [{ Phase: TouchPhase.Ended }, ..]) Collapse();
        _arrowClicked = false;
    }

    /// <summary>
    /// Single keys: s shows, h hides; a and b hide only a row with Debug1 or Debug2 in its name.
    /// </summary>
    private void ObeyDeveloper(char key)
    {
        if (key == 's') Show(false);
        else if (key == 'h'
            || (key is 'a' or 'b' && Object.Name.Contains(key == 'a' ? "Debug1" : "Debug2", StringComparison.Ordinal)))
        {
            Hide(false);
        }
    }

    private void SetExpanded(bool value)
    {
        _arrow.toLeft = _expanded = value;
        if (value) _content.Expand(GetActiveEntriesCount());
        else _content.Collapse();
        RefreshEntriesTargetX();
    }

    private void RefreshAfterActiveEntriesChanged()
    {
        _content.RefreshAfterActiveEntriesChanged(GetActiveEntriesCount());
        _arrow.isVisible = GetActiveEntriesCount() > 1;
    }

    private void RefreshEntriesTargetX()
    {
        // Shown buttons come first; the sort is stable, so equals keep their order.
        entries = [.. entries.Order(Comparer<MapButtonEntry>.Create(static (one, other) => one.CompareTo(other)))];
        // At a width of 150, open buttons stand at 0, 150, 300 and closed ones at 0, 320, 640, the
        // second well beyond a strip of one button.
        for (var i = 0; i < entries.Count; i++) entries[i].SetTargetPosX(i * (itemWidth + (_expanded ? 0 : FoldedGap)));
    }
}
