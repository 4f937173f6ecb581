namespace orvel.game;

/// <summary>How fast pieces fall, in cells and seconds. Long cascades raise it.</summary>
public sealed class ElemMoveSpeedController
{
    private float _scale = 1;

    public float InitialVelocity => GameConfig.MOVE_SPEED * _scale;

    public float MaxVelocity => GameConfig.MOVE_SPEED_MAX * _scale;

    public float Acceleration => GameConfig.MOVE_ACCELERATION * _scale;

    public void UpdateSpeed(float newScale) => _scale = newScale;

    public void Reset() => _scale = 1;
}
