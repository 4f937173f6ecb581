namespace orvel.game;

/// <summary>Cotton candy grows together into foam with round corners.</summary>
public sealed class FoamCornerItemChecker(GridModel grid) : CornerItemChecker(grid)
{
    public override ElementType BundleType => ElementType.CottonCandy;

    public override bool VerifyCornerItem(int row, int col) => grid.GetCellAt(row, col)?.element is { isCottonCandy: true };

    public override string GetResPath(int id) => "Level/Foam/Foam" + id;
}
