namespace orvel.game;

/// <summary>Carries jam to where there is none.</summary>
public sealed class SprawlJamFinder() : TargetFinder(COLLECT_TARGET)
{
    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        fishCell is { hasJam: true } && !cell.hasJam ? Priority : -1;
}
