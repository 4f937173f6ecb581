namespace orvel.game;

/// <summary>
/// Derives a drawing order from where its object stands in the tree, so that later siblings lie in front with everything in
/// them. Each level of the tree shares out the numbers that one place of the level above has.
/// </summary>
public sealed class UISortingOrderGroup : Component
{
    public const int sortingMaxOrder = 32767;

    private UISortingOrder[] _childrenUISortingOrders = [];
    private SceneObject? _lastParent;
    private int _lastSiblingIndex = -1;

    /// <summary>How many siblings can be told apart. It grows with the largest group.</summary>
    public static int length => World.Current.Single<Shares>().Count;

    public int Order { get; private set; }

    /// <summary>Makes room for so many siblings in every group.</summary>
    public static void UpdateLength(int count)
    {
        if (count <= length) return;
        World.Current.Single<Shares>().Count = count + 5;
        var roots = World.Current.Scenes.All.SelectMany(scene => scene.Roots);
        foreach (var group in roots.SelectMany(root => root.GetComponentsInChildren<UISortingOrderGroup>())) group.UpdateOrder();
    }

    /// <summary>Looks up who belongs to it.</summary>
    public void UpdateUISortingOrders()
    {
        _childrenUISortingOrders = [.. Object.GetComponentsInChildren<UISortingOrder>()];
        UpdateLength(_childrenUISortingOrders.Length);
    }

    public void UpdateOrder()
    {
        var path = new Stack<SceneObject>();
        for (var at = Object; at != null; at = at.Parent) path.Push(at);
        var unit = sortingMaxOrder;
        var sum = 0;
        foreach (var thing in path)
        {
            unit /= length;
            sum += Math.Min(length, thing.SiblingIndex + 1) * unit;
        }

        if (sum == Order) return;
        Order = sum;
        foreach (var member in _childrenUISortingOrders)
        {
            if (member.Exists()) member.UpdateOrder();
        }
    }

    protected override void OnFirstFrame()
    {
        UpdateUISortingOrders();
        CheckAndUpdateUISortingOrders();
    }

    protected override void OnUpdate(float delta) => CheckAndUpdateUISortingOrders();

    /// <summary>Follows its object to another place in the tree.</summary>
    public void CheckAndUpdateUISortingOrders()
    {
        if (Object.SiblingIndex == _lastSiblingIndex && Object.Parent == _lastParent) return;
        _lastSiblingIndex = Object.SiblingIndex;
        _lastParent = Object.Parent;
        UpdateOrder();
    }

    private sealed class Shares
    {
        public int Count { get; set; } = 10;
    }
}
