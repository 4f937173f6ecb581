namespace orvel.game;

/// <summary>How fast pieces fall, in cells and seconds. Long cascades raise it.</summary>
public sealed class ElemMoveSpeedController
{
    private float scale = 1;

    public float InitialVelocity => GameConfig.MOVE_SPEED * scale;

    public float MaxVelocity => GameConfig.MOVE_SPEED_MAX * scale;

    public float Acceleration => GameConfig.MOVE_ACCELERATION * scale;

    public void UpdateSpeed(float newScale) => scale = newScale;

    public void Reset() => scale = 1;
}
