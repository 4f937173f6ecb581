namespace orvel.game;

/// <summary>Over a level that was started from the home: a switch that folds out music, sound and the way out.</summary>
public sealed class SettingsBar : Component, IEscape
{
    private const float FoldSeconds = 0.3f;
    private const float Step = 104;

    public static SettingsBar? Current => SingleObject.Get<SettingsBar>();

    /// <summary>Lies behind the open menu, over everything else.</summary>
    public required SceneObject bg { get; init; }

    /// <summary>Lifts the open menu over a lesson.</summary>
    public required Canvas canvas { get; init; }

    public required Button btExit { get; init; }

    /// <summary>On means closed.</summary>
    public required Toggle btSetting { get; init; }

    public required Toggle btBGM { get; init; }

    public required Toggle btSounds { get; init; }

    private bool IsOpen => !btSetting.IsOn;

    private static UserModel? User => GameManager.Instance.User;

    /// <summary>While the board is busy the click is taken back.</summary>
    public void OnBtSettingClick(bool isClosed)
    {
        if (isClosed || LevelController.Current is not { } level || level.IsOperatable(true)) SwitchActiveState(true);
        else btSetting.SetSilently(true);
    }

    public void OnTouchOverlay() => btSetting.IsOn = true;

    public void OnSound(bool isOn)
    {
        User?.SoundEnabled = isOn;
        if (IsOpen) SoundManager.Instance?.ButtonOn();
    }

    public void OnMusic(bool isOn)
    {
        User?.MusicEnabled = isOn;
        if (IsOpen) SoundManager.Instance?.ButtonOn();
    }

    /// <summary>The level asks first where leaving costs something.</summary>
    public void OnBtExitClick()
    {
        if (!IsOpen) return;
        btSetting.IsOn = true;
        LevelController.Current?.PutLessonAside();
        LevelController.Current?.UserChoseQuitLevel();
    }

    public bool CanEscape()
    {
        if (!IsOpen) return false;
        btSetting.IsOn = true;
        return true;
    }

    public void OnLevelWin()
    {
        btSetting.IsInteractable = false;
        btSetting.SetSilently(true);
        SwitchActiveState(false);
    }

    protected override void OnFirstFrame()
    {
        btSetting.SetSilently(true);
        btBGM.IsOn = User?.MusicEnabled ?? true;
        btSounds.IsOn = User?.SoundEnabled ?? true;
        SwitchActiveState(false);
    }

    private void SwitchActiveState(bool playSound)
    {
        ShowButtons(IsOpen);
        Object.SiblingIndex = IsOpen ? int.MaxValue : 0;
        canvas.StandsAlone = IsOpen;
        bg.SetActive(IsOpen);
        if (!playSound) return;
        if (IsOpen) SoundManager.Instance?.ButtonOn();
        else SoundManager.Instance?.ButtonOff();
    }

    /// <summary>The buttons rest behind the switch, and drop out of it one below the other.</summary>
    private void ShowButtons(bool show)
    {
        var below = 0f;
        foreach (var button in (Control[])[btBGM, btSounds, btExit])
        {
            below += show ? Step : 0;
            var way = new KKMoveTo(FoldSeconds, new Vector3(0, -below, 0));
            button.Object.StopAllActions();
            if (show) button.Object.SetActive(true);
            if (show) button.Object.RunActions(new KKEaseBackOut(way));
            else button.Object.RunActions(new KKEaseBackIn(way), new VaxoCallFunc(() => button.Object.SetActive(false)));
        }
    }
}
