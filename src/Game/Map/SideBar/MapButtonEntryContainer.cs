namespace orvel.game;

/// <summary>
/// The column of buttons at the side of the home; its children are the rows. It makes way for every box and every other mode.
/// </summary>
public sealed class MapButtonEntryContainer : Component
{
    private const int BIG_STAY_MAX_ITEM_COUNT = 4;
    private const float SmallScale = 0.8f;
    private const float GapSeconds = 0.07f;

    /// <summary>A window up to this wide for its height has room for every row.</summary>
    private const float RoomyAspect = 1.5f;

    /// <summary>In the order in which they come in. Where they stand, their objects say.</summary>
    private MapButtonEntryGroup[] _items = [];
    private double _nextShowTime = -1;
    private double _nextHideTime = -1;
    private bool _isShowing;

    /// <summary>Where a shown row stands.</summary>
    public float posXOutScreen { get; init; } = -350;

    /// <summary>Where a hidden row waits.</summary>
    public required float poxXInScreen { get; init; }

    public float itemHeight { get; init; } = 100;

    /// <summary>The part of a slide that is still to go.</summary>
    public required Curve inCurveAction { get; init; }

    public required Curve upCurveAction { get; init; }

    public required Curve groupExpandCurve { get; init; }

    private static bool MayShow =>
        BrumeEnvController.Current is { Status: BrumeEnvStatus.Normal, IsSettled: true } && !UIBoxOverlay.HasBox();

    public int GetActiveCount()
    {
        var count = 0;
        foreach (var row in _items) count += row.isActive ? 1 : 0;
        return count;
    }

    /// <summary>A row that is just leaving for good does not come back, or it would keep a gap open.</summary>
    public void ShowAll()
    {
        _isShowing = true;
        foreach (var row in _items.Where(row => row is { isActive: true, notRemoveFromList: true })) row.Show(true);
    }

    public void HideAll()
    {
        _isShowing = false;
        foreach (var row in _items.Where(row => row.isActive)) row.Hide(true);
    }

    internal float GetY(MapButtonEntryGroup item) =>
        -_items.Count(row => row.isActive && row.Object.SiblingIndex < item.Object.SiblingIndex) * itemHeight;

    /// <summary>What a scene has brought in comes first when the whole bar is back.</summary>
    internal void SetAsFirstItem(MapButtonEntryGroup item)
    {
        if (_isShowing) return;
        _items = [item, .. _items.Where(row => row != item)];
        foreach (var row in _items) row.SetMoveTargetY(GetY(row));
    }

    internal void OnItemShow(MapButtonEntryGroup item)
    {
        if (_isShowing) OnItemForceShow(item);
    }

    internal void OnItemForceShow(MapButtonEntryGroup item)
    {
        item.isActive = true;
        item.SetMoveTargetY(GetY(item));
        item.delayTimeSlideInOut = NextTurn(ref _nextShowTime);
        item.SetState(MapButtonEntryGroup.State.SlideIn);
        CloseUp();
    }

    internal void OnItemSlideOut(MapButtonEntryGroup item) => item.delayTimeSlideInOut = NextTurn(ref _nextHideTime);

    internal void OnItemHide(MapButtonEntryGroup item)
    {
        item.isActive &= item.notRemoveFromList;
        CloseUp();
    }

    protected override void OnCreated()
    {
        _isShowing = MayShow;
        Subscriptions.Of(this)
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, _ => UpdateView())
            .On(BrumeEnvController.SettledEvent, UpdateView)
            .On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, UpdateView);
        _items = [.. Object.GetComponentsInChildren<MapButtonEntryGroup>(true)];
        foreach (var row in _items) row.Init(this);
    }

    protected override void OnUpdate(float delta)
    {
        var isCrowded = GetActiveCount() > BIG_STAY_MAX_ITEM_COUNT && World.Screen.Aspect > RoomyAspect;
        var scale = Math.Clamp(Object.LocalScale.X + (isCrowded ? -delta : delta), SmallScale, 1);
        if (scale != Object.LocalScale.X) Object.LocalScale = new(scale);
    }

    /// <summary>The seconds that a row has to wait, so that rows which set out together follow each other.</summary>
    private float NextTurn(ref double next)
    {
        var delay = Math.Max(0, next - World.Clock.Real);
        next = World.Clock.Real + delay + GapSeconds;
        return (float)delay;
    }

    private void CloseUp()
    {
        foreach (var row in _items) row.TryMoveUpOrDown();
    }

    private void UpdateView()
    {
        if (MayShow == _isShowing) return;
        if (MayShow) ShowAll();
        else HideAll();
    }
}
