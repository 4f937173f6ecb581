namespace Velkit.Actions;

/// <summary>Moves an object along a curve of local places.</summary>
public sealed class VaxoBezierTo(float duration, VaxoBezierConfig config) : VaxoBezierBy(duration, config)
{
    protected override VaxoBezierConfig PointsFrom(Vector3 start) => BezierConfig - start;
}
