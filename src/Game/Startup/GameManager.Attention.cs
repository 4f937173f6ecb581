namespace orvel.game;

/// <content>
/// What may come before the player by itself, and what it waits for. Scenes and lessons come first, then boxes, then medals and
/// other short notices, and last what people say to themselves.
/// </content>
public sealed partial class GameManager
{
    /// <summary>People may talk to themselves: neither news nor a card would lie over their words.</summary>
    public static bool MayPeopleTalk =>
        !World.Current.Single<News>().IsWaiting && NewTaskPopup.Current is not { IsShowing: true } && !ActivityEntry.ShowsGain;

    /// <summary>Nothing else asks for the player's attention, and the scene is one for news.</summary>
    public bool CanShowNoticeBox() =>
        isLaunched && !IsChangingScene
        && (isLauncherScene
            ? Launcher.active
            : isMapScene && BrumeEnvController.Current is { IsAtRest: true, IsChangingMode: false, IsVisitAction: false }
                && !CutsceneManager.IsBlocking)
        && !TutorialManager.HoldsNotices && !(isMapScene && EventCutsceneTrigger.Current is { IsAboutToPlay: true })
        && !UIBoxOverlay.HasBox() && ConnectingServerCanvas.instance is not { IsShowing: true };

    /// <summary>The level select knows no scenes, but has windows and a gift of its own.</summary>
    private bool IsSelectCalm() =>
        CurrSceneType == SceneType.Orvel_LevelSelect && !IsChangingScene && !IsReadyShowStarAct
        && !UIBoxOverlay.HasBox() && UI_Manager.Instance.TopPopUp == null;

    private void LetNoticesCome(float delta)
    {
        var isFree = CanShowNoticeBox();
        var isSelectCalm = IsSelectCalm();

        // A notice that has begun makes way for a box, but not for a gain.
        var mayBeRead = isSelectCalm
            || (isFree && !World.Single<Chat>().IsHeard && PromptInfo.Current is not { HasRoomForMedal: false });
        World.Single<News>().Update(mayBeRead && !ActivityEntry.ShowsGain, mayBeRead, delta);

        // Who plays without the house comes by no other place for it.
        if (isFree || isSelectCalm) TellOfLostLife();

        // The player first sees a race's card, or a find that may bring a heart.
        if (isFree && !GainTrip.IsShowing && !FlyingFind.IsAnyInTheAir) OrderActionManager.ExecuteActions();
    }
}
