namespace orvel.game;

/// <summary>The waiting copies of one template. Its object is named by the template's path.</summary>
public sealed class GameObjectPool : Component
{
    private readonly Stack<PooledObj> _waiting = new();
    private SceneObject _prefab = null!;

    /// <summary>The places whose preparation keeps this pool.</summary>
    public PoolPlace place { get; private set; }

    public string path => Object.Name;

    /// <summary>How many copies it has made.</summary>
    public int countAll { get; private set; }

    public int countInactive => _waiting.Count;

    public void Init(SceneObject template, PoolPlace keptFor)
    {
        _prefab = template;
        place = keptFor;
    }

    public void PreLoad(int count)
    {
        for (; count > 0; count--) Release(CreateOneInstance());
    }

    /// <summary>A woken copy. It stays below the pool until its user puts it somewhere else.</summary>
    public PooledObj Get()
    {
        PooledObj? taken;
        while (_waiting.TryPop(out taken) && !taken.Exists())
        {
        }

        taken = taken.OrNull() ?? CreateOneInstance();
        taken.Get(_prefab);
        return taken;
    }

    public void Release(PooledObj? element)
    {
        if (!element.Exists())
        {
            GameDebug.LogError("pool you want to release is null");
            return;
        }

        if (element.isInPool)
        {
            GameDebug.LogError("GameObject Pool Error. Trying to destroy object that is already released to pool" +
                "(This means you released the same pooled object more than one time!):" + element.Object.Name);
            return;
        }

        element.Release();
        element.Object.SetParent(Object, false);
        _waiting.Push(element);
    }

    /// <summary>Takes back the woken copies that nobody has put anywhere else.</summary>
    public void RecycleActiveChild()
    {
        foreach (var child in Object.Children.Where(child => child.ActiveSelf).ToArray())
            Release(child.GetComponent<PooledObj>());
    }

    /// <summary>Destroys waiting copies until this many are left. With none left the pool goes, too.</summary>
    public void CutOff(int count)
    {
        while (_waiting.Count > Math.Max(0, count)) _waiting.Pop().Object?.DestroyNow();
        if (count < 1) Object.DestroyNow();
    }

    private PooledObj CreateOneInstance()
    {
        var copy = _prefab.Copy(Object);
        var marker = copy.GetOrAddComponent<PooledObj>();
        marker.pool = this;
        countAll++;
        return marker;
    }
}
