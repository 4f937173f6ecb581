namespace orvel.game;

/// <summary>In a scene: a vehicle drives up to its place from outside the picture, or on until it has left it.</summary>
public abstract class VehicleDrivesEvent : TimelineItem
{
    /// <summary>Metres from its place at which even a very wide window shows nothing of it.</summary>
    private const float OutOfSight = 14;

    public bool away { get; set; }

    /// <summary>Degrees by which its way turns off, where water or a wall lies ahead.</summary>
    public float turn { get; set; }

    protected abstract Vehicle? Vehicle { get; }

    public override void Initialize() => UpdateTime(0);

    public override void Trigger()
    {
    }

    public override void UpdateTime(float time)
    {
        var share = away ? time / Duration : 1 - (time / Duration);
        Vehicle?.DriveTo((away ? OutOfSight : -OutOfSight) * share * share, turn);
    }

    public override void EndSpan() => Stop();

    /// <summary>One that has left goes far away, since the camera may still come by where it was last seen.</summary>
    public override void Stop()
    {
        Vehicle?.DriveTo(away ? 100 * OutOfSight : 0, turn);
        Vehicle?.PlayStillAnim();
    }
}
