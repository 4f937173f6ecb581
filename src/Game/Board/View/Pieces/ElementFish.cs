namespace orvel.game;

/// <summary>A clover, whose leaves fly off to what the level wants hit.</summary>
public sealed class ElementFish : Element
{
    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    protected override string SkinOf(ElementModel piece) => $"clover{(int)piece.color}_0";
}
