namespace orvel.game;

/// <summary>Makes a given row of pieces first, once or several times.</summary>
public sealed class GenerateConditionItemQueue(ItemGeneratorManager manager, ItemGenerateConditionPresetQueueConfig conf)
    : GenerateCondition(manager)
{
    private readonly List<ElementPrototype> _prototypeQueue = conf.elements.ConvertAll(manager.registry.GetSharedPrototype);
    private int _cycles = conf.cycleTimes;
    private int _index;

    public override int GetPriority() => 500;

    public override bool IsConditionMet() => _cycles >= 1 && _prototypeQueue.Count > 0;

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        var next = _prototypeQueue[_index++];
        if (_index == _prototypeQueue.Count)
        {
            _cycles--;
            _index = 0;
        }

        return Spawnable(next);
    }
}
