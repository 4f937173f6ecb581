namespace orvel.game;

/// <summary>What hits leave for the end of their pass.</summary>
public sealed partial class Engine
{
    /// <summary>Cells to be hit from the side, each with the piece that caused it at the same place in the next list.</summary>
    internal readonly List<CellModel> sideElimCells = [];

    internal readonly List<SideElimData> sideElimSourceData = [];

    internal readonly Dictionary<CellModel, ElementShakeInfo[]> sideShakeCells = [];

    /// <summary>The cells of the match being eliminated: they are never hit from the side.</summary>
    internal readonly HashSet<CellModel> currCheckMatchCells = [];

    /// <summary>Pieces to be born where others are eliminated.</summary>
    internal readonly Dictionary<ElementModel, ElementModel> delayBornElems = [];

    /// <summary>Special pieces found on the board in the bonus phase.</summary>
    internal readonly List<ElementModel> existBombs = [];
}
