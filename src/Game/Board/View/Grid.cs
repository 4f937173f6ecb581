namespace orvel.game;

/// <summary>
/// Shows one board: a view for everything in its cells, each in its layer, and a register that finds the view of a model.
/// This part keeps the layers and the register; others build the cells and what belongs to the board as a whole.
/// </summary>
public sealed partial class Grid : Component, IBoardView
{
    /// <summary>So many steps of depth lie in a layer.</summary>
    public const int Z_CELL_COUNT = 100000;

    private const float HolderInterval = -1;

    /// <summary>Depth from one cell to the next.</summary>
    public const float GridZInterval = HolderInterval / Z_CELL_COUNT;

    private readonly Dictionary<GridHolderType, SceneObject> _gridHolders = [];
    private readonly Dictionary<ItemModel, ItemView> _items = new(ReferenceEqualityComparer.Instance);

    /// <summary>A view was asked for an animation that its art lacks. The player only sees that nothing happens.</summary>
    public event Action<ItemView, string>? AnimMissed;

    /// <summary>
    /// The level's boards that it belongs to. Without them it shows the same, but unmasked and without effects.
    /// </summary>
    public LevelBoard? scene { get; set; }

    /// <summary>Set before the first frame: then the views are built.</summary>
    public GridModel? model { get; set; }

    /// <summary>The area that takes touches.</summary>
    public BoxCollider? collider { get; set; }

    /// <summary>All views of items by their models.</summary>
    public IReadOnlyDictionary<ItemModel, ItemView> items => _items;

    private GridModel Board =>
        model ?? throw new InvalidOperationException($"{Object.Name} has no board yet: set its model first.");

    /// <summary>The layer's holder, made at its first use.</summary>
    public SceneObject GetHolder(GridHolderType hType)
    {
        if (!_gridHolders.TryGetValue(hType, out var holder))
            _gridHolders[hType] = holder = CreateHolder(hType + "_Holder", (int)hType * HolderInterval);
        return holder;
    }

    public SceneObject CreateHolder(string name, float z) => new(name, Object) { LocalPosition = new(0, 0, z) };

    /// <summary>Depth of a cell within its layer: lower rows and columns further right lie before the others.</summary>
    public float GetZOrder(int row, int col)
    {
        var range = Board.activeRange;
        return GridZInterval * ((range.colSpan * (range.maxRow - row)) + col - range.minCol);
    }

    public void ResetItemZOrder(ItemView view) => view.AdjustZOrder(this);

    public void ResetElementZOrders()
    {
        foreach (var cell in Board.AllActiveCells()) GetElement(cell.element)?.AdjustZOrder(this);
    }

    /// <summary>Moves an object just behind the effects and before all items, keeping its place.</summary>
    public void SetBetweenItemTopAndEffect(SceneObject thing) =>
        thing.Position = thing.Position with { Z = GetZBetweenItemTopAndEffect() };

    public float GetZBetweenItemTopAndEffect() => GetHolder(GridHolderType.GridEffects).Position.Z + 0.01f;

    /// <summary>Registers a view under its model, which must have none.</summary>
    public void AddItem(ItemView? view)
    {
        if (view?.model is { } item) _items.Add(item, view);
    }

    public void RemoveFromMap(ItemView? view)
    {
        if (view?.model is { } item && _items.GetValueOrDefault(item) == view) _items.Remove(item);
    }

    /// <summary>Takes a view off the board. Its art goes back to where it came from, or with the view.</summary>
    public void DestroyItem(ItemView? view, bool putInPool)
    {
        if (!view.Exists()) return;
        view.OnRecycled();
        RemoveFromMap(view);
        if (view.GetComponent<PooledObj>() != null) GameDebug.LogError("错误：GridItemView不允许直接被缓存：" + view.Object.Name);
        if (putInPool) view.ReleaseArt();
        view.Object.Destroy();
        view.Object.SetActive(false);
    }

    public Element? GetElement(ElementModel? element) => Find(element) as Element;

    public Addition? GetAddition(AdditionModel? addition) => Find(addition) as Addition;

    public Obstacle? GetObstacle(ObstacleModel? obstacle) => Find(obstacle) as Obstacle;

    IElementView? IBoardView.CreateElement(ElementModel element, bool masked) =>
        AssetUtility.CreateElement(element, masked, this);

    IObstacleView? IBoardView.CreateObstacle(ObstacleModel obstacle, bool masked) =>
        AssetUtility.CreateObstacle(obstacle, masked, this);

    IAdditionView? IBoardView.CreateAddition(AdditionModel addition, bool masked) =>
        AssetUtility.CreateAddition(addition, masked, this);

    SceneObject? IBoardView.CreateUsePropAnim(string name) => AssetUtility.CreateUsePropAnim(name);

    void IBoardView.AddItem(IItemView? view) => AddItem(view as ItemView);

    void IBoardView.DestroyItem(IItemView? view, bool putInPool) => DestroyItem(view as ItemView, putInPool);

    void IBoardView.RemoveFromMap(IItemView? view) => RemoveFromMap(view as ItemView);

    IElementView? IBoardView.GetElement(ElementModel? element) => GetElement(element);

    IObstacleView? IBoardView.GetObstacle(ObstacleModel? obstacle) => GetObstacle(obstacle);

    IAdditionView? IBoardView.GetAddition(AdditionModel? addition) => GetAddition(addition);

    protected override void OnFirstFrame()
    {
        if (model != null) Build();
    }

    /// <summary>Art that came from a pool outlives the board.</summary>
    protected override void OnDestroyed()
    {
        foreach (var view in _items.Values) view.ReleaseArt();
        foreach (var jam in Jams.All.Where(jam => jam.Exists())) AssetUtility.PoolDestroy(jam);
    }

    internal void ReportMissingAnim(ItemView view, string name) => AnimMissed?.Invoke(view, name);

    private ItemView? Find(ItemModel? item) =>
        item != null && _items.TryGetValue(item, out var view) && view.Exists() ? view : null;
}
