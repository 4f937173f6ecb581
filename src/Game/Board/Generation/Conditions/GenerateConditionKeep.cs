namespace orvel.game;

/// <summary>Makes its piece as fast as the target needs it, and always keeps a few on the board.</summary>
public sealed class GenerateConditionKeep : GenerateCondition
{
    private readonly ElementPrototype _prototype;
    private readonly int _minCountsOnBoard;
    private readonly int _maxCountsOnBoard;
    private readonly int _spawnFlag;
    private readonly int _expectedMoves;
    private int _spawnFlagCounter;
    private TargetModel? _targetBond;

    public GenerateConditionKeep(ItemGeneratorManager manager, ItemGenerateConditionKeepConfig conf)
        : base(manager)
    {
        GameDebug.LogError("Shouldn't have KeepCondition in Corvane!!!");
        _prototype = manager.registry.GetSharedPrototype(conf.element);
        _prototype.IsCountedOnBoard = true;
        _minCountsOnBoard = conf.minOnBoard;
        _maxCountsOnBoard = LimitOf(conf.maxOnBoard);
        _spawnFlag = conf.startSpawn;
        _expectedMoves = chance.PickOne(conf.expectedMoves);
    }

    public override int GetPriority() => 450;

    public override bool Setup(bool startDone, bool basedOnSwap)
    {
        _targetBond ??= level.targets.Find(target => target.type == ItemType.Element && target.subType == (int)_prototype.type);
        if (_targetBond == null) GameDebug.LogError("Cant find model to bind!!");
        _spawnFlagCounter = _spawnFlag;
        return true;
    }

    public override bool IsConditionMet()
    {
        if (_targetBond == null) return false;
        var onBoard = (_prototype.CountedEp ?? _prototype).BoardCount;
        var missing = _targetBond.GetRemainNum() - onBoard;
        if (missing <= 0) return false;
        if (onBoard < _minCountsOnBoard) return true;
        if (onBoard >= _maxCountsOnBoard || manager.counter.SpawnTotalThisRound < _spawnFlagCounter) return false;

        var movesInAll = level.originalMoves - _expectedMoves;
        var pace = movesInAll == 0 ? 0 : _targetBond.numReq * (level.moves - _expectedMoves) / movesInAll;
        return pace < missing;
    }

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        _spawnFlagCounter = manager.counter.SpawnTotalThisRound + _spawnFlag;
        return Spawnable(_prototype);
    }
}
