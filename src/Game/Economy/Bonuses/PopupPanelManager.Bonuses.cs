namespace orvel.game;

/// <content>The daily bonus.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>Draws today's bonus and shows it. A day that has nothing to give opens no box.</summary>
    public void ShowDailyBonus()
    {
        var day = GameManager.Instance.User!.dailybonus.dayIndex;
        if (BrumeDailyBonusConfig.Current.GetAwardAtDay(day) is { } bonus) Show<DailyBonusBox>(bonus);
        else GameDebug.LogError($"There is no daily bonus for day {day}.");
    }

    public void HideDailyBonus(PopupPanel popup, PopupPanelCloseType closeType) => Hide<DailyBonusBox>(popup, closeType);
}
