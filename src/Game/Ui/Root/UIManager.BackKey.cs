namespace orvel.game;

/// <content>The back key.</content>
public sealed partial class UIManager
{
    /// <summary>Seconds for which the back key is not heard.</summary>
    public float backBlockTime { get; set; }

    /// <summary>True switches the back key off altogether.</summary>
    public bool isNotDoUpdate { get; set; }

    protected override void OnUpdate(float delta)
    {
        if (isNotDoUpdate) return;
        if (backBlockTime > 0) backBlockTime -= delta;
        else if (World.Input.Back && IsBackKeyHeard()) GoBack();
    }

    private static bool IsBackKeyHeard() =>
        GameManager.Instance is { IsChangingScene: false } game && (game.isLauncherScene ? Launcher.active : game.isLaunched)
        && !LoadingTips.IsInSight && ConnectingServerCanvas.instance is not { IsShowing: true };

    /// <summary>
    /// What is open goes first. With nothing open the player leaves the level, or the game where nothing else is left.
    /// </summary>
    private static void GoBack()
    {
        // A lesson lies over almost everything, also over the question that would open.
        if (TutorManager.isTutorAct)
        {
            if (!IsTakenOverLesson()) TutorManager.Instance.Remind();
            return;
        }

        var game = GameManager.Instance;
        if (game.isLevelScene)
        {
            if (EscapeTraverse.CanEscape() || LevelBottomBar.Current?.PutDown() == true) return;
            LevelController.Current?.OnBackKey();
            return;
        }

        if (IsHeldByGuide() || Casino.Current?.PutAway() == true || (game.isMapScene && CutsceneManager.IsBlocking)) return;
        if (!EscapeTraverse.CanEscape() && (!game.isMapScene || BrumeEnvController.Current is { IsAtRest: true }))
            PopupPanelManager.Current?.ShowQuitGameConfirmBox();
    }

    private static bool IsTakenOverLesson() =>
        (UIBoxOverlay.Current?.lastUIBoxOverlayInfo?.GetComponent<PopupPanel>() is { IsOverLessons: true } box && box.CanEscape())
        || SettingsBar.Current?.CanEscape() == true;

    /// <summary>What a guide points at stays open, but a box that was opened over the guide may go.</summary>
    private static bool IsHeldByGuide() => TutorialManager.Current?.Tutorial is { } guide
        && (UIBoxOverlay.Current?.lastUIBoxOverlayInfo is not { } box || guide.ClickTarget?.IsBelow(box.Object) != false);
}
