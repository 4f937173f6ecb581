namespace orvel.game;

/// <summary>Wants keys while there are doors.</summary>
public sealed class DoorKeyFinder() : TargetFinder(COLLECT_TARGET)
{
    protected override bool Wants(CellModel cell) => cell.element is { type: ElementType.Key } && engine.grid.HasDoor;
}
