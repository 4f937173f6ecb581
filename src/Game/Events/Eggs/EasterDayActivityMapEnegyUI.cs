namespace orvel.game;

/// <summary>Hands over the hour of a set that was completed on the map.</summary>
[Box(EggTemplates.HeartBox, PopupPanelType.EasterDayActivityMapEnegyUI)]
public sealed class EasterDayActivityMapEnegyUI() : HeartBox(ActivityType.EasterDay)
{
    protected override int Seconds => EasterDayActivityController.ENEGY_TIME;

    protected override void OnHeartArrived()
    {
        UserInfo.Current?.energyPropertyView.ClearDelayValues();
        EasterDayActivityController.Current?.ClearEnergy();
    }
}
