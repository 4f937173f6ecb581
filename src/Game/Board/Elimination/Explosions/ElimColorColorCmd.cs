namespace orvel.game;

/// <summary>Wipes the whole window, ring by ring: two colour bombs swapped together, or a spent big bomb.</summary>
public sealed class ElimColorColorCmd : BaseCommand
{
    private const float ExplodeDelay = 2.7f;
    private const float ExplodeTime = 1.2f;
    private const float RingsPerSecond = 12;
    private const float FadeTime = 0.25f;

    private readonly GridPosition _middle;
    private readonly Vector3 _effectPlace;
    private readonly CellModel? _jamSourceCell;
    private readonly IElementView? _view1;
    private readonly IElementView? _view2;
    private float _timeCount = -ExplodeDelay;
    private int _ring;

    public ElimColorColorCmd(ElementModel colorElem1, ElementModel colorElem2)
        : this(colorElem1)
    {
        _view2 = engine.currGridView.GetElement(colorElem2);
        _effectPlace = new((colorElem1.col + colorElem2.col) / 2f, (colorElem1.row + colorElem2.row) / 2f, 0);
        _jamSourceCell = engine.grid.GetCellAt(_middle);
    }

    public ElimColorColorCmd(ElementModel model)
    {
        _middle = model.position;
        _effectPlace = new(model.col, model.row, 0);
        _view1 = engine.currGridView.GetElement(model);
    }

    /// <summary>The ring that reaches the farthest edge of the window.</summary>
    private int LastRing
    {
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
        engine.effects.ShowColorWithColorCombination(_effectPlace);
        engine.effects.ShowColorWithColorExplosion(_effectPlace);
        if (_view1 != null && _view2 != null)
        {
            _view1.Object?.RunActions(new KKSpineFadeOut(FadeTime));
            _view2.Object?.RunActions(new KKSpineFadeOut(FadeTime));
        }

        engine.sounds.ColorColorBombExplode();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount < 0) return;
        var last = LastRing;
        while (_ring <= last && _ring <= _timeCount * RingsPerSecond) HitRing(_ring++);
        if (_ring > last && _timeCount >= ExplodeTime) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode += 2;
        engine.currGridView.DestroyItem(_view1);
        engine.currGridView.DestroyItem(_view2);
        base.Done();
    }

    private void HitRing(int distance)
    {
        for (var dRow = -distance; dRow <= distance; dRow++)
        {
            var step = Math.Abs(dRow) == distance ? 1 : 2 * distance;
            for (var dCol = -distance; dCol <= distance; dCol += step) Hit(_middle.row + dRow, _middle.col + dCol);
        }

        engine.StartSideEliminate();
    }

    private void Hit(int row, int col)
    {
        if (engine.grid.GetActiveCellAt(row, col) is not { } cell) return;
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: _jamSourceCell);
        engine.SetCellRecvDelayTime(cell, ExplodeTime - _timeCount);
    }
}
