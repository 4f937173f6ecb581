/*
 * Hits the cells of the active window in square rings that grow from a middle cell. The
 * constructors set the middle, the place of the effect and a negative _timeCount; Update adds time
 * to it, hits the rings that are due through ElimCurrRange and ElimCellAt, and calls Done after
 * the last ring and a minimum time. _elimRange is the next ring to hit and only grows, so no ring
 * is hit twice.
 */
namespace orvel.game;

/// <summary>Wipes the whole window, ring by ring: two colour bombs swapped together, or a spent big bomb.</summary>
public sealed class ElimColorColorCmd : BaseCommand
{
    private const float FadeTime = 0.25f;

    private readonly GridPosition _middle;
    private readonly Vector3 _effectPlace;
    private readonly CellModel? _jamSourceCell;
    private readonly IElementView? _colorView1;
    private readonly IElementView? _colorView2;
    private readonly MatchInfo? _info;
    /// <summary>
    /// Below zero while the opening delay runs; Update hits nothing until it reaches 0.
    /// </summary>
    private float _timeCount = -GameConfig.COLOR_COLOR_EXPLODE_DELAY;
    private int _elimRange;

    public ElimColorColorCmd(ElementModel colorElem1, ElementModel colorElem2)
        : this(colorElem1)
    {
        _colorView2 = engine.currGridView.GetElement(colorElem2);
        // Halfway between the two pieces, so columns 3 and 4 give 3.5, while the rings still start
        // from the first piece's cell.
        _effectPlace = new((colorElem1.col + colorElem2.col) / 2f, (colorElem1.row + colorElem2.row) / 2f, 0);
        _jamSourceCell = engine.grid.GetCellAt(_middle);
    }

    public ElimColorColorCmd(ElementModel model)
    {
        _middle = model.position;
        _effectPlace = new(model.col, model.row, 0);
        _colorView1 = engine.currGridView.GetElement(model);
    }

    /// <summary>A match of magic-mirror pieces. It waits less, and its own cells go as matched.</summary>
    public ElimColorColorCmd(MatchInfo info)
    {
        _info = info;
        _middle = (info.complexFixedCell ?? info.matchCells[0]).pos;
        _effectPlace = new(_middle.col, _middle.row, 0);
        _jamSourceCell = Engine.hasJamInCellArrays([.. info.matchCells]);
        _timeCount = -GameConfig.COLOR_COLOR_EXPLODE_DELAY_MAGIC_MIRROR;
    }

    /// <summary>The ring that reaches the farthest edge of the window.</summary>
    private int LastRing
    {
        // Distance is the longer of rows and columns: in a window of rows and columns 0 to 8, a
        // middle at row 2, column 3 gives 6.
        get
        {
            var window = engine.grid.activeRange;
            return Math.Max(
                Math.Max(_middle.row - window.minRow, window.maxRow - _middle.row),
                Math.Max(_middle.col - window.minCol, window.maxCol - _middle.col));
        }
    }

    public override string ToString() => "ElimColorColorCmd";

    public override void Start()
    {
        engine.sounds.ColorColorBombExplode();
        if (_info != null)
        {
            engine.effects.ShowColorWithColorExplosionMagicMirror(_effectPlace);
            return;
        }

        engine.effects.ShowColorWithColorCombination(_effectPlace);
        engine.effects.ShowColorWithColorExplosion(_effectPlace);
        if (_colorView1 != null && _colorView2 != null)
        {
            _colorView1.Object?.RunActions(new KKSpineFadeOut(FadeTime));
            _colorView2.Object?.RunActions(new KKSpineFadeOut(FadeTime));
        }
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount < 0) return;
        var last = LastRing;
        while (_elimRange <= Math.Min(last, _timeCount * GameConfig.COLOR_COLOR_EXPLODE_SPEED)) ElimCurrRange(_elimRange++);
        if (_elimRange > last && _timeCount >= GameConfig.COLOR_COLOR_EXPLODE_TIME) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode += 2;
        engine.currGridView.DestroyItem(_colorView1);
        engine.currGridView.DestroyItem(_colorView2);
        base.Done();
    }

    private void ElimCurrRange(int distance)
    {
        for (var dRow = -distance; dRow <= distance; dRow++)
        {
            // The first and last rows of the ring are full, the others have just their two ends:
            // ring 2 has 5 + 5 + 3 * 2 = 16 cells. Ring 0 takes the step of 1, as a step of 0
            // would never end the loop.
            var step = Math.Abs(dRow) == distance ? 1 : 2 * distance;
            for (var dCol = -distance; dCol <= distance; dCol += step) ElimCellAt(_middle.row + dRow, _middle.col + dCol);
        }

        engine.StartSideEliminate();
    }

    private void ElimCellAt(int row, int col)
    {
        if (engine.grid.GetActiveCellAt(row, col) is not { } cell) return;
        var source = _info?.matchCells.Contains(cell) == true ? ElimSource.Match : ElimSource.Bomb;
        engine.EliminateCell(cell, source, jamSourceCell: _jamSourceCell);
        // Later rings get a shorter delay, so that the delays of all rings run out at about the
        // same moment.
        engine.SetCellRecvDelayTime(cell, GameConfig.COLOR_COLOR_EXPLODE_TIME - _timeCount);
    }
}
