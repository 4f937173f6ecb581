namespace Velkit.Effects;

/// <summary>Carries its object along an arc, and keeps a part of it turned the way that part goes.</summary>
public sealed class Trail : Component
{
    private const float UsualShowTime = 0.6f;

    private Vector3 _lastPos;

    /// <summary>What is turned; without it nothing is.</summary>
    public SceneObject? trail { get; set; }

    public static void CreateRender(SceneObject parent, Vector3 startPos, Vector3 endPos, SceneObject thing) =>
        CreateRender(parent, startPos, endPos, 0, UsualShowTime, default, thing);

    /// <summary>Sends any object on its way below a parent. It is gone when it arrives.</summary>
    public static void CreateRender(
        SceneObject parent, Vector3 startPos, Vector3 endPos, float delayTime, float showTime, TrailConfig config,
        SceneObject thing)
    {
        thing.SetParent(parent, false);
        thing.LocalPosition = startPos;
        (thing.GetComponent<Trail>() ?? thing.AddComponent<Trail>()).RunTo(startPos, endPos, delayTime, showTime, config);
    }

    /// <summary>The arc is always one unit high, whatever the limits say.</summary>
    public void RunTo(Vector3 startPos, Vector3 endPos, float delayTime, float showTime, TrailConfig config)
    {
        StartRoutine(CurveAction(startPos, endPos, Vector3.UnitY, delayTime, showTime));
        Object.Destroy(delayTime + showTime);
    }

    /// <summary>Half way it is furthest from the straight line, by the bending.</summary>
    public IEnumerator<Wait?> CurveAction(
        Vector3 startPosition, Vector3 endPosition, Vector3 bending, float delayTime, float timeToTravel)
    {
        if (delayTime > 0) yield return Wait.Seconds(delayTime);
        var timeStamp = World.Clock.Now;
        while (World.Clock.Now < timeStamp + timeToTravel)
        {
            var share = (float)(World.Clock.Now - timeStamp) / timeToTravel;
            Object.LocalPosition = Vector3.Lerp(startPosition, endPosition, share) + (bending * MathF.Sin(MathF.PI * share));
            yield return null;
        }
    }

    protected override void OnUpdate(float delta)
    {
        if (!trail.Exists()) return;
        var way = trail.LocalPosition - _lastPos;
        if (way != Vector3.Zero) trail.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        _lastPos = trail.LocalPosition;
    }
}
