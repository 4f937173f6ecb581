namespace orvel.game;

/// <summary>How many of a colour's plain pieces are marked ones.</summary>
public sealed class ElementColorPairWeight
{
    public int markedColorWeight { get; set; }

    public int normalAndMarkedColorWeight { get; set; }

    public bool RandomMarked(Chance chance) =>
        markedColorWeight > 0 && chance.Int(0, normalAndMarkedColorWeight) < markedColorWeight;
}
