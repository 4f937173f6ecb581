namespace orvel.game;

/// <summary>
/// Scrolls a picture that is larger than the part of it at which the view comes to rest: its margins can be pulled into
/// sight, and nothing beyond them. It also plays moves one after the other.
/// </summary>
public sealed class ScrollHelper
{
    /// <summary>From canvas units across to world units either side of the middle.</summary>
    private const float HalfInWorld = 0.5f * 0.01f;

    private readonly Queue<KKMoveTo> _autoScrollActions = [];
    private Vector2 _minPos, _maxPos = Vector2.One;
    private Vector2 _maxScroll;
    private bool _isInterruptable;
    private CustomActionState? _autoScrollCurrState;

    public ScrollHelper(ScrollView scrollRect, UiRect contentHolder)
    {
        ScrollRect = scrollRect;
        this.contentHolder = contentHolder;
        scrollRect.Scrolled += OnScrolling;
    }

    public ScrollView ScrollRect { get; }

    public UiRect contentHolder { get; }

    public SceneObject? content { get; private set; }

    /// <summary>The part of the content within which the view rests, measured from the content's upper left corner.</summary>
    public Rect elasticRect
    {
        get;
        set
        {
            field = value;
            UpdateContentPos();
            _minPos = Vector2.Zero;
            _maxPos = Vector2.One;
            contentHolder.Size = IsCollapsed ? Vector2.Zero : value.Size;
            if (!IsCollapsed && content.Exists()) WidenLimits(content.GetUiRect().Size);
        }
    }

    private bool IsCollapsed => elasticRect.Width < 1 || elasticRect.Height < 1;

    public void SetContent(SceneObject? next, bool destroyOld)
    {
        if (next != content)
        {
            if (destroyOld) content?.Destroy();
            else content?.SetParent(null, false);
            content = next;
            content?.SetParent(contentHolder.Object, false);
        }

        UpdateContentPos();
    }

    /// <summary>Lays the content so that the elastic rectangle covers the holder.</summary>
    public void UpdateContentPos()
    {
        if (!content.Exists()) return;
        var offset = IsCollapsed ? Vector2.Zero : (content.GetUiRect().Size / 2) - elasticRect.Center;
        content.LocalPosition = new(offset.X, -offset.Y, content.LocalPosition.Z);
    }

    public void UpdateScrollX(Vector2 scrollerSize) => _maxScroll.X = (elasticRect.Width - scrollerSize.X) * HalfInWorld;

    public void UpdateScrollY(Vector2 scrollerSize) => _maxScroll.Y = (elasticRect.Height - scrollerSize.Y) * HalfInWorld;

    /// <summary>
    /// The nearest place in the world at which the content may rest. One that is smaller than the view rests in the middle.
    /// </summary>
    public Vector3 GetCorrectedContentPos(Vector3 pos)
    {
        var reach = Vector2.Max(_maxScroll, Vector2.Zero);
        return new(Vector2.Clamp(new(pos.X, pos.Y), -reach, reach), pos.Z);
    }

    public void SetActive(bool value) => ScrollRect.Enabled = value;

    /// <param name="interruptable">True lets a drag end all of them.</param>
    /// <param name="moveActions">They take the place of those that are playing.</param>
    public void AutoScrollAction(bool interruptable, params KKMoveTo[] moveActions)
    {
        StopAutoScrollAction();
        _isInterruptable = interruptable;
        foreach (var move in moveActions) _autoScrollActions.Enqueue(move);
        StartNextScrollAction();
    }

    public void StopAutoScrollAction()
    {
        _autoScrollActions.Clear();
        if (_autoScrollCurrState != null) contentHolder.StopAction(_autoScrollCurrState);
        _autoScrollCurrState = null;
    }

    public void StartNextScrollAction() => _autoScrollCurrState = _autoScrollActions.TryDequeue(out var move)
        ? contentHolder.RunActions(move, new VaxoCallFunc(StartNextScrollAction))
        : null;

    /// <summary>The view tells only of what it moved itself, never of the moves played here.</summary>
    private void OnScrolling(Vector2 position)
    {
        if (_isInterruptable) StopAutoScrollAction();
        var allowed = Vector2.Clamp(position, _minPos, _maxPos);
        if (Vector2.Distance(allowed, position) > 0.0001f) ScrollRect.NormalizedPosition = allowed;
    }

    private void WidenLimits(Vector2 size)
    {
        var view = ScrollRect.Object.GetUiRect().Size;
        var rect = elasticRect;
        var way = elasticRect.Size - view;
        if (ScrollRect.IsHorizontal)
        {
            _minPos.X = -Share(rect.X, way.X);
            _maxPos.X = 1 + Share(size.X - rect.Right, way.X);
        }

        if (ScrollRect.IsVertical)
        {
            _minPos.Y = -Share(size.Y - rect.Top, way.Y);
            _maxPos.Y = 1 + Share(rect.Y, way.Y);
        }

        UpdateScrollX(view);
        UpdateScrollY(view);

        static float Share(float margin, float way) => way > 0 ? Math.Max(0, margin / way) : 0;
    }
}
