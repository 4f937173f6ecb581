namespace orvel.game;

/// <summary>Makes its piece in every so manieth swap move.</summary>
public sealed class GenerateConditionRoundBased : GenerateCondition
{
    private readonly ElementPrototype _prototype;
    private readonly int _maxGenerateCountPerRound;
    private readonly int _maxGenerateCountTotal;
    private readonly CountDown _countDown;

    public GenerateConditionRoundBased(ItemGeneratorManager manager, ItemGenerateConditionRoundConfig conf)
        : base(manager)
    {
        _prototype = manager.registry.GetSharedPrototype(conf.element);
        _maxGenerateCountPerRound = LimitOf(conf.maxGenePerRound);
        _maxGenerateCountTotal = LimitOf(conf.maxGeneTotal);
        _countDown = new(chance, conf.initCountDown, conf.minInterval, conf.maxInterval);
    }

    public override int GetPriority() => 400;

    public override bool Setup(bool startDone, bool basedOnSwap) => !startDone || basedOnSwap;

    public override bool IsConditionMet() => _countDown.IsDue;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) =>
        _prototype.RoundCount >= _maxGenerateCountPerRound || _prototype.TotalCount >= _maxGenerateCountTotal
            ? null
            : Spawnable(_prototype);

    public override void OnSuccessfulSwitch() => _countDown.Step();
}
