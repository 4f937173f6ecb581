namespace Velkit.Utils;

/// <summary>Ready-made actions: pops, breathing, wobbling and curved flights. Sizes count from the one that the object has when the action is made.</summary>
public static class EffectUtil
{
    private static readonly (float Seconds, float X, float Y)[] JellyPop =
        [(0.2f, 1.1f, 1.05f), (0.0833f, 0.95f, 0.85f), (0.0833f, 1, 1.05f), (0.125f, 0.95f, 0.95f), (0.167f, 1, 1)];

    private static readonly (float Seconds, float X, float Y)[] Jelly =
        [(0.2f, 1.03f, 1), (0.0833f, 0.97f, 0.87f), (0.0833f, 1, 1.03f), (0.125f, 0.97f, 0.97f), (0.167f, 1, 1)];

    private static readonly (float Seconds, float X, float Y)[] Notice =
    [
        (0.36666667f, 1.0449501f, 0.95163697f), (0.36666667f, 1, 1), (0.4f, 1.0449501f, 0.95163697f), (0.36666667f, 1, 1),
        (0.2f, 1.0910101f, 0.88392866f), (0.23333333f, 0.8890122f, 1.0892857f), (0.16666667f, 1.1764706f, 0.79985124f),
        (0.16666667f, 0.92119867f, 1.0721728f), (0.2f, 1.0443951f, 0.93526787f), (0.13333334f, 1, 1),
    ];

    /// <summary>Grows from nothing like jelly. The object vanishes at once.</summary>
    public static KKFiniteTimeAction CreateJellyPopAction(SceneObject target, float delay, KKFiniteTimeAction? endAction = null)
    {
        var action = Join(delay, Scales(target, JellyPop), endAction);
        target.LocalScale = Vector3.Zero;
        return action;
    }

    /// <summary>Quivers like jelly.</summary>
    public static KKFiniteTimeAction CreateJellyAction(SceneObject target, float delay, float timeScale = 1, KKFiniteTimeAction? endAction = null) =>
        Join(delay, Scales(target, Jelly, timeScale), endAction);

    /// <summary>Shrinks to nothing.</summary>
    public static KKFiniteTimeAction CreateJellyPopOutAction(float delay) => Join(delay, [new KKScaleTo(0.1f, 0.1f, 0, 0)]);

    public static KKFiniteTimeAction CreateJellySlowPopOutAction(float delay) => Join(delay, [new KKScaleTo(0.3f, 0.1f, 0, 0)]);

    /// <summary>Grows wide and narrow in turns, for ever.</summary>
    public static KKRepeatForever CreateBreatheEffect(SceneObject target, float scale1, float scale2, float duration)
    {
        var size = target.LocalScale;
        return new(
            new KKScaleTo(duration, size.X * scale1, size.Y * scale2, size.Z),
            new KKScaleTo(duration, size.X * scale2, size.Y * scale1, size.Z));
    }

    /// <summary>Wobbles for attention, for ever.</summary>
    public static KKRepeatForever CreateNoticeAction(SceneObject target) => new(Scales(target, Notice));

    /// <summary>A flight to a place in the world, bent to a side by chance. The space is that in which the object moves.</summary>
    public static VaxoBezierTo CreateBesizeAction(SceneObject targetTF, Vector3 start, Vector3 end, float showTime, BesizeControlConfig config) =>
        Fly(targetTF, start, end, showTime, config, null);

    /// <summary>The same with limits for each of the two points that bend it.</summary>
    public static VaxoBezierTo CreateBesizeAction(
        SceneObject targetTF, Vector3 start, Vector3 end, float showTime, BesizeControlConfig config, BesizeControlConfig config2) =>
        Fly(targetTF, start, end, showTime, config, config2);

    /// <summary>A point beside the way from the start to the end.</summary>
    public static Vector3 BesizeControlPos(BesizeControlConfig config, bool left, Vector3 start, Vector3 end)
    {
        var chance = World.Current.Chance;
        var turn = chance.Int(config.MinAngle, config.MaxAngle);
        var way = new Vector2(end.X - start.X, end.Y - start.Y);
        var direction = (int)(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        var share = chance.Float(config.MinDistRatio, config.MaxDistRatio);
        var distance = way.Length() * Math.Min(Math.Abs(share), 1) * (share < 0 ? -1 : 1);
        var (sin, cos) = MathF.SinCos((left ? direction + turn : direction - turn) * MathF.PI / 180);
        return new(start.X + (distance * cos), start.Y + (distance * sin), 0);
    }

    private static VaxoBezierTo Fly(SceneObject space, Vector3 start, Vector3 end, float seconds, BesizeControlConfig config, BesizeControlConfig? config2)
    {
        var left = KKRandom.GetRandomInt(1, 2) == 2;
        var first = BesizeControlPos(config, left, start, end);
        var second = config2 is { } other ? BesizeControlPos(other, left, start, end) : first;
        Vector3 Local(Vector3 point) => space.WorldToLocal(point) with { Z = 0 };
        return new(seconds, new(Local(first), Local(second), Local(end)));
    }

    private static KKFiniteTimeAction[] Scales(SceneObject target, (float Seconds, float X, float Y)[] steps, float timeScale = 1)
    {
        var size = target.LocalScale;
        return [.. steps.Select(step => new KKScaleTo(step.Seconds * timeScale, step.X * size.X, step.Y * size.Y, 1))];
    }

    private static KKSequence Join(float delay, KKFiniteTimeAction[] steps, KKFiniteTimeAction? endAction = null) =>
        new([new KDelayTime(delay), .. steps, .. endAction == null ? Array.Empty<KKFiniteTimeAction>() : [endAction]]);
}
