/*
 * Hands out the configured pieces in order, one per call, and starts over until the cycles are
 * used up.
 */
namespace orvel.game;

/// <summary>Makes a given row of pieces first, once or several times.</summary>
public sealed class GenerateConditionItemQueue(GeneratorContext context, ItemGenerateConditionPresetQueueConfig conf)
    : GenerateCondition(context)
{
    private readonly List<ElementPrototype> _prototypeQueue = conf.elements.ConvertAll(context.Registry.GetSharedPrototype);
    private int _cycles = conf.cycleTimes;
    private int _index;

    public override int GetPriority() => ItemGenerator.CON_ITEM_QUEUE;

    public override bool IsConditionMet() => _cycles >= 1 && _prototypeQueue.Count > 0;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        // Relies on IsConditionMet, as an empty queue would throw here. The index moves on before
        // a variant is looked for, so an entry without one still uses up its turn.
        var next = _prototypeQueue[_index++];
        if (_index == _prototypeQueue.Count)
        {
            _cycles--;
            _index = 0;
        }

        var piece = Spawnable(next);
        if (piece == null) GameDebug.LogError("this happended!!");
        return piece;
    }
}
