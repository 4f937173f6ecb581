/*
 * Opens and hides the race's two boxes through the manager's generic Show and Hide; only the main
 * box is told whether it came by itself.
 */
namespace orvel.game;

/// <content>The boxes of the balloon race.</content>
public sealed partial class PopupPanelManager
{
    public void ShowBalloonActivityMainUI(bool isAutoShow) => Show<BalloonActivityMainUI>(isAutoShow);

    public void HideBalloonActivityMainUI(PopupPanel popup) => Hide<BalloonActivityMainUI>(popup);

    public void ShowBalloomPromptAddFive() => Show<BalloonCollectPromptAddFive>();

    public void HideBalloomPromptAddFive(PopupPanel popup) => Hide<BalloonCollectPromptAddFive>(popup);
}
