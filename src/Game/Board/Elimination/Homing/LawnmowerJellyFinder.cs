/*
 * Gives the collect priority to a cell with an uncovered jelly whose colour the grid's lawnmower
 * check accepts.
 */
namespace orvel.game;

/// <summary>Wants jellies that charge a lawnmower.</summary>
public sealed class LawnmowerJellyFinder() : TargetFinder(COLLECT_TARGET)
{
    protected override bool Wants(CellModel cell) => cell is { obstacle: null, element: { IsJellyOrMarkedJelly: true } jelly }
        && engine.grid.HasSpecifiedLawnmower(jelly.color);
}
