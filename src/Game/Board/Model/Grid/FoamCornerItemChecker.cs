namespace orvel.game;

/// <summary>Cotton candy grows together into foam with round corners.</summary>
public sealed class FoamCornerItemChecker(GridModel grid) : CornerItemChecker(grid)
{
    public override ElementType BundleType => ElementType.CottonCandy;

    // Also outside the camera's window: foam on a later part of the board is drawn before the camera gets there.
    public override bool VerifyCornerItem(int row, int col) => grid.GetCellAt(row, col)?.element is { isCottonCandy: true };

    public override SceneObject? CreateCornerItem(int id) => AssetUtility.InstantiatePrefab("Level/Foam/Foam" + id);
}
