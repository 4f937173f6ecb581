/*
 * Shows how many shovels are left and, while there are none, sells a full set for cash. Opening
 * sets the pictures and the price from the party's state, and each frame refreshes the countdown
 * and closes the box when its offer has lapsed. A purchase writes the new count first and only
 * then starts the flight that shows it, during which the counter in the top bar holds some shovels
 * back.
 */
namespace orvel.game;

/// <summary>The shovels that are left; with none, the time until new ones come and their price.</summary>
[Box(Path, PopupPanelType.BeachActivityChanceUI)]
public sealed class BeachActivityBuyEnergyUI() : ActivityBox(BeachPartyEvent.Kind)
{
    public const string Path = BeachPartyEvent.Folder + "BeachParty_BuyShovel";

    private const float BetweenShovels = 0.1f;

    /// <summary>
    /// The second last written to the label, so that the text is built only on a change. -1 matches
    /// no countdown, since OnUpdate lets only 0 and above through.
    /// </summary>
    private int _lastSec = -1;

    public required SceneObject outOfEnergy { get; init; }

    public required SceneObject hasEnergy { get; init; }

    public required SkeletonRenderer[] shovels { get; init; }

    public required Label timeLabel { get; init; }

    public required Label priceLabel { get; init; }

    public required FlyProp flyProp { get; init; }

    private static int Price => BeachActivityConfig.Current.energyPrice;

    public void Buy()
    {
        // Turns away a second tap while the box hides, and a purchase once there are shovels
        // again.
        if (IsHiding() || BeachPartyEvent.State is not { energyLeft: 0 } state) return;
        var user = GameManager.Instance.User!;
        if (user.Cash < Price)
        {
            PopupPanelManager.Current?.ShowDiamondShopBox(new(PaySourceVia.BeachActivityBuyEnergyBox, adKey: "Coins"));
        }
        else
        {
            user.ReduceCash(Price, UseCashSourceType.BeachActivityEnergyBuy);
            state.energyLeft = BeachActivityController.MAX_ENERGY_COUNT;
            // Saved after both halves of the trade, so that this save can't hold the payment
            // without the shovels.
            GameManager.Instance.SaveData();
            StartRoutine(FlyShovels(state.energyLeft));
        }

        Hide();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _lastSec = -1;
        priceLabel.Text = StringUtil.FormatNum(Price);
        if (BeachPartyEvent.State is not { energyLeft: var left }) return;
        outOfEnergy.SetActive(left == 0);
        hasEnergy.SetActive(left > 0);
        // With 2 left, indices 0 and 1 play still_1 and the rest still_0.
        foreach (var (i, shovel) in shovels.Index()) shovel.Play(i < left ? "still_1" : "still_0");
    }

    protected override void OnUpdate(float delta)
    {
        var state = BeachPartyEvent.State;
        if (state is { energyLeft: 0, RecoverSecondsLeft: >= 0 and var seconds } && seconds != _lastSec)
        {
            _lastSec = seconds;
            timeLabel.Text = UserInfo.FormatUnlimitedTime(seconds);
        }

        // New shovels close the box only if it opened as sold out. Opened with some left,
        // hasEnergy is active and it stays.
        if ((state == null || (state.energyLeft != 0 && !hasEnergy.ActiveSelf)) && !IsShowingOrHiding()) Hide();
    }

    private IEnumerator<Wait?> FlyShovels(int count)
    {
        // Those that set out later don't count yet either. The first lands after all have left.
        var counter = UserInfo.Current?.energyPropertyView;
        // For a count of 5, 4 are held back with a delay of 2 * 5 * 0.1 = 1 second, twice the 0.5
        // seconds that the loop takes.
        var later = counter?.AddDelayInfo(2 * count * BetweenShovels, new(count - 1, 0));
        for (var i = 0; i < count; i++)
        {
            flyProp.Object.SetActive(true);
            flyProp.Fly();
            flyProp.Object.SetActive(false);
            yield return Wait.Seconds(BetweenShovels);
        }

        if (later != null) counter.OrNull()?.RemoveDelayInfo(later);
    }
}
