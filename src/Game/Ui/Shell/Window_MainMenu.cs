/*
 * Runs the title as a chain of callbacks. Init calls Prepare, which preloads and leads either to
 * Open or to ShowProblem, whose retry leads back to Prepare. Open lifts the curtain, then the
 * picture grows, the name drops in and the button's animation plays, each started from the one
 * before. Play closes the curtain and only then loads the level selection.
 */
namespace OrvelCore;

/// <summary>
/// The title: the curtain opens on the house in its garden, the name of the game drops in, and one button begins it.
/// </summary>
public sealed class Window_MainMenu : UI_WindowBase
{
    /// <summary>The size to which the picture grows when the curtain has opened.</summary>
    public const float NearScale = 1.3f;

    private const float PreLoadSeconds = 3, NearingSeconds = 1, BeforeWord = 0.6f;
    private const float BobDepth = -40, BobSeconds = 1.5f;

    public SceneObject IMG_Bg { get; set; } = null!;

    public SkeletonRenderer Spine_word { get; set; } = null!;

    public Button Btn_Play { get; set; } = null!;

    public SkeletonRenderer Spine_btnPlay { get; set; } = null!;

    public SceneChangeCover Spine_SceneChange { get; set; } = null!;

    public ProgressBar PB_PreLoad { get; set; } = null!;

    public TitleQuestion Question { get; set; } = null!;

    public override void Init()
    {
        DevTools.Current.StretchBegins?.Invoke(nameof(SceneType.MenuScene));
        Btn_Play.Object.SetActive(false);
        Btn_Play.Clicked += Play;
        PB_PreLoad.progressSpeed = 1 / PreLoadSeconds;
        Prepare();
    }

    public override bool GoBack()
    {
        // An open question gets the key first. Quitting is offered only while the button can be
        // pressed, so neither during the preload nor after Play; the key is used up in any case.
        if (Question.Object.ActiveSelf) Question.GoBack();
        else if (Btn_Play is { Object.IsActive: true, IsInteractable: true }) PopupPanelManager.Current?.ShowQuitGameConfirmBox();
        return true;
    }

    private void Prepare()
    {
        PB_PreLoad.Object.SetActive(true);
        // The bar is sent to its end before loading starts, so it runs by its own speed and
        // doesn't measure what is loaded.
        PB_PreLoad.SetValueTween(1);
        GameManager.Instance.PreLoadResources(Open, _ => ShowProblem());
    }

    private void ShowProblem()
    {
        PB_PreLoad.Object.SetActive(false);
        // Retry is the right answer because the back key gives that one.
        Question.Ask(GameManager.Instance.StartProblem, "common.quit", GameManager.QuitGame, "common.retry", Prepare);
    }

    private void Open()
    {
        Btn_Play.Object.SetActive(true);
        Btn_Play.GetComponent<UI_Base>()!.RunEnterAction(false);
        Spine_SceneChange.Uncover(SceneChangeCallback1);
        PB_PreLoad.Object.SetActive(false);
    }

    private void SceneChangeCallback1()
    {
        IMG_Bg.RunActions(new KKEaseSineInOut(new KKScaleTo(NearingSeconds, NearScale, NearScale, 1)));
        // The name comes 0.6 seconds into the picture's growth, which lasts 1 second, so the two
        // overlap.
        After(BeforeWord, () =>
        {
            Spine_word.Object.SetActive(true);
            Spine_word.Play("biaotizi_ruchang").Completed += Spine_wordCallback;
        });
    }

    private void Spine_wordCallback(SkeletonPlay entry)
    {
        // TitleLogo lights up hopping letters only while a looping animation plays, so from here
        // on.
        Spine_word.Play("biaotizi_stand", true);
        // Moves by -40 and then by 40, 1.5 seconds each, so a round takes 3 seconds and ends where
        // it began.
        Spine_word.Object.RunAction(new KKRepeatForever(Bob(BobDepth), Bob(-BobDepth)));
        Spine_btnPlay.Play("anniu_chuxian").Completed += Spine_btnPlayCallback;

        static KKEaseSineInOut Bob(float way) => new(new KKMoveBy(BobSeconds, new(0, way, 0)));
    }

    private void Spine_btnPlayCallback(SkeletonPlay entry) => Spine_btnPlay.Play("anniu_liuguang", true);

    private void Play()
    {
        // Keeps a second press from starting the change again, and stops GoBack from offering to
        // quit while the curtain closes.
        Btn_Play.IsInteractable = false;
        Spine_SceneChange.Cover(SceneChangeCallback2);
    }

    private static void SceneChangeCallback2() =>
        GameManager.Instance.LoadBeforeGoToLevelSelect(nameof(SceneType.Orvel_LevelSelect));
}
