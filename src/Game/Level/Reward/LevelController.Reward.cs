namespace orvel.game;

/// <content>The reward of a level that was started from the home.</content>
public sealed partial class LevelController
{
    public RewardPanelController RewardPanelCtrl => field ??= new(this);

    /// <summary>Keeps the won star out of its counter until it has flown there.</summary>
    public PropertyViewDelayInfo<int>? StartDelayInfo { get; private set; }

    /// <summary>The same for the won coins.</summary>
    public PropertyViewDelayInfo<int>? GoldDelayInfo { get; private set; }

    internal void ShowRewardPanels(int coins)
    {
        var counters = UserInfo.Current;
        StartDelayInfo = Game.CurrLevelStatus?.IsMainLevel() == true
            ? counters?.starPropertyView.AddDelayInfo(float.MaxValue, 1, true)
            : null;
        GoldDelayInfo = counters?.goldPropertyView.AddDelayInfo(float.MaxValue, coins, true);
        RewardPanelCtrl.StartShowRewardPanel();
    }

    /// <summary>Whatever has not flown to its counter is shown there now.</summary>
    internal void ReleaseHeldRewards()
    {
        if (StartDelayInfo != null) UserInfo.Current?.starPropertyView.RemoveDelayInfo(StartDelayInfo);
        if (GoldDelayInfo != null) UserInfo.Current?.goldPropertyView.RemoveDelayInfo(GoldDelayInfo);
        StartDelayInfo = GoldDelayInfo = null;
    }
}
