namespace orvel.game;

/// <summary>A dye rug, in a level file. A cell writes it as the number of its colour.</summary>
public sealed class DyeRugConfig(int colorIndex)
{
    public ElementColor color = (ElementColor)colorIndex;
}
