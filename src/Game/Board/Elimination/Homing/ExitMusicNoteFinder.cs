namespace orvel.game;

/// <summary>Wants the cells on the way of a music note to its exit, first of all the one right under it.</summary>
public sealed class ExitMusicNoteFinder() : TargetFinder(COLLECT_TARGET)
{
    private const int MaxSteps = 10000;

    /// <summary>Whether a note gets out from a cell.</summary>
    private readonly Dictionary<CellModel, bool> _leadsOut = [];

    private CellModel? _firstUnderNote;
    private int _stepsLeft;

    public override void Setup()
    {
        _leadsOut.Clear();
        _firstUnderNote = null;
        _stepsLeft = MaxSteps;
        var notes = engine.GetActiveCells(engine.grid, ElementType.MusicNote, ElementColor.None, true, int.MaxValue);
        foreach (var note in notes ?? []) LeadsOut(note, _firstUnderNote == null);
    }

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (cell == _firstUnderNote) return Priority + 1;
        return _leadsOut.GetValueOrDefault(cell) ? Priority : -1;
    }

    private bool LeadsOut(CellModel cell, bool isMarking)
    {
        if (--_stepsLeft < 0)
        {
            GameDebug.LogError("infiniteLoop found on musicNoteFinder!!!!");
            return false;
        }

        if (_leadsOut.TryGetValue(cell, out var known)) return known;
        if (cell.isExit) return _leadsOut[cell] = true;

        // Until the answer is known, a way back to this cell leads nowhere.
        _leadsOut[cell] = false;
        foreach (var next in engine.GetNextCellsForMusicNote(cell))
        {
            if (engine.grid.IsBorderBlock(cell, next) || !LeadsOut(next, isMarking)) continue;
            if (isMarking && ElimFireWorkCmd.VerifyFireWorkTargetFilter(next)) _firstUnderNote = next;
            return _leadsOut[cell] = true;
        }

        return false;
    }
}
