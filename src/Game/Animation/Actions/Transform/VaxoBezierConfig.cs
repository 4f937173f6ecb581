namespace Velkit.Actions;

/// <summary>The points of a cubic curve but for its start, which is where the object stands.</summary>
public record struct VaxoBezierConfig(Vector3 ControlPoint1, Vector3 ControlPoint2, Vector3 EndPosition)
{
    public static VaxoBezierConfig operator -(VaxoBezierConfig points, Vector3 origin) =>
        new(points.ControlPoint1 - origin, points.ControlPoint2 - origin, points.EndPosition - origin);
}
