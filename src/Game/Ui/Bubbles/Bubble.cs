namespace orvel.game;

/// <summary>
/// Base of the bubbles that hang over a thing and follow it. Its object stands at the lower left corner of a frame; the
/// content holds the child "BackgroundImage", which can be kept away from the edges of the screen.
/// </summary>
public abstract class Bubble : Component
{
    private const string BackgroundName = "BackgroundImage";

    // How far the background stays from the edges, in units of the frame.
    private const float LeftMargin = 280;
    private const float RightMargin = 280;
    private const float TopMargin = 150;
    private const float BottomMargin = 100;

    /// <summary>For who speaks at the edge itself.</summary>
    private const float EdgeMargin = 12;

    /// <summary>
    /// The columns of buttons at both sides. A bubble leaves them free where its tail still reaches the speaker.
    /// </summary>
    private const float ButtonMargin = 165;

    /// <summary>Whose head is so far outside is out of sight, and so is what he says.</summary>
    private const float HeadRoom = 24;

    /// <summary>How near to a side of the bubble its tail can be.</summary>
    private const float TailRoom = 64;

    /// <summary>From the point over a head to a bubble beside it.</summary>
    private const float HeadWidth = 96;

    /// <summary>Between two bubbles, which leaves room for a tail.</summary>
    private const float Gap = 30;

    private UiRect _background = null!;
    private Rect _area;
    private Vector2 _backgroundRest;

    /// <summary>No bubble lies over the bar at the top, but one whose speaker is out of sight up there stays with him.</summary>
    private float _ceiling;

    private bool _isActive;
    private bool _isPaused;

    public required SceneObject content { get; set; }

    /// <summary>False destroys it when it is hidden.</summary>
    public bool isCache { get; set; } = true;

    /// <summary>What it hangs over. Without one it hides and is free for another thing.</summary>
    public SceneObject? target { get; set; }

    /// <summary>From the target to the bubble, in units of the frame.</summary>
    public Vector2 offset { get; set; }

    /// <summary>It reaches to the left from the speaker, for who points to the right.</summary>
    public bool IsOnLeft { get; set; }

    /// <summary>A change starts afresh, without delay and without an end.</summary>
    public bool IsActive
    {
        get => _isActive;
        protected set
        {
            if (_isActive == value) return;
            _isActive = value;
            _isPaused = false;
            DelayTime = ShowTime = 0;
            Object.SetActive(value);
            if (!value && !isCache) Object.Destroy();
        }
    }

    /// <summary>Seconds until it appears.</summary>
    protected float DelayTime { get; set; }

    /// <summary>Seconds until it goes; 0 for never.</summary>
    protected float ShowTime { get; set; }

    protected bool UsesPadding { get; set; }

    protected UiRect Background => _background;

    /// <summary>From the middle of the background.</summary>
    protected Vector2 DirectionToTarget =>
        TargetScreenPosition - (Object.GetUiRect().AnchoredPosition + _background.AnchoredPosition + (_background.Size / 2));

    /// <summary>Where the target is seen, in units of the frame from its lower left corner.</summary>
    private Vector2 TargetScreenPosition => Seen(target!.Position);

    /// <summary>What holds the bubbles and fills the screen.</summary>
    private UiRect Frame => Object.Parent!.GetUiRect();

    /// <summary>Takes it from the screen and stops its clocks, or goes on.</summary>
    public void PauseOrResume(bool pause)
    {
        if (_isActive) _isPaused = pause;
    }

    /// <summary>Whether it lies over a place of the world.</summary>
    public bool Hides(Vector3 place) => content.IsActive && _area.Contains(Seen(place));

    public virtual void Stop() => HideAnim();

    protected abstract void ShowAnim();

    protected virtual void HideAnim() => IsActive = false;

    protected override void OnCreated()
    {
        _background = content.Find(BackgroundName)!.GetUiRect();
        _backgroundRest = _background.AnchoredPosition;
        Object.SetActive(false);
    }

    /// <summary>After everything has moved, so that it does not lag behind.</summary>
    protected override void OnLateUpdate(float delta) => Follow(delta);

    /// <summary>Runs its clocks and goes to where the target is.</summary>
    protected void Follow(float delta)
    {
        if (!target.Exists())
        {
            IsActive = false;
            return;
        }

        if (DelayTime > 0 && !_isPaused)
        {
            DelayTime -= delta;
            if (DelayTime <= 0) ShowAnim();
        }

        content.SetActive(!_isPaused && DelayTime <= 0);
        if (!content.ActiveSelf) return;
        UpdateViews();
        if (ShowTime <= 0) return;
        ShowTime -= delta;
        if (ShowTime > 0) return;
        ShowTime = 0;
        HideAnim();
    }

