namespace orvel.game;

/// <summary>Nozzles wrap pieces in bubbles. A bubble at the head of its stream pops when the move ends.</summary>
public sealed partial class Engine
{
    private const float SprayDelay = 0.2f;

    /// <summary>The visible cells with a bubble, the bottom row first.</summary>
    public List<CellModel> GetBubbleWrappedCells() => [.. ActiveCells().Where(cell => cell.HasBubble)];

    /// <summary>Pops the bubbles that nothing in the window falls on, and takes them from the list.</summary>
    public void BreakBubbles(List<CellModel> cells)
    {
        for (var i = cells.Count - 1; i >= 0; i--)
        {
            if (grid.IsActiveCell(cells[i].prev)) continue;
            ObstacleDisappear(cells[i]);
            cells.RemoveAt(i);
        }
    }

    /// <summary>So many of the nozzles on the rim wrap the piece before them.</summary>
    public void SprayOutBubbles(int amount)
    {
        List<OutBubbleNozzleModel> nozzles = [.. grid.outBubbleNozzles];
        if (amount < nozzles.Count) chance.Shuffle(nozzles);
        foreach (var nozzle in nozzles)
        {
            if (amount <= 0) break;
            if (grid.GetActiveCellAt(nozzle.targetPos.row, nozzle.targetPos.col) is not { CanBubbled: true } cell) continue;
            commander.AddCommand(new AddBubbleCmd(cell, nozzle));
            amount--;
        }
    }

    /// <summary>Nobody gets at the bubbles that the camera has left behind, so no goal asks for them any longer.</summary>
    /// <param name="shownBefore">What it showed until now.</param>
    internal void RemoveLostBubbles(GridRange shownBefore)
    {
        foreach (var cell in grid.CellsIn(shownBefore))
        {
            if (grid.IsActiveCell(cell) || cell.obstacle is not { type: ObstacleType.Bubble } bubble) continue;
            var view = currGridView.GetObstacle(bubble);
            bubble.hp = 0;
            cell.RemoveObstacle();
            level.TryReduceReqItemToTargets(ItemType.Obstacle, (int)ObstacleType.Bubble, ElementColor.None);
            currGridView.DestroyItem(view);
        }
    }

    internal bool TriggerBubbleNozzles()
    {
        // A bubble is on its cell only once it has landed: till then the next nozzle has to be told.
        HashSet<CellModel> aimedAt = [];
        foreach (var cell in GetWaitingTriggerCells(ElementType.BubbleNozzle))
        {
            Discharge(cell.element!);
            if (GetBubbleNozzleTargets(aimedAt) is not { } targets) continue;
            aimedAt.UnionWith(targets);
            commander.AddCommand(new SprayBubblesCmd(cell.element!, targets), SprayDelay);
        }

        return aimedAt.Count > 0;
    }

    private CellModel[]? GetBubbleNozzleTargets(HashSet<CellModel> taken) => GetActiveCells(
        grid, cell => cell.CanBubbled && !taken.Contains(cell), true, GameConfig.GetSpawnNumber(ElementType.BubbleNozzle));

    private bool BreakBubblesAtHeads()
    {
        var cells = GetBubbleWrappedCells();
        if (cells.Count == 0) return false;
        BreakBubbles(cells);
        return true;
    }
}
