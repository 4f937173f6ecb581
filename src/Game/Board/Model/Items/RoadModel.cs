namespace orvel.game;

/// <summary>The nodes of one road in the order of travel.</summary>
public sealed class RoadModel
{
    public LinkedList<RoadNodeModel> roadNodes { get; } = new();
}
