namespace orvel.game;

/// <summary>A moving picture over the whole screen, or a large still one to look at closely, until it is tapped.</summary>
public sealed class Casino : ContentUIBase<Casino>
{
    /// <summary>Degrees by which it lies askew, as if somebody held it out.</summary>
    private const float Tilt = -2;

    private const float GrowSeconds = 0.25f;

    /// <summary>The share of the window that a still picture may take.</summary>
    private const float MostOfTheWindow = 0.88f;

    private SceneObject? _spine;

    public required SceneObject clickTarget { get; init; }

    public void Show(string picture)
    {
        if (IsShow) return;
        base.Show();
        _spine = content.AddImage("Picture", AssetStore.Current.Sprite(picture)).Object;
        _spine.LocalAngle = Tilt;

        // The moving picture fills the screen, and the panel grows for it. A still one is seen whole in every window.
        var room = Object.GetUiRect().Size * MostOfTheWindow / _spine.GetUiRect().Size;
        var scale = Math.Min(1, Math.Min(room.X, room.Y)) / Object.LocalScale.X;
        _spine.LocalScale = new(0.4f * scale, 0.4f * scale, 1);
        _spine.RunAction(new KKScaleTo(GrowSeconds, scale, scale, 1));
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
