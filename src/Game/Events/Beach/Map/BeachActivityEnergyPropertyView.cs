namespace orvel.game;

/// <summary>
/// The shovels, or the time until new ones come. On the beach and in its levels it stands in the top bar in place of the lives.
/// </summary>
public sealed class BeachActivityEnergyPropertyView : EnergyPropertyBaseView
{
    public const string Path = BeachPartyEvent.Folder + "BeachParty_ShovelInfo";

    public required Label label { get; init; }

    public static void TakePlaceOfLives()
    {
        if (UserInfo.Current is not { energyPropertyView: EnergyPropertyView lives } bar
            || AssetUtility.LoadAsset(Path) is not { } template)
        {
            return;
        }

        var made = template.Copy(lives.Object.Parent);
        made.Name = "Shovels";
        made.SiblingIndex = 0;
        lives.Object.SetActive(false);
        bar.SetCurrEnergyPropertyView(made.GetComponentInChildren<BeachActivityEnergyPropertyView>());
    }

    public override void OnClick()
    {
        if (plusView.ActiveSelf && BeachPartyEvent.IsStarted) PopupPanelManager.Current?.ShowBeachActivityBuyEnergyUI();
    }

    /// <summary>Once all castles stand, nobody needs more shovels, and no plus promises them.</summary>
    public override void OnPramasChanged(bool currShowHeartPlus, bool currShowHeart, bool lastShowHeart) =>
        base.OnPramasChanged(currShowHeartPlus && BeachPartyEvent.IsStarted, currShowHeart, lastShowHeart);

    public override void PlayArrivedAni() => ShowArrival(icon.Parent!, 1);

    public override void UpdateView()
    {
        var state = BeachPartyEvent.State;
        var count = (state?.energyLeft ?? 0) - Pending().Sum(static gain => gain.num);
        if (state == null) label.Text = "0";
        else label.Text = count > 0 ? $"{count}" : UserInfo.FormatUnlimitedTime(Math.Max(0, state.RecoverSecondsLeft));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ModelBinder.BindProp(BeachActivityController.ENERGY_COUNT_PROP_KEY, OnShovelsChanged);
        ModelBinder.BindProp(BeachActivityController.ENERGY_RECOVER_SEC_PROP_KEY, OnShovelsChanged);
        Subscriptions.Of(this).On(BrumeEnvController.BeforeEnterMapAnimEvent, GiveWayAtHome);
        UpdateView();
    }

    protected override void OnDestroyed()
    {
        ModelBinder.UnbindProp(BeachActivityController.ENERGY_COUNT_PROP_KEY, OnShovelsChanged);
        ModelBinder.UnbindProp(BeachActivityController.ENERGY_RECOVER_SEC_PROP_KEY, OnShovelsChanged);
        base.OnDestroyed();
    }

    private void OnShovelsChanged(object? value) => UpdateView();

    /// <summary>It sees to this itself: a party that ends in a level has nobody left to take the player home.</summary>
    private void GiveWayAtHome()
    {
        if (BeachPartyEvent.IsOnBeach) return;
        if (UserInfo.Current is { } bar && bar.energyPropertyView == this)
        {
            bar._defaultEnergyPropertyView.Object.SetActive(true);
            bar.SetCurrEnergyPropertyView(null);
        }

        Object.Parent!.Destroy();
    }
}
