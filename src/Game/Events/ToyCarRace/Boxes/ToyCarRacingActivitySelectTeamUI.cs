/*
 * Lets the player pick a car, and commits the pick to the race only on joining. A tap on a choice
 * runs OnCarSelected, which keeps the number in the box, marks that car and enables the join
 * button. OnJoinBtnClicked then writes it to the race, announces the new period and opens the next
 * box.
 */
namespace orvel.game;

/// <summary>The choice of a car, which holds for the whole race. Nothing else leads out of it, not even the back key.</summary>
[Box(ToyCarRacingActivityController.Folder + "ToyCarRacing_Choose", PopupPanelType.ToyCarRacingActivitySelectTeamUI)]
public sealed class ToyCarRacingActivitySelectTeamUI : ToyCarBox
{
    /// <summary>
    /// Counts from 1; 0 means that nothing is chosen yet, and joining is refused.
    /// </summary>
    private int _selectedCarId;

    public required SceneObject[] ticks { get; init; }

    public required SkeletonRenderer[] cars { get; init; }

    public required Button[] choices { get; init; }

    public required Button joinBtn { get; init; }

    public void OnCarSelected(int id)
    {
        if (Race == null || IsHiding()) return;
        _selectedCarId = id;
        for (var i = 0; i < ticks.Length; i++)
        {
            ticks[i].SetActive(i + 1 == id);
            cars[i].Play(i + 1 == id ? "go" : "still", true);
        }

        joinBtn.IsInteractable = id > 0;
        Race.teamSelectCount++;
    }

    public void OnJoinBtnClicked()
    {
        if (Race == null || _selectedCarId == 0 || IsHiding()) return;
        PopupPanelManager.Current?.HideToyCarRacingActivitySelectTeamUI(this);
        // Both fields are set before the event, so that its listeners already find the chosen car.
        Race.period = 1;
        Race.carId = _selectedCarId;
        EventManager.ExecuteEvent(ToyCarRacingActivityController.EVT_PERIOD_CHANGED);
        PopupPanelManager.Current?.ShowToyCarRacingActivityStartRaceUI();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (i, choice) in choices.Index()) choice.Clicked += () => OnCarSelected(i + 1);
    }

    protected override void OnEscape()
    {
    }
}
