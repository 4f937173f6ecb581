/*
 * Opens the AchievementBox popup, for which LocalAchievements.Show asks, and hides it again.
 */
namespace orvel.game;

/// <content>Achievements.</content>
public sealed partial class PopupPanelManager
{
    public void ShowAchievementBox() => Show<AchievementBox>();

    public void HideAchievementBox(PopupPanel popup) => Hide<AchievementBox>(popup);
}
