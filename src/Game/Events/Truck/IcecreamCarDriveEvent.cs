namespace orvel.game;

/// <summary>The truck rolls up to its place, or away from it.</summary>
public sealed class IcecreamCarDriveEvent : TimelineItem
{
    private static readonly Vector3 Road = Ground.At(0, -3.5f);

    private Vector3 _parked;

    public bool away { get; set; }

    private static SkeletonRenderer? Truck => IcecreamCar.instance?.spine;

    public override void Initialize()
    {
        _parked = Truck?.Object.LocalPosition ?? default;
        UpdateTime(0);
    }

    public override void Trigger()
    {
    }

    public override void UpdateTime(float time)
    {
        var gone = MathF.Pow(away ? time / Duration : 1 - (time / Duration), 2);
        Truck?.Object.LocalPosition = _parked + (Road * (away ? gone : -gone));
        Truck?.Tint = Color.White.WithAlpha(Math.Clamp(3 * (1 - gone), 0, 1));
    }

    public override void EndSpan() => UpdateTime(Duration);

    public override void Stop() => UpdateTime(Duration);
}
