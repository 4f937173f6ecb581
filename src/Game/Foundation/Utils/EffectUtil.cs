namespace Velkit.Utils;

/// <summary>Ready-made actions that pop, quiver and breathe. Sizes count from the one that the object has when the action is made.</summary>
public static class EffectUtil
{
    private static readonly (float Seconds, float X, float Y)[] JellyPop =
        [(0.2f, 1.1f, 1.05f), (0.0833f, 0.95f, 0.85f), (0.0833f, 1, 1.05f), (0.125f, 0.95f, 0.95f), (0.167f, 1, 1)];

    private static readonly (float Seconds, float X, float Y)[] Jelly =
        [(0.2f, 1.03f, 1), (0.0833f, 0.97f, 0.87f), (0.0833f, 1, 1.03f), (0.125f, 0.97f, 0.97f), (0.167f, 1, 1)];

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

    /// <summary>Grows wide and narrow in turns, for ever.</summary>
    public static KKRepeatForever CreateBreatheEffect(SceneObject target, float scale1, float scale2, float duration)
    {
        var size = target.LocalScale;
        return new(
            new KKScaleTo(duration, size.X * scale1, size.Y * scale2, size.Z),
            new KKScaleTo(duration, size.X * scale2, size.Y * scale1, size.Z));
    }

    private static KKFiniteTimeAction[] Scales(SceneObject target, (float Seconds, float X, float Y)[] steps, float timeScale = 1)
    {
        var size = target.LocalScale;
        return [.. steps.Select(step => new KKScaleTo(step.Seconds * timeScale, step.X * size.X, step.Y * size.Y, 1))];
    }

    private static KKSequence Join(float delay, KKFiniteTimeAction[] steps, KKFiniteTimeAction? endAction = null) =>
        new([new KDelayTime(delay), .. steps, .. endAction == null ? Array.Empty<KKFiniteTimeAction>() : [endAction]]);
}
