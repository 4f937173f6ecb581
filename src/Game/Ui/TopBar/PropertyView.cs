namespace orvel.game;

/// <summary>A counter that shows what the player owns, without the gains that are still on their way to it.</summary>
public abstract class PropertyView<T> : Component
{
    private readonly HashSet<PropertyViewDelayInfo<T>> _delayInfo = [];

    /// <summary>Raised whenever a gain sets out, lands or is dropped.</summary>
    public event Action? onDelayInfoChanged;

    /// <summary>Raised once in a frame in which gains landed, however many.</summary>
    public event Action? onDelayComplete;

    public IReadOnlyCollection<PropertyViewDelayInfo<T>> DelayInfo => _delayInfo;

    /// <summary>Something with a known end is on its way here.</summary>
    public bool HasDelayInfo => _delayInfo.Any(static gain => !gain.DelayTimeNotSure);

    /// <summary>Holds a gain back for so many unscaled seconds, and returns it for <see cref="RemoveDelayInfo"/>.</summary>
    public PropertyViewDelayInfo<T> AddDelayInfo(float delayTime, T value, bool delayTimeNotSure = false) =>
        AddDelayInfo(new PropertyViewDelayInfo<T>(delayTime, value, delayTimeNotSure));

    public PropertyViewDelayInfo<T> AddDelayInfo(PropertyViewDelayInfo<T> gain)
    {
        if (_delayInfo.Add(gain)) InvokeOnDelayInfosChanged();
        return gain;
    }

    /// <summary>Lets the number step up without the joy of an arrival. False where the gain is not held here.</summary>
    public virtual bool RemoveDelayInfo(PropertyViewDelayInfo<T> gain)
    {
        if (!_delayInfo.Remove(gain)) return false;
        InvokeOnDelayInfosChanged();
        return true;
    }

    public void ClearDelayValues()
    {
        if (_delayInfo.Count == 0) return;
        _delayInfo.Clear();
        InvokeOnDelayInfosChanged();
    }

    public void InvokeOnDelayInfosChanged() => onDelayInfoChanged?.Invoke();

    /// <summary>Writes the number anew.</summary>
    public abstract void UpdateView();

    /// <summary>The joy when something lands.</summary>
    public abstract void PlayArrivedAni();

    /// <summary>The gains that have not landed yet. The player may have spent them already.</summary>
    protected IEnumerable<T> Pending() => _delayInfo.Where(static gain => !gain.Check).Select(static gain => gain.Value);

    protected override void OnCreated()
    {
        onDelayComplete += PlayArrivedAni;
        onDelayInfoChanged += UpdateView;
    }

    protected override void OnUpdate(float delta)
    {
        if (_delayInfo.RemoveWhere(static gain => gain.Check) == 0) return;
        onDelayComplete?.Invoke();
        InvokeOnDelayInfosChanged();
    }

    /// <summary>A short burst at an icon.</summary>
    protected static void ShowArrival(SceneObject icon, float seconds)
    {
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_arrived") is not { } burst) return;
        burst.SetParent(icon, false);
        burst.Destroy(seconds);
    }
}
