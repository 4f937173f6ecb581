namespace orvel.game;

/// <summary>Keeps a set of things grey until a task is finished. A scene may also let the grey fade.</summary>
public sealed class MapAreaObjectList : Component
{
    private Dictionary<Renderer, Color> _renderList = [];

    public SceneObject[] ObjectList { get; set; } = [];

    /// <summary>Empty leaves the colours to whoever calls <see cref="SetLock"/>.</summary>
    public string TaskId { get; set; } = "";

    public Color LockColor { get; set; } = Color.Hex("#9f9f9f");

    public bool isLock { get; private set; }

    /// <summary>Takes the colours that everything has now as its own.</summary>
    public void InitRenderList()
    {
        _renderList = [];
        foreach (var root in ObjectList) AddToListWithChildren(root);
    }

    public void AddToListWithChildren(SceneObject? actor)
    {
        if (!actor.Exists()) return;
        AddToList(actor);
        foreach (var child in actor.Children) AddToListWithChildren(child);
    }

    public void AddToList(SceneObject actor)
    {
        if ((actor.GetComponent<SkeletonRenderer>()
            ?? actor.GetComponent<SpriteRenderer>()
            ?? actor.GetComponent<Renderer>()) is { } drawn)
            _renderList.TryAdd(drawn, drawn.Tint);
    }

    /// <summary>From 0, their own colours, to 1, the grey.</summary>
    public void SetLock(float Range)
    {
        foreach (var (drawn, own) in _renderList) drawn.Tint = Color.Lerp(own, LockColor, Range);
    }

    public void SetColor(Color color)
    {
        foreach (var drawn in _renderList.Keys) drawn.Tint = color;
    }

    public void ReSetColor() => SetLock(0);

    protected override void OnFirstFrame()
    {
        InitRenderList();
        if (GameManager.Instance.User?.IsActive(TaskId) != false) return;
        isLock = true;
        SetLock(1);
        Subscriptions.Of(this).On<string>(TaskInfo.FinishTaskEvent, HandleTaskFinished);
    }

    private void HandleTaskFinished(string taskId)
    {
        if (!isLock || taskId != TaskId) return;
        isLock = false;
        SetLock(0);
    }
}
