/*
 * Weighs what the target still asks for against the pieces on the board and the moves left. Setup
 * binds the target and resets the spacing between pieces for the move, IsConditionMet decides, and
 * GenerateElementPrototype sets the spawn total from which the next piece may come. While no
 * target is bound, nothing is made.
 */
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

    public GenerateConditionKeep(GeneratorContext context, ItemGenerateConditionKeepConfig conf) : base(context)
    {
        GameDebug.LogError("Shouldn't have KeepCondition in Corvane!!!");
        _prototype = context.Registry.GetSharedPrototype(conf.element);
        counter.RegisterCountsOnBoard(_prototype);
        _minCountsOnBoard = conf.minOnBoard;
        _maxCountsOnBoard = ItemGeneratorFactory.LimitOf(conf.maxOnBoard);
        _spawnFlag = conf.startSpawn;
        _expectedMoves = chance.PickOne(conf.expectedMoves);
    }

    public override int GetPriority() => ItemGenerator.CON_ITEM_KEEP;

    public override bool Setup(bool startDone, bool basedOnSwap)
    {
        // Tried again at the start of each move until a target is found; after that the same one
        // is kept.
        if (_targetBond == null) BindTargetModel();
        _spawnFlagCounter = _spawnFlag;
        return true;
    }

    public override bool IsConditionMet()
    {
        if (_targetBond == null) return false;
        var onBoard = GetElemCountsOnBoard();
        var missing = _targetBond.GetRemainNum() - onBoard;
        if (missing <= 0) return false;
        if (onBoard < _minCountsOnBoard) return true;
        // With a _spawnFlag of 5 the first piece has to wait for a spawn total of 5, and one made
        // at 5 moves the mark to 10. Falling below the minimum on the board skips this wait.
        if (onBoard >= _maxCountsOnBoard || counter.SpawnTotalThisRound < _spawnFlagCounter) return false;

        var movesInAll = level.originalMoves - _expectedMoves;
        // The share of the target that may still be open at this point. With 20 required, 30
        // original moves, 10 expected and 20 left, it is 20 * 10 / 20 = 10, so a piece comes once
        // more than 10 are missing.
        var pace = movesInAll == 0 ? 0 : _targetBond.numReq * (level.moves - _expectedMoves) / movesInAll;
        return pace < missing;
    }

    public override ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        _spawnFlagCounter = counter.SpawnTotalThisRound + _spawnFlag;
        return Spawnable(_prototype);
    }

    private void BindTargetModel()
    {
        _targetBond = level.targets.Find(target => target.type == ItemType.Element && target.subType == (int)_prototype.type);
        if (_targetBond == null) GameDebug.LogError("Cant find model to bind!!");
    }

    /// <summary>All variants count, as they do for the target.</summary>
    private int GetElemCountsOnBoard() => counter.countsOnBoard[_prototype.CountedEp ?? _prototype];
}
