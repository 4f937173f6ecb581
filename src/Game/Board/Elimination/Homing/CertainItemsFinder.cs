namespace orvel.game;

/// <summary>Wants cells that hold items of these types, one of each kind that is asked for.</summary>
public sealed class CertainItemsFinder(
    int priority, ElementType element = ElementType.None, ObstacleType obstacle = ObstacleType.None, bool anyObstacle = false,
    AdditionType addition = AdditionType.None, CollectionType collection = CollectionType.None) : TargetFinder(priority)
{
    protected override bool Wants(CellModel cell) =>
        (element == ElementType.None || cell.element?.type == element)
        && (obstacle == ObstacleType.None || cell.obstacle?.type == obstacle)
        && (!anyObstacle || cell.HasObstacle)
        && (addition == AdditionType.None || cell.addition?.type == addition)
        && (collection == CollectionType.None || cell.collectionModel?.type == collection);
}
