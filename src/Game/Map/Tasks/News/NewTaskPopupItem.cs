/*
 * Runs one card through its states, from sliding in at the right, through standing and moving
 * down, to sliding out. SetState starts each move, and Move calls SetState again at set shares of
 * its time, so one call carries the card on to Still or None. On the way it nudges pre, the newer
 * card, so that a stack moves one after the other. NewTaskPopup decides when a card enters or
 * makes room; the card itself ends its stay after SHOW_TIME.
 */
namespace orvel.game;

/// <summary>One card that announces a task. Its own moves tell it, and the card above, when to go on.</summary>
public sealed class NewTaskPopupItem : Component
{
    public const float SHOW_TIME = 2;

    private const float SLIDE_DOWN_LENGTH = -240;
    private const float OutOfSight = 1100;
    private const float MoveSeconds = 0.4f;

    /// <summary>
    /// The order matters: HideAll treats the range from Still to MoveDownAfterEvent as cards that
    /// are in view and not yet leaving. A new state must be placed with that in mind.
    /// </summary>
    public enum State
    {
        None,
        Waiting,
        Still,
        SlideIn,
        MoveDownBeforeEvent1,
        MoveDownBeforeEvent2,
        MoveDownAfterEvent,
        SlideOutBeforeEvent,
        SlideOutAfterEvent,
    }

    public required Image iconImage { get; init; }

    public required UITextLanguage title { get; init; }

    /// <summary>What is seen of it, and moves.</summary>
    public required SceneObject rootObject { get; init; }

    /// <summary>The next newer card of the ring.</summary>
    public NewTaskPopupItem pre { get; set; } = null!;

    /// <summary>The next older one.</summary>
    public NewTaskPopupItem next { get; set; } = null!;

    /// <summary>
    /// Counts only in Still: a move down halts it without setting it back. HideAll raises it to
    /// make the card leave early.
    /// </summary>
    public float passedShowTime { get; set; }

    public State state { get; private set; }

    private NewTaskPopup Container => Object.GetComponentInParent<NewTaskPopup>()!;

    public void SetState(State s)
    {
        // Stands before the return, because a new card is already in None and would otherwise not
        // be hidden by the first SetState.
        rootObject.SetActive(s != State.None);
        if (s == state) return;
        var place = rootObject.LocalPosition;
        switch (state = s)
        {
            case State.None or State.Waiting:
                rootObject.StopAllActions();
                passedShowTime = 0;
                rootObject.LocalPosition = new(OutOfSight, 0, 0);
                break;
            case State.SlideIn:
                passedShowTime = 0;
                rootObject.LocalPosition = new(OutOfSight, 0, 0);
                Move(new KKEaseBackOut(new KKMoveTo(MoveSeconds, Vector3.Zero)), (1, () => SetState(State.Still)));
                break;
            case State.MoveDownBeforeEvent1:
                // Goes 240 down from where it is. After 0.08 seconds a standing newer card
                // follows, and after 0.28 a waiting one slides in, as the top place is then nearly
                // clear.
                Move(
                    new KKEaseSineInOut(new KKMoveTo(MoveSeconds, place with { Y = place.Y + SLIDE_DOWN_LENGTH })),
                    (0.2f, () => SetState(State.MoveDownBeforeEvent2)),
                    (0.7f, () => SetState(State.MoveDownAfterEvent)), (1, () => SetState(State.Still)));
                break;
            // Only the newer card is touched here and in the next case; this card's own move runs
            // on.
            case State.MoveDownBeforeEvent2 when pre.state == State.Still:
                pre.SetState(State.MoveDownBeforeEvent1);
                break;
            case State.MoveDownAfterEvent when pre.state == State.Waiting:
                pre.SetState(State.SlideIn);
                break;
            case State.SlideOutBeforeEvent:
                // The popup hears of it after 0.24 seconds, so the others start to move up before
                // this card is gone at 0.4.
                Move(
                    new KKEaseBackIn(new KKMoveTo(MoveSeconds, place with { X = OutOfSight })),
                    (0.6f, () => Container.OnSlideOut(this)),
                    (0.8f, () => SetState(State.SlideOutAfterEvent)), (1, () => SetState(State.None)));
                break;
        }
    }

    public void SetIcon(string taskKey)
    {
        if (TaskConfig.Current.GetItem(taskKey) is not { } task) return;
        iconImage.Sprite = AssetUtility.CreateTaskIcon(task.icon)?.Painted;
        title.langKeyTail = taskKey;
    }

    public void OnClick() => Container.OnCardClick();

    protected override void OnCreated() => BubbleExtension.MakeWayFor(rootObject.GetUiRect());

    protected override void OnUpdate(float delta)
    {
        if (state != State.Still) return;
        passedShowTime += delta;
        if (passedShowTime >= SHOW_TIME) SetState(State.SlideOutBeforeEvent);
    }

    /// <summary>Ends the move under way and starts another, with what happens at shares of its time.</summary>
    private void Move(KKFiniteTimeAction move, params (float Share, Action Then)[] keys)
    {
        // Also drops the pending calls of the former move, which could otherwise force an outdated
        // state on the card.
        rootObject.StopAllActions();
        // The last key is tied to the end of the move, and its share is not read, so the closing
        // step must be passed last.
        rootObject.RunActions(move, new VaxoCallFunc(keys[^1].Then));
        foreach (var (share, then) in keys[..^1])
        {
            rootObject.RunActions(new KDelayTime(share * MoveSeconds), new VaxoCallFunc(then));
        }
    }
}
