/*
 * Queues the ids of new tasks and shows them on a fixed ring of cards once a task's cutscene has
 * ended and the screen is free. OnUpdate waits, then calls Step each frame: it drops a card that
 * is gone, takes a free one for the next id, and starts the moves that make room for it. The cards
 * run the rest of each move themselves, and report back through OnSlideOut. _showingFirst and
 * _showingLast bound the part of the ring in use; both are null when it is empty.
 */
using State = orvel.game.NewTaskPopupItem.State;

namespace orvel.game;

/// <summary>
/// After a task's scene, a stack of cards shows the tasks that it has opened. The cards are a ring, used again and again.
/// </summary>
public sealed class NewTaskPopup : Component
{
    public const string HIDE_NEW_TASK_POPUP = "HIDE_NEW_TASK_POPUP";

    private const float DEFAULT_WAIT_TIME = 0.5f;
    private const float BetweenLeaving = 0.07f;

    private readonly Queue<string> _neadToShowTaskIds = [];

    /// <summary>The newest and the oldest card in use.</summary>
    private NewTaskPopupItem? _showingFirst, _showingLast;

    /// <summary>
    /// Blocking scenes that are running. Start and finish use the same IsBlocking test, so that
    /// each scene counts up and down alike.
    /// </summary>
    private int _cutSceneCount;
    private float _waitBeforeShow;
    private bool _pleaseShow;

    public static NewTaskPopup? Current => SingleObject.Get<NewTaskPopup>();

    /// <summary>Cards are there, or about to come.</summary>
    public bool IsShowing => _pleaseShow || _showingFirst != null;

    /// <summary>The first of the ring, and the pattern of the others.</summary>
    public required NewTaskPopupItem firstCard { get; init; }

    public required int maxCount { get; init; }

    private bool IsScreenFree => !UIBoxOverlay.HasBox() && _cutSceneCount < 1 && TutorialManager.Current?.Tutorial == null;

    public void NewTaskComming(string id)
    {
        GameManager.Instance.User?.NewTaskAvailable = true;
        _neadToShowTaskIds.Enqueue(id);
    }

    /// <summary>Forgets what waits. Cards that stand leave one after the other, the oldest first.</summary>
    public void HideAll()
    {
        _pleaseShow = false;
        _neadToShowTaskIds.Clear();
        if (_showingFirst is not { } newest || _showingLast is not { } card) return;
        // Cleared before the cards leave, so that OnSlideOut finds no newest card and moves none
        // up.
        _showingFirst = null;
        _showingLast = null;
        if (newest.state == State.Waiting) newest.SetState(State.None);
        // A lone card needs no stagger and slides out at once, as do those still moving in or
        // down.
        var isAlone = card == newest;
        var standing = 0;
        for (; ; card = card.pre)
        {
            if (card.state == State.Still && !isAlone)
            {
                standing++;
                // Puts the card's clock close to its end, and its own OnUpdate then sends it out:
                // the oldest has 0.07 seconds left, the next 0.14.
                card.passedShowTime = NewTaskPopupItem.SHOW_TIME - (standing * BetweenLeaving);
            }
            else if (card.state is >= State.Still and <= State.MoveDownAfterEvent) card.SetState(State.SlideOutBeforeEvent);
            if (card == newest) return;
        }
    }

    public void OnCardClick()
    {
        HideAll();
        GameManager.Instance.User?.NewTaskAvailable = false;
        if (IsScreenFree) BrumeEnvController.Current?.Status = BrumeEnvStatus.Task;
    }

    /// <summary>A card has left far enough for the others to move up to it.</summary>
    public void OnSlideOut(NewTaskPopupItem card)
    {
        // Moving up serves only to make room for a card that waits. If none waits, the others keep
        // their places until their own time is over.
        if (_showingFirst is not { state: State.Waiting } || card.pre.state != State.Still) return;
        _showingLast = card.pre;
        card.pre.SetState(State.MoveDownBeforeEvent1);
    }

