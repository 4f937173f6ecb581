/*
 * Flies one image along a cubic curve and calls back when it lands. Fly fixes the start once;
 * FlyInner then advances the time frame by frame, and Show works out place, size, turn and opacity
 * from that time. The end is read anew at each step, which is how a moving target is still met.
 */
namespace orvel.game;

/// <summary>
/// A star or coin on its curved way from a counter to a card. It finds the card also while that is still sliding to its place.
/// </summary>
public sealed class MapUiTaskFlyStar : Component
{
    private const float FlySeconds = 1.1f;
    private const float ScaleSeconds = 0.6f;
    private const float FadeInSeconds = 0.06f;
    private const float FadeOutSeconds = 0.08f;
    private const float StaySeconds = 0.3f;
    private const float StartScale = 1.9f, EndScale = 1.1f;

    public required SceneObject content { get; init; }

    public required Image image { get; init; }

    public required SceneObject bezierCtlPoint1 { get; init; }

    public required SceneObject bezierCtlPoint2 { get; init; }

    public void Fly(SceneObject counter, SceneObject target, Action over) =>
        StartRoutine(FlyInner(Object.WorldToLocal(counter.Position), target, over));

    protected override void OnEnabled() => content.SetActive(false);

    private IEnumerator<Wait?> FlyInner(Vector3 start, SceneObject target, Action over)
    {
        // Placed before it is made visible, or it could show for a moment where the last flight
        // ended.
        Show(start, target, 0);
        content.SetActive(true);
        for (var time = 0f; time < FlySeconds;)
        {
            yield return null;
            // Capped at FlySeconds, so that the last step has a share of exactly 1 and lies on the
            // target when the callback runs.
            Show(start, target, time = Math.Min(FlySeconds, time + World.Clock.Delta));
        }

        over();
        yield return Wait.Seconds(StaySeconds);
        content.SetActive(false);
    }

    private void Show(Vector3 start, SceneObject target, float time)
    {
        var first = bezierCtlPoint1.LocalPosition;
        var second = bezierCtlPoint2.LocalPosition;
        var end = Object.WorldToLocal(target.Position);
        var share = time / FlySeconds;
        content.LocalPosition =
            new(KKSplineMath.CubicBezier(start.X, first.X, second.X, end.X, share),
                KKSplineMath.CubicBezier(start.Y, first.Y, second.Y, end.Y, share), 0);
        // Shrinks from 1.9 to 1.1 within 0.6 seconds, with 1.5 at half of that, and then keeps its
        // size.
        content.LocalScale = new(new Vector2(float.Lerp(StartScale, EndScale, Math.Min(1, time / ScaleSeconds))), 1);
        image.Object.LocalAngle = share * -360;
        var comes = Math.Min(1, time / FadeInSeconds);
        var goes = Math.Min(1, (FlySeconds - time) / FadeOutSeconds);
        // The lower of the two fades wins: 0.5 at the start, full from 0.06 to 1.02 seconds, 0.3
        // on landing and while it stays.
        image.Tint = Color.White.WithAlpha(Math.Min(float.Lerp(0.5f, 1, comes), float.Lerp(0.3f, 1, goes)));
    }
}
