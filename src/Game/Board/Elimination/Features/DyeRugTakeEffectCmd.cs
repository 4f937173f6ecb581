/*
 * Dyes a piece in two timed parts: the old view plays its explosion, then Dye sets the colour and
 * builds a new view, which Done stills after a further delay. The element and the rug's colour are
 * read at construction, so the cell must hold both a piece and a rug by then.
 */
namespace orvel.game;

/// <summary>A dye rug gives its colour to the piece on it.</summary>
public sealed class DyeRugTakeEffectCmd(CellModel cell) : BaseCommand
{
    private const float EXPLODE_TIME = 0.167f, DONE_DELAY = 0.4f, PARTICLE_EFFECT_TIME = 1.3f;

    private readonly ElementModel _element = cell.element!;
    private readonly ElementColor _colorToDye = cell.dyeRug!.color;
    private float _time;
    private bool _isDyed;

    public override string ToString() => "DyeRugTakeEffectCmd";

    public override void Start()
    {
        engine.currGridView.GetElement(_element)?.ShowAnim("explode");
        engine.effects.ShowEffectAndDestroy(
            $"Effects/Particle/dye_rug/dye_rug_{(int)_colorToDye}", new(cell.col, cell.row, 0), duration: PARTICLE_EFFECT_TIME);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _time += deltaTime;
        // The else keeps dyeing and ending in separate updates, however long a frame is.
        if (!_isDyed && _time > EXPLODE_TIME) Dye();
        else if (_time > EXPLODE_TIME + DONE_DELAY) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.currGridView.GetElement(_element)?.ShowStillAnim();
        base.Done();
    }

    private void Dye()
    {
        _isDyed = true;
        var board = engine.currGridView;
        board.DestroyItem(board.GetElement(_element));
        // The element still has its old colour here, so this call has to come before the
        // assignment.
        engine.level.OnPieceTurns(_element, _element.type, _colorToDye);
        _element.color = _colorToDye;
        var view = board.CreateElement(_element, engine.camera.IsIn(_element.range) == false);
        board.AddItem(view);
        view?.ShowBombAnim();
    }
}
