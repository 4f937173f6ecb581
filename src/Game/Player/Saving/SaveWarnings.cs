namespace orvel.game;

/// <summary>
/// Bad news about the saved game, told kindly. A warning comes again until the player has closed it: one that opens
/// behind the curtain goes with its scene.
/// </summary>
public sealed class SaveWarnings : Singleton<SaveWarnings>
{
    private string? _aboutReading;
    private bool _knowsOfFailure;
    private double _askedToQuitAt = double.NegativeInfinity;

    /// <summary>Nothing else has the player's attention.</summary>
    private static bool IsGoodMoment =>
        !GameManager.Instance.IsChangingScene && !UIBoxOverlay.HasBox() && !TutorManager.isTutorAct
        && !CutsceneManager.IsBlocking && EventCutsceneTrigger.Current is not { IsAboutToPlay: true }
        && LevelController.Current?.IsOperatable(true) != false;

    public void Tell(SaveState state) => _aboutReading = state switch
    {
        SaveState.Recovered => "common.saveRecovered",
        SaveState.Lost => "common.userDataException",
        _ => null,
    };

    protected override void OnCreated() => World.MayQuit = MayQuit;

    protected override void OnUpdate(float delta)
    {
        // Once for each stretch of failures.
        var isFailing = UserDataFile.Instance.IsFailing;
        _knowsOfFailure &= isFailing;
        if ((_aboutReading == null && isFailing == _knowsOfFailure) || !IsGoodMoment) return;
        Show(_aboutReading ?? "common.saveFailed");
    }

    /// <summary>Windows and tutorials cover an ordinary box.</summary>
    private static void ShowOnTop(AlertType type, AlertInfo info) => PopupPanelManager.Current?.ShowAlert(
        PopupPanelType.Alert_UserDataException, info, type,
        static box => box.Object.AddComponent(new Canvas { StandsAlone = true, Order = UIOrder.Notices }));

    private void Show(string key)
    {
        ShowOnTop(AlertType.OK,
            new() { content = LangConfig.Current.GetLangByKey(key), onEnsure = Closed, escapeEvent = Closed });

        void Closed()
        {
            if (key == _aboutReading) _aboutReading = null;
            else _knowsOfFailure = true;
        }
    }

    /// <summary>Who closes the window again while the question stands, or can't see it, is let go.</summary>
    private bool MayQuit()
    {
        const double QuestionStands = 60;
        if (GameQuitComfirmBox.AsksForPrice()) return false;
        GameManager.Instance.SaveData();
        if (UserDataFile.Instance.Flush() || World.Clock.Real - _askedToQuitAt < QuestionStands) return true;
        _askedToQuitAt = World.Clock.Real;
        ShowOnTop(AlertType.YesAndNo, new()
        {
            content = LangConfig.Current.GetLangByKey("common.quitUnsaved"),
            onEnsure = GameManager.QuitAtOnce,
            onCancel = Stay,
            escapeEvent = Stay,
        });
        return false;

        void Stay() => _askedToQuitAt = double.NegativeInfinity;
    }
}
