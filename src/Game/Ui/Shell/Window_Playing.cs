namespace OrvelCore;

/// <summary>Over a running level: a switch that folds out the buttons for music, sound and the way home.</summary>
public sealed class Window_Playing : UI_WindowBase
{
    public const string NAME = "Window_Playing";

    /// <summary>Raised when the attempt is over, and there is nothing left to leave.</summary>
    public const string ClosedGroup = "WindowPlayingClose";

    private const float FoldSeconds = 0.5f;

    public UI_CheckBox CB_Setting { get; set; } = null!;

    public SwitchButton BTN_Music { get; set; } = null!;

    public SwitchButton BTN_Sound { get; set; } = null!;

    public Button BTN_Home { get; set; } = null!;

    public SceneChangeCover Spine_SceneChange { get; set; } = null!;

    public override void Init()
    {
        Spine_SceneChange.Uncover();

        // A level from the home has its own settings bar, and takes only the curtain from here.
        foreach (var button in (Component[])[CB_Setting, BTN_Music, BTN_Sound, BTN_Home])
            button.Object.SetActive(!GameManager.Instance.IsLevelFromHome);
        CB_Setting.Set(false, false);
        CB_Setting.onValueChanged += Fold;
        Move(false);
        BTN_Music.BindMusic();
        BTN_Sound.BindSound();
        BTN_Home.Clicked += AskToLeave;
        UI_Manager.Instance.RegisterRefreshEvent(BTN_Home.Object, _ => ExitGameAndBack(), "ExitGameAndBack");
    }

    /// <summary>Leaves the level. An attempt that is still running is given up, also before its first move.</summary>
    public static void ExitGameAndBack()
    {
        LevelController.Current?.Abandon();
        GameManager.Instance.LeaveLevel();
    }

    /// <summary>Takes back the question whether to leave, if it is still open.</summary>
    public static void CloseQuestion() => Raise(ClosedGroup);

    private void AskToLeave()
    {
        CB_Setting.isChecked = false;
        UI_Manager.Instance.OpenPopUp<SceneObject>(PopUp_QiutGame.NAME);
    }

    /// <summary>While the level opens or explains something, the switch stays as it was, and the buttons with it.</summary>
    private void Fold(bool isOut)
    {
        if (LevelController.Current is not { } level || level.IsSetBtnOprate()) Move(isOut);
        else CB_Setting.Set(!isOut, false);
    }

    private void Move(bool isOut)
    {
        foreach (var button in (SceneObject[])[BTN_Music.Object, BTN_Sound.Object, BTN_Home.Object])
        {
            var place = isOut
                ? button.GetComponent<UI_Base>()!.m_initAnchoredPosition3D
                : CB_Setting.Object.GetUiRect().AnchoredPosition3D;
            var way = new TweenAction(FoldSeconds, AnchoredPosition, place);
            button.StopAllActions();
            button.RunActions(isOut ? new KKEaseBackOut(way) : new KKEaseBackIn(way));
        }
    }

    private static readonly TweenProperty AnchoredPosition = new(
        static thing => thing.GetUiRect().AnchoredPosition3D,
        static (thing, value) => thing.GetUiRect().AnchoredPosition3D = value);
}
