namespace orvel.game;

/// <summary>
/// Climbers rise against the flow, a cell at the end of each move. One that reaches the head of its stream flies away, and
/// jellies turn into new ones while the level wants more.
/// </summary>
public sealed partial class Engine
{
    private const float NewClimberDelay = 0.2f;

    internal bool MoveClimbers()
    {
        var cells = GetClimberCells();
        if (cells.Count == 0) return false;
        var chains = GetBubbleTargetChains(cells, out var topClimbers);
        foreach (var cell in topClimbers) commander.AddCommand(new ExitClimberCmd(cell));
        foreach (var chain in chains) commander.AddCommand(new MoveClimberCmd(chain));
        return true;
    }

    /// <summary>As many new climbers as the level needs and began with.</summary>
    internal bool GenerateClimbers()
    {
        var present = ActiveCells().Count(cell => cell.element is { type: ElementType.Climber });
        var missing = Math.Min(grid.climbers.Count, level.GetRemainTargetClimberNum()) - present;
        if (missing <= 0) return false;
        var candidates = grid.climbers.FindAll(cell =>
            grid.IsActiveCell(cell)
                && cell is { moveable: true, element: { IsJellyOrMarkedJelly: true, color: not ElementColor.MagicMirror } });
        if (candidates.Count == 0) return false;
        chance.Shuffle(candidates);
        foreach (var cell in candidates.Take(missing))
            commander.AddCommand(new JammingTimeCmd(
                cell.element!, new ElementModel(ElementType.Climber, color: cell.element!.color), NewClimberDelay));
        return true;
    }

    private List<CellModel> GetClimberCells() =>
        [.. ActiveCells().Where(cell => cell is { obstacle: null, element: { type: ElementType.Climber, isElimLocked: false } })];

    /// <summary>
    /// Each chain is a cell whose piece can make way, and then the climbers stacked below it. Climbers at the head of a stream
    /// are told apart.
    /// </summary>
    private List<List<CellModel>> GetBubbleTargetChains(List<CellModel> climbers, out List<CellModel> topClimbers)
    {
        topClimbers = [];
        Dictionary<CellModel, CellModel> climberBelow = [];
        for (var i = climbers.Count - 1; i >= 0; i--)
        {
            var cell = climbers[i];
            if (cell.prev is not { } above) topClimbers.Add(cell);
            else if (above.moveable && !grid.IsBorderBlock(above, cell)) climberBelow[above] = cell;
        }

        List<List<CellModel>> chains = [];
        foreach (var top in climberBelow.Keys)
        {
            if (top.HasBubble || top.element is { type: ElementType.Climber }) continue;
            List<CellModel> chain = [top];
            while (climberBelow.TryGetValue(chain[^1], out var next)) chain.Add(next);
            chains.Add(chain);
        }

        return chains;
    }
}
