/*
 * Stands between the player and leaving a level while the race is on. OnShowEffectStart must run
 * before either button is used, since it stores the quitSource on which KeepPlaying and OnClose
 * branch. Both do nothing while the box is still moving in or out.
 */
namespace orvel.game;

/// <summary>Asks once more before a level is given up whose red sweets would count for the race.</summary>
[Box(ToyCarRacingActivityController.Folder + "ToyCarRacing_GiveUp", PopupPanelType.ToyCarRacingLevelQuitConfirmUI)]
public sealed class ToyCarRacingLevelQuitConfirm : PopupPanel
{
    public enum QuitSource
    {
        QuitWithMove,
        GameFailedQuit,
    }

    public required UITextLanguage _text { get; init; }

    public required SkeletonRenderer car { get; init; }

    public QuitSource quitSource { get; private set; }

    public void KeepPlaying()
    {
        if (IsShowingOrHiding()) return;
        PopupPanelManager.Current?.HideToyCarRacingLevelQuitConfirm(this);
        // After a failed level the add-five box comes back, since that is where the player still
        // has to decide.
        if (quitSource == QuitSource.GameFailedQuit) PopupPanelManager.Current?.ShowAdd5Box(false);
    }

    public void OnClose()
    {
        if (IsShowingOrHiding()) return;
        if (quitSource == QuitSource.QuitWithMove) LevelController.Current?.ComfirmQuitGame();
        else LevelController.Current?.OnAddFiveLevelHide(null);
        PopupPanelManager.Current?.HideToyCarRacingLevelQuitConfirm(this);
    }

    protected override void OnEscape() => KeepPlaying();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Unboxes what ShowToyCarRacingLevelQuitConfirm passed to Show; null or another type would
        // throw here.
        quitSource = (QuitSource)AnimInfo!.data!;
        _text.arg = $"{LevelController.Current?.levelLog.redElementCountForCarEvent ?? 0}";
        if (ToyCarRacingActivityController.Current?.GetUserModel() is { HasJoined: true } race) car.Skin = $"{race.carId}";
    }
}
