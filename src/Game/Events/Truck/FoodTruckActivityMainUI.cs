namespace orvel.game;

/// <summary>The seller, the cup as it is so far, and the gifts along its measure.</summary>
[Box(TruckTemplates.MainBox, PopupPanelType.FoodTruckActivityMainUI)]
public sealed class FoodTruckActivityMainUI() : ActivityBox(ActivityType.DailyEvent_FoodTruck_A)
{
    /// <summary>How far the bar stands below its top at each count.</summary>
    public static readonly IReadOnlyList<int> progressBarPosesY =
        [-390, -328, -310, -288, -270, -234, -216, -198, -181, -147, -124, -100, -81, -59, -41, 0];

    public required UiRect progressBar { get; init; }

    /// <summary>For each milestone the closed gift, then the opened one.</summary>
    public required SceneObject[] giftBoxIcons { get; init; }

    public required SkeletonRenderer characterSpine { get; init; }
    public required SkeletonRenderer icecreamSpine { get; init; }

    /// <summary>The seller tells how far the next present is.</summary>
    public required Label next { get; init; }

    public void PlayLevel() => PlayLevel(ShowStartBoxReason.fromFoodTruckActivity);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (FoodTruckActivityController.Current?.GetUserModel().foodCount is not { } count) return;
        progressBar.AnchoredPosition = new(0, progressBarPosesY[count]);
        foreach (var (i, milestone) in FoodTruckActivityController.Milestones.Index())
        {
            giftBoxIcons[2 * i].SetActive(count < milestone);
            giftBoxIcons[(2 * i) + 1].SetActive(count >= milestone);
        }

        var goal = FoodTruckActivityController.Milestones.FirstOrDefault(milestone => milestone > count);
        next.Object.Parent!.SetActive(goal > 0);
        next.Text = LangConfig.Current.GetLangByKey("truck.next", count, goal);
        icecreamSpine.Play($"still_{count}");
        characterSpine.Play("moren_2");
        characterSpine.Queue("moren_1", true);
    }
}
