namespace orvel.game;

/// <summary>Blows up the cells round an area piece all at once and sends a wave of shakes over the board.</summary>
public class ElimSquareNoColorCmd : BaseCommand
{
    public const int EXTRA_LARGE_POWER = 3;

    private const float CellDelay = 0.5f;
    private const float ExtraLargeCellDelay = 0.65f;
    private const float AfterglowTime = 0.334f;

    private readonly ElementModel element;
    private readonly IElementView? view;
    private readonly int power;
    private readonly int cornerSize;
    private float timeCount;
    private bool hasExploded;

    public ElimSquareNoColorCmd(ElementModel element, int power)
        : this(element, power, 1)
    {
    }

    /// <param name="power">Cells from the middle of the square to its edge.</param>
    /// <param name="cornerSize">Cells nearer than this to a corner of the square are spared.</param>
    protected ElimSquareNoColorCmd(ElementModel element, int power, int cornerSize)
    {
        this.element = element;
        this.power = IsSmallCross ? 1 : power;
        this.cornerSize = cornerSize;
        view = engine.currGridView.GetElement(element);
    }

    protected GridPosition Middle => element.position;

    /// <summary>A cross piece that a colour bomb made is one of many: it takes a full, but small square.</summary>
    private bool IsSmallCross => element is { isCrossBomb: true, isMadeByRainbow: true };

    public override string ToString() => "ElimSquareNoColorCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!hasExploded)
        {
            Explode();
            return;
        }

        timeCount += deltaTime;
        if (timeCount >= AfterglowTime) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        base.Done();
    }

    private void Explode()
    {
        hasExploded = true;
        var (row, col) = (element.row, element.col);
        foreach (var border in engine.grid.GetRectBorders(row - power, row + power, col - power, col + power, true))
            engine.EliminateBorder(border);

        var own = engine.grid.GetCellAt(row, col);
        var delay = power == EXTRA_LARGE_POWER ? ExtraLargeCellDelay : CellDelay;
        foreach (var cell in engine.GetAdjacentCells(row, col, power, 0, null, true, IsSmallCross, cornerSize))
        {
            engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: own);
            engine.SetCellRecvDelayTime(cell, delay);
        }

        // A piece that has fallen out of sight since it was lit explodes beside the visible cells.
        engine.SetCellRecvDelayTime(own, delay);

        engine.StartSideEliminate();
        ShowBlast();
        engine.currGridView.DestroyItem(view);
        engine.PlayShakeSquareEffect(element.position);
    }

    private void ShowBlast()
    {
        if (power == 1 && element.isSquareBomb)
        {
            engine.effects.ShowSBombEffect(element.color, element.row, element.col);
            engine.sounds.SquareBombExplode();
            return;
        }

        engine.effects.ShowSquareWithSquare(new(element.col, element.row, 0), element.color, power);
        if (power == EXTRA_LARGE_POWER) engine.sounds.ExtraLargeBombExplode();
        else engine.sounds.LargeBombExplode();
    }
}
