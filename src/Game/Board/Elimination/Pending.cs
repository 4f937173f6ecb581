/*
 * Takes calls for flights, effects and a log entry without acting on them: the void methods only
 * discard their arguments, and the two that promise a scene object return null, so callers must
 * manage without one.
 */
namespace orvel.game;

/// <summary>Looks that the board's views are about to get as operations of their own.</summary>
internal static class Pending
{
    public static void FlyTo(this IElementView view, ElementModel target, float seconds) => _ = (view, target, seconds);

    public static void ShowOriginalCollected(this IElementView view, int targetIndex) => _ = (view, targetIndex);

    public static SceneObject? ShowColorBombCharge(this IBoardEffects effects, SceneObject bomb, BombType partner) => null;

    public static SceneObject? ShowColorLaser(this IBoardEffects effects, SceneObject bomb, Vector2 offset) => null;

    public static void FlyMovesToCounter(this IBoardEffects effects, IElementView? view, int moves) => _ = (effects, view, moves);

    public static void FlyCoinToCounter(this IBoardEffects effects, Vector2 start, float showTime, float flyTime) =>
        _ = (effects, start, showTime, flyTime);

    /// <summary>
    /// C# binds an instance method that fits, such as the one in BoardLog, ahead of this extension.
    /// </summary>
    public static void AddPropUsed(this LevelLog log, PropsType type, int num) => _ = (log, type, num);
}
