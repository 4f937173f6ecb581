namespace orvel.game;

/// <summary>Hands over the hours of all the sets of ducks that have not been shown yet.</summary>
[Box(DuckTemplates.HeartBox, PopupPanelType.FindDucksActivityMapEnergyUI)]
public sealed class FindDucksActivityMapEnergyUI() : HeartBox(ActivityType.DailyEvent_Ducks)
{
    protected override int Seconds =>
        FindDucksActivityController.ENEGY_TIME * (FindDucksActivityController.Current?.GetDelayInfoEnergyCount() ?? 0);

    protected override void OnHeartArrived() => FindDucksActivityController.Current?.ClearDelayInfos();
}
