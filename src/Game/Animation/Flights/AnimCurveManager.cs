namespace orvel.game;

/// <summary>The shared flights of a scene, each loaded once.</summary>
public sealed class AnimCurveManager : Component
{
    private static readonly string[] Names =
    [
        "ItemFlyCurve1", "ItemFlyCurve2", "CollectionFlyCurve", "CollectionFlyCurve1", "ThrowFlyCurve", "starFlyCurve",
        "Plus5FlyCurve", "GoldFlyCurve", "GoldFlyCurve1", "PopcornFlyCurve", "MusicBalloonFlyCurve", "ChandelierFlyCurve",
        "CandlelabraCurue", "UmbrellaFlyCurve", "TableFlyCurve", "KeyCurve", "DoorFlyCurve", "LampFlyCurve",
        "LawnmowerCollectJellyCurve", "StatueFlyCurve", "TelephoneFlyCurve", "TicketFlyToTrainCurve",
    ];

    private readonly Dictionary<string, AnimCurveTemplate> _animCurves = [];

    /// <summary>The manager of the scene that is open; none in a scene without flights.</summary>
    public static AnimCurveManager? Current => World.Current.TryGetSingle<AnimCurveManager>(out var current) ? current : null;

    /// <summary>The names that every scene with a manager knows.</summary>
    public static IReadOnlyList<string> CurveNames => Names;

    public void RegisterAnimCurveTemplate(string curveName)
    {
        if (AssetUtility.InstantiatePrefab("Popup/" + curveName) is not { } made) return;
        made.SetParent(Object, false);
        if (made.GetComponent<AnimCurveTemplate>() is { } template) _animCurves[curveName] = template;
        else GameDebug.LogError($"Popup/{curveName} is no flight.");
    }

    public bool Knows(string curveName) => _animCurves.ContainsKey(curveName);

    /// <summary>Sends a thing along a flight. Where nobody knows the flight it stays, and its end call never comes.</summary>
    public void CurveFlyTo(AnimCurveInfo info, string curveName)
    {
        if (_animCurves.TryGetValue(curveName, out var template)) template.AddInfo(info);
        else GameDebug.LogError("cantFind " + curveName);
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        foreach (var name in Names) RegisterAnimCurveTemplate(name);
    }

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<AnimCurveManager>();
    }
}
