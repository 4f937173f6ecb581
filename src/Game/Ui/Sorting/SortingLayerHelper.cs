namespace orvel.game;

/// <summary>Puts its object and all below it into one sorting layer, but for those that have a helper of their own.</summary>
public sealed class SortingLayerHelper : Component
{
    private const int KeepOrder = -1;

    public string SortingLayerName { get; set; } = "Default";

    /// <summary>-1 leaves each its order.</summary>
    public int SortingOrder { get; set; } = KeepOrder;

    public void Refresh() => ChangeSortingLayer(Object);

    public void ChangeSortingLayer(SceneObject trans)
    {
        if (trans.GetComponent<Renderer>() is { } renderer)
        {
            renderer.SortingLayer = SortingLayerName;
            if (SortingOrder != KeepOrder) renderer.Order = SortingOrder;
        }

        foreach (var child in trans.Children)
        {
            if (child.GetComponent<SortingLayerHelper>() == null) ChangeSortingLayer(child);
        }
    }

    protected override void OnFirstFrame() => Refresh();
}
