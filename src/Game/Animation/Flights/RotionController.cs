namespace orvel.game;

/// <summary>Turns its object, which is drawn pointing up, to face the way it moves.</summary>
public sealed class RotionController : Component
{
    private const float LeastMove = 0.001f;

    private Vector3 _lastPosition;

    public void InitPosition() => _lastPosition = Object.Position;

    protected override void OnCreated() => InitPosition();

    protected override void OnUpdate(float delta)
    {
        var way = Object.Position - _lastPosition;
        if (new Vector2(way.X, way.Y).Length() <= LeastMove) return;
        Object.LocalAngle = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        InitPosition();
    }
}
