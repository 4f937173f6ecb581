namespace orvel.game;

/// <content>The boxes of the lucky streak.</content>
public sealed partial class PopupPanelManager
{
    /// <param name="source">"0" after the opening, "1" from the side button, "2" from the carriage.</param>
    public void ShowLuckyStreakActivityMainUI(string source) => Show<LuckyStreakActivityMainUI>(source);

    public void ShowLuckyStreakPomptAddFive(LuckyStreakPomptAddFive.QuitSource source) => Show<LuckyStreakPomptAddFive>(source);

    public void HideLuckyStreakPomptAddFive(PopupPanel popup) => Hide<LuckyStreakPomptAddFive>(popup);
}
