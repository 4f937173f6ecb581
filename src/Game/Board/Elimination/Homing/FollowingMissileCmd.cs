/*
 * Moves a missile towards a piece each frame, reading the piece's place anew so that it follows a
 * fall. On reaching it, the effect is removed, the arrived callback runs, and then the command is
 * done.
 */
namespace orvel.game;

/// <summary>A missile chases a piece, faster and faster, wherever that falls. The piece ducks when it is near.</summary>
public sealed class FollowingMissileCmd(Vector2 start, ElementModel target, Action arrived) : BaseCommand
{
    /// <summary>
    /// Compared with a squared length: 0.8 means a distance of about 0.89 cells.
    /// </summary>
    private const float Acceleration = 5, NearSquared = 0.8f;

    private Vector2 _place = start;
    private float _speed = 2;
    private bool _isNear;
    private SceneObject? _missile;

    public override string ToString() => "FollowingMissileCmd";

    public override void Start() =>
        _missile = engine.effects.ShowEffectAndDestroy("Effects/Particle/Candlelabra/candlelabra_flying", new(_place, 0));

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _speed += Acceleration * deltaTime;
        var way = (target.isMoving ? target.moveInfo.position : new(target.col, target.row)) - _place;
        // The flag keeps the shrinking to one time; repeated, it would halve the piece again each
        // frame.
        if (!_isNear && way.LengthSquared() < NearSquared)
        {
            _isNear = true;
            engine.currGridView.GetElement(target)?.Object?.RunAction(new KKScaleBy(0.15f, 0.5f));
        }

        // Arrival is when this frame's step covers the rest, which prevents overshooting and keeps
        // a zero vector away from Normalize.
        if (way.Length() > _speed * deltaTime)
        {
            _place += Vector2.Normalize(way) * _speed * deltaTime;
            _missile?.LocalPosition = new(_place, 0);
            // Zero degrees points along positive Y; a way of (1, 0) gives -90.
            _missile?.LocalAngle = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
            return;
        }

        engine.effects.DestroyEffect(_missile);
        arrived();
        Done();
    }
}
