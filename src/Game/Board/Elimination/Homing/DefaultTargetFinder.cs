/*
 * Accepts a pretzel obstacle or an element that is neither jelly nor firework, at the default
 * priority.
 */
namespace orvel.game;

/// <summary>Wants anything that is not plain.</summary>
public sealed class DefaultTargetFinder() : TargetFinder(DEFAULT_TARGET)
{
    protected override bool Wants(CellModel cell) => cell.obstacle is { type: ObstacleType.Pretzel }
        || cell.element is { isJelly: false, type: not ElementType.FireWork };
}
