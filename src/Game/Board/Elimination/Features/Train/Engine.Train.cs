namespace orvel.game;

/// <summary>The toy train rolls on when its tickets have come, and is collected once it reaches the station.</summary>
public sealed partial class Engine
{
    private const float BrokenTrainDelay = 1;

    internal bool TryRollToyTrain()
    {
        if (grid.trainModel is not { ticketCount: > 0 } train || !train.IsActive()) return false;
        commander.AddCommand(new TrainRollingCmd(train));
        return true;
    }

    /// <summary>The spoon collects the train where it stands.</summary>
    internal void UseSpoonOnTrain()
    {
        var train = grid.trainModel;
        if (!train.IsActive()) return;
        for (var i = 0; i < train.trainCarriages.Count; i++)
        {
            var cell = train.trainCarriagesCells[i];
            CollectCarriage(i)?.OnHPChange();
            effects.ShowEffectAndDestroy("Effects/Particle/Mirror/Mirror_2", new(cell.col, cell.row, 0), duration: 1.4f);
            SetCellRecvDelayTime(cell, BrokenTrainDelay);
        }
    }

    /// <summary>Takes a carriage off the board and gives its view. The head counts for the whole train.</summary>
    internal IElementView? CollectCarriage(int index)
    {
        var train = grid.trainModel;
        var view = currGridView.GetElement(train.trainCarriages[index]);
        train.trainCarriages[index].hp = 0;
        train.trainCarriagesCells[index].OnEliminateElement();
        if (index > 0) return view;
        train.collected = true;
        var targetIndex = CountForTarget(ItemType.Element, (int)ElementType.TrainCarriage, ElementColor.None);
        if (targetIndex >= 0) view?.ShowCollectAnim(targetIndex);
        return view;
    }
}
