namespace orvel.game;

/// <summary>Shows or hides a thing as it looks now.</summary>
public sealed class MapEnvironmentObjectSetCurrSkinActive : TimelineItem
{
    public bool active { get; set; }

    public override void Trigger()
    {
        if (Actor.OrNull()?.GetComponent<MapEnviromentObject>() is { } thing) thing.ShowSkin(thing.CurrentSkinIndex, active);
    }
}
