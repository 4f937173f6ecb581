namespace orvel.game;

/// <summary>A moving picture over the whole screen, or a large still one to look at closely, until it is tapped.</summary>
public sealed class Casino : ContentUIBase<Casino>
{
    /// <summary>Degrees by which it lies askew, as if somebody held it out.</summary>
    private const float Tilt = -2;

    private const float GrowSeconds = 0.25f;

    /// <summary>It may be looked at before the arrow says that a click goes on.</summary>
    private const float ArrowDelay = 1;

    /// <summary>The arrow hangs so far below the picture, or stands above the window's edge.</summary>
    private const float BelowPicture = 56, AboveEdge = 90;

    /// <summary>As a multiple of its size in the bubbles of a talk.</summary>
    private const float ArrowSize = 2.2f;

    /// <summary>How much of the window a still picture takes at most.</summary>
    private static readonly Vector2 Room = new(0.9f, 0.7f);

    private SceneObject? _spine;

    public required SceneObject clickTarget { get; init; }

    public SkeletonRenderer? Arrow { get; init; }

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
        ShowArrow(image.Rect.Size * size);
    }

    public override void Show()
    {
        if (IsShow) return;
        base.Show();
        ShowArrow(Object.UiRect!.Size / Object.LocalScale.X);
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
        StopRoutines();
        Arrow?.Object.SetActive(false);
        base.Hide();
    }

    /// <summary>The back key closes it, though it holds up the story around it.</summary>
    public bool PutAway()
    {
        var isSeen = IsShow && !UIBoxOverlay.HasBox();
        if (isSeen) Hide();
        return isSeen;
    }

    protected override void OnFirstFrame()
    {
        Hide();
        EventTriggerListener.Get(clickTarget).onUp = _ => Hide();
        Object.LocalScale *= Screen.Design.X / Screen.Design.Y / World.Screen.Aspect;
    }

    protected override void OnUpdate(float delta)
    {
        if (ReadingKeys.ArePressed) PutAway();
    }

    private void ShowArrow(Vector2 picture)
    {
        if (Arrow is not { } arrow) return;

        // Moving pictures grow with a narrow window, and all in here with them.
        var unit = 1 / Object.LocalScale.X;
        var lowest = (AboveEdge - (Object.UiRect!.Size.Y / 2)) * unit;
        arrow.Object.LocalScale = new(ArrowSize * unit, ArrowSize * unit, 1);
        arrow.Object.LocalPosition = new(0, Math.Max((picture.Y / -2) - (BelowPicture * unit), lowest), 0);
        After(ArrowDelay, () =>
        {
            arrow.Object.SiblingIndex = int.MaxValue;
            arrow.Object.SetActive(true);
            arrow.Play("show");
            arrow.Queue("idle", true);
        });
    }
}
