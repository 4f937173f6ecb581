namespace orvel.game;

/// <summary>While the hunt is on, the hare waits outside, and the eggs that were found today lie before him.</summary>
public sealed class WaitingHare : Component
{
    private const float LandsAfter = 0.65f, WaveSeconds = 0.12f;

    /// <summary>So many eggs lie there; none of them is set up before the first frame.</summary>
    private int _shown = -1;

    private int _next;

    public required SkeletonRenderer hare { get; init; }

    public required SkeletonRenderer[] eggs { get; init; }

    public required SceneObject speakPoint { get; init; }

    /// <summary>The keys of what he has to say for himself.</summary>
    public required string[] excuses { get; init; }

    /// <summary>In scenes somebody else may need his place.</summary>
    private static bool IsSeen => EasterDayActivityController.Current?.GetIsCanShowMapEntry() == true
        && BrumeEnvController.Current?.Status == BrumeEnvStatus.Normal && !CutsceneManager.IsBlocking;

    /// <summary>The found eggs open one after the other to see what that was.</summary>
    public void Hop()
    {
        hare.Play("strike");
        hare.Queue("still", true);
        speakPoint.Bubble<SpeechBubble>()?.Speak(0, excuses[_next++ % excuses.Length], true, false);
        foreach (var (i, egg) in eggs.Index()) After(LandsAfter + (i * WaveSeconds), () => EggTemplates.Peek(egg));
    }

    protected override void OnCreated()
    {
        if (MapManager.Current is not { } map || map.FindPlace(HuntVisitorEvent.Place) is not { } place) return;
        Object.Position = place.Position;
        Object.GetComponent<SortingGroup>()!.Order = HomePlan.Current.OrderAt(map.MapKey, HomePlan.FromWorld(place.Position));
    }

    protected override void OnUpdate(float delta)
    {
        if (hare.Object.ActiveSelf && !IsSeen) speakPoint.StopBubbles();
        hare.Object.SetActive(IsSeen);
        var count = hare.Object.ActiveSelf ? MapEggManager.instance?.FoundCount ?? 0 : 0;
        if (count == _shown) return;
        _shown = count;
        var found = MapEggManager.instance?.CurrentEggPoints.Where(egg => !egg.Value).Take(count).ToList() ?? [];
        foreach (var (i, egg) in eggs.Index())
        {
            egg.Object.SetActive(i < found.Count);
            if (i < found.Count) egg.Skin = MapEggManager.SkinOf(found[i].Key);
        }
    }
}
