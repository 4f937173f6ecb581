namespace orvel.game;

public sealed partial class LevelModel
{
    public List<TargetModel> targets { get; }

    /// <summary>A level without targets is never complete.</summary>
    public bool isComplete => targets.Count > 0 && targets.TrueForAll(target => target.isComplete);

    public int GetTargetIndexByItem(ItemType type, int subType, ElementColor color) =>
        targets.FindIndex(target => target.EqualItem(type, subType, color));

    public TargetModel? GetTargetModelByItem(ItemType type, int subType, ElementColor color) =>
        targets.Find(target => target.EqualItem(type, subType, color));

    /// <summary>How many of the item are still needed, or -1 when no target asks for it.</summary>
    public int CheckThenGetRemainNumOfTarget(ItemType type, int subType, ElementColor color)
    {
        var index = FindTarget(type, subType, color);
        return index < 0 ? -1 : targets[index].GetRemainNum();
    }

    /// <summary>Counts an eliminated item. Returns the target's index, or -1 when no target asks for it.</summary>
    public int TryAddElimItemToTargets(ItemType type, int subType, ElementColor color)
    {
        var index = FindTarget(type, subType, color);
        if (index < 0) return -1;
        targets[index].AddNumElim(1);
        GameDebug.Log($"Add Num Elim {type}{subType}{color}");
        return index;
    }

    /// <summary>Something came onto the board that a target without a number asks for. False where none does.</summary>
    public bool TryAddReqItemToTargets(ItemType type, int subType, ElementColor color) =>
        TryChangeReq(GetTargetModelByItem(type, subType, color), 1);

    /// <summary>Something left the board without being collected. False where no target without a number asks for it.</summary>
    public bool TryReduceReqItemToTargets(ItemType type, int subType, ElementColor color) =>
        TryChangeReq(GetTargetModelByItem(type, subType, color), -1);

    /// <summary>
    /// A piece becomes another and was not collected: a target without a number no longer waits for it, unless it takes the new
    /// one, too.
    /// </summary>
    public void OnPieceTurns(ElementModel piece, ElementType type, ElementColor color)
    {
        var lost = GetTargetModelByItem(ItemType.Element, (int)piece.type, piece.color);
        var next = FindTarget(ItemType.Element, (int)type, color);
        if (lost is { isComplete: false } && (next < 0 || targets[next] != lost)) TryChangeReq(lost, -1);
    }

    public string GetRemainTargetStr() => string.Concat(targets.Select(target => target.GetRemain() + ","));

    /// <summary>Meets every target at once.</summary>
    public void CheatWin() => targets.ForEach(target => target.SetCheatWin());

    public int GetRemainTargetClimberNum() => targets
        .FindAll(target => target.type == ItemType.Element && target.subType == (int)ElementType.Climber)
        .Sum(target => target.GetRemainNum());

    /// <summary>How many items on a board a target asks for.</summary>
    public static int CountTargetInGrid(TargetModel target, GridModel board)
    {
        if (target.type == ItemType.Collection) return board.collections.Count(hidden => (int)hidden.type == target.subType);
        var count = board.AllCells().Sum(cell => Count(target, cell));
        return target is { type: ItemType.Element, subType: (int)ElementType.TrainCarriage } ? Math.Min(count, 1) : count;
    }

    private static bool TryChangeReq(TargetModel? target, int change)
    {
        if (target is not { isDynamic: true }) return false;
        target.AddNumReq(change);
        return true;
    }

    private static int Count(TargetModel target, CellModel cell) => target.type switch
    {
        ItemType.Element when cell.HasBigElementCellAndNotAnchor => 0,
        ItemType.Element when cell.element is { } piece && IsAskedFor(target, piece) => piece.isWaffle ? piece.hp : 1,
        ItemType.Addition when cell.addition is { } layer && (int)layer.type == target.subType => layer.IsTiles ? layer.hp : 1,
        ItemType.Obstacle when cell.obstacle is { } obstacle && (int)obstacle.type == target.subType => 1,
        ItemType.Jam when cell.CanJam => 1,
        _ => 0,
    };

    /// <summary>A target that names no colour asks for every piece that it would take.</summary>
    private static bool IsAskedFor(TargetModel target, ElementModel piece) => target.color == ElementColor.None
        ? target.EqualItem(ItemType.Element, (int)piece.type, piece.color)
        : (int)piece.type == target.subType && piece.color == target.color;

    /// <summary>A special piece that nobody asks for counts as a plain one of its colour.</summary>
    private int FindTarget(ItemType type, int subType, ElementColor color)
    {
        var index = GetTargetIndexByItem(type, subType, color);
        var isSpecial = (ElementType)subType is ElementType.Bomb or ElementType.Gift or ElementType.Fish;
        return index < 0 && type == ItemType.Element && isSpecial
            ? GetTargetIndexByItem(type, (int)ElementType.Jelly, color)
            : index;
    }

    /// <summary>Dynamic targets start with what is on the boards.</summary>
    private void CountTargets()
    {
        foreach (var target in targets.FindAll(target => target.isDynamic))
        {
            foreach (var grid in grids) target.AddNumReq(CountTargetInGrid(target, grid));
        }
    }
}
