namespace orvel.game;

/// <summary>In some moves every plain piece that falls is followed by a second one like it.</summary>
public sealed class MultiDropMode(Chance chance, MultiDropModeConfig conf)
{
    private readonly Dictionary<GenerateConditionDefault, (int Spawned, ElementPrototype Piece)> pairs = [];
    private readonly CountDown countDown = new(chance, conf.initCountDown, conf.minInterval, conf.maxInterval);
    private bool isUsedUp;

    private bool IsActive => countDown.IsDue && !isUsedUp;

    public void OnSuccessfulSwitch()
    {
        countDown.Step();
        isUsedUp = false;
        if (countDown.IsDue) pairs.Clear();
    }

    /// <summary>The second piece of a pair, or none when a new one is to be picked.</summary>
    public ElementPrototype? TryGetElementPrototype(GenerateConditionDefault generator)
    {
        if (!IsActive || !pairs.TryGetValue(generator, out var pair) || pair.Spawned % 2 == 0) return null;
        Count(generator, pair.Spawned + 1, pair.Piece);
        return pair.Piece;
    }

    /// <summary>A new piece was picked. Only plain ones start a pair.</summary>
    public void RegisterElementPrototype(GenerateConditionDefault generator, ElementPrototype picked)
    {
        if (IsActive && picked.type == ElementType.Jelly) Count(generator, pairs.GetValueOrDefault(generator).Spawned + 1, picked);
    }

    public string GetDebugInfo() =>
        $"initCount:{string.Join(',', conf.initCountDown)} minInterval:{conf.minInterval} maxInterval:{conf.maxInterval} " +
        $"maxDropPerRound:{conf.maxSpawnPerRound} countDown:{countDown.Left}";

    private void Count(GenerateConditionDefault generator, int spawned, ElementPrototype piece)
    {
        pairs[generator] = (spawned, piece);
        isUsedUp |= spawned > conf.maxSpawnPerRound;
    }
}
