namespace orvel.game;

/// <summary>
/// Derives a drawing order from where its object stands in the tree, so that later siblings lie in front with everything in
/// them. Each level of the tree shares out the numbers that one place of the level above has.
/// </summary>
public sealed class UISortingOrderGroup : Component
{
    public const int sortingMaxOrder = 32767;

    private UISortingOrder[] _members = [];
    private SceneObject? _lastParent;
    private int _lastSiblingIndex = -1;

    /// <summary>How many siblings can be told apart. It grows with the largest group.</summary>
    public static int length => World.Current.Single<Shares>().Count;

    public int Order { get; private set; }

    /// <summary>Looks up who belongs to it.</summary>
    public void Collect()
    {
        _members = [.. Object.GetComponentsInChildren<UISortingOrder>()];
        if (_members.Length <= length) return;
        World.Single<Shares>().Count = _members.Length + 5;
        foreach (var group in World.Scenes.All.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<UISortingOrderGroup>()))
            group.UpdateOrder();
    }

    public void UpdateOrder()
    {
        var path = new Stack<SceneObject>();
        for (var at = Object; at != null; at = at.Parent) path.Push(at);
        int unit = sortingMaxOrder, sum = 0;
        foreach (var thing in path)
        {
            unit /= length;
            sum += Math.Min(length, thing.SiblingIndex + 1) * unit;
        }

        if (sum == Order) return;
        Order = sum;
        foreach (var member in _members)
        {
            if (member.Exists()) member.UpdateOrder();
        }
    }

    protected override void OnFirstFrame()
    {
        Collect();
        Follow();
    }

    protected override void OnUpdate(float delta) => Follow();

    private void Follow()
    {
        if (Object.SiblingIndex == _lastSiblingIndex && Object.Parent == _lastParent) return;
        (_lastSiblingIndex, _lastParent) = (Object.SiblingIndex, Object.Parent);
        UpdateOrder();
    }

    private sealed class Shares
    {
        public int Count { get; set; } = 10;
    }
}
