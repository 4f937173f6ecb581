namespace orvel.game;

/// <summary>What shows the board. The level sets these when its views stand; until then, and headless, nothing shows.</summary>
public sealed partial class Engine
{
    public IBoardView currGridView { get; set; } = NoViews.Instance;

    public IBoardEffects effects { get; set; } = NoViews.Instance;

    public IBoardCamera camera { get; set; } = NoViews.Instance;

    public IBoardMask mask { get; set; } = NoViews.Instance;

    public IBoardSounds sounds { get; set; } = NoViews.Instance;

    public ILevelPlay levelPlay { get; set; } = NoViews.Instance;

    /// <summary>Lets the views that are out of sight rest, and wakes the others.</summary>
    public void UpdateEleVisibility() => currGridView.RereshAllCells();
}
