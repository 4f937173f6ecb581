namespace orvel.game;

/// <summary>Notices when too many pieces of one colour fall in a row from one place.</summary>
public sealed class ContinuedDropLimiter
{
    private const int MAX_CONTINUE_COLOR_DROP = 3;

    private ElementColor _lastColor;
    private int _lastCount;

    public void CountColor(ElementColor color)
    {
        _lastCount = color != ElementColor.None && color == _lastColor ? _lastCount + 1 : 0;
        _lastColor = color;
    }

    /// <summary>Five of the colour have come already.</summary>
    public bool ReachLimit(ElementColor color) => _lastCount > MAX_CONTINUE_COLOR_DROP && color == _lastColor;
}
