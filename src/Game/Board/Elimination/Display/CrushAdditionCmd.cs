namespace orvel.game;

/// <summary>Shows that the layer under a piece was hit.</summary>
public sealed class CrushAdditionCmd(AdditionModel addition, int targetIndex) : BaseCommand
{
    public override string ToString() => "CrushAdditionCmd";

    public override void Start()
    {
        var view = engine.currGridView.GetAddition(addition);
        view?.ShowCollectAnim(targetIndex);
        view?.OnHPChange();
    }

    public override void Update(float deltaTime) => Done();
}
