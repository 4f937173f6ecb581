/*
 * Stages the payout of a video reward on screen; no balance changes here. Showing the box resets
 * its lock, chooses between the ad button and the collect button, and starts CountUp, which brings
 * in the coin and the rising number. There are two ways on from there: RewardAndClose hides the
 * box as the coins set out, while RewardWatchAnother keeps it open and reports back once they have
 * landed. Both go through FlyCoins.
 */
namespace orvel.game;

/// <summary>Counts up the coins that a video has brought, and lets them fly. The player owns them already.</summary>
[Box("Popup/VideoAdsRewardBox", PopupPanelType.VideoAdsRewardBox)]
public sealed class VideoAdsRewardBox : PopupPanel
{
    private const int Steps = 10;

    /// <summary>Coins fly, or another video is on its way.</summary>
    public bool blockEvent { get; set; }

    public bool inAnimationIsPlaying { get; private set; }

    /// <summary>The still coin, from which the others set out.</summary>
    public required FlyProp _flyProp { get; init; }

    public required AdsButtonTaskReward _adsButton { get; init; }

    public required SceneObject _collectButton { get; init; }

    public required Label _numText { get; init; }

    public required SkeletonRenderer _coinAnim { get; init; }

    private static int Coins => VideoAdsConfig.Current.taskCoinsReward;

    public void RewardAndClose()
    {
        // Collecting does nothing until the count-up has ended, roughly 0.6 seconds after it
        // starts. The lock set next makes a second press or Escape harmless while the coins fly.
        if (inAnimationIsPlaying || IsShowingOrHiding() || blockEvent) return;
        blockEvent = true;
        FlyCoins(() => PopupPanelManager.Current?.HideVideoAdsRewardBox(this), null);
    }

    /// <summary>Lets the coins fly and stays open.</summary>
    public void RewardWatchAnother(Action flyOver) => FlyCoins(null, () =>
    {
        // The flight may outlast the box, so its existence is checked before the callback runs.
        if (!this.Exists()) return;
        flyOver();
        _numText.Text = StringUtil.FormatNum(Coins);
    });

    public void DelayPlayCoinAnim() => StartRoutine(CountUp());

    public void HideCoinAndNum()
    {
        _flyProp.Object.SetActive(false);
        _numText.Object.SetActive(false);
        _coinAnim.Object.SetActive(false);
    }

    protected override void OnEscape() => RewardAndClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        blockEvent = false;
        EventManager.RegisterEvent(AdsButtonTaskReward.ADS_BUTTON_HIDE, OnRewardBoxAdsButtonHide);
        _adsButton.CheckVisibleAndSetActive(true);
        // Must follow the check of the ad button, whose resulting state it reads: collect shows
        // only where no further video is offered.
        _collectButton.SetActive(!_adsButton.Object.ActiveSelf);
        _numText.Text = StringUtil.FormatNum(Coins);
        DelayPlayCoinAnim();
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        EventManager.UnregisterEvent(AdsButtonTaskReward.ADS_BUTTON_HIDE, OnRewardBoxAdsButtonHide);
    }

    private void OnRewardBoxAdsButtonHide()
    {
        if (this.Exists() && Object.IsActive) _collectButton.SetActive(true);
    }

    private void FlyCoins(Action? setOut, Action? landed)
    {
        _flyProp.Object.SetActive(true);
        UserInfo.Current?.goldPropertyView.ClearDelayValues();
        _flyProp.item = new(SysteItemType.Diamond, null, Coins);
        _coinAnim.Play("out");
        _flyProp.Fly(SetOut, landed);

        // Runs as the coins leave, not as they land: the still coin and the number vanish, and
        // only then may the box be hidden.
        void SetOut()
        {
            if (!this.Exists()) return;
            _flyProp.Object.SetActive(false);
            _numText.Object.SetActive(false);
            setOut?.Invoke();
        }
    }

    private IEnumerator<Wait?> CountUp()
    {
        inAnimationIsPlaying = true;
        HideCoinAndNum();
        yield return Wait.Seconds(0.2);
        _numText.Object.SetActive(true);
        _coinAnim.Object.SetActive(true);
        _coinAnim.Play("in");
        _coinAnim.Queue("still", true);
        for (var step = 1; step <= Steps; step++)
        {
            // Multiplying before dividing keeps the integer steps rising: 25 coins give 2, 5, 7
            // and so on, and exactly 25 at step 10. Dividing first would show 0 until the last
            // step.
            _numText.Text = StringUtil.FormatNum(Coins * step / Steps);
            _numText.Object.SetAlpha(step / (float)Steps);
            yield return Wait.Seconds(0.04);
        }

        inAnimationIsPlaying = false;
    }
}
