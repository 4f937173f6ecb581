namespace orvel.game;

/// <summary>
/// The queue of board commands, stepped once a frame while a move runs, and the receive locks: cells that an elimination
/// emptied stay closed for falling pieces a while. The board has settled when neither is left.
/// </summary>
public sealed class Commander
{
    private readonly List<Entry> _moveElemCmds = [];
    private readonly List<Entry> _otherCmds = [];
    private readonly Queue<BaseCommand> _delayStartCmds = [];
    private readonly List<ElimSquareCmd> _secondBombCmds = [];
    private readonly List<CellModel> _delayRecvCells = [];
    private readonly Dictionary<CellModel, float> _delayRecvTimes = [];

    public bool isEmpty => _moveElemCmds.Count == 0 && _otherCmds.Count == 0 && _delayRecvCells.Count == 0;

    /// <summary>The queue is in the middle of its step.</summary>
    public bool isUpdating { get; private set; }

    /// <summary>
    /// Queues a command. It starts at once, or after a delay in seconds, or with delayStart at the end of the queue's step.
    /// </summary>
    public void AddCommand(BaseCommand cmd, float delay = 0, bool delayStart = false)
    {
        (cmd is MoveElementCmd ? _moveElemCmds : _otherCmds).Add(new Entry(cmd, Math.Max(0, delay)));
        if (delay > 0) return;
        if (delayStart) _delayStartCmds.Enqueue(cmd);
        else cmd.Start();
    }

    public void Update(float deltaTime)
    {
        isUpdating = true;
        UpdateCmds(_moveElemCmds, deltaTime);
        UpdateCmds(_otherCmds, deltaTime);

        for (var starting = _delayStartCmds.Count; starting > 0; starting--) _delayStartCmds.Dequeue().Start();

        UpdateDelayRecvTimes(deltaTime);
        isUpdating = false;
    }

    /// <summary>Takes the area pieces that wait for their second blast back into the queue. False where none does.</summary>
    public bool StartSecondBombCmds()
    {
        if (_secondBombCmds.Count == 0) return false;
        foreach (var cmd in _secondBombCmds)
        {
            cmd.StartSecondBomb();
            _otherCmds.Add(new(cmd, 0));
        }

        _secondBombCmds.Clear();
        return true;
    }

    public bool IsContainDelayRecvs(CellModel cell) => _delayRecvTimes.ContainsKey(cell);

    /// <summary>Closes a cell for falling pieces; the longest of several times holds.</summary>
    public void SetCellRecvDelayTime(CellModel cell, float delayTime)
    {
        if (_delayRecvTimes.TryAdd(cell, delayTime)) _delayRecvCells.Add(cell);
        else _delayRecvTimes[cell] = Math.Max(_delayRecvTimes[cell], delayTime);
    }

    /// <summary>What runs now, for the log.</summary>
    public override string ToString() =>
        string.Join(", ", _otherCmds.Select(entry => entry.Command))
        + $"; {_moveElemCmds.Count} falls, {_delayRecvCells.Count} closed cells";

    private void UpdateCmds(List<Entry> cmds, float deltaTime)
    {
        // Commands queued meanwhile stand behind the count and have their first step in the next frame.
        var count = cmds.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var entry = cmds[i];
            try
            {
                if (!Step(ref entry, deltaTime)) continue;
                if (entry.Command is ElimSquareCmd { WaitsForSecondBomb: true } parked) _secondBombCmds.Add(parked);
                else cmds[kept++] = entry;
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
        for (var i = _delayRecvCells.Count - 1; i >= 0; i--)
        {
            var cell = _delayRecvCells[i];
            var left = _delayRecvTimes[cell] - deltaTime;
            if (left > 0)
            {
                _delayRecvTimes[cell] = left;
                continue;
            }

            _delayRecvTimes.Remove(cell);
            _delayRecvCells.RemoveAt(i);
            Engine.SetCellAllowReceive(cell);
        }
    }

    private readonly record struct Entry(BaseCommand Command, float Wait);
}
