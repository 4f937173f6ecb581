/*
 * Looks each frame for a single touch that has just begun, and sends the trail object there along
 * a curve bent to a random side. OnUpdate then turns the object by the way it went since the last
 * frame.
 */
namespace orvel.game;

/// <summary>Flies a thing with a trail to where one clicks, nose first.</summary>
public sealed class TrailTest : Component
{
    private Vector3 _last;

    public required SceneObject trail { get; init; }

    public required SceneObject controllerPoint { get; init; }

    protected override void OnUpdate(float delta)
    {
        if (World.Input.Touches is [{ Phase: TouchPhase.Began } touch]) FlyTo(Camera.Main!.ScreenToWorld(touch.Position));
        // A resting thing keeps its angle, as a way of zero would turn it to 0 degrees.
        if (trail.LocalPosition != _last) trail.LocalAngle = AngleOf(trail.LocalPosition - _last);
        _last = trail.LocalPosition;
    }

    private static float AngleOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));

    private void FlyTo(Vector3 end)
    {
        var start = trail.LocalPosition;
        var offset = World.Chance.Int(30, 100) * (World.Chance.Int(0, 2) == 0 ? 1 : -1);
        var direction = AngleOf(end - start);
        Log.Info($"angle:   {offset},  posAngle:  {direction}");
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(offset + (int)direction));
        // From (0, 0) to (4, 0), with offset 60 and chance 0.5, this is about (1, 1.73).
        var control =
            controllerPoint.LocalPosition =
                start + (new Vector3(cos, sin, 0) * World.Chance.Float(0.3f, 1) * Vector3.Distance(start, end));
        trail.StopAllActions();
        trail.RunAction(new VaxoBezierTo(0.6f, new(control, control, end)));
    }
}
