/*
 * Shows the lives in one of two views, full or counting down, and trades diamonds for a refill.
 * Each UserEnergy notice runs UpdateView, which redraws hearts, view, height and clock from the
 * player's EnergyStatus. OnBuy and OnClose end in CheckClose, which may lead back to the level
 * start box, while the ways to the shop and to friends end in LeaveFor, which doesn't.
 */
namespace orvel.game;

/// <summary>Tells when the next life comes, and sells all that are missing.</summary>
[Box("Popup/EnergyBox", PopupPanelType.EnergyBox)]
public sealed class EnergyBox : PopupPanel
{
    private const float FullHeight = 610, CountdownHeight = 860;

    private EnergyBoxInfo? _energyBoxInfo;
    /// <summary>
    /// Starts at -1, which the count of seconds never is, so the first UpdateView writes the clock.
    /// </summary>
    private int _shownSeconds = -1;

    public required SceneObject fullView { get; init; }

    public required SceneObject countdownView { get; init; }

    public required SceneObject titleFull { get; init; }

    public required SceneObject titleCountDown { get; init; }

    public required Label countdownText { get; init; }

    public required Label countdownBuyButtonCostText { get; init; }

    /// <summary>One for each life; those that are missing are grey.</summary>
    public required Image[] hearts { get; init; }

    public required FlyProp flyProp { get; init; }

    public required AdsButtonEnergy adsButton { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    private static PopupPanelManager Boxes => PopupPanelManager.Current!;

    public void OnBuy()
    {
        var lives = User.EnergyStatus;
        var cost = CommonConfig.diamondPriceOfFullEnergy;
        // A full count also covers unlimited time, when Energy reads as the maximum.
        if (IsHiding() || lives.IsFull) return;
        if (User.Cash < cost)
        {
            // This box stays open if the shop doesn't show.
            if (Boxes.ShowDiamondShopBox(new(PaySourceVia.EnergyBox, _energyBoxInfo, GetType())))
            {
                LeaveFor(EnergyBoxGotoType.Diamond);
            }

            return;
        }

        User.ReduceCash(cost, UseCashSourceType.EnergyBuy);
        // Read before the refill, since the difference is what flies: with 2 of 5 lives, 3 fly.
        var before = lives.Energy;
        lives.FullEnergy();
        // Saved after both steps, so the payment and the lives go into the same save.
        GameManager.Instance.SaveData();
        flyProp.item = new(SysteItemType.Energy, null, lives.Energy - before);
        flyProp.Fly();
        CheckClose(PopupPanelCloseType.OK);
    }

    /// <summary>No button of this box leads here yet, nor to sending.</summary>
    public void OnAskFriends() => AskFriends(FriendActionType.Ask);

    public void OnSendFriends() => AskFriends(FriendActionType.Send);

    public void OnClose() => CheckClose(PopupPanelCloseType.Close);

    protected override void OnEscape() => OnClose();

    protected override void OnCreated()
    {
        base.OnCreated();
        countdownBuyButtonCostText.Text = StringUtil.FormatNum(CommonConfig.diamondPriceOfFullEnergy);
        Subscriptions.Of(this).On(ModelPropKey.UserEnergy, UpdateView);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        adsButton.CheckVisibleAndSetActive(true);
        // Data of another type gives null, and CheckClose then treats the box as not opened from
        // LevelStart.
        _energyBoxInfo = AnimInfo!.data as EnergyBoxInfo;
        UpdateView();
    }

    private void AskFriends(FriendActionType action)
    {
        Boxes.ShowSendMessageBox(new(GetType(), _energyBoxInfo, action, UserModel.GetSystemId(SysteItemType.Energy, null)));
        LeaveFor(EnergyBoxGotoType.AskFriend);
    }

    private void LeaveFor(EnergyBoxGotoType place) =>
        Boxes.HideEnergyBox(this, PopupPanelWayType.Recover, PopupPanelCloseType.Goto, place.ToString());

    private void CheckClose(PopupPanelCloseType closeType)
    {
        // Keeps a second click during the hiding from opening the start box again.
        if (IsHiding()) return;
        // Coming from LevelStart, one life is enough to show it again; without any, a player in
        // the level scene goes to the map.
        var toStartBox = _energyBoxInfo?.backType == typeof(LevelStart);
        if (toStartBox && User.EnergyStatus.Energy >= 1)
        {
            Boxes.ShowStartBox(LevelStart.LevelId, PopupPanelWayType.Recover, ShowStartBoxReason.keepSameReason);
        }
        else if (toStartBox && GameManager.Instance.isLevelScene) GameManager.Instance.GotoMapScene();
        Boxes.HideEnergyBox(this, toStartBox ? PopupPanelWayType.Recover : PopupPanelWayType.Normal, closeType);
    }

    private void UpdateView()
    {
        var lives = User.EnergyStatus;
        // With 3 lives of 5, hearts 0 to 2 are coloured, 3 and 4 grey. This goes on while the box
        // hides; the layout below stays as it is.
        for (var i = 0; i < hearts.Length; i++) hearts[i].Grey = i < lives.Energy ? 0 : 1;
        if (IsHiding()) return;
        fullView.SetActive(lives.IsFull);
        titleFull.SetActive(lives.IsFull);
        countdownView.SetActive(!lives.IsFull);
        titleCountDown.SetActive(!lives.IsFull);
        mainContent.GetUiRect().Height = lives.IsFull ? FullHeight : CountdownHeight;
        // RecoverLife announces on every call while lives are missing, so the text is made anew
        // only when the second changes.
        if (_shownSeconds == lives.lastEnergyCount) return;
        _shownSeconds = lives.lastEnergyCount;
        countdownText.Text = StringUtil.FormatTime(_shownSeconds);
    }
}
