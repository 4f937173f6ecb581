namespace orvel.game;

/// <content>The boxes of the beach party.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>Of the beach itself, it waits for no more than it shows: the three castles.</summary>
    public void ShowBeachActivityMainUI()
    {
        var info = CreateDefaultPopupPanelAnimInfo<BeachActivityMainUI>();
        info.Art = Enumerable.Range(0, BeachActivityController.PERIOD_AMOUNT)
            .Select(static period => BeachParts.Castle(period).Name);
        ShowBox(info);
    }

    public void ShowBeachActivityIntroUI() => Show<BeachActivityIntroUI>();

    public void ShowBeachActivityStatusUI() => Show<BeachActivityStatusUI>();

    public void ShowBeachActivityBuyEnergyUI() => Show<BeachActivityBuyEnergyUI>();

    /// <param name="quitLevelFail">True where the moves have run out, false where the player leaves of his own accord.</param>
    public void ShowSummerPromptQuitLevel(bool quitLevelFail) => Show<SummerPromptQuitLevel>(quitLevelFail);

    public void HideSummerPromptQuitLevel(PopupPanel popup) => Hide<SummerPromptQuitLevel>(popup);
}
