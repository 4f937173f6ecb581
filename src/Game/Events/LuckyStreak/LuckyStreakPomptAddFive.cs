/*
 * Asks before a streak is lost, and leaves the level only if the player confirms. Show passes a
 * QuitSource as data, OnShowEffectStart stores it, and OnClose chooses the way out by it. Escape
 * counts as staying.
 */
namespace orvel.game;

/// <summary>The last word before the player leaves a level and loses a streak with it.</summary>
[Box(Path, PopupPanelType.LuckyStreakPomptAddFive)]
public sealed class LuckyStreakPomptAddFive : PopupPanel
{
    public const string Path = LuckyStreakEvent.Folder + "LuckyStreak_QuitComfirm";
    public const string CLOSE_EVENT = "LuckyStreakPomptAddFive_CLOSE_EVENT";

    public enum QuitSource
    {
        QuitWithMove,
        QuitWithoutMove,
        GameFailedQuit,
    }

    public required Image icon { get; init; }

    public required UITextLanguage text { get; init; }

    public QuitSource quitSource { get; private set; }

    public void KeepPlaying()
    {
        if (!IsShowingOrHiding()) PopupPanelManager.Current?.HideLuckyStreakPomptAddFive(this);
    }

    public void OnClose()
    {
        // A press during the show or hide effect is ignored, so one closing cannot trigger the way
        // out twice.
        if (IsShowingOrHiding()) return;
        if (quitSource == QuitSource.GameFailedQuit) EventManager.ExecuteEvent(CLOSE_EVENT);
        else if (quitSource == QuitSource.QuitWithMove) LevelController.Current?.ComfirmQuitGame();
        else LevelController.Current?.ComfirmQuitGameWithoutMove();
        PopupPanelManager.Current?.HideLuckyStreakPomptAddFive(this);
    }

    protected override void OnEscape() => KeepPlaying();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Stored before the early return, since OnClose needs it even when there is no count to
        // show.
        quitSource = (QuitSource)AnimInfo!.data!;
        if (LuckyStreakEvent.Controller is not { } streak || !streak.GetIsShowAwardsInLevel()) return;
        // The saved count is 0 during a level, so the count from its start is asked for.
        var count = streak.GetStreakCount(true);
        icon.Sprite = EventParts.LoadPicture(LuckyStreakEvent.GradeIconPath(count));
        text.arg = LangConfig.Current.IsArabic() ? $"{count}" : $"<color=#FC3F05>{count}</color>";
    }
}
