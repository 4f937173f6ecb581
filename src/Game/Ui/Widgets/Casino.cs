namespace orvel.game;

/// <summary>A moving picture over the whole screen, or a large still one to look at closely, until it is tapped.</summary>
public sealed class Casino : ContentUIBase<Casino>
{
    /// <summary>Degrees by which it lies askew, as if somebody held it out.</summary>
    private const float Tilt = -2;

    private const float GrowSeconds = 0.25f;

    /// <summary>How much of the window a still picture takes at most.</summary>
    private static readonly Vector2 Room = new(0.9f, 0.7f);

    private SceneObject? _spine;

    public required SceneObject clickTarget { get; init; }

    public void Show(string picture)
    {
        if (IsShow) return;
        base.Show();
        var image = content.AddImage("Picture", AssetStore.Current.Sprite(picture));
        _spine = image.Object;
        _spine.LocalAngle = Tilt;

        // Moving pictures grow with a narrow window. A still one is to be seen whole.
        var room = Object.UiRect!.Size * Room / image.Rect.Size;
        var size = Math.Min(room.X, room.Y) / Object.LocalScale.X;
        _spine.LocalScale = new(0.4f * size, 0.4f * size, 1);
        _spine.RunAction(new KKScaleTo(GrowSeconds, size, size, 1));
    }

    public override void Show()
    {
        if (IsShow) return;
        base.Show();
        _spine = AssetUtility.InstantiatePrefab("CasinoSpine");
        if (_spine == null) return;
        _spine.SetParent(content, false);
        _spine.LocalPosition = Vector3.Zero;
        _spine.LocalScale = Vector3.One;
        _spine.LocalAngle = 0;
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
