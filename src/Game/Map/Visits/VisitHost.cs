namespace orvel.game;

/// <summary>Whoever lives in a visited home: he stands in its first room, and greets the player.</summary>
public sealed class VisitHost : Component
{
    public const string Path = "Other/Addon/environment/VisitHost";

    /// <summary>The grown-ups among those who queue at the ice-cream truck.</summary>
    private static readonly string[] _looks = ["4", "5", "3"];

    private static readonly string[] _greetings = ["visit.welcome.0", "visit.welcome.1", "visit.welcome.2"];

    /// <summary>By then the curtain is open.</summary>
    private const float GreetsAfter = 1.2f;

    private int _greeted;

    public required Figure figure { get; init; }

    /// <summary>Bubbles hang here.</summary>
    public required SceneObject headRoot { get; init; }

    /// <summary>Puts him where the heroine would stand, who has left these places to him. None where no place is free.</summary>
    public static VisitHost? MoveIn(MapManager map)
    {
        var middle = map.visitMapCameraViewPoint.TargetView;
        var place = map.GetIdelPoints(MapCharactorObject.Heroine).Where(point => point.IsDue())
            .Select(point => point.places[0].Stance.Place).Where(map.Ways.IsFree)
            .OrderBy(place => Vector3.Distance(HomePlan.ToWorld(place), middle)).Cast<Vector2?>().FirstOrDefault();
        if (place == null || AssetUtility.InstantiatePrefab(Path) is not { } made) return null;
        made.SetParent(map.Object, false);
        var host = made.GetComponent<VisitHost>()!;
        host.Arrive(place.Value, map.User.avataId);
        return host;
    }

    protected override void OnCreated() => EventTriggerListener.Get(Object).onClick += _ => Greet();

    private void Arrive(Vector2 place, int avatar)
    {
        _greeted = avatar / _looks.Length;
        figure.Walker.Place = place;
        figure.Walker.Facing = 180;
        figure.Skeleton.Skin = _looks[avatar % _looks.Length];
        figure.Skeleton.Enabled = false;
        MapArt.BringSoon(this, ArtDelivery.TexturesIn("events/truck/queue"), () => figure.Skeleton.Enabled = true);
        After(GreetsAfter, Greet);
    }

    private void Greet()
    {
        figure.Play("Wave");
        headRoot.Bubble<SpeechBubble>()?.Speak(0, _greetings[_greeted++ % _greetings.Length], true, false);
    }
}
