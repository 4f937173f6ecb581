namespace orvel.game;

/// <summary>Brings a button of the side bar in, even during the scene.</summary>
public sealed class SideButtonShow : TimelineItem
{
    public enum BoxType
    {
        Email,
        DailyBonus,
        Download,
    }

    public BoxType boxType { get; set; }

    public override void Trigger()
    {
        if (boxType == BoxType.Email) World.Scenes.FindComponent<BrumeUIMailBoxEntry>(true)?.ForceShow();
        else if (boxType == BoxType.DailyBonus) BrumeUIDailyBonusEntry.Instance?.ForceShow();
    }
}
