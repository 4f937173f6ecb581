namespace orvel.game;

/// <summary>Wipes the whole window, ring by ring: two colour bombs swapped together, or a spent big bomb.</summary>
public sealed class ElimColorColorCmd : BaseCommand
{
    private const float ExplodeDelay = 2.7f;
    private const float ExplodeTime = 1.2f;
    private const float RingsPerSecond = 12;
    private const float FadeTime = 0.25f;

    private readonly GridPosition middle;
    private readonly Vector3 effectPlace;
    private readonly CellModel? jamSourceCell;
    private readonly IElementView? view1;
    private readonly IElementView? view2;
    private float timeCount = -ExplodeDelay;
    private int ring;

    public ElimColorColorCmd(ElementModel colorElem1, ElementModel colorElem2)
        : this(colorElem1)
    {
        view2 = engine.currGridView.GetElement(colorElem2);
        effectPlace = new((colorElem1.col + colorElem2.col) / 2f, (colorElem1.row + colorElem2.row) / 2f, 0);
        jamSourceCell = engine.grid.GetCellAt(middle);
    }

    public ElimColorColorCmd(ElementModel model)
    {
        middle = model.position;
        effectPlace = new(model.col, model.row, 0);
        view1 = engine.currGridView.GetElement(model);
    }

    /// <summary>The ring that reaches the farthest edge of the window.</summary>
    private int LastRing
    {
        get
        {
            var window = engine.grid.activeRange;
            return Math.Max(
                Math.Max(middle.row - window.minRow, window.maxRow - middle.row),
                Math.Max(middle.col - window.minCol, window.maxCol - middle.col));
        }
    }

    public override string ToString() => "ElimColorColorCmd";

    public override void Start()
    {
        engine.effects.ShowColorWithColorCombination(effectPlace);
        engine.effects.ShowColorWithColorExplosion(effectPlace);
        if (view1 != null && view2 != null)
        {
            view1.Object?.RunActions(new KKSpineFadeOut(FadeTime));
            view2.Object?.RunActions(new KKSpineFadeOut(FadeTime));
        }

        engine.sounds.ColorColorBombExplode();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (timeCount < 0) return;
        var last = LastRing;
        while (ring <= last && ring <= timeCount * RingsPerSecond) HitRing(ring++);
        if (ring > last && timeCount >= ExplodeTime) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode += 2;
        engine.currGridView.DestroyItem(view1);
        engine.currGridView.DestroyItem(view2);
        base.Done();
    }

    private void HitRing(int distance)
    {
        for (var dRow = -distance; dRow <= distance; dRow++)
        {
            var step = Math.Abs(dRow) == distance ? 1 : 2 * distance;
            for (var dCol = -distance; dCol <= distance; dCol += step) Hit(middle.row + dRow, middle.col + dCol);
        }

        engine.StartSideEliminate();
    }

    private void Hit(int row, int col)
    {
        if (engine.grid.GetActiveCellAt(row, col) is not { } cell) return;
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: jamSourceCell);
        engine.SetCellRecvDelayTime(cell, ExplodeTime - timeCount);
    }
}
