namespace orvel.game;

/// <summary>
/// The open tasks as a strip of cards. When it opens after a task was finished, that card is there once more to be ticked off,
/// and the tasks that it opened slide in.
/// </summary>
public sealed class MapUITask() : MapUIBase(BrumeEnvStatus.Task)
{
    private const float ITEM_GAP = 4;

    /// <summary>Cards become so much smaller where all of them can then be seen.</summary>
    private const float SmallestCards = 0.8f;

    private const float BeforeTickingOff = 0.5f;

    private const double DoubleClick = 0.35;

    private List<MapUITaskItem> _listed = [];
    private List<MapUITaskItem> _spare = [];
    private bool _isPlayingAdsTuto;

    /// <summary>Ticks off what was done, or only tells that all cards are there. None once it has begun to.</summary>
    private Routine? _opening;

    private double _hurriedAt = double.NegativeInfinity;

    /// <summary>The width that the strip was arranged for.</summary>
    private float _room;

    public required MapUIGift mapUIGift { get; init; }

    /// <summary>Stands in the strip's place while there is nothing to do.</summary>
    public required SlidingCard commingsoon { get; init; }

    /// <summary>The pattern of all cards.</summary>
    public required MapUITaskItem itemTemplate { get; init; }

    /// <summary>On a last card, which offers a video. That card is there while the button is.</summary>
    public required AdsButtonTask _adsButton { get; init; }

    /// <summary>What had happened when the panel was opened.</summary>
    public TaskLastAndNewState taskLastAndNewState { get; private set; } = null!;

    public bool itemClicked { get; set; }

    /// <summary>The second half of a double click isn't meant for the card that the first has put below the mouse.</summary>
    public bool IsJustHurried => World.Clock.Unscaled - _hurriedAt < DoubleClick;

    private static UserModel User => GameManager.Instance.User!;

    private UiRect Strip => itemTemplate.Object.Parent!.GetUiRect();

    /// <summary>What the strip is seen through.</summary>
    private UiRect Window => Strip.Object.Parent!.GetUiRect();

    private SceneObject VideoSlot => _adsButton._content.Parent!;

    private float ItemWidth => itemTemplate.Object.GetUiRect().Width;

    public override void Show()
    {
        base.Show();
        itemClicked = false;
        _adsButton.CheckVisibleAndSetActive(true);
        AdsButtonTask.forceShow = false;
        VideoSlot.SetActive(_adsButton.Object.ActiveSelf);
        taskLastAndNewState = User.taskLastAndNewState.Copy();
        User.taskLastAndNewState.ClearTaskLastAndNewState();
        UpdateView();
        for (var i = 0; i < _listed.Count; i++) _listed[i].card.SlideIn(i, ItemWidth);
        if (commingsoon.Object.ActiveSelf) commingsoon.SlideIn(0, 0);
        else if (VideoSlot.ActiveSelf) _adsButton.SlideIn(_listed.Count, ItemWidth);
        mapUIGift.Show();
        StopRoutines();
        MapArt.BringStories(this, _listed.Select(row => TaskConfig.Current.GetItem(row.taskKey)).OfType<TaskItem>()
            .SelectMany(task => (string[])[task.GetStartBuildCutsceneIdPath(), task.GetEndBuildCutsceneIdPath()]));
        _opening = After(BeforeTickingOff, taskLastAndNewState.LastCompleteTaskUiIndex >= 0 ? TaskComplete : TellComplete);
    }

    public override void Hide(float delay, BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        StopRoutines();
        if (commingsoon.Object.ActiveSelf) commingsoon.SlideOut(0, 0);
        else if (VideoSlot.ActiveSelf) _adsButton.SlideOut(_listed.Count, ItemWidth);
        for (var i = 0; i < _listed.Count; i++) _listed[i].SlideOut(i, ItemWidth);
        mapUIGift.Hide();
        base.Hide(delay, status, cutscene, type);
    }

    /// <summary>
    /// A click while the cards are still coming or going ends the show. Returns whether there was one; the next click counts.
    /// </summary>
    public bool Hurry()
    {
        if (!IsActive() || itemClicked) return false;
        var hadGift = mapUIGift.Hurry();
        if (_opening == null && _listed.TrueForAll(row => row.card.HasArrived)) return hadGift || IsJustHurried;
        _hurriedAt = World.Clock.Unscaled;
        if (_opening != null)
        {
            _opening.Stop();
            var done = _listed.Find(row => row.taskKey == taskLastAndNewState.LastCompleteTask);
            done?.StopRoutines();
            RefreshViewListWithAnimation(done);
        }

        foreach (var row in _listed) row.card.Rest();
        return true;
    }

    /// <summary>A card's place in the list, not counting the one that is being ticked off.</summary>
    public int GetItemIndex(MapUITaskItem item) =>
        _listed.Where(row => row.taskKey != taskLastAndNewState.LastCompleteTask).ToList().IndexOf(item);

    protected override void OnCreated()
    {
        _listed = [];
        _spare = [];
        itemTemplate.Object.SetActive(false);
        var lifted = VideoSlot.GetComponent<TutorialedObj>()!;
        lifted.onBegin += OnAdsTutoBegin;
        lifted.onEnd += () => _isPlayingAdsTuto = false;
        _adsButton.RowGone += OnRewardBoxAdsButtonHide;
        Subscriptions.Of(this).On(AdsButtonTaskReward.ADS_BUTTON_HIDE, OnRewardBoxAdsButtonHide);
        base.OnCreated();
    }

