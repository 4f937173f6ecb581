namespace Velkit.Actions;

/// <summary>A run round a centre. It paces itself by the frames, so eases don't bend it.</summary>
public abstract class RoundState(KKFiniteTimeAction action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    private float _elapsed;

    public override void Update(float time)
    {
        if (!Target.Exists()) return;
        Place(Target, _elapsed / Duration);
        _elapsed += Target.World.Clock.Delta;
    }

    protected static Vector3 PointAt(Vector3 center, float angle, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new((cos * radius) + center.X, (sin * radius) + center.Y, 0);
    }

    protected abstract void Place(SceneObject target, float share);
}
