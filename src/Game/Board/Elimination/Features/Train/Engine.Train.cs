namespace orvel.game;

/// <summary>The toy train rolls on when its tickets have come, and is collected once it reaches the station.</summary>
public sealed partial class Engine
{
    internal bool TryRollToyTrain()
    {
        if (grid.trainModel is not { ticketCount: > 0 } train || !train.IsActive()) return false;
        commander.AddCommand(new TrainRollingCmd(train));
        return true;
    }

    /// <summary>The spoon collects the train where it stands.</summary>
    internal void UseSpoonOnTrain()
    {
        if (grid.trainModel.IsActive()) commander.AddCommand(new CollectTrainCmd(grid.trainModel));
    }
}
