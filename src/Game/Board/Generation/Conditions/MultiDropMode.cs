namespace orvel.game;

/// <summary>In some moves every plain piece that falls is followed by a second one like it.</summary>
public sealed class MultiDropMode : BoardListener
{
    /// <summary>A piece and its one repeat.</summary>
    private const int MAX_CONTINUOUS_DROP = 2;

    private readonly Dictionary<IGenerateCondition, int> _spawnCounters = [];
    private readonly Dictionary<IGenerateCondition, ElementPrototype> _registeredElements = [];
    private readonly CountDown _countDown;
    private readonly int _maxLimit;
    private bool _activeThisRound;

    public MultiDropMode(Chance chance, MultiDropModeConfig conf)
    {
        _countDown = new(chance, conf.initCountDown, conf.minInterval, conf.maxInterval);
        _maxLimit = conf.maxSpawnPerRound;
        _activeThisRound = _countDown.IsDue;
        Listen(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    public void BindGenerateCondition(IGenerateCondition cond) => _spawnCounters[cond] = 0;

    /// <summary>The second piece of a pair, or none when a new one is to be picked.</summary>
    public ElementPrototype? TryGetElementPrototype(IGenerateCondition cond)
    {
        if (!_activeThisRound || _spawnCounters[cond] % MAX_CONTINUOUS_DROP == 0) return null;
        CountSpawn(cond);
        return _registeredElements[cond];
    }

    /// <summary>A new piece was picked. Only plain ones start a pair.</summary>
    public void RegisterElementPrototype(IGenerateCondition cond, ElementPrototype picked)
    {
        if (!_activeThisRound || picked.type != ElementType.Jelly) return;
        CountSpawn(cond);
        _registeredElements[cond] = picked;
    }

    public string GetDebugInfo() =>
        $"initCount:{_countDown.First} minInterval:{_countDown.MinInterval} maxInterval:{_countDown.MaxInterval} " +
        $"maxDropPerRound:{_maxLimit} countDown:{_countDown.Left}";

    private void OnSuccessfulSwitch(object? value)
    {
        _countDown.Step();
        _activeThisRound = _countDown.IsDue;
        if (_activeThisRound) Reset();
    }

    private void Reset()
    {
        foreach (var cond in _spawnCounters.Keys) _spawnCounters[cond] = 0;
        _registeredElements.Clear();
    }

    private void CountSpawn(IGenerateCondition cond)
    {
        if (++_spawnCounters[cond] > _maxLimit) _activeThisRound = false;
    }
}
