namespace Stage;

/// <summary>Somebody on the <see cref="Ground"/> whom a <see cref="FloorTrigger"/> notices. His feet are at his object.</summary>
public sealed class FloorBody : Component
{
    public const float UsualRadius = 0.25f;

    /// <summary>What kind he is, for triggers that care.</summary>
    public string Tag { get; set; } = "";

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = UsualRadius;

    /// <summary>Metres.</summary>
    public float Height { get; set; } = 2;

    internal override void RunningChanged(bool isRunning)
    {
        var bodies = World.Single<Crowd>().Bodies;
        if (isRunning) bodies.Add(this);
        else bodies.Remove(this);
    }
}
