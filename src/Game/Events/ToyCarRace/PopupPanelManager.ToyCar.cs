/*
 * Gives the race's boxes typed entry points over the shared Show and Hide, so that callers need
 * not know which argument a box expects. A box passes itself to its Hide method, and the finish
 * box has just a Show method here. An argument given to Show travels as untyped data, so its type
 * must match what the box casts it to.
 */
namespace orvel.game;

/// <content>The boxes of the toy-car race.</content>
public sealed partial class PopupPanelManager
{
    public void ShowToyCarRacingActivityIntroUI(bool isAutoShow) => Show<ToyCarRacingActivityIntroUI>(isAutoShow);

    public void HideToyCarRacingActivityIntroUI(PopupPanel popup) => Hide<ToyCarRacingActivityIntroUI>(popup);

    public void ShowToyCarRacingActivitySelectTeamUI() => Show<ToyCarRacingActivitySelectTeamUI>();

    public void HideToyCarRacingActivitySelectTeamUI(PopupPanel popup) => Hide<ToyCarRacingActivitySelectTeamUI>(popup);

    public void ShowToyCarRacingActivityStartRaceUI() => Show<ToyCarRacingActivityStartRaceUI>();

    public void HideToyCarRacingActivityStartRaceUI(PopupPanel popup) => Hide<ToyCarRacingActivityStartRaceUI>(popup);

    public void ShowToyCarRacingActivityMainUI() => Show<ToyCarRacingActivityMainUI>();

    public void HideToyCarRacingActivityMainUI(PopupPanel popup) => Hide<ToyCarRacingActivityMainUI>(popup);

    public void ShowToyCarRacingActivityFinishUI(IReadOnlyList<ToyCarRacingActivityUserModel.Finisher> finish) =>
        Show<ToyCarRacingActivityFinishUI>(finish);

    /// <summary>
    /// The source reaches the box as AnimInfo.data and is cast back to QuitSource in its
    /// OnShowEffectStart.
    /// </summary>
    public void ShowToyCarRacingLevelQuitConfirm(ToyCarRacingLevelQuitConfirm.QuitSource source) =>
        Show<ToyCarRacingLevelQuitConfirm>(source);

    public void HideToyCarRacingLevelQuitConfirm(PopupPanel popup) => Hide<ToyCarRacingLevelQuitConfirm>(popup);
}
