namespace orvel.game;

/// <summary>
/// Keeps a tutorial's words beside its hand and inside the window. While what it points at is away or under a box, the tutorial
/// steps aside, and it gives up on what does not come back: it never locks the player in.
/// </summary>
public sealed class GuideView : Component
{
    private const float FadeSeconds = 0.25f;
    private const float Margin = 24, HandWidth = 180;
    private const float Patience = 3;

    private float _secondsLost;

    public required Tutorial Tutorial { get; init; }

    public required CanvasGroup Group { get; init; }

    public required SceneObject Hand { get; init; }

    public required UiRect Words { get; init; }

    /// <summary>The words again. They wait until what they are about has slid into its place.</summary>
    public required CanvasGroup Speech { get; init; }

    /// <summary>From the hand to the words, where there is room.</summary>
    public Vector2 Offset { get; init; }

    protected override void OnLateUpdate(float delta)
    {
        var isSeen = Tutorial.ArrowAnchor is { IsActive: true } anchor && !LoadingTips.IsLoading
            && (UIBoxOverlay.Current?.lastUIBoxOverlayInfo is not { } box || anchor.IsBelow(box.Object));
        Group.Alpha = isSeen ? Math.Min(1, Group.Alpha + (delta / FadeSeconds)) : 0;
        Group.CatchesPointer = isSeen || LoadingTips.IsLoading;
        var isComing = Tutorial.ArrowAnchor.OrNull()?.GetComponentInParent<SlidingCard>() is { HasArrived: false };
        Speech.Alpha = isComing ? 0 : Math.Min(1, Speech.Alpha + (delta / FadeSeconds));
        _secondsLost = Group.CatchesPointer
            || UIBoxOverlay.Current?.lastUIBoxOverlayInfo?.GetComponent<PopupPanel>() is { } and not MapUIInfo
            ? 0
            : _secondsLost + delta;
        if (_secondsLost > Patience) Tutorial.Stop();

        var window = Object.GetUiRect().Size;
        var isTall = window.Y * 1.2f > window.X;
        var scale = isTall ? window.X / 1200 : Math.Min(window.X / 1920, window.Y / 1080);
        Words.Object.LocalScale = new(scale, scale, 1);
        Hand.LocalScale = new((window.X / 2) - Hand.LocalPosition.X < HandWidth * scale ? -scale : scale, scale, 1);
        var room = Vector2.Max(default, (window - ((Words.Size + new Vector2(2 * Margin)) * scale)) / 2);
        var hand = new Vector2(Hand.LocalPosition.X, Hand.LocalPosition.Y);
        var place = Vector2.Clamp(hand + (Offset * scale), -room, room);
        if (Tutorial.Target.OrNull()?.UiRect is { } target)
        {
            // A tall window has no room beside the target, but plenty above it.
            if (isTall)
            {
                place.Y = Math.Max(place.Y, ToLocal(new(0, TopOf(target))).Y + (((Words.Size.Y / 2) + Margin) * scale));
            }
            else if (Covers(place, target.WorldRect, scale)) place.X = hand.X - (Offset.X * scale);
        }

        Words.AnchoredPosition = Vector2.Clamp(place, -room, room);
    }

    /// <summary>What is lifted may be higher than the place that it has in its row.</summary>
    private static float TopOf(UiRect target) =>
        target.Object.GetComponentsInChildren<Image>().Select(static image => image.Object.GetUiRect().WorldRect.Top)
            .Append(target.WorldRect.Top).Max();

    private Vector2 ToLocal(Vector2 point)
    {
        var local = Object.WorldToLocal(new(point, 0));
        return new(local.X, local.Y);
    }

    private bool Covers(Vector2 place, Rect target, float scale)
    {
        var corner = ToLocal(new(target.X, target.Y));
        var common = Rect.Around(place, Words.Size * scale).Cut(new(corner.X, corner.Y, target.Width, target.Height));
        return common.Width > 0 && common.Height > 0;
    }
}
