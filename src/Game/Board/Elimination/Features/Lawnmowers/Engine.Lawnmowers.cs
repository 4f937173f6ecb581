namespace orvel.game;

/// <summary>
/// Lawnmowers fill up with eliminated jellies of their colour. Those that are full drive off once the board is stable.
/// </summary>
public sealed partial class Engine
{
    /// <summary>Seconds from the last piece until the gauge shows that the lawnmower is full.</summary>
    private const float GaugeTime = 1.1f;

    /// <summary>An eliminated jelly flies to the lawnmower of its colour whose turn it is.</summary>
    internal void AddCollectJellyForLawnmoverCmd(ElementModel jelly)
    {
        if (jelly.IsJellyOrMarkedJelly && grid.GetLawnmower(jelly.color) is { } mower)
            commander.AddCommand(new CollectJellyForLawnmower(jelly, mower));
    }

    /// <summary>One more piece for a lawnmower. Too many do no harm.</summary>
    internal void FeedLawnmower(ElementModel mower)
    {
        if (mower.AddTarget()) mower.readyTime = World.Clock.Now + GaugeTime;
    }

    /// <summary>A booster or another lawnmower fills one at once.</summary>
    internal void FillLawnmower(ElementModel mower)
    {
        mower.FullProgressValue();
        mower.readyTime = World.Clock.Now + GaugeTime;
    }

    internal void TriggerLawnmower(ElementModel mower) => commander.AddCommand(new TriggerLawnmowerCmd(mower));

    internal bool LawnmowersToRun()
    {
        if (GetActiveCells(grid, GetReadyLawnmowers, false, int.MaxValue) is not { } ready) return false;
        foreach (var cell in ready) commander.AddCommand(new DelayElimLawnmower(cell));
        return true;
    }

    /// <summary>Full and free to go.</summary>
    private static bool GetReadyLawnmowers(CellModel cell) =>
        cell is { obstacle: null, element: { type: ElementType.Lawnmower, isInvincible: true } };
}
