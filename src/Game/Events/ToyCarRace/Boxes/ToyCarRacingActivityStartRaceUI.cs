namespace orvel.game;

/// <summary>
/// Rolls the chosen car in, and sends the player into a level. Nothing else leads out of it, not even the back key.
/// </summary>
[Box(ToyCarRacingActivityController.Folder + "ToyCarRacing_Joined", PopupPanelType.ToyCarRacingActivityStartRaceUI)]
public sealed class ToyCarRacingActivityStartRaceUI : ToyCarBox
{
    public const string CarTemplate = ToyCarRacingActivityController.Folder + "ToyCar_Spine";
    public const string NameKey = "DailyEvent_ToyCar_Name_";

    public required SceneObject carContainer { get; init; }

    public required Label[] carNames { get; init; }

    /// <summary>A plate in each car's colour.</summary>
    public required SceneObject[] carNameContainers { get; init; }

    public void OnStartBtnClicked()
    {
        if (IsShowingOrHiding()) return;
        PopupPanelManager.Current?.HideToyCarRacingActivityStartRaceUI(this);
        RaceParts.OfferNextLevel(ShowStartBoxReason.fromToyCarRacingActivity);
    }

    protected override void Fill(ToyCarRacingActivityUserModel race)
    {
        foreach (var name in carNames) name.Text = LangConfig.Current.GetLangByKey(NameKey + race.carId);
        foreach (var (i, plate) in carNameContainers.Index()) plate.SetActive(i + 1 == race.carId);
        if (carContainer.AddCopy(CarTemplate + race.carId)?.GetComponentInChildren<SkeletonRenderer>() is not { } car) return;
        car.Play("in");
        car.Queue("still", true);
    }

    protected override void OnEscape()
    {
    }
}
