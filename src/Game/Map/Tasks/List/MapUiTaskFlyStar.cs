namespace orvel.game;

/// <summary>The star or the coin that flies from its counter to the card that it pays for.</summary>
public sealed class MapUiTaskFlyStar : Component
{
    private const float FlySeconds = 1.1f;
    private const float StaySeconds = 0.3f;

    /// <summary>Which counter it starts from.</summary>
    public required SysteItemType propType { get; init; }

    public required Image image { get; init; }

    /// <summary>Where nothing was paid, nothing flies. It finds its card also while that is still sliding.</summary>
    public void Fly(int count, SceneObject target, Action over)
    {
        if (count > 0 && UserInfo.Current?.GetIcon(propType) is { } counter) StartRoutine(FlyInner(counter, target, over));
        else over();
    }

    protected override void OnEnabled() => image.Object.SetActive(false);

    private IEnumerator<Wait?> FlyInner(SceneObject counter, SceneObject target, Action over)
    {
        image.Object.SetActive(true);
        for (var time = 0f; time < FlySeconds; time += World.Clock.Delta)
        {
            var share = KKEaseMath.SineInOut(time / FlySeconds);
            Vector3 start = Object.WorldToLocal(counter.Position), end = Object.WorldToLocal(target.Position);
            var swing = MathF.Sin(share * MathF.PI);
            image.Object.LocalPosition = Vector3.Lerp(start, end, share) + new Vector3(swing * 420, swing * 60, 0);
            (image.Object.LocalScale, image.Object.LocalAngle) = (new(1 + swing, 1 + swing, 1), share * -360);
            yield return null;
        }

        image.Object.SetActive(false);
        over();
        yield return Wait.Seconds(StaySeconds);
    }
}
