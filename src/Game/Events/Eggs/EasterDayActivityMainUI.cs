/*
 * Fills the main box of the egg hunt from the model whenever it begins to show: the prize, the
 * eggs so far and the bar. The eggs then peek one after another for as long as the routine runs.
 */
namespace orvel.game;

/// <summary>The hare, the eggs of the set so far, and what five of them bring.</summary>
[Box(EggTemplates.MainBox, PopupPanelType.EasterDayActivityMainUI)]
public sealed class EasterDayActivityMainUI() : ActivityBox(ActivityType.EasterDay)
{
    private const float PeekSeconds = 1.2f;

    public ProgressBar progressBar { get; set; } = null!;
    public Label giftText { get; set; } = null!;
    public SkeletonRenderer picture { get; set; } = null!;
    public SkeletonRenderer[] eggs { get; set; } = [];

    public void PlayLevel() => PlayLevel(ShowStartBoxReason.fromEasterDayActivity);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        giftText.Text = EasterDayActivityController.ENEGY_AWARD_ITEM.numToString();
        // Without a controller an empty model stands in, so the box shows no eggs.
        var state = EasterDayActivityController.Current?.userModel ?? new();
        EggTemplates.ShowSet(eggs, state.eggsSkin, state.eggsCount);
        progressBar.SetValueImmedia(state.eggsCount);
        picture.Play("strike");
        picture.Queue("still", true);
        // At least one egg is needed, because the routine takes a remainder by the count and zero
        // would throw.
        if (state.eggsCount > 0) StartRoutine(PeekInTurn(state.eggsCount));
    }

    private IEnumerator<Wait?> PeekInTurn(int count)
    {
        // Goes round without end: three eggs peek in the order 0, 1, 2, 0. The count is the one
        // from when the box was shown.
        for (var i = 0;; i = (i + 1) % count)
        {
            yield return Wait.Seconds(PeekSeconds);
            EggTemplates.Peek(eggs[i]);
        }
    }
}
