namespace orvel.game;

/// <summary>Clears a row, a column or both, outward from a line piece or from the cell of a booster.</summary>
public class ElimStripedCmd : BaseCommand
{
    /// <summary>Seconds before a magic-mirror piece fires.</summary>
    public const float MAGIC_MIRROR_DELAY = 0.35f;

    private const float Push = 0.2f;

    private readonly BombType bombType;
    private readonly ElementModel? element;
    private readonly IElementView? view;
    private readonly BlastLine blast;
    private float timeCount;
    private float waitTime;
    private int steps;

    /// <summary>A blast without a piece of its own.</summary>
    public ElimStripedCmd(int row, int col, BombType bombType, ElementColor bombColor = ElementColor.None, CellModel? jamSourceCell = null)
    {
        this.bombType = bombType;
        origin = new(row, col);
        hColor = vColor = bombColor;
        blast = new(engine, row, col, bombType, jamSourceCell, Hit);
    }

    public ElimStripedCmd(ElementModel element)
        : this(element, (BombType)element.subType)
    {
    }

    protected ElimStripedCmd(ElementModel element, BombType bombType)
        : this(element.row, element.col, bombType, element.color)
    {
        this.element = element;
        view = engine.currGridView.GetElement(element);
    }

    protected GridPosition origin { get; }

    /// <summary>The colour of the row's explosion.</summary>
    protected ElementColor hColor { get; set; }

    /// <summary>The colour of the column's explosion.</summary>
    protected ElementColor vColor { get; set; }

    private bool StaysOnBoard => element is { notElim: true };

    public override string ToString() => "ElimStripedCmd";

    public override void Start()
    {
        if (hColor == ElementColor.MagicMirror)
        {
            waitTime = MAGIC_MIRROR_DELAY;
            if (element is { isDead: true }) view?.ShowAnim("FireworkPillows_eliminate", setUpPose: true);
            return;
        }

        if (!StaysOnBoard) view?.Object?.SetActive(false);
        ShowBlast();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (waitTime > 0)
        {
            waitTime -= deltaTime;
            if (waitTime <= 0) ShowBlast();
            return;
        }

        timeCount += deltaTime;
        while (!blast.IsOver && steps < BlastLine.StepsAt(timeCount))
        {
            steps++;
            blast.Step();
            engine.StartSideEliminate();
            engine.StartSideShake();
        }

        if (blast.IsOver && timeCount >= BlastLine.ShowTime) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        if (StaysOnBoard) element!.BecomePlain();
        else engine.currGridView.DestroyItem(view);
        base.Done();
    }

    private void ShowBlast()
    {
        var (row, col) = (origin.row, origin.col);
        var madeByColorBomb = element is { isMadeByRainbow: true };
        if (bombType is BombType.Horizontal or BombType.Cross) engine.effects.ShowHBombEffect(hColor, row, col, 1, madeByColorBomb);
        if (bombType is BombType.Vertical or BombType.Cross) engine.effects.ShowVBombEffect(vColor, row, col, 1, madeByColorBomb);
        if (bombType == BombType.Cross) engine.sounds.CrossBombExplode();
        else engine.sounds.StripedBombExplode();
    }

    private void Hit(CellModel cell, BlastArm arm)
    {
        engine.TryAddSideShake(cell.pos, arm.Beside, Push, Push);
        if (StaysOnBoard && cell.pos == origin) return;
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: arm.JamSourceCell);
        engine.SetCellRecvDelayTime(cell, BlastLine.ShowTime);
    }
}
