namespace orvel.game;

/// <summary>Notices when too many pieces of one colour fall in a row from one place.</summary>
public sealed class ContinuedDropLimiter
{
    private const int MAX_CONTINUE_COLOR_DROP = 3;

    private ElementColor lastColor;
    private int lastCount;

    public void CountColor(ElementColor color)
    {
        lastCount = color != ElementColor.None && color == lastColor ? lastCount + 1 : 0;
        lastColor = color;
    }

    /// <summary>Five of the colour have come already.</summary>
    public bool ReachLimit(ElementColor color) => lastCount > MAX_CONTINUE_COLOR_DROP && color == lastColor;
}
