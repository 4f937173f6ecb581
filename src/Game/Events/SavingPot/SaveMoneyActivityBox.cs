/*
 * Shows the pot's content, counts it up while coins drop into the pig, and sells it.
 * OnShowEffectStart looks up the product, picks one of two buttons by how full the pot is and
 * starts the count, which OnUpdate carries on. Buy goes through the controller's BreakSavePot to
 * the store, which reports back to OnPurchaseStarted and OnPurchaseFinished. From Buy until the
 * answer isBuying is set, and it keeps the box open and a second purchase out.
 */
using static orvel.game.SaveMoneyActivityController;

namespace orvel.game;

/// <summary>The pig, how full it is, and the button that buys it.</summary>
[Box(Path, PopupPanelType.SaveMoneyActivityBox)]
public sealed class SaveMoneyActivityBox() : ActivityBox(SaveMoneyEvent.Kind), VaxoPurchaseManagerPurchaseListener
{
    public const string Path = SaveMoneyEvent.Folder + "MapUISaveMoney";

    /// <summary>How high the amount stands when the pot is full.</summary>
    public const float MoneyTipYMax = 370;

    private const float DegreesASecond = 360;

    private const int Coins = 6;
    private const float CoinSeconds = 0.16f, FallSeconds = 0.3f, FallHeight = 110;

    /// <summary>
    /// Null until the box is shown with a running event; until then Buy does nothing.
    /// </summary>
    private IAPItem? _iapItem;
    /// <summary>
    /// The share of the pot's money now on show, from 0 to 1.
    /// </summary>
    private float _filled;

    public required Label _desc { get; init; }

    /// <summary>The button while there is too little in the pot. Both have the children "Text" and "Loading".</summary>
    public required Button _buyBlue { get; init; }

    public required Button _buyNormal { get; init; }

    public required SkeletonRenderer _pigAnim { get; init; }

    public required SceneObject _fullTip { get; init; }

    public required UiRect _moneyTip { get; init; }

    public required Label _moneyNum { get; init; }

    public required Image _progressBar { get; init; }

    /// <summary>Beside the bar: the coins from which it can be bought, and those that fill it.</summary>
    public required Label _leastMark { get; init; }

    public required Label _fullMark { get; init; }

    /// <summary>Over the pig's slot. Its copies drop in.</summary>
    public required SceneObject coin { get; init; }

    public bool isBuying { get; private set; }

    private SceneObject ShownButton => (_buyNormal.Object.ActiveSelf ? _buyNormal : _buyBlue).Object;

    /// <summary>
    /// The first read fixes which button's spinner this is, so it must come after OnShowEffectStart
    /// has chosen the button.
    /// </summary>
    private SceneObject Spinner => field ??= ShownButton.Find("Loading")!;

    public override void ClosePanel()
    {
        if (!isBuying) Hide();
    }

    public void Buy()
    {
        if (isBuying || IsHiding() || _iapItem is not { } item || SaveMoneyEvent.Controller is not { } pot) return;
        // Set before the call, as BreakSavePot goes to the store at once when the pot holds 3000
        // or more. With less it asks first, and cancelling or closing that question clears the
        // flag through Stay.
        isBuying = true;
        pot.BreakSavePot(
            () => VaxoPurchaseManager.Instance?.PurchaseItem(item.iapID, nameof(PaySourceVia.SaveMoneyActivityBox), this),
            Stay, Stay);

        void Stay() => isBuying = false;
    }

    public void OnPurchaseStarted(string key)
    {
        if (key == _iapItem?.iapID) SetBuying(true);
    }

