namespace orvel.game;

/// <summary>Sends the birds of the bonus levels south.</summary>
public sealed class BrumeBirdFlyEvent : TimelineItem
{
    public override void Trigger()
    {
        if (MapManager.Current?.bonusLevelMapAnimalArea is not { } area) return;
        area.PauseOrResume(false);
        area.BirdsFlyToSouth(MapAnimalGenerateSource.BonusLevel);
    }
}
