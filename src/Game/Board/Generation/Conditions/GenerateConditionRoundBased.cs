namespace orvel.game;

/// <summary>Makes its piece in every so manieth swap move.</summary>
public sealed class GenerateConditionRoundBased : GenerateCondition
{
    private readonly ElementPrototype _prototype;
    private readonly int maxGenerateCountPerRound;
    private readonly int maxGenerateCountTotal;
    private readonly CountDown countDown;

    public GenerateConditionRoundBased(ItemGeneratorManager manager, ItemGenerateConditionRoundConfig conf)
        : base(manager)
    {
        _prototype = manager.registry.GetSharedPrototype(conf.element);
        maxGenerateCountPerRound = LimitOf(conf.maxGenePerRound);
        maxGenerateCountTotal = LimitOf(conf.maxGeneTotal);
        countDown = new(chance, conf.initCountDown, conf.minInterval, conf.maxInterval);
    }

    public override int GetPriority() => 400;

    public override bool Setup(bool startDone, bool basedOnSwap) => !startDone || basedOnSwap;

    public override bool IsConditionMet() => countDown.IsDue;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) =>
        _prototype.RoundCount >= maxGenerateCountPerRound || _prototype.TotalCount >= maxGenerateCountTotal
            ? null
            : Spawnable(_prototype);

    public override void OnSuccessfulSwitch() => countDown.Step();
}
