/*
 * Shows the progress towards the next hour of lives on the side button, with a number, a bar and
 * two animations. UpdateView sets it to the counted progress, while AddOneDuck moves it one duck
 * at a time, so _curDisplayCount can differ from the model for a while. When the bar arrives,
 * OnBarDone either rests or lets the heart leap, and both ways end in SetDisplayCount. That clears
 * isPlayingAnim, which the controller checks before it opens the hearts box.
 */
namespace orvel.game;

/// <summary>The side button: it counts every duck up by itself, and a heart leaps at the fifth.</summary>
public sealed class FindDucksActivityEntry : ActivityEntry
{
    private const int Full = FindDucksActivityController.REWARD_DUCK_COUNT;
    private const float RestSeconds = 0.5f;

    private Face? _icon;
    private int _curDisplayCount;
    private bool _heartStrike;
    private Routine? _rest;

    public static FindDucksActivityEntry? Instance => Of(ActivityType.DailyEvent_Ducks) as FindDucksActivityEntry;

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Ducks;

    public override void UpdateView()
    {
        if (FindDucksActivityController.Current is not { } ducks || !ducks.GetIsCanShowMapEntry())
        {
            isPlayingAnim = false;
            AwaitsRow = false;
            Hide();
            return;
        }

        Show();
        _icon ??= GetContent() is { } content ? new(content) : null;
        SetDisplayCount(ducks.GetUserModel().Progress);
    }

    public void SetDisplayCount(int count)
    {
        isPlayingAnim = false;
        _curDisplayCount = count;
        _icon?.Plus.Object.SetActive(false);
        _icon?.Count.Text = $"{count}/{Full}";
        _icon?.Bar.SetValueImmedia(count);
    }

    /// <param name="addAfterShown">True waits until a row of several buttons has opened.</param>
    public void AddOneDuck(bool addAfterShown)
    {
        // The bar of a hidden button would never arrive.
        if (state == State.Hide || _icon is not { } icon)
        {
            isPlayingAnim = false;
            return;
        }

        isPlayingAnim = true;
        AwaitsRow = addAfterShown && IsRowClosed;
        // isPlayingAnim stays up during the wait; OnRowSettled calls again to play the step.
        if (AwaitsRow) return;

        // The pending rest of an earlier duck would reset the display in the middle of this one's
        // bar.
        _rest?.Stop();
        icon.Plus.Object.SetActive(true);
        icon.Plus.Play("strike");
        // The flag is kept, not overwritten, so a sixth duck cannot cancel the heart of the fifth.
        // From 4, one duck gives 5 and sets it; the next gives 6, which wraps to 1, and the bar
        // drops to 0 before it fills to 1.
        _heartStrike |= ++_curDisplayCount == Full;
        if (_curDisplayCount > Full) _curDisplayCount -= Full;
        if (icon.Bar.CurrValue > _curDisplayCount) icon.Bar.SetValueImmedia(0);
        icon.Count.Text = HuntParts.CountText(_curDisplayCount);
        icon.Bar.SetValueTween(_curDisplayCount, OnBarDone);
    }

    public override void OnClick()
    {
        base.OnClick();
        if (!UIBoxOverlay.HasBox()) PopupPanelManager.Current?.ShowFindDucksActivityMainUI(false);
    }

    protected override void OnRowSettled(bool isOpen) => AddOneDuck(false);

    private void OnBarDone()
    {
        // With ducklings still in the air the display stays as it is; the bar of a later landing
        // comes back here.
        if (FindDucksActivityMapDuckFly.instanceCount > 0) return;
        // A full 5 becomes 0 for the display that follows the heart.
        _curDisplayCount %= Full;
        if (!_heartStrike)
        {
            _rest = After(RestSeconds, () => SetDisplayCount(_curDisplayCount));
            return;
        }

        _heartStrike = false;
        _icon!.Heart.Play("strike").Completed += _ =>
        {
            _icon.Heart.Play("still");
            SetDisplayCount(_curDisplayCount);
        };
    }

    private sealed class Face(SceneObject content)
    {
        public ProgressBar Bar { get; } = content.GetComponentInChildren<ProgressBar>()!;
        public Label Count { get; } = content.Find("ProgressText")!.GetComponent<Label>()!;
        public SkeletonRenderer Plus { get; } = content.Find("+1")!.GetComponent<SkeletonRenderer>()!;
        public SkeletonRenderer Heart { get; } = content.Find("heart")!.GetComponent<SkeletonRenderer>()!;
    }
}
