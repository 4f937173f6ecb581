namespace orvel.game;

/// <summary>Alarm clocks run out with the moves, cuckoo clocks close again, and the telephones ring in turn.</summary>
public sealed partial class Engine
{
    /// <summary>Every clock loses a move. Chained ones stand still.</summary>
    internal bool TryTriggerClockCountDown()
    {
        if (GetActiveCells(grid, VerifyCountDownClocks, false, int.MaxValue) is not { } clocks) return false;
        commander.AddCommand(new CountDownClockCmd(clocks));
        return true;
    }

    /// <summary>Every clock on the board gets so many moves more. It starts a move of its own.</summary>
    internal bool TryTriggerClockCountUp(int value)
    {
        if (GetActiveCells(grid, ElementType.Clock, ElementColor.None, false, int.MaxValue) is not { } clocks) return false;
        round.isClockChecked = true;
        commander.AddCommand(new CountUpClockCmd(clocks, value));
        isStable = false;
        return true;
    }

    /// <summary>A cuckoo clock that was hit once closes at the end of the next move.</summary>
    internal bool TryTriggerCuckooClockCountDown()
    {
        List<ElementModel> closing = [];
        foreach (var cell in GetActiveCells(grid, VerifyValidCuckoo, false, int.MaxValue) ?? [])
        {
            var clock = cell.element!;
            if (clock.recoverHp) closing.Add(clock);
            clock.recoverHp = !clock.recoverHp && clock.hp == 1;
        }

        if (closing.Count == 0) return false;
        commander.AddCommand(new ResetCuckooClockCmd(closing));
        return true;
    }

    internal bool TryRingNextTelephone()
    {
        if (!grid.HasNextTelephone) return false;
        commander.AddCommand(new RingNextTelephoneCmd());
        return true;
    }

    private static bool VerifyCountDownClocks(CellModel cell) => cell is { element.type: ElementType.Clock, HasChain: false };

    private static bool VerifyValidCuckoo(CellModel cell) => cell.element is { type: ElementType.CuckooClock, isDead: false };
}
