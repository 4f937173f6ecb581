namespace OrvelCore;

/// <summary>Floats sideways and comes back on the other side.</summary>
public sealed class Drift : Component
{
    /// <summary>Canvas units a second; negative to the left.</summary>
    public float Speed { get; set; }

    /// <summary>How far from the middle it turns up again.</summary>
    public float Reach { get; set; } = 1500;

    protected override void OnUpdate(float delta)
    {
        var place = Object.LocalPosition;
        place.X += Speed * delta;
        if (Math.Abs(place.X) > Reach) place.X = -MathF.CopySign(Reach, place.X);
        Object.LocalPosition = place;
    }
}
