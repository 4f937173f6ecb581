namespace orvel.game;

/// <summary>Gives its object, and all below without an order of their own, one place in the drawing order.</summary>
public sealed class UISortingOrder : Component
{
    private UISortingOrderGroup? _group;
    private SceneObject? _lastParent;
    private int _order;

    /// <summary>Counts from the order of the group that it stands in, if any.</summary>
    public int Order
    {
        get => _order;
        set
        {
            if (_order == value) return;
            _order = value;
            if (IsLive) UpdateOrder();
        }
    }

    public static void SetOrder(SceneObject thing, int order)
    {
        if (thing.GetComponent<Canvas>() is { StandsAlone: false } canvas)
        {
            canvas.SortingLayer = canvas.Root.SortingLayer;
            canvas.StandsAlone = true;
        }

        foreach (var drawn in thing.Components.OfType<Layered>()) drawn.Order = order;
        foreach (var child in thing.Children)
        {
            if (child.GetComponent<UISortingOrder>() == null) SetOrder(child, order);
        }
    }

    public void UpdateOrder() => SetOrder(Object, _order + (_group.OrNull()?.Order ?? 0));

    protected override void OnFirstFrame() => UpdateUISortingOrderGroup();

    protected override void OnUpdate(float delta)
    {
        if (Object.Parent != _lastParent) UpdateUISortingOrderGroup();
    }

    /// <summary>Looks for the nearest group at or above it, and takes its order from there.</summary>
    public void UpdateUISortingOrderGroup()
    {
        _lastParent = Object.Parent;
        _group = Object.GetComponentInParent<UISortingOrderGroup>();
        _group?.UpdateUISortingOrders();
        UpdateOrder();
    }
}
