namespace orvel.game;

/// <summary>Conveyor belts carry all that lies on them a cell further at the end of each move.</summary>
public sealed partial class Engine
{
    internal bool ConveyorsRun()
    {
        var running = grid.conveyorBelts.FindAll(belt => belt.isActive && !belt.conveyorCells.Exists(HoldsBelt));
        if (running.Count == 0) return false;
        commander.AddCommand(new ConveyorMoveCmd(running), ConveyorMoveCmd.CONVEYOR_MOVE_START_DELAY);
        return true;
    }

    /// <summary>What is fixed stops the belt, and so does a piece that lies beside it too.</summary>
    private static bool HoldsBelt(CellModel cell) => cell.isBlockConveyor || cell.element is { isRanged: true };
}
