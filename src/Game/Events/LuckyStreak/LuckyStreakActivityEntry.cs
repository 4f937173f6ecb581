/*
 * Shows the streak on the side button and animates the step to a new count. UpdateView chooses
 * between Status1 and Status2 and finds the label and the spine; ShowStreakCount then writes the
 * old count, starts the animation and leaves the new count to CountAfter. If the row is closed,
 * the step waits with AwaitsRow set until OnRowSettled calls ShowStreakCount again. isPlayingAnim
 * is true during that wait too, and the controller passes it on through IsEntryPlayingAnim.
 */
namespace orvel.game;

/// <summary>
/// The streak's side button: a sprout before the first win, then a clover with the count, which steps up after each level.
/// </summary>
public sealed class LuckyStreakActivityEntry : ActivityEntry
{
    public const string IconPath = LuckyStreakEvent.Folder + "LuckyStreakMapIcon";

    private const float BreathSeconds = 0.7f;
    private const float StrikeSeconds = 0.5f;
    private const float FirstWinSeconds = 0.9f;

    private SkeletonRenderer? _spine;
    private Label? _streakCountLabel;
    private CurveTemplate? _breath;
    private bool _isCounting;

    public static LuckyStreakActivityEntry? Instance => Of(LuckyStreakEvent.Kind) as LuckyStreakActivityEntry;

    private static LuckyStreakActivityUserModel? Streak => LuckyStreakEvent.Controller?.State;

    public override ActivityType GetActivityType() => LuckyStreakEvent.Kind;

    public override void UpdateView() => UpdateView(false);

    /// <param name="changeStatus">The first win is still to be shown.</param>
    public void UpdateView(bool changeStatus)
    {
        isPlayingAnim = false;
        if (Streak is not { } streak) return;
        if (!ActivityManager.Instance.GetIsShowMapEntry(GetActivityType()) || GetContent() is not { } icon)
        {
            Hide();
            return;
        }

        var hasStreak = streak.streakCount > 0;
        icon.Find("Status1")!.SetActive(!hasStreak);
        icon.Find("Status2")!.SetActive(hasStreak);
        // With no streak the label is null, which sends ShowStreakCount down its short path
        // without animation.
        _streakCountLabel = hasStreak ? icon.Find("Status2/Text")!.GetComponent<Label>() : null;
        Show();
        _spine = icon.Find("spine")!.GetComponent<SkeletonRenderer>()!;
        // With changeStatus the spine stays on the sprout, from which "in_1" then plays.
        _spine.Play(hasStreak && !changeStatus ? "still_2" : "still_1");
    }

    public void ShowStreakCount(bool streakCountAdd)
    {
        if (!streakCountAdd || _streakCountLabel == null || Streak is not { } streak)
        {
            ShowLatestStreakCount();
            isPlayingAnim = false;
            return;
        }

        // The old number shows first. From 2 to 3 the label says 2, "strike" plays, and 3 appears
        // after 0.5 seconds; from 0 to 1 "in_1" plays and the wait is 0.9 seconds.
        _streakCountLabel.Text = LuckyStreakEvent.CountText(streak.lastStreakCount);
        AwaitsRow = IsRowClosed;
        isPlayingAnim = true;
        if (AwaitsRow) return;

        var isFirst = streak.lastStreakCount < 1;
        _spine!.Play(isFirst ? "in_1" : "strike").Completed += OnSpineComplete;
        StopBreathing();
        if (!isFirst) _breath = GetContent()!.RunCurve("button_Breathe", BreathSeconds, arrived: () => _breath = null);
        // A CountAfter still waiting from an earlier call would write the new number too soon.
        StopRoutines();
        StartRoutine(CountAfter(isFirst ? FirstWinSeconds : StrikeSeconds));
    }

    public void ShowLatestStreakCount()
    {
        _isCounting = AwaitsRow = false;
        if (Streak is not { } streak) return;
        // After a first win the spine has not been settled on the clover yet, and UpdateView does
        // that. It also finds the label anew, so the text is written after it.
        if (streak.lastStreakCount == 0) UpdateView(false);
        _streakCountLabel?.Text = LuckyStreakEvent.CountText(streak.streakCount);
    }

    public override void OnClick()
    {
        base.OnClick();
        // Drops the callback that a click animation of the carriage may still hold.
        LuckyStreakCarriage.instance?.onClickAnimComplete = null;
        if (!UIBoxOverlay.HasBox()) PopupPanelManager.Current?.ShowLuckyStreakActivityMainUI("1");
    }

    /// <summary>A row that is closed again before it was open shows the new count without ado.</summary>
    protected override void OnRowSettled(bool isOpen) => ShowStreakCount(isOpen);

    protected override void OnDisabled()
    {
        // The count was still waiting for its delay, so the final number is written at once.
        if (_isCounting && Streak is { } streak) _streakCountLabel?.Text = LuckyStreakEvent.CountText(streak.streakCount);
        _isCounting = false;
        if (!IsDestroyed && GameManager.GameIsActive) isPlayingAnim = false;
        StopBreathing();
        _spine?.ClearTracks();
    }

    private IEnumerator<Wait?> CountAfter(float seconds)
    {
        _isCounting = true;
        yield return Wait.Seconds(seconds);
        ShowLatestStreakCount();
    }

    private void StopBreathing()
    {
        if (_breath.OrNull()?.target is not { } content) return;
        _breath!.isExecute = false;
        // A curve stopped halfway would leave the button at the wrong size.
        content.LocalScale = Vector3.One;
        _breath = null;
    }

    private void OnSpineComplete(SkeletonPlay play)
    {
        _spine!.Play(Streak?.streakCount > 0 ? "still_2" : "still_1");
        isPlayingAnim = false;
    }
}
