/*
 * Steps a countdown on every successful swap and offers its piece while that countdown is due.
 * Being due lasts until the next step, so one move can bring several pieces, up to the limits.
 */
namespace orvel.game;

/// <summary>Makes its piece every few swaps.</summary>
public sealed class GenerateConditionRoundBased : GenerateCondition
{
    private readonly ElementPrototype _prototype;
    private readonly PieceLimits _limits;
    private readonly CountDown _countDown;

    public GenerateConditionRoundBased(GeneratorContext context, ItemGenerateConditionRoundConfig conf) : base(context)
    {
        _prototype = registry.GetSharedPrototype(conf.element);
        _limits = new(ItemGeneratorFactory.LimitOf(conf.maxGenePerRound), ItemGeneratorFactory.LimitOf(conf.maxGeneTotal));
        _countDown = new(chance, conf.initCountDown, conf.minInterval, conf.maxInterval);
        Listen(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    public override int GetPriority() => ItemGenerator.CON_ROUND_BASED;

    /// <summary>
    /// Takes part in all moves of the opening, and afterwards only in those that began with a swap.
    /// </summary>
    public override bool Setup(bool startDone, bool basedOnSwap) => !startDone || basedOnSwap;

    public override bool IsConditionMet() => _countDown.IsDue;

    /// <summary>
    /// A reached limit gives none instead of a piece, which lets the next rule have its turn.
    /// </summary>
    public override ElementPrototype? GenerateElementPrototype(GridPosition pos) =>
        ReachGenerateLimit(_prototype) ? null : Spawnable(_prototype);

    /// <summary>Counts a new interval from here on.</summary>
    public void ResetCounter() => _countDown.Restart();

    private bool ReachGenerateLimit(ElementPrototype prototype) => _limits.AreReached(prototype, counter);

    /// <summary>
    /// With 3 left, the third swap from here makes the rule due and draws the next interval at
    /// once.
    /// </summary>
    private void OnSuccessfulSwitch(object? value) => _countDown.Step();
}
