namespace Velkit.Effects;

/// <summary>
/// A beam of particles, drawn pointing up, that grows to its full length and may keep its aim on a moving target.
/// </summary>
public sealed class LaserRay : Component
{
    /// <summary>How many times as long as drawn the beam is for each unit of its way.</summary>
    private const float LengthPerUnit = 1.12f / 0.6f;

    private ParticleSystem? _render;
    private SceneObject? _target;
    private float _showTime, _passTime, _distance;

    /// <summary>1 when it has its full length; it counts on after that.</summary>
    public float Progress
    {
        get => _showTime > 0 ? _passTime / _showTime : 1;
        set => _passTime = _showTime * value;
    }

    /// <summary>Shoots the particles of any object from a place below a parent. The end counts from the start.</summary>
    public static SceneObject CreateRender(
        SceneObject parent, Vector3 startPos, Vector3 endPos, float showTime, SceneObject thing, SceneObject? target = null)
    {
        thing.SetParent(parent, false);
        thing.LocalPosition = startPos;
        var ray = thing.GetComponent<LaserRay>() ?? thing.AddComponent<LaserRay>();
        ray.RunTo(thing.GetComponentInChildren<ParticleSystem>(), showTime, ray.Aim(endPos));
        if (target != null) ray.setTarget(target);
        return thing;
    }

    public void RunTo(ParticleSystem? render, float showTime, float distance)
    {
        _render = render;
        _showTime = showTime;
        _distance = distance;
        _passTime = 0;
        render?.Length = 0;
    }

    public void setTarget(SceneObject? target) => _target = target;

    protected override void OnUpdate(float delta)
    {
        if (!_render.Exists()) return;
        if (_target.Exists()) _distance = Aim(Object.Parent?.WorldToLocal(_target.Position) ?? _target.Position);
        _passTime += delta;
        _render.Length = Math.Min(Progress, 1) * _distance;
    }

    /// <summary>Turns the beam that way and gives its full length.</summary>
    private float Aim(Vector3 way)
    {
        Object.LocalAngle = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        return new Vector2(way.X, way.Y).Length() * LengthPerUnit;
    }
}
