namespace orvel.game;

/// <summary>Marks a template whose copies wait in a pool between their uses, and each of those copies.</summary>
public sealed class PooledObj : Component
{
    /// <summary>The places whose pools keep copies of the template.</summary>
    public PoolPlace place { get; set; }

    /// <summary>Where it goes back to; none for a copy made outside a pool.</summary>
    public GameObjectPool? pool { get; set; }

    /// <summary>It waits to be taken.</summary>
    public bool isInPool { get; private set; }

    /// <summary>Wakes it, looking like a fresh copy of the template.</summary>
    public void Get(SceneObject template)
    {
        FreshLook.Restore(Object, template);
        isInPool = false;
        Object.SetActive(true);
    }

    /// <summary>Puts it to sleep. Whatever still moves it ends.</summary>
    public void Release()
    {
        Object.SetActive(false);
        StopActions(Object);
        isInPool = true;
    }

    protected override void OnCopied() => isInPool = false;

    private static void StopActions(SceneObject thing)
    {
        thing.StopAllActions();
        for (var i = 0; i < thing.Children.Count; i++) StopActions(thing.Children[i]);
    }
}
