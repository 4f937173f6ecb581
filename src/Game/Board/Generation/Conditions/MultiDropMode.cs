namespace orvel.game;

/// <summary>In some moves every plain piece that falls is followed by a second one like it.</summary>
public sealed class MultiDropMode(Chance chance, MultiDropModeConfig conf)
{
    private readonly Dictionary<GenerateConditionDefault, (int Spawned, ElementPrototype Piece)> _pairs = [];
    private readonly CountDown _countDown = new(chance, conf.initCountDown, conf.minInterval, conf.maxInterval);
    private bool _isUsedUp;

    private bool IsActive => _countDown.IsDue && !_isUsedUp;

    public void OnSuccessfulSwitch()
    {
        _countDown.Step();
        _isUsedUp = false;
        if (_countDown.IsDue) _pairs.Clear();
    }

    /// <summary>The second piece of a pair, or none when a new one is to be picked.</summary>
    public ElementPrototype? TryGetElementPrototype(GenerateConditionDefault generator)
    {
        if (!IsActive || !_pairs.TryGetValue(generator, out var pair) || pair.Spawned % 2 == 0) return null;
        Count(generator, pair.Spawned + 1, pair.Piece);
        return pair.Piece;
    }

    /// <summary>A new piece was picked. Only plain ones start a pair.</summary>
    public void RegisterElementPrototype(GenerateConditionDefault generator, ElementPrototype picked)
    {
        if (IsActive && picked.type == ElementType.Jelly) Count(generator, _pairs.GetValueOrDefault(generator).Spawned + 1, picked);
    }

    public string GetDebugInfo() =>
        $"initCount:{string.Join(',', conf.initCountDown)} minInterval:{conf.minInterval} maxInterval:{conf.maxInterval} " +
        $"maxDropPerRound:{conf.maxSpawnPerRound} countDown:{_countDown.Left}";

    private void Count(GenerateConditionDefault generator, int spawned, ElementPrototype piece)
    {
        _pairs[generator] = (spawned, piece);
        _isUsedUp |= spawned > conf.maxSpawnPerRound;
    }
}
