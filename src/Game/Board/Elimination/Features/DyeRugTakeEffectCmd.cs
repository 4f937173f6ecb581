namespace orvel.game;

/// <summary>A dye rug gives its colour to the piece on it.</summary>
public sealed class DyeRugTakeEffectCmd(CellModel cell) : BaseCommand
{
    private const float EXPLODE_TIME = 0.167f, DONE_DELAY = 0.4f, PARTICLE_EFFECT_TIME = 1.3f;

    private readonly ElementModel element = cell.element!;
    private readonly ElementColor colorToDye = cell.dyeRug!.color;
    private float time;
    private bool isDyed;

    public override string ToString() => "DyeRugTakeEffectCmd";

    public override void Start()
    {
        engine.currGridView.GetElement(element)?.ShowAnim("explode");
        engine.effects.ShowEffectAndDestroy($"Effects/Particle/dye_rug/dye_rug_{(int)colorToDye}", new(cell.col, cell.row, 0), duration: PARTICLE_EFFECT_TIME);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        time += deltaTime;
        if (!isDyed && time > EXPLODE_TIME) Dye();
        else if (time > EXPLODE_TIME + DONE_DELAY) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.currGridView.GetElement(element)?.ShowStillAnim();
        base.Done();
    }

    private void Dye()
    {
        isDyed = true;
        var board = engine.currGridView;
        board.DestroyItem(board.GetElement(element));
        element.color = colorToDye;
        var view = board.CreateElement(element, engine.camera.IsIn(element.range) == false);
        board.AddItem(view);
        view?.ShowBombAnim();
    }
}
