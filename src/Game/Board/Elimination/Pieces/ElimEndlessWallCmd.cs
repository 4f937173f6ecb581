namespace orvel.game;

/// <summary>A hit on an endless well, which never ends.</summary>
public sealed class ElimEndlessWallCmd(ElementModel element) : BaseCommand
{
    public override string ToString() => "ElimEndlessWallCmd";

    public override void Start()
    {
        var view = engine.currGridView.GetElement(element);
        view?.ShowAnim("strike", setUpPose: true);
        view?.AddAnim("still", true);
        engine.sounds.HarpElim();
        Done();
    }
}
