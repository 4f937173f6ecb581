/*
 * Shows and hides ObstaclesIntroducePanel through the manager's generic Show and Hide, handing on
 * the video name and failure callback.
 */
namespace orvel.game;

/// <content>The box that introduces a new piece.</content>
public sealed partial class PopupPanelManager
{
    public void ShowObstaclesIntroducePanel(string videoName, Action? onLoadFailed = null) =>
        Show<ObstaclesIntroducePanel>(videoName, onLoadFailed: onLoadFailed);

    public void HideObstaclesIntroducePanel(PopupPanel popup) => Hide<ObstaclesIntroducePanel>(popup);
}
