/*
 * Fills one task card and keeps its countdown current. ResetView has to come first: it ties the
 * card to its list and task, and picks texts and buttons by the task's status. After that OnUpdate
 * calls UpdateTimer every frame, which acts only while a build runs. A click on the button pays
 * and changes the same TaskInfo, while _starIsFlying holds back the new look. The card leaves by
 * SlideOut or FadeAway, and ResetView makes it ready for use again.
 */
namespace orvel.game;

/// <summary>The card of one task, with the one button that fits: pay its stars, speed its build up, or finish it.</summary>
public sealed partial class MapUITaskItem : Component
{
    private MapUITask _list = null!;
    private TaskInfo _taskInfo = null!;
    /// <summary>
    /// The seconds last written to the card, so that UpdateTimer redraws only on a change; -1 means
    /// that nothing is written yet.
    /// </summary>
    private long _shownSeconds;

    /// <summary>Stars are on their way: the card keeps its look.</summary>
    private bool _starIsFlying;

    public required SlidingCard card { get; init; }

    public required Image iconImage { get; init; }

    public required UITextLanguage titleText { get; init; }

    /// <summary>How far a chain is.</summary>
    public required SceneObject groupView { get; init; }

    public required Image groupImage { get; init; }

    /// <summary>How long it will be built, and then the time that is left.</summary>
    public required SceneObject buildView { get; init; }

    public required SkeletonRenderer gouAnim { get; init; }

    public required Button activeButton { get; init; }

    public required SceneObject activeFreeButton { get; init; }

    public required SceneObject buildingButton { get; init; }

    public required SceneObject buildfinishButton { get; init; }

    public required SkeletonRenderer startIcon { get; init; }

    public required SkeletonRenderer coinIcon { get; init; }

    public TaskItem taskItem { get; private set; } = null!;

    public string taskKey => taskItem.id;

    private static UserModel User => GameManager.Instance.User!;

    public void ResetView(MapUITask list, string task)
    {
        _list = list;
        _taskInfo = User.GetTaskInfo(task);
        taskItem = TaskConfig.Current.GetItem(task)!;
        Object.Name = task;
        _starIsFlying = false;
        _shownSeconds = -1;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = 1;
        gouAnim.Object.SetActive(false);
        startIcon.Play("star_still");
        coinIcon.Play("gold_still");
        titleText.langKeyTail = task;
        iconImage.Sprite = AssetUtility.CreateTaskIcon(taskItem.icon)?.Painted;

        var chain = TaskConfig.Current.GetGroups(taskItem.groupHead)?.Count ?? 0;
        groupView.SetActive(chain > 0);
        if (chain > 0)
        {
            // A finished task shows its chain as full, any other shows its groupIndex: index 2 in
            // a chain of 5 reads 2/5 and fills 0.4. The test above also keeps the division from a
            // chain of zero.
            var done = _taskInfo.Status == TaskStatus.Finish ? chain : taskItem.groupIndex;
            Say(groupView, $"{done}/{chain}");
            groupImage.FillTo(done / (float)chain);
        }

        var isOffered = _taskInfo.Status == TaskStatus.Active;
        activeButton.Object.SetActive(isOffered && taskItem.starCost != 0);
        // Only the look changes here. A click with too few stars ends in CanAction, which opens
        // the box for the missing ones.
        activeButton.Wear(User.StarInfo.Star < taskItem.starCost ? ButtonLook.Pale : ButtonLook.Green);
        activeFreeButton.SetActive(isOffered && taskItem.starCost == 0);
        Say(activeButton.Object, $"{taskItem.starCost}");
        // Before the start this tells the whole build time, if there is one. During a build it
        // tells the time left, but not on a card with a chain.
        buildView.SetActive(isOffered ? taskItem.buildTime > 0 : _taskInfo.Status == TaskStatus.Build && chain == 0);
        Say(buildView, StringUtil.FormatTime(taskItem.buildTime));
        // Has to follow the switching of both views, since only active ones are given room.
        Arrange();
        buildingButton.SetActive(false);
        buildfinishButton.SetActive(false);
        UpdateTimer();
    }

    public void SlideOut(int moveIndex, float itemWidth)
    {
        // Cuts off a fade under way, so that its callback does not come for a card that slides
        // out.
        StopRoutines();
        card.SlideOut(moveIndex, itemWidth);
    }

    /// <summary>Ticks the card off, and lets it fade.</summary>
    public void FadeAway(Action over) => StartRoutine(Fading(over));

    protected override void OnUpdate(float delta) => UpdateTimer();

    private static void Say(SceneObject view, string text) => view.GetComponentInChildren<Label>(true)!.Text = text;

    /// <summary>The title and what is told below it share the room between the picture and the button.</summary>
    private void Arrange()
    {
        const float Middle = -100, BelowTitle = 96, Line = 54;
        List<SceneObject> facts = [.. ((SceneObject[])[buildView, groupView]).Where(fact => fact.ActiveSelf)];
        // Each fact lifts the title by 37. With both, the title is at -26 and the facts at -122
        // and -176; with none, the title is at -100.
        var y = Middle + (facts.Count * 37);
        titleText.Object.GetUiRect().AnchoredPosition = new(0, y);
        foreach (var (i, fact) in facts.Index()) fact.GetUiRect().AnchoredPosition = new(0, y - BelowTitle - (i * Line));
    }

    private void UpdateTimer()
    {
        // PayStars sets the status to Build before the star lands, so without the first test the
        // button would change too early.
        if (_starIsFlying || _taskInfo is not { Status: TaskStatus.Build } task || _shownSeconds == task.SecondsLeft) return;
        _shownSeconds = task.SecondsLeft;
        buildingButton.SetActive(task.IsStillBuilding);
        buildfinishButton.SetActive(!task.IsStillBuilding);
        Say(buildingButton,
            taskItem.buildFree ? LangConfig.Current.GetLangByKey("timeSpeedUp.FREE") : StringUtil.FormatNum(task.SpeedUpCost));
        Say(buildView, StringUtil.FormatTime(_shownSeconds));
    }

    private IEnumerator<Wait?> Fading(Action over)
    {
        const float FadeSeconds = 0.25f;
        gouAnim.Object.SetActive(true);
        gouAnim.Play("strike");
        gouAnim.Queue("still_0");
        yield return Wait.Seconds(0.3 + 0.4);
        // Counts down by the clock, so the fade takes about 0.25 seconds at any frame rate. It
        // relies on the CanvasGroup that ResetView adds and sets back to 1.
        for (var left = FadeSeconds; left > 0; left -= World.Clock.Delta)
        {
            GetComponent<CanvasGroup>()!.Alpha = left / FadeSeconds;
            yield return null;
        }

        over();
    }
}
