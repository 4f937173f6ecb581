namespace orvel.game;

/// <summary>A piece leaves the board through an exit. Its view shows itself and flies to its target by itself.</summary>
public sealed class ExitElementCmd(ElementModel element, int targetIndex) : BaseCommand
{
    public override string ToString() => "ExitElementCmd";

    public override void Start()
    {
        var view = engine.currGridView.GetElement(element);
        view?.ShowStillAnim();
        engine.currGridView.RemoveFromMap(view);
        engine.effects.ExitElementFlyToTargetByCurve(view, targetIndex);
        engine.sounds.MusicExit();
    }

    public override void Update(float deltaTime) => Done();
}