    protected override void OnUpdate(float delta)
    {
        if (Window.Width != _room) Arrange();
        if (DevTools.Current.IsPressed(' ') && IsActive()) RefreshViewListWithAnimation(null);
    }

    /// <summary>A task that goes on with a chain takes the card of the one before.</summary>
    private static bool NeedsOwnCard(string task) => !TaskConfig.Current.IsInGroup(task) || TaskConfig.Current.IsGroupFirst(task);

    private void OnAdsTutoBegin()
    {
        _isPlayingAdsTuto = true;
        Arrange();
    }

    /// <summary>Only the gap is closed: the cards stay, among them one that a star is flying to.</summary>
    private void OnRewardBoxAdsButtonHide()
    {
        VideoSlot.SetActive(false);
        if (IsActive()) Arrange();
    }

    private void UpdateView()
    {
        var state = taskLastAndNewState;
        var config = TaskConfig.Current;
        var tasks = User.GetTasks(TaskStatus.Active, TaskStatus.Build);
        tasks.RemoveAll(task => state.NewUnlockedTask.Contains(task) && NeedsOwnCard(task));
        if (state is { LastCompleteTask: { Length: > 0 } last, LastCompleteTaskUiIndex: >= 0 and var place }
            && (!config.IsInGroup(last) || config.IsGroupLast(last)))
            tasks.Insert(Math.Min(place, tasks.Count), last);
        foreach (var row in _listed.ToArray()) Remove(row);
        foreach (var task in tasks) Add(task);
        Arrange();
        commingsoon.Object.SetActive(tasks.Count == 0 && state.NewUnlockedTask.Count == 0);
    }

    private MapUITaskItem Add(string task)
    {
        var row = _spare.FirstOrDefault() ?? itemTemplate.Object.Copy(Strip.Object).GetComponent<MapUITaskItem>()!;
        _spare.Remove(row);
        _listed.Add(row);
        row.Object.SetActive(true);
        row.card.Rest();
        row.ResetView(this, task);
        return row;
    }

    private void Remove(MapUITaskItem row)
    {
        row.Object.SetActive(false);
        _listed.Remove(row);
        _spare.Add(row);
    }

    /// <summary>A strip that is wider than the window shows its left end, unless a tutorial points at the video.</summary>
    private void Arrange()
    {
        List<SceneObject> slots = [.. _listed.Select(row => row.Object).Append(VideoSlot).Where(slot => slot.ActiveSelf)];
        Strip.Width = (ItemWidth + ITEM_GAP) * slots.Count;
        _room = Window.Width;
        var fit = _room / Strip.Width;
        Strip.Object.LocalScale = new(new Vector2(fit is > SmallestCards and < 1 ? fit : 1), 1);
        var width = Strip.Width * Strip.Object.LocalScale.X;
        Strip.AnchoredPosition = new(Math.Max(0, (width - _room) / 2) * (_isPlayingAdsTuto ? -1 : 1), 0);
        Window.Object.GetComponent<ScrollView>()!.Enabled = width > _room + 1;
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].GetUiRect().AnchoredPosition = new(((ItemWidth - Strip.Width) / 2) + (i * (ItemWidth + ITEM_GAP)), 0);
        }
    }

    /// <summary>All cards are there, and a tutorial can point at them.</summary>
    private void TellComplete()
    {
        _opening = null;
        EventManager.ExecuteEvent(PopupPanel.UI_VIEW_SHOW_FINISHED, Object.Name);
    }

    private void TaskComplete()
    {
        if (_listed.Find(row => row.taskKey == taskLastAndNewState.LastCompleteTask) is { } done)
        {
            done.FadeAway(() => RefreshViewListWithAnimation(done));
        }
        else
        {
            RefreshViewListWithAnimation(null);
        }
    }

    private void RefreshViewListWithAnimation(MapUITaskItem? done)
    {
        var gap = done == null ? 0 : _listed.IndexOf(done);
        if (done != null) Remove(done);
        var places = _listed.ToDictionary(row => row, row => row.card.content.Position);
        var unlocked = taskLastAndNewState.NewUnlockedTask;
        foreach (var task in unlocked.Where(task => NeedsOwnCard(task) && !_listed.Exists(row => row.taskKey == task)))
            Add(task).card.SetContentOutScreenPos(unlocked.IndexOf(task), ItemWidth);
        _adsButton.CacheWorldPosition();
        Arrange();
        _adsButton.RestoreCachedWorldPosition();
        if (VideoSlot.ActiveSelf) _adsButton.MoveContent(_listed.Count - gap);
        for (var i = 0; i < _listed.Count; i++)
        {
            _listed[i].card.MoveContent(
                i < gap ? gap - 1 - i : i - gap, places.TryGetValue(_listed[i], out var place) ? place : null);
        }
        TellComplete();
        if (itemClicked || User.GetTasks(TaskStatus.Active, TaskStatus.Build).Count > 0) return;
        commingsoon.Object.SetActive(true);
        commingsoon.SlideIn(0, 0);
    }
}
