namespace orvel.game;

/// <summary>Tells what the race is about, and asks the player to join.</summary>
[Box(ToyCarRacingActivityController.Folder + "ToyCarRacing_Start", PopupPanelType.ToyCarRacingActivityIntroUI)]
public sealed class ToyCarRacingActivityIntroUI : ToyCarBox
{
    public override void ClosePanel() => PopupPanelManager.Current?.HideToyCarRacingActivityIntroUI(this);

    public void OnJoinBtnClicked()
    {
        if (IsHiding()) return;
        ClosePanel();
        PopupPanelManager.Current?.ShowToyCarRacingActivitySelectTeamUI();
    }
}