    protected override void OnCreated()
    {
        ModelBinder<string>.Bind(HIDE_NEW_TASK_POPUP, HideAll);
        Subscriptions.Of(this)
            .On<string>(TaskInfo.NewTaskEvent, NewTaskComming)
            .On<Cutscene, CutsceneStartType>(
                CutsceneManager.CutsceneStartEvent, (_, type) => _cutSceneCount += type.IsBlocking() ? 1 : 0)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, OnCutsceneFinished)
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged)
            .Until(() => ModelBinder<string>.Unbind(HIDE_NEW_TASK_POPUP, HideAll));

        NewTaskPopupItem[] ring =
            [firstCard, .. Enumerable.Range(1, maxCount - 1)
                .Select(_ => firstCard.Object.Copy(Object).GetComponent<NewTaskPopupItem>()!)];
        for (var i = 0; i < ring.Length; i++)
        {
            ring[i].Object.Name = $"item{i + 1}";
            // In a ring of three, item1 has item3 as pre and item2 as next, so cards are taken in
            // the order item1, item3, item2. Adding the length before the remainder keeps the
            // index from going below zero.
            ring[i].pre = ring[(i + ring.Length - 1) % ring.Length];
            ring[i].next = ring[(i + 1) % ring.Length];
            ring[i].SetState(State.None);
        }
    }

    protected override void OnUpdate(float delta)
    {
        if (!_pleaseShow) return;
        // A busy screen only puts off a show whose wait still runs, as the wait starts anew below.
        // Once the wait is over, the same busy screen hides everything and empties the queue.
        if (GameManager.Instance.User is not { NewTaskAvailable: true } || (!IsScreenFree && _waitBeforeShow <= 0))
        {
            HideAll();
            return;
        }

        _waitBeforeShow = IsScreenFree ? _waitBeforeShow - delta : DEFAULT_WAIT_TIME;
        if (_waitBeforeShow <= 0) Step();
    }

    private void OnCutsceneFinished(Cutscene cutscene, CutsceneStartType startType)
    {
        if (startType.IsBlocking()) _cutSceneCount--;
        if (startType != CutsceneStartType.Task) return;
        // Ids only gather in the queue until here; the end of a task's scene is what starts the
        // show.
        if (_neadToShowTaskIds.Count == 0) HideAll();
        else
        {
            _pleaseShow = true;
            _waitBeforeShow = DEFAULT_WAIT_TIME;
        }
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status)
    {
        if (status == BrumeEnvStatus.Editer) HideAll();
    }

    private void Step()
    {
        // The oldest card has slid out fully. If it was also the newest, the ring is empty, and
        // the show goes on only for ids still queued.
        if (_showingLast is { state: State.None } gone)
        {
            if (gone == _showingFirst)
            {
                _pleaseShow = _neadToShowTaskIds.Count > 0;
                _showingFirst = null;
                _showingLast = null;
            }
            else _showingLast = gone.pre;
        }

        FillFirst();
        UpdateLast();
    }

    private void FillFirst()
    {
        if (_neadToShowTaskIds.Count > 0 && _showingFirst == null)
        {
            _showingLast = firstCard;
            Take(firstCard, State.SlideIn);
        }

        // One card at most waits at a time, since a newest card in Waiting fails this test. The
        // free card must not be the oldest, which is still in use.
        if (_neadToShowTaskIds.Count > 0
            && _showingFirst is { state: State.Still or State.SlideIn, pre: var free }
            && free != _showingLast)
        {
            Take(free, State.Waiting);
        }
    }

    private void Take(NewTaskPopupItem card, State state)
    {
        _showingFirst = card;
        card.SetState(state);
        card.SetIcon(_neadToShowTaskIds.Dequeue());
    }

    /// <summary>Makes room for a card that waits, once all others stand still.</summary>
    private void UpdateLast()
    {
        if (_showingFirst is not { state: State.Waiting } newest || _showingLast is not { } oldest) return;
        if (newest == oldest)
        {
            newest.SetState(State.SlideIn);
            return;
        }

        var card = newest.next;
        while (card != oldest && card.state == State.Still) card = card.next;
        // If the oldest card's next is the one that waits, the ring is full and the oldest must
        // leave; otherwise it moves down. In a ring of three, two cards stand while the third
        // waits.
        if (card == oldest && oldest.state == State.Still)
        {
            oldest.SetState(oldest.next == newest ? State.SlideOutBeforeEvent : State.MoveDownBeforeEvent1);
        }
    }
}
