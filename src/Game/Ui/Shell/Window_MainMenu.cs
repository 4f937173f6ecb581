namespace OrvelCore;

/// <summary>The title: the house in its garden, the name of the game, and the button that begins it.</summary>
public sealed class Window_MainMenu : UI_WindowBase
{
    public Button Btn_Play { get; set; } = null!;

    public ProgressBar PB_PreLoad { get; set; } = null!;

    public override void Init()
    {
        Btn_Play.Object.SetActive(false);
        Btn_Play.Clicked += Play;
        GameManager.Instance.PreLoadResources(ShowPlay);
    }

    protected override void OnUpdate(float delta)
    {
        if (PB_PreLoad.Object.ActiveSelf) PB_PreLoad.SetValueTween(GameConfig.Instance.LoadProgress);
    }

    private void ShowPlay()
    {
        PB_PreLoad.Object.SetActive(false);
        Btn_Play.Object.SetActive(true);
    }

    private void Play()
    {
        Btn_Play.IsInteractable = false;
        LoadingTips.Instance.Show(false, () => GameManager.Instance.LoadBeforeGoToLevelSelect(nameof(SceneType.Orvel_LevelSelect)));
    }
}
