namespace orvel.game;

/// <summary>Turns its object round the upright axis, 100 degrees a second.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    public Vector3 angle { get; private set; }

    protected override void OnFirstFrame() => angle = Object.Euler;

    protected override void OnUpdate(float delta)
    {
        angle += new Vector3(0, DegreesPerSecond * delta, 0);
        Object.Euler = angle;
    }
}