    protected virtual void UpdateViews()
    {
        var place = TargetScreenPosition + offset;
        Object.GetUiRect().AnchoredPosition = place;
        var corner = place + _backgroundRest;
        if (IsOnLeft) corner.X = place.X - _backgroundRest.X - _background.Width;
        var screen = Frame.Size;
        _ceiling = UsesPadding || place.Y < screen.Y ? screen.Y - TopMargin : float.MaxValue;
        var lowered = Math.Max(0, corner.Y - (_ceiling - _background.Height));
        corner.Y -= lowered;
        if (UsesPadding)
        {
            corner.X = Math.Min(corner.X, screen.X - RightMargin - _background.Width);
            corner = Vector2.Max(new(LeftMargin, BottomMargin), corner);
        }
        else
        {
            corner = new(Slide(corner, place.X, screen), corner.Y + (Math.Clamp(place.Y / HeadRoom, -1, 0) * _background.Height));
        }

        var isSeen = place.Y < screen.Y && place.X > 0 && place.X < screen.X;
        if (isSeen) corner = Vector2.Lerp(corner, Beside(place, corner.Y, screen), Math.Min(1, lowered / HeadRoom));
        _area = Dodge(new(corner.X, corner.Y, _background.Size.X, _background.Size.Y));
        var face = new Rect(place.X - (HeadWidth / 2), place.Y - HeadWidth, HeadWidth, HeadWidth - HeadRoom);
        corner = new(_area.X, _area.Y);
        if (isSeen && _area.Cut(face) is { Width: > 0, Height: > 0 }) corner = Beside(place, corner.Y, screen);
        _area = new(corner.X, corner.Y, _area.Width, _area.Height);
        _background.AnchoredPosition = corner - place;
    }

    private Vector2 Seen(Vector3 place) =>
        Camera.Main is { } camera ? camera.WorldToScreen(place) * Frame.Size / World.Screen.Size : Vector2.Zero;

    /// <summary>Where it is seen whole, with its tail at the speaker. Who leaves the screen takes it along.</summary>
    private float Slide(Vector2 corner, float speaker, Vector2 screen)
    {
        var width = _background.Width;
        var right = FreeUntil(screen.X - ButtonMargin, corner.Y);
        var x = Math.Max(ButtonMargin, Math.Min(corner.X, right - width));
        x = Math.Min(corner.X, Math.Max(x, speaker + TailRoom - width));
        x = Math.Max(EdgeMargin, Math.Min(x, screen.X - EdgeMargin - width));
        var outside = Math.Clamp((speaker - Math.Clamp(speaker, 0, screen.X)) / HeadRoom, -1, 1);
        return float.Lerp(x, outside < 0 ? -width - EdgeMargin : screen.X + EdgeMargin, Math.Abs(outside));
    }

    /// <summary>
    /// What the upper edge or another bubble holds down would lie on the speaker's face: it goes to his right, or else to his
    /// left, and below his face where both would end among the buttons.
    /// </summary>
    private Vector2 Beside(Vector2 speaker, float height, Vector2 screen)
    {
        var width = _background.Width;
        var left = UsesPadding ? LeftMargin : ButtonMargin;
        var right = screen.X - (UsesPadding ? RightMargin : ButtonMargin);

        // Rather a little nearer to his face than on its other side.
        var x = Math.Min(speaker.X + HeadWidth, FreeUntil(right, height) - width);
        if (x > speaker.X + (HeadWidth / 2)) return new(x, height);
        if (speaker.X - HeadWidth - width > left) return new(speaker.X - HeadWidth - width, height);
        var below = speaker.Y - HeadWidth - Gap - _background.Height;
        return new(Math.Max(left, Math.Min(speaker.X - (width / 2), FreeUntil(right, below) - width)), below);
    }

    /// <summary>Where a bubble at this height has to end, because something lies over it from there on.</summary>
    private float FreeUntil(float right, float height)
    {
        foreach (var thing in BubbleExtension.Covers)
        {
            if (thing.Exists()
                && thing.Object.IsActive
                && InFrame(thing) is var cover
                && cover.Y < height + _background.Height
                && cover.Top > height)
                right = Math.Min(right, cover.X - EdgeMargin);
        }

        return right;
    }

    private Rect InFrame(UiRect thing)
    {
        var origin = Frame.WorldRect;
        var area = thing.WorldRect;
        var scale = Frame.Width / origin.Width;
        return new((area.X - origin.X) * scale, (area.Y - origin.Y) * scale, area.Width * scale, area.Height * scale);
    }

    /// <summary>
    /// Rises above the bubbles that were made before it. One that is held below the upper edge goes under them.
    /// </summary>
    private Rect Dodge(Rect area)
    {
        foreach (var other in BubbleExtension.All)
        {
            if (other == this) break;
            if (!other.Exists() || !other.content.IsActive || area.Cut(other._area) is not { Width: > 0, Height: > 0 }) continue;
            var above = other._area.Top + Gap;
            area = area with { Y = above + area.Height <= _ceiling ? above : other._area.Y - Gap - area.Height };
        }

        return area;
    }
}
