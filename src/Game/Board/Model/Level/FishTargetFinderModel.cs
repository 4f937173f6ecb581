namespace orvel.game;

/// <summary>How the homing pieces of a level choose their target.</summary>
public sealed class FishTargetFinderModel(FishTargetFinderConfig conf)
{
    /// <summary>What the targets need most comes first.</summary>
    public bool priorityBasedOnRemainNum { get; } = conf.priorityBasedOnRemainNum;

    /// <summary>What fish hit before all else; None for nothing.</summary>
    public ObstacleType forcedObstacle { get; } = (ObstacleType)conf.forcedObstacleType;

    public ElementType forcedElement { get; } = (ElementType)conf.forcedElementType;
}
