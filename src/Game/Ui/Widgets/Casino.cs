namespace orvel.game;

/// <summary>A moving picture over the whole screen, until it is tapped.</summary>
public sealed class Casino : ContentUIBase<Casino>
{
    private SceneObject? _spine;

    public required SceneObject clickTarget { get; init; }

    public override void Show()
    {
        if (IsShow) return;
        base.Show();
        _spine = AssetUtility.InstantiatePrefab("CasinoSpine");
        if (_spine == null) return;
        _spine.SetParent(content, false);
        (_spine.LocalPosition, _spine.LocalScale, _spine.LocalAngle) = (Vector3.Zero, Vector3.One, 0);
        if (_spine.GetComponent<SkeletonRenderer>() is { } picture) picture.Play(picture.FirstAnimation, picture.FirstLoops);
    }

    public override void Hide()
    {
        if (IsShow) _spine?.Destroy();
        base.Hide();
    }

    protected override void OnFirstFrame()
    {
        Hide();
        EventTriggerListener.Get(clickTarget).onUp = _ => Hide();
        Object.LocalScale *= Screen.Design.X / Screen.Design.Y / World.Screen.Aspect;
    }
}
