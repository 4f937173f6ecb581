namespace orvel.game;

/// <summary>Something found on the map, on its way to the side button of its event.</summary>
public abstract class FlyingFind(ActivityType type) : Component
{
    private const float FlySeconds = 1;

    /// <summary>A side button's upper left corner, and from there the place where finds land.</summary>
    private static readonly Vector2 Corner = new(-70, 70), Landing = new(70, -90);

    /// <summary>Something is on its way, and may bring a heart.</summary>
    public static bool IsAnyInTheAir => World.Current.Single<InTheAir>().Total > 0;

    public required SkeletonRenderer skeleton { get; init; }

    protected ActivityEntry? Entry => ActivityEntry.Of(type);

    /// <summary>How many of an event's finds are in the air.</summary>
    protected static int CountOf(ActivityType type) => World.Current.Single<InTheAir>().Counts.GetValueOrDefault(type);

    /// <summary>Puts it where it was found. A frame later the button's row opens, and it starts.</summary>
    protected void SetOut(Vector3 screenPosition, Action start)
    {
        var canvas = BrumeEnvController.Current!.uiRoot.Object;
        Object.SetParent(canvas, false);
        Object.LocalPosition = canvas.WorldToLocal(Camera.Main!.ScreenToWorld(screenPosition.AsVector2())) with { Z = 0 };
        skeleton.Object.SetActive(true);
        StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            yield return null;
            if (Entry is { isPlayingAnim: true } busy) busy.Object.GetComponentInParent<MapButtonEntryGroup>()!.UnFold();
            else Entry?.isPlayingAnim = true;
            start();
        }
    }

    protected void FlyToButton(string curve, Action arrived)
    {
        var from = Object.LocalPosition.AsVector2();
        var to = Entry is { } entry ? Object.Parent!.WorldToLocal(entry.Object.Position).AsVector2() + Corner + Landing : from;
        Object.RunCurve(curve, FlySeconds, to - from, arrived);
    }

    protected override void OnCreated() => Count(1);

    protected override void OnDestroyed() => Count(-1);

    private void Count(int change)
    {
        var air = World.Single<InTheAir>();
        air.Counts[type] = CountOf(type) + change;
        air.Total += change;
    }

    private sealed class InTheAir
    {
        public Dictionary<ActivityType, int> Counts { get; } = [];

        public int Total { get; set; }
    }
}
