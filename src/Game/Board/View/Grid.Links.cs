namespace orvel.game;

/// <content>What joins neighbouring cells: the links of chains, and the threads between buttons.</content>
public sealed partial class Grid
{
    private const float BreakTime = 0.7f, ThreadBreakTime = 0.45f;

    /// <summary>Links by the sum of the two cells that they join.</summary>
    private readonly Dictionary<GridPosition, SkeletonRenderer> _links = [];

    /// <summary>The chain between two neighbours, or with one cell given twice the seal on it, shakes or breaks.</summary>
    public void ShowChainHit(GridPosition from, GridPosition to, bool isBroken, bool isLeft)
    {
        if (from != to)
        {
            ShowLink(from, to, ChainAnim(1, isBroken, isLeft), isBroken ? BreakTime : 0);
            return;
        }

        if (GetObstacle(Board.GetCellAt(from)?.obstacle) is not { } seal) return;
        if (seal.anim?.CurrentAnimation.StartsWith("break", StringComparison.Ordinal) == true) return;
        seal.ShowAnim(ChainAnim(2, isBroken, isLeft));
        if (isBroken) seal.Object.RunActions(new KDelayTime(BreakTime), new VaxoCallFunc(seal.DestroySelf));
    }

    public void ShakeChains(GridPosition cell, bool toLeft)
    {
        ShowChainHit(cell, cell, false, !toLeft);
        foreach (var (row, col) in TuggedSides(toLeft)) ShowChainHit(cell, cell.Add(row, col), false, row + col < 0);
    }

    /// <summary>The thread between two neighbouring buttons, if there is one, wobbles or breaks.</summary>
    public void ShowButtonLine(GridPosition button, GridPosition other, bool isBroken)
    {
        var isBehind = other.row + other.col < button.row + button.col;
        if (isBroken) ShowLink(button, other, isBehind ? "break_r" : "break_l", ThreadBreakTime);
        else ShowLink(button, other, isBehind ? "move_l" : "move_r", 0);
    }

    /// <summary>A button jumps and tugs at its threads, but not at the one on the side that it jumps away from.</summary>
    internal void ShakeButtonLines(GridPosition button, bool toLeft)
    {
        foreach (var (row, col) in TuggedSides(toLeft)) ShowButtonLine(button, button.Add(row, col), false);
    }

    private static (int Row, int Col)[] TuggedSides(bool toLeft) => [(1, 0), (-1, 0), (0, toLeft ? -1 : 1)];

    /// <param name="kind">1 for a link, 2 for the seal on a cell.</param>
    private static string ChainAnim(int kind, bool isBroken, bool isLeft) =>
        $"{(isBroken ? "break" : "shake")}{kind}_{(isLeft ? "l" : "r")}";

    private static bool AreChained(CellModel one, CellModel other)
    {
        var color = ChainColor(one);
        var otherColor = ChainColor(other);
        return color != ElementColor.None && color == otherColor && (one.HasChain || other.HasChain);
    }

    private static ElementColor ChainColor(CellModel cell)
    {
        if (cell.HasChain) return cell.obstacle!.color;
        return cell.element is { type: ElementType.Lock } padlock ? padlock.color : ElementColor.None;
    }

    private void InitChains()
    {
        foreach (var cell in Board.AllCells())
        {
            if (cell.obstacle is { type: ObstacleType.Chain } chain)
                AddItem(AssetUtility.CreateObstacle(chain, !IsInWindow(chain.range), this));
            ReadOnlySpan<CellModel?> ahead = [Board.GetCellAt(cell.row + 1, cell.col), Board.GetCellAt(cell.row, cell.col + 1)];
            foreach (var beside in ahead)
            {
                if (beside == null) continue;
                if (AreChained(cell, beside))
                    AddLink(AssetUtility.CreateChainLink(beside.row > cell.row), cell, beside, GridHolderType.Obstacles)
                        .Skin = "ColorChain_" + (int)ChainColor(cell);
                else if (cell.element is { isButton: true } button && beside.element is { isButton: true } other
                    && button.subType == other.subType)
                    AddLink(AssetUtility.CreateButtonLine(beside.row > cell.row), cell, beside, GridHolderType.Elements);
            }
        }
    }

    private SkeletonRenderer AddLink(SceneObject? art, CellModel cell, CellModel beside, GridHolderType layer)
    {
        var link = Put(art, layer)!;
        link.LocalPosition = new(
            (cell.col + beside.col) / 2f, (cell.row + beside.row) / 2f, GetZOrder(cell.row, beside.col) - 0.1f);
        return _links[Sum(cell.pos, beside.pos)] = link.GetComponent<SkeletonRenderer>()!;
    }

    /// <summary>A link that breaks is gone after so many seconds; with 0 it stays.</summary>
    private void ShowLink(GridPosition one, GridPosition other, string animation, float breakTime)
    {
        if (!_links.TryGetValue(Sum(one, other), out var link) || !link.Exists()) return;
        link.Play(animation);
        if (breakTime == 0) return;
        _links.Remove(Sum(one, other));
        link.Object.RunActions(new KDelayTime(breakTime), new VaxoCallFunc(() => AssetUtility.PoolDestroy(link.Object)));
    }

    private static GridPosition Sum(GridPosition one, GridPosition other) => new(one.row + other.row, one.col + other.col);
}
