/*
 * Runs a line blast over time. Start plays the effects at once or, for the MagicMirror colour,
 * leaves them to Update after a delay. From then on Update turns the time passed into steps of the
 * BlastLine, which was given ElimCellAt to deal with the cells it reaches. Done settles the piece
 * that fired, if there was one. A derived command may call the base Start late, as long as it
 * comes before the base Update.
 */
namespace orvel.game;

/// <summary>Clears a row, a column or both, outward from a line piece or from the cell of a booster.</summary>
public class ElimStripedCmd : BaseCommand
{
    /// <summary>Seconds before a magic-mirror piece fires.</summary>
    public const float MAGIC_MIRROR_DELAY = 0.35f;

    private const float Push = 0.2f;

    private readonly BombType _bombType;
    private readonly ElementModel? _element;
    private readonly IElementView? _view;
    private readonly BlastLine _blast;
    private float _timeCount;
    private float _bombEffectDelay;
    private int _elimStep;

    /// <summary>A blast without a piece of its own.</summary>
    public ElimStripedCmd(
        int row, int col, BombType bombType, ElementColor bombColor = ElementColor.None, CellModel? jamSourceCell = null)
    {
        _bombType = bombType;
        origin = new(row, col);
        hColor = vColor = bombColor;
        _blast = new(engine, row, col, bombType, jamSourceCell, ElimCellAt);
    }

    public ElimStripedCmd(ElementModel element)
        : this(element, (BombType)element.subType)
    {
    }

    /// <summary>
    /// Takes the type apart from the piece, so that a merged pair can fire as Cross whatever the
    /// piece's own subType says.
    /// </summary>
    protected ElimStripedCmd(ElementModel element, BombType bombType)
        : this(element.row, element.col, bombType, element.color)
    {
        _element = element;
        _view = engine.currGridView.GetElement(element);
    }

    protected GridPosition origin { get; }

    /// <summary>The colour of the row's explosion.</summary>
    protected ElementColor hColor { get; set; }

    /// <summary>The colour of the column's explosion.</summary>
    protected ElementColor vColor { get; set; }

    /// <summary>How large the explosions look.</summary>
    protected float Size { get; init; } = 1;

    private bool StaysOnBoard => _element is { notElim: true };

    public override string ToString() => "ElimStripedCmd";

    public override void Start()
    {
        if (hColor == ElementColor.MagicMirror)
        {
            _bombEffectDelay = MAGIC_MIRROR_DELAY;
            if (_element is { isDead: true }) _view?.ShowAnim("FireworkPillows_eliminate", setUpPose: true);
            return;
        }

        if (!StaysOnBoard) _view?.Object?.SetActive(false);
        PlayBombEffect();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (_bombEffectDelay > 0)
        {
            // The frame that ends the wait only plays the effect, and its surplus is dropped: at
            // 0.2 s a frame, 0.35 falls to 0.15 and then to -0.05, and _timeCount starts to grow
            // from 0 in the third frame.
            _bombEffectDelay -= deltaTime;
            if (_bombEffectDelay <= 0) PlayBombEffect();
            return;
        }

        // A long frame catches up: with _elimStep at 1 and StepsAt giving 3, the loop runs twice,
        // unless the blast is over sooner.
        _timeCount += deltaTime;
        while (!_blast.IsOver && _elimStep < BlastLine.StepsAt(_timeCount)) ElimCurrStep();

        // Both must hold: a blast that is over early still waits out STRIPED_EXPLODE_TIME, and a
        // longer one isn't cut off.
        if (_blast.IsOver && _timeCount >= GameConfig.STRIPED_EXPLODE_TIME) Done();
    }

    public override void Done()
    {
        // Keeps a second call from counting the explosion again.
        if (isDone) return;
        engine.levelLog.bombExplode++;
        if (StaysOnBoard) _element!.BecomePlain();
        else engine.currGridView.DestroyItem(_view);
        base.Done();
    }

    private void ElimCurrStep()
    {
        _elimStep++;
        _blast.Step();
        engine.StartSideEliminate();
        engine.StartSideShake();
    }

    private void PlayBombEffect()
    {
        var row = origin.row;
        var col = origin.col;
        var madeByColorBomb = _element is { isMadeByRainbow: true };
        if (_bombType is BombType.Horizontal or BombType.Cross)
            engine.effects.ShowHBombEffect(hColor, row, col, Size, madeByColorBomb);
        if (_bombType is BombType.Vertical or BombType.Cross)
            engine.effects.ShowVBombEffect(vColor, row, col, Size, madeByColorBomb);
        if (_bombType == BombType.Cross) engine.sounds.CrossBombExplode();
        else engine.sounds.StripedBombExplode();
    }

    private void ElimCellAt(CellModel cell, BlastArm arm)
    {
        engine.TryAddSideShake(cell.pos, arm.Beside, Push, Push);
        // A piece that stays must not be eliminated by its own blast. The side shake comes before
        // this check, so it is tried for that cell too.
        if (StaysOnBoard && cell.pos == origin) return;
        engine.EliminateCell(cell, ElimSource.Bomb, jamSourceCell: arm.JamSourceCell);
        engine.SetCellRecvDelayTime(cell, GameConfig.STRIPED_EXPLODE_TIME);
    }
}
