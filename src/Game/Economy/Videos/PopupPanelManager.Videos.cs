/*
 * Opens and closes the two boxes by their type; the Hide methods take the popup, so that a box can
 * pass itself.
 */
namespace orvel.game;

/// <content>What follows a rewarded video.</content>
public sealed partial class PopupPanelManager
{
    public void ShowNoVideoAdsBox() => Show<AlertNoAds>();

    public void HideNoVideoAdsBox(PopupPanel popup) => Hide<AlertNoAds>(popup);

    public void ShowVideoAdsRewardBox() => Show<VideoAdsRewardBox>();

    public void HideVideoAdsRewardBox(PopupPanel popup) => Hide<VideoAdsRewardBox>(popup);
}
