/*
 * Sells all missing lives for coins or gives one for a video. The time, the buttons and the video
 * count are redrawn in onEnergyRecoverSecChanged, which is bound to the UserEnergy property for as
 * long as the window lives. Refill and the answer to a video both end in AddEnergyAndBack, which
 * adds the lives, sets _isDone, plays the heart and closes the window a moment later.
 */
namespace OrvelCore;

/// <summary>Brings lives back, for coins or for a video.</summary>
public sealed class PopUp_Energy : UI_WindowBase
{
    public const string NAME = "PopUp_Energy";

    private const int heartCost = 200;
    /// <summary>
    /// Seconds from one video to the next.
    /// </summary>
    private const int freeVideoInterval = 300;
    private const int maxFreeVideoCount = 5;
    private const double JoyOfHeart = 0.7;

    /// <summary>
    /// Set once lives were added. The window stays open for JoyOfHeart seconds more, and a redraw
    /// in that time must not switch the buttons on again.
    /// </summary>
    private bool _isDone;

    public SkeletonRenderer spineHeart { get; set; } = null!;

    /// <summary>Stands above the time, and goes once all lives are there.</summary>
    public Label textNext { get; set; } = null!;

    public Label TB_RecoverTime { get; set; } = null!;

    public Button BTN_Close { get; set; } = null!;

    public Button BTN_Watch { get; set; } = null!;

    /// <summary>The face of the video button while there is one to watch.</summary>
    public SceneObject imgVideo1 { get; set; } = null!;

    public Label countVD1 { get; set; } = null!;

    /// <summary>Its face while the player has to wait.</summary>
    public SceneObject imgVideo2 { get; set; } = null!;

    public Label textTime { get; set; } = null!;

    public Label countVD2 { get; set; } = null!;

    public Button BTN_Recover { get; set; } = null!;

    public Label textCost { get; set; } = null!;

    private static UserModel User => GameManager.Instance.User!;

    private static EnergyStatus Lives => User.EnergyStatus;

    public override void Init()
    {
        textCost.Text = StringUtil.FormatNum(heartCost);
        BTN_Close.Clicked += LeaveAndUnfold;
        BTN_Recover.Clicked += Refill;
        BTN_Watch.Clicked += Watch;
        if (IPublisherServices.Current?.HasVideo(FreeVideo) != true) HideVideo();
        ModelBinder.BindProp(nameof(ModelPropKey.UserEnergy), onEnergyRecoverSecChanged);
        // Called once by hand, so that the window is filled without waiting for the next change.
        onEnergyRecoverSecChanged(null);
    }

    public override bool GoBack() => Press(BTN_Close);

    /// <summary>
    /// Must name the same method as the binding in Init, or the binder would go on calling a window
    /// that is gone.
    /// </summary>
    protected override void OnDestroyed() => ModelBinder.UnbindProp(nameof(ModelPropKey.UserEnergy), onEnergyRecoverSecChanged);

    /// <summary>Without videos the refill stands alone in the middle.</summary>
    private void HideVideo()
    {
        BTN_Watch.Object.SetActive(false);
        BTN_Recover.Object.LocalPosition = BTN_Recover.Object.LocalPosition with { X = 0 };
    }

    private void onEnergyRecoverSecChanged(object? value)
    {
        TB_RecoverTime.Text = LivesClock.TextFor(Lives);
        textNext.Object.SetActive(!Lives.IsFull);
        BTN_Recover.IsInteractable = !_isDone && !Lives.IsFull;
        var midnight = TimeUtil.GetUTCTimestamp(TimeUtil.GetDayStart(World.Clock.LocalNow));
        // The last video was before today's local midnight, so the day's count starts afresh. As
        // this runs with each redraw, it also works when the day turns while the window is open.
        if (midnight > Lives.LastFreeVideoTime) Lives.TodayFreeVideoCount = maxFreeVideoCount;
        var left = Lives.getLastFreeVideoTimeInt64() + freeVideoInterval - TimeUtil.GetUTCTimestamp(true);
        // With a video at 1000 and the time at 1100, left is 1000 + 300 - 1100 = 200 and the
        // player waits; from 1300 on it is 0 or less. More than 300 means that the last video lies
        // in the future, as after a clock was set back, and counts as ready.
        var isReady = left is < 1 or > freeVideoInterval;
        BTN_Watch.IsInteractable = isReady && !_isDone && !Lives.IsFull && !Lives.isFreeVideoCountOut;
        imgVideo1.SetActive(isReady);
        imgVideo2.SetActive(!isReady);
        if (!isReady) textTime.Text = LivesClock.TransTimeSecondIntToString(left);
        countVD1.Text = countVD2.Text = $"{Lives.TodayFreeVideoCount}";
    }

    private void Refill()
    {
        if (_isDone || Lives.IsFull) return;
        if (User.Cash < heartCost)
        {
            PopUp_Shop.OpenForMoreCoins();
            return;
        }

        User.ReduceCash(heartCost, UseCashSourceType.EnergyBuy);
        // Fills up whatever is missing, so the price is the same for one life as for all.
        AddEnergyAndBack(EnergyStatus.MaxEnergy - Lives.Energy);
    }

    private void Watch()
    {
        if (_isDone || Lives.IsFull || Lives.isFreeVideoCountOut) return;
        IPublisherServices.Current?.ShowVideo(FreeVideo, OnAdEventCallBack);
    }

    private void OnAdEventCallBack(ServiceAnswer answer)
    {
        if (answer != ServiceAnswer.Success) return;
        Lives.UpdateLastFreeVideoStatus();
        AddEnergyAndBack(1);
        GameManager.Instance.SaveData();
    }

    private void AddEnergyAndBack(int lives)
    {
        Lives.AddEnergy(lives, TrackGotSource.none, true);
        // The life is added even if the window has closed during the video; only the show after it
        // needs the window.
        if (!this.Exists()) return;
        _isDone = true;
        BTN_Recover.IsInteractable = BTN_Watch.IsInteractable = false;
        spineHeart.Play("animation");
        After(JoyOfHeart, LeaveAndUnfold);
    }

    private void LeaveAndUnfold()
    {
        Leave();
        Raise("UnFoldControl_Energy");
    }
}
