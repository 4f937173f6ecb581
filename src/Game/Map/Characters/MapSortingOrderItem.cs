namespace orvel.game;

/// <summary>Base of what moves among the furniture, and is drawn before all that stands behind it.</summary>
public abstract class MapSortingOrderItem : Component
{
    private Vector3? _checked;
    private int _currentOrder;

    public int orderOffset { get; init; }

    /// <summary>Away from a map all have the same.</summary>
    public int CurrOrder
    {
        get
        {
            if (CheckPositon() is var position && position != _checked && MapManager.Current is { } map)
            {
                _checked = position;
                _currentOrder = HomePlan.Current.OrderAt(map.MapKey, HomePlan.FromWorld(position));
            }

            return _currentOrder + orderOffset;
        }
    }

    public void UpdateOrder() => SetOrder(CurrOrder);

    public virtual void SetOrder(int order) => Object.GetOrAddComponent<SortingGroup>().Order = order;

    /// <summary>The point whose place on the floor counts.</summary>
    public virtual Vector3 CheckPositon() => Object.Position;
}