    public void OnPurchaseFinished(string key, VaxoPurchaseResult result)
    {
        // Answers for other products are ignored.
        if (key != _iapItem?.iapID) return;
        // Must come before ClosePanel, which refuses while isBuying is set.
        SetBuying(false);
        PopupPanelManager.Current?.ShowPurchasePromptBox(new(result, key));
        // After a failed or cancelled purchase the box stays, so that the player can try again.
        if (result is not (VaxoPurchaseResult.Failed or VaxoPurchaseResult.Cancel) && this.Exists()) ClosePanel();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (SaveMoneyEvent.Controller is not { } pot) return;
        _iapItem = IAPConfig.Current.GetIAPItemByKey(IAP_KEY);
        var fill = pot.GetSaveMoneyState();
        _buyBlue.Object.SetActive(fill == SaveMoneyState.NotReachMininum);
        _buyNormal.Object.SetActive(fill != SaveMoneyState.NotReachMininum);
        ShownButton.Find("Text")!.GetComponent<Label>()!.Text =
            VaxoPurchaseManager.Instance?.PriceStringOfItem(_iapItem?.iapID ?? "") ?? "";
        _fullTip.SetActive(fill == SaveMoneyState.Full);
        _leastMark.Text = StringUtil.FormatNum(MONEY_MININUM);
        _fullMark.Text = StringUtil.FormatNum(MONEY_FULL);
        _desc.Text =
            LangConfig.Current.GetLangByKey(
                fill == SaveMoneyState.Full ? "DailyEvent_SaveMoney_Content2" : "DailyEvent_SaveMoney_Content1");
        // Animations count from 1: 4500 coins are 4500 / 1500 = 3, hence "still_4", and a full pot
        // gives "still_5".
        _pigAnim.Play($"still_{(int)pot.GetSaveMoneyPigState() + 1}");
        // An empty pot starts at the end of the count, and no coins drop for it.
        ShowFilled(pot.GetMoney() > 0 ? 0 : 1);
        for (var i = 0; i < Coins && pot.GetMoney() > 0; i++) DropCoin(CoinSeconds * i);
    }

    /// <summary>A click on the pig lets the player hear what is in it.</summary>
    public void Jingle()
    {
        var size = (int)(SaveMoneyEvent.Controller?.GetSaveMoneyPigState() ?? 0) + 1;
        _pigAnim.Play($"strike_{size}");
        _pigAnim.Queue($"still_{size}");
        if (SaveMoneyEvent.Controller?.GetMoney() > 0) SoundManager.Instance?.GainCoins();
    }

    protected override void OnUpdate(float delta)
    {
        // The count takes 0.3 + 0.16 * 6 = 1.26 seconds. The last coin starts after 0.8 and lands
        // at 1.1, so the number is still rising while coins fall.
        if (_filled < 1) ShowFilled(Math.Min(1, _filled + (delta / (FallSeconds + (CoinSeconds * Coins)))));
        if (isBuying && Spinner.ActiveSelf) Spinner.LocalAngle -= DegreesASecond * delta;
    }

    /// <summary>
    /// Number, bar and tip come from the same rounded amount. With 4500 in the pot and a share of
    /// 0.5, the number is 2250, the bar stands at 0.375 and the tip at 138.75.
    /// </summary>
    private void ShowFilled(float share)
    {
        _filled = share;
        var money = (int)((SaveMoneyEvent.Controller?.GetMoney() ?? 0) * share);
        _moneyNum.Text = StringUtil.FormatNum(money);
        _progressBar.FillAmount = money / (float)MONEY_FULL;
        _moneyTip.AnchoredPosition = _moneyTip.AnchoredPosition with { Y = _progressBar.FillAmount * MoneyTipYMax };
    }

    /// <summary>
    /// The copy is lifted by 110, waits for its turn, appears and falls to where the original lies.
    /// There it strikes the pig through Jingle and removes itself.
    /// </summary>
    private void DropCoin(float delay)
    {
        var falling = coin.Copy(coin.Parent);
        falling.LocalPosition += new Vector3(0, FallHeight, 0);
        falling.RunActions(
            new KDelayTime(delay), new VaxoCallFunc(() => falling.SetActive(true)),
            new KKMoveTo(FallSeconds, coin.LocalPosition), new VaxoCallFunc(Jingle), new KDestroy());
    }

    /// <summary>The event may have ended, and the box with it, while the store was asked.</summary>
    private void SetBuying(bool isOn)
    {
        // The flag changes even when the box is gone; only the parts below need it to exist.
        isBuying = isOn;
        if (!this.Exists()) return;
        ShownButton.Find("Text")!.SetActive(!isOn);
        Spinner.SetActive(isOn);
        // This takes in the box's other buttons too, not just the one that buys.
        foreach (var button in Object.GetComponentsInChildren<Button>()) button.IsInteractable = !isOn;
    }
}
