namespace orvel.game;

/// <summary>Makes plain pieces of all seven colours. It takes over when the finish of a won level goes on for long.</summary>
public sealed class CommonItemGenerator(Chance chance)
{
    private readonly List<ElementColor> _availableColors =
    [
        ElementColor.Red, ElementColor.Blue, ElementColor.Green, ElementColor.Yellow, ElementColor.Purple, ElementColor.Brown,
        ElementColor.Pink,
    ];

    /// <summary>Colours that may join the seven, the last one first.</summary>
    public List<ElementColor> waitingColors { get; } = [];

    public ElementModel CreatePiece() => ElementModel.CreateJelly(_availableColors[chance.Int(0, _availableColors.Count)]);

    public void AddOneColor()
    {
        if (waitingColors.Count > 0) _availableColors.Add(waitingColors[^1]);
        waitingColors.RemoveLast();
    }
}
