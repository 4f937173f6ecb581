namespace orvel.game;

/// <summary>
/// The queue of board commands, stepped once a frame while a move runs, and the receive locks: cells that an elimination
/// emptied stay closed for falling pieces a while. The board has settled when neither is left.
/// </summary>
public sealed class Commander
{
    private readonly List<Entry> moveElemCmds = [];
    private readonly List<Entry> otherCmds = [];
    private readonly List<BaseCommand> delayStartCmds = [];
    private readonly List<CellModel> delayRecvCells = [];
    private readonly Dictionary<CellModel, float> delayRecvTimes = [];

    public bool isEmpty => moveElemCmds.Count == 0 && otherCmds.Count == 0 && delayRecvCells.Count == 0;

    /// <summary>
    /// Queues a command. It starts at once, or after a delay in seconds, or with delayStart at the end of the queue's step.
    /// </summary>
    public void AddCommand(BaseCommand cmd, float delay = 0, bool delayStart = false)
    {
        (cmd is MoveElementCmd ? moveElemCmds : otherCmds).Add(new Entry(cmd, Math.Max(0, delay)));
        if (delay > 0) return;
        if (delayStart) delayStartCmds.Add(cmd);
        else cmd.Start();
    }

    public void Update(float deltaTime)
    {
        UpdateCmds(moveElemCmds, deltaTime);
        UpdateCmds(otherCmds, deltaTime);

        var starting = delayStartCmds.Count;
        for (var i = 0; i < starting; i++) delayStartCmds[i].Start();
        delayStartCmds.RemoveRange(0, starting);

        UpdateDelayRecvTimes(deltaTime);
    }

    /// <summary>Closes a cell for falling pieces; the longest of several times holds.</summary>
    public void SetCellRecvDelayTime(CellModel cell, float delayTime)
    {
        if (delayRecvTimes.TryAdd(cell, delayTime)) delayRecvCells.Add(cell);
        else delayRecvTimes[cell] = Math.Max(delayRecvTimes[cell], delayTime);
    }

    /// <summary>What runs now, for the log.</summary>
    public override string ToString() =>
        string.Join(", ", otherCmds.Select(entry => entry.Command))
        + $"; {moveElemCmds.Count} falls, {delayRecvCells.Count} closed cells";

    private static void UpdateCmds(List<Entry> cmds, float deltaTime)
    {
        // Commands queued meanwhile stand behind the count and have their first step in the next frame.
        var count = cmds.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var entry = cmds[i];
            try
            {
                if (Step(ref entry, deltaTime)) cmds[kept++] = entry;
            }
            catch (Exception fault) when (!World.Current.Log.Rethrows)
            {
                // Kept, it would fail again in every frame and the move would never end.
                GameDebug.LogError($"{entry.Command} failed and is dropped: {fault}");
            }
        }

        cmds.RemoveRange(kept, count - kept);
    }

    /// <summary>Lets a command wait, start or go on. False once it is done.</summary>
    private static bool Step(ref Entry entry, float deltaTime)
    {
        if (entry.Wait <= 0)
        {
            entry.Command.Update(deltaTime);
            return !entry.Command.isDone;
        }

        entry = entry with { Wait = entry.Wait - deltaTime };
        if (entry.Wait <= 0) entry.Command.Start();
        return true;
    }

    private void UpdateDelayRecvTimes(float deltaTime)
    {
        for (var i = delayRecvCells.Count - 1; i >= 0; i--)
        {
            var cell = delayRecvCells[i];
            var left = delayRecvTimes[cell] - deltaTime;
            if (left > 0)
            {
                delayRecvTimes[cell] = left;
                continue;
            }

            delayRecvTimes.Remove(cell);
            delayRecvCells.RemoveAt(i);
            Engine.SetCellAllowReceive(cell);
        }
    }

    private readonly record struct Entry(BaseCommand Command, float Wait);
}
