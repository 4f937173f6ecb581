/*
 * Copies a template to a fixed place on the map when triggered, lets it grow into view, and fades
 * and destroys it when stopped.
 */
namespace orvel.game;

/// <summary>Lets whoever needs help with a hunt stand on the map until the scene is over.</summary>
public sealed class HuntVisitorEvent : TimelineItem
{
    public const string Place = "HuntPlace";

    public string template { get; set; } = "";

    public SceneObject? Visitor { get; private set; }

    public override void Trigger()
    {
        // Where the map or the place is missing, this returns before a visitor is set, and Stop
        // copes with having none.
        if (MapManager.Current is not { } map || map.FindPlace(Place) is not { } place) return;
        Visitor = AssetUtility.LoadAsset(template)?.Copy(place);
        if (Visitor == null) return;
        Visitor.AddComponent(
            new SortingGroup { Order = HomePlan.Current.OrderAt(map.MapKey, HomePlan.FromWorld(place.Position)) });
        Visitor.LocalScale = new(0, 0, 1);
        Visitor.RunAction(new KKEaseBackOut(new KKScaleTo(0.4f, 1, 1, 1)));
    }

    public override void Stop() => Visitor.OrNull()?.RunActions(new KKSpineFadeOut(0.4f), new KDestroy());
}
