namespace orvel.game;

/// <summary>Things that count the hits beside them and act once they are full and the board rests.</summary>
public sealed partial class Engine
{
    private const float JamFlightTime = 0.6f;

    /// <summary>Each full jam jar throws jam on one cell, where it can on an open one.</summary>
    internal bool TriggerJamJars()
    {
        var hasThrown = false;
        foreach (var jar in TakeReady(ElementType.JamJar))
        {
            if ((GetActiveCells(grid, cell => cell is { CanJam: true, obstacle: null }, true, 1)
                ?? GetActiveCells(grid, cell => cell.CanJam, true, 1)) is not [var target]) continue;
            effects.PlayTriggerFlyAnim(jar, target.pos, JamFlightTime);
            hasThrown |= SprawlJam(target, JamFlightTime);
        }

        return hasThrown;
    }

    /// <summary>The visible things of a kind that are full, the bottom row first. They show it and start anew.</summary>
    private List<ElementModel> TakeReady(ElementType type)
    {
        var ready = ActiveCells().Where(cell => cell.element is { isReadyToTrigger: true } piece && piece.type == type)
            .Select(cell => cell.element!).ToList();
        foreach (var piece in ready)
        {
            currGridView.GetElement(piece)?.ShowTriggerAnim();
            piece.ResetTriggerCD();
        }

        return ready;
    }
}
