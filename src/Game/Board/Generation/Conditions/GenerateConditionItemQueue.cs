namespace orvel.game;

/// <summary>Makes a given row of pieces first, once or several times.</summary>
public sealed class GenerateConditionItemQueue(ItemGeneratorManager manager, ItemGenerateConditionPresetQueueConfig conf)
    : GenerateCondition(manager)
{
    private readonly List<ElementPrototype> prototypeQueue = conf.elements.ConvertAll(manager.registry.GetSharedPrototype);
    private int cycles = conf.cycleTimes;
    private int index;

    public override int GetPriority() => 500;

    public override bool IsConditionMet() => cycles >= 1 && prototypeQueue.Count > 0;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        var next = prototypeQueue[index++];
        if (index == prototypeQueue.Count)
        {
            cycles--;
            index = 0;
        }

        return Spawnable(next);
    }
}
