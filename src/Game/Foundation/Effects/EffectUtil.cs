namespace Velkit.Utils;

/// <summary>
/// Ready-made actions that pop, quiver, breathe and fly. Sizes count from the one that the object has when the action
/// is made.
/// </summary>
public static class EffectUtil
{
    private static readonly (float Seconds, float X, float Y)[] JellyPop =
        [(0.2f, 1.1f, 1.05f), (0.0833f, 0.95f, 0.85f), (0.0833f, 1, 1.05f), (0.125f, 0.95f, 0.95f), (0.167f, 1, 1)];

    private static readonly (float Seconds, float X, float Y)[] Jelly =
        [(0.2f, 1.03f, 1), (0.0833f, 0.97f, 0.87f), (0.0833f, 1, 1.03f), (0.125f, 0.97f, 0.97f), (0.167f, 1, 1)];

    private static readonly (float Seconds, float X, float Y)[] Notice =
    [
        (11 / 30f, 1.04495f, 0.951637f), (11 / 30f, 1, 1), (0.4f, 1.04495f, 0.951637f), (11 / 30f, 1, 1),
        (0.2f, 1.09101f, 0.883929f), (7 / 30f, 0.889012f, 1.089286f), (5 / 30f, 1.176471f, 0.799851f),
        (5 / 30f, 0.921199f, 1.072173f), (0.2f, 1.044395f, 0.935268f), (4 / 30f, 1, 1),
    ];

    /// <summary>Grows from nothing like jelly. The object vanishes at once.</summary>
    public static KKFiniteTimeAction CreateJellyPopAction(SceneObject target, float delay, KKFiniteTimeAction? endAction = null)
    {
        var action = Join(delay, Scales(target, JellyPop), endAction);
        target.LocalScale = Vector3.Zero;
        return action;
    }

    /// <summary>Quivers like jelly.</summary>
    public static KKFiniteTimeAction CreateJellyAction(
        SceneObject target, float delay, float timeScale = 1, KKFiniteTimeAction? endAction = null) =>
        Join(delay, Scales(target, Jelly, timeScale), endAction);

    /// <summary>Grows wide and narrow in turns, for ever.</summary>
    public static KKRepeatForever CreateBreatheEffect(SceneObject target, float scale1, float scale2, float duration)
    {
        var size = target.LocalScale;
        return new(
            new KKScaleTo(duration, size.X * scale1, size.Y * scale2, size.Z),
            new KKScaleTo(duration, size.X * scale2, size.Y * scale1, size.Z));
    }

    /// <summary>Collapses until nothing is left of it.</summary>
    public static KKFiniteTimeAction CreateJellyPopOutAction(float delay) => Join(delay, [new KKScaleTo(0.1f, 0.1f, 0, 0)]);

    public static KKFiniteTimeAction CreateJellySlowPopOutAction(float delay) => Join(delay, [new KKScaleTo(0.3f, 0.1f, 0, 0)]);

    /// <summary>Wobbles for attention, for ever.</summary>
    public static KKRepeatForever CreateNoticeAction(SceneObject target) => new(Scales(target, Notice));

    /// <summary>Shakes its head: what was clicked can't be used now.</summary>
    public static void Refuse(SceneObject target, bool isHeard = true)
    {
        ReadOnlySpan<float> angles = [9, -9, 6, -6, 0];
        target.StopAllActions();
        target.RunActions([.. angles.ToArray().Select(angle => new KKRotateTo(0.06f, 0, 0, angle))]);
        if (isHeard) SoundManager.Instance?.SwapFail();
    }

    /// <summary>A flight between two places of the world that bends to the left or the right by chance.</summary>
    /// <param name="targetTF">What the flying object hangs in.</param>
    /// <param name="start">Where it is.</param>
    /// <param name="end">Where it lands.</param>
    /// <param name="showTime">Seconds on the way.</param>
    /// <param name="config">Where the first control point may lie.</param>
    /// <param name="config2">Where the second one may lie; on the first unless given.</param>
    public static VaxoBezierTo CreateBesizeAction(
        SceneObject targetTF, Vector3 start, Vector3 end, float showTime,
        BesizeControlConfig config, BesizeControlConfig? config2 = null)
    {
        var left = KKRandom.GetRandomInt(1, 2) == 2;
        var first = BesizeControlPos(config, left, start, end);
        var second = config2 is { } other ? BesizeControlPos(other, left, start, end) : first;
        return new(showTime, new(Local(first), Local(second), Local(end)));

        Vector3 Local(Vector3 place) => targetTF.WorldToLocal(place) with { Z = 0 };
    }

    /// <summary>A control point within the limits, on one side of the straight way.</summary>
    public static Vector3 BesizeControlPos(BesizeControlConfig config, bool left, Vector3 start, Vector3 end)
    {
        var chance = World.Current.Chance;
        var way = (end - start) with { Z = 0 };
        var turn = chance.Int(config.MinAngle, config.MaxAngle);
        var heading = (int)float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + (left ? turn : -turn);
        var distance = way.Length() * Math.Clamp(chance.Float(config.MinDistRatio, config.MaxDistRatio), -1, 1);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
        return new(start.X + (distance * cos), start.Y + (distance * sin), 0);
    }

    private static KKFiniteTimeAction[] Scales(SceneObject target, (float Seconds, float X, float Y)[] steps, float timeScale = 1)
    {
        var size = target.LocalScale;
        return [.. steps.Select(step => new KKScaleTo(step.Seconds * timeScale, step.X * size.X, step.Y * size.Y, 1))];
    }

    private static KKSequence Join(float delay, KKFiniteTimeAction[] steps, KKFiniteTimeAction? endAction = null) =>
        new([new KDelayTime(delay), .. steps, .. endAction == null ? Array.Empty<KKFiniteTimeAction>() : [endAction]]);
}
