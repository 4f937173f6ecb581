/*
 * Requires all four conditions at once, so a cell lacking an element, an ice layer or the
 * ToyUnicorn collection is refused, while a missing obstacle is fine.
 */
namespace orvel.game;

/// <summary>Wants ice over a hidden toy.</summary>
public sealed class EnvelopeFinder() : TargetFinder(COLLECT_TARGET)
{
    protected override bool Wants(CellModel cell) => cell is
    {
        obstacle: null or { isElimByBomb: true },
        element.isElimByBomb: true,
        addition.IsIceLayer: true,
        collectionModel.type: CollectionType.ToyUnicorn,
    };
}
