namespace orvel.game;

/// <summary>A fly mob flies to a piece, eats it and stays in its cell.</summary>
/// <param name="form">The cell that it leaves; none for one that comes from the platform.</param>
public sealed class FlyMobActionCmd(ElementModel flyMob, CellModel? form, CellModel target) : TimedCommand(0)
{
    public override void Start()
    {
        target.WaitToReceive();
        timeLeft = engine.effects.FlyMob(engine.currGridView.GetElement(flyMob), flyMob, target.pos);
    }

    protected override void Finish()
    {
        engine.TryAddSideShake(target.pos, null, 0.1f, 0.2f);
        engine.ElementDisappear(target);
        if (form == null)
        {
            Engine.ReplaceCellElement(target, flyMob);
        }
        else
        {
            Engine.SwapCell(form, target, true, true);
            form.AllowToReceive();
        }

        target.ForbidToReceive();
        var view = engine.currGridView.GetElement(flyMob);
        view?.UpdateHolder();
        view?.ResetPosition();
        view?.ShowAnim("landing");
        engine.StartSideShake();
    }
}
