namespace orvel.game;

/// <summary>Opens what the birds have left behind. The player has it already.</summary>
public sealed class BrumeBonusAwardEvent : TimelineItem
{
    public override void Trigger()
    {
        if (MapManager.Current != null && BonusDataManager.Instance.AwardList is [_, ..] awards)
            PopupPanelManager.Current?.ShowOpenGiftView(
                new([.. awards], GiftViewTemplates.BonusGift, "LevelEndBonusReward.description"));
    }
}
