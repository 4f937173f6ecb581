/*
 * Fills the garden screen from the player's data and ties its buttons to windows and levels. Init
 * must run first, since it sets _user, which the other methods read without a check. Coins, stars
 * and the number of lives are then read in each frame, while the heart's clock and button change
 * through ShowLives, called for the bound energy values and a new language. A button tied by Opens
 * folds the bars, and the refresh group of its window unfolds them.
 */
namespace OrvelCore;

/// <summary>
/// The garden before the house, from which every level is entered: what the player owns, and the next level to play.
/// </summary>
public sealed partial class Window_LevelSelect : UI_WindowBase
{
    public const string NAME = "Window_LevelSelect";

    private const double BeforeMusic = 0.3;

    /// <summary>
    /// The level that Play enters. ChooseLevel sets it together with _isPractice and the title, so
    /// change it only there.
    /// </summary>
    private int _curLevelIndex = 1;
    /// <summary>
    /// MoveBars shifts the bars by fixed steps and returns if this already has the wanted value;
    /// otherwise folding twice would push them out twice as far. It also blocks the marked stone
    /// and the gate.
    /// </summary>
    private bool _isToolBarFold;
    private UserModel _user = null!;

    public UI_Base TopBar { get; set; } = null!;

    public UI_Base LeftBar { get; set; } = null!;

    public UI_Base BottomBar { get; set; } = null!;

    public Button BTN_BuyHeart { get; set; } = null!;

    public Image IMG_Add { get; set; } = null!;

    /// <summary>The time to the next life.</summary>
    public Label TB_Heart { get; set; } = null!;

    public Label TB_HeartCount { get; set; } = null!;

    /// <summary>Covers the heart and its number while the player can't lose any.</summary>
    public SceneObject EndlessHeart { get; set; } = null!;

    public Button BTN_Gold { get; set; } = null!;

    public RollingNumber TB_Gold { get; set; } = null!;

    /// <summary>Shown where coins can be bought.</summary>
    public SceneObject GoldPlus { get; set; } = null!;

    public Button BTN_Star { get; set; } = null!;

    public Label TB_Star { get; set; } = null!;

    public Button BTN_Options { get; set; } = null!;

    public Button BTN_Home { get; set; } = null!;

    public Button BTN_Gate { get; set; } = null!;

    public Button BTN_Play { get; set; } = null!;

    public Label TB_CurrentLevel { get; set; } = null!;

    public LevelRoad Road { get; set; } = null!;

    public SceneChangeCover Spine_SceneChange { get; set; } = null!;

    public override void Init()
    {
        Spine_SceneChange.Uncover();
        _user = GameManager.Instance.User!;
        // Needs _user, from which NextLevel counts: CurrMaxLevel 7 offers level 8, unless bonus
        // levels are on.
        ChooseLevel(NextLevel);
        InitPractice();
        Road.Show(_user.CurrMaxLevel + 1);
        ModelBinder.BindProp(nameof(ModelPropKey.UserEnergy), ShowLives);
        ModelBinder.BindProp(nameof(ModelPropKey.UserUnlimitedEnergy), ShowLives);
        EventManager.RegisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, Retell);
        ShowLives(null);
        StartRoutine(DelayPlayMusic());
        BindButtons();
        // Comes after Road.Show, because after a won level it moves the marker between stones that
        // must lie by then.
        updateStarStatus();
        InitFreeVideo();
        RunUITutor();
    }

    protected override void OnUpdate(float delta)
    {
        TB_Gold.Value = _user.Cash;
        TB_Star.Text = StringUtil.FormatNum(_user.StarInfo.Star);
        TB_HeartCount.Text = StringUtil.FormatNum(_user.EnergyStatus.RealEnegy);
        ShowPracticeNote();
    }

    protected override void OnDestroyed()
    {
        // This finds the binding because the same method of the same object makes an equal
        // delegate. A lambda written anew here would not match one bound in Init.
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserEnergy), ShowLives);
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserUnlimitedEnergy), ShowLives);
        EventManager.UnregisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, Retell);
    }

    /// <summary>The texts that hold numbers, in a new language.</summary>
    private void Retell()
    {
        // Choosing the same level again keeps the number and renews the title.
        ChooseLevel(_curLevelIndex);
        ShowLives(null);
        TB_Gold.Jump(_user.Cash);
    }

    /// <summary>
    /// The value is ignored and the state read from _user, so one method serves both bound
    /// properties and the direct calls with null.
    /// </summary>
    private void ShowLives(object? value)
    {
        TB_Heart.Text = LivesClock.TextFor(_user.EnergyStatus);
        EndlessHeart.SetActive(_user.EnergyStatus.IsUnLimitEnergy);
        TB_HeartCount.Object.SetActive(!EndlessHeart.ActiveSelf);
        IsShowEnergyAdd();
    }

    private void IsShowEnergyAdd()
    {
        BTN_BuyHeart.IsInteractable = !_user.EnergyStatus.IsFull;
        IMG_Add.Object.SetActive(BTN_BuyHeart.IsInteractable);
    }

    private static IEnumerator<Wait?> DelayPlayMusic()
    {
        yield return Wait.RealSeconds(BeforeMusic);
        SoundManager.Instance?.PlayBGMusic("music_game");
    }

    private void BindButtons()
    {
        BTN_Play.Clicked += showLevelEnter;
        Road.NextChosen += EnterNext;
        Opens(BTN_Options, PopUp_MainOption.NAME, "UnFoldControl_Option");
        // MayBuyCoins later reads its answer from this, so a publisher that appears after Init
        // changes nothing here.
        GoldPlus.SetActive(IPublisherServices.Current != null);
        Opens(BTN_Gold, PopUp_Shop.NAME, "UnFoldControl_Shop", MayBuyCoins);
        Opens(BTN_BuyHeart, PopUp_Energy.NAME, "UnFoldControl_Energy");
        Opens(BTN_StarGift, Popup_AwardStar.NAME, "UnFoldControl_AwardStar");
        On("collect_AwardStar", updateStarStatus);
        On("levelEnter_AwardStar", showLevelEnter);
        On("levelEnter_Gate", showLevelEnter);
        On("ShowGate_Gate", ShowGate);
        On(FailedGroup, ShowGate);
        On(FailedGroup, UnfoldControl);
        BTN_Gate.Clicked += OpenChapters;
        BTN_Home.Object.SetActive(GameScene.HasHome);
        BTN_Home.Clicked += GameManager.Instance.GotoMapScene;
    }

    /// <summary>Where nobody sells coins, the player learns what they are for.</summary>
    private bool MayBuyCoins()
    {
        if (!GoldPlus.ActiveSelf) PopUp_Tips.Show("shop.aboutCoins");
        return GoldPlus.ActiveSelf;
    }

    /// <summary>The bars make way for the window, and come back when it raises its group.</summary>
    private void Opens(Button button, string window, string closedGroup, Func<bool>? mayOpen = null)
    {
        button.Clicked += () =>
        {
            // Without mayOpen the first test compares null with false, and the window opens. The
            // bars fold only once it is there, since without a window nothing would raise the
            // group that unfolds them.
            if (mayOpen?.Invoke() == false || UI_Manager.Instance.OpenPopUp<SceneObject>(window) == null) return;
            FoldControl();
        };
        On(closedGroup, () =>
        {
            // The start box may still be open below the window.
            if (!UIBoxOverlay.HasBox()) UnfoldControl();
        });
    }

    private void On(string group, Action action) =>
        UI_Manager.Instance.RegisterRefreshEvent(BTN_Play.Object, _ => action(), group);
}
