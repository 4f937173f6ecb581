namespace orvel.game;

/// <summary>Wants tickets while the toy train can use them.</summary>
public sealed class TrainTicketFinder() : TargetFinder(COLLECT_TARGET)
{
    protected override bool Wants(CellModel cell) =>
        cell.element is { type: ElementType.TrainTicket } && engine.grid.trainModel.IsActive();
}
