namespace OrvelCore;

/// <summary>The title: the house in its garden, the name of the game, and the button that begins it.</summary>
public sealed class Window_MainMenu : UI_WindowBase
{
    private const float BreathSeconds = 1.1f;

    public Button Btn_Play { get; set; } = null!;

    /// <summary>What the button hangs in, so that it can breathe and be pressed at once.</summary>
    public SceneObject PlayHolder { get; set; } = null!;

    public ProgressBar PB_PreLoad { get; set; } = null!;

    public TitleQuestion Question { get; set; } = null!;

    public override void Init()
    {
        FPSHelper.Instance.StartEventRecord(nameof(SceneType.MenuScene));
        PlayHolder.SetActive(false);
        Btn_Play.Clicked += Play;
        Prepare();
    }

    public override bool GoBack()
    {
        if (Question.Object.ActiveSelf) Question.GoBack();
        else if (Btn_Play is { Object.IsActive: true, IsInteractable: true })
            PopupPanelManager.Current?.ShowQuitGameConfirmBox();
        return true;
    }

    protected override void OnUpdate(float delta)
    {
        if (PB_PreLoad.Object.ActiveSelf) PB_PreLoad.SetValueTween(GameConfig.Instance.LoadProgress);
    }

    private void Prepare()
    {
        PB_PreLoad.Object.SetActive(true);
        GameManager.Instance.PreLoadResources(ShowPlay, _ => ShowProblem());
    }

    private void ShowPlay()
    {
        PB_PreLoad.Object.SetActive(false);
        PlayHolder.SetActive(true);
        SoundManager.Instance?.PlayOpeningMelody();
        var breathe = EffectUtil.CreateBreatheEffect(PlayHolder, 1.03f, 0.985f, BreathSeconds);
        PlayHolder.RunAction(EffectUtil.CreateJellyPopAction(PlayHolder, 0, new VaxoCallFunc(() => PlayHolder.RunAction(breathe))));
    }

    private void ShowProblem()
    {
        PB_PreLoad.Object.SetActive(false);
        Question.Ask("common.startFailed", "common.quit", GameManager.QuitGame, "common.retry", Prepare);
    }

    private void Play()
    {
        Btn_Play.IsInteractable = false;
        LoadingTips.Instance.Show(false, () => GameManager.Instance.LoadBeforeGoToLevelSelect(nameof(SceneType.Orvel_LevelSelect)));
    }
}
