/*
 * Builds the cells of the board from its record and fills the lists and links that depend on them.
 * A first pass over rows and columns makes each cell, drops a large piece or curtain that does not
 * fit, and registers what is left. Only then are large pieces and curtains spread over their
 * ranges, because the cells they reach may come later in the first pass. Telephones and the toy
 * train follow once the cells are complete.
 */
namespace orvel.game;

public sealed partial class GridModel
{
    private void InitCells()
    {
        var big = new List<ElementModel>();
        var curtains = new List<CurtainModel>();
        cells = new CellModel?[rowSpan][];
        for (var row = 0; row < rowSpan; row++)
        {
            cells[row] = new CellModel?[colSpan];
            for (var col = 0; col < colSpan; col++)
            {
                // A place without an enabled record stays null in the array, so a hole has no cell
                // and readers must check for it.
                if (conf.cells[row][col] is not { enable: true } record) continue;
                var cell = new CellModel(row, col, record, context) { grid = this };
                cells[row][col] = cell;
                // Must come before registering and collecting: a piece dropped here then enters
                // none of the lists and is not spread below.
                LeaveOutMisfits(cell);
                Register(cell);
                if (cell.element is { isRanged: true } piece) big.Add(piece);
                if (cell.Curtain != null) curtains.Add(cell.Curtain);
            }
        }

        foreach (var piece in big) SpreadElement(piece);
        foreach (var curtain in curtains) SpreadCurtain(curtain);
        StartTelephones();
        trainModel = new ToyTrainModel(this);
    }

    /// <summary>A large piece must lie on cells altogether, a curtain inside the board. What does not is left out.</summary>
    private void LeaveOutMisfits(CellModel cell)
    {
        // Asks the record and not the built cells, since those further right or in later rows do
        // not exist yet.
        if (cell.element is { isRanged: true } piece && !piece.range.Positions().All(at => conf.GetCell(at.row, at.col).enable))
        {
            Refuse(
                cell.pos, $"the {LevelCheck.Words(piece.type)} reaches off the board: move it, or draw cells under all of it",
                $"[GridModel InitCells] The {piece.type} at {cell.pos} reaches off the board.");
            cell.ReplaceElement(null);
            cell.ResetCellReceiveModeOnStable();
        }

        // Only the outline of the board counts here; holes under a curtain are reported when it is
        // spread.
        if (cell.Curtain == null || range.Contains(cell.Curtain.range)) return;
        Refuse(
            cell.pos, "the curtain reaches off the board: from here it covers three rows and three columns",
            $"[GridModel InitCells] The curtain at {cell.pos} reaches off the board.");
        cell.Curtain = null;
    }

    private void Register(CellModel cell)
    {
        if (cell.element != null) Register(cell, cell.element);
        else cell.hasSoundFlag = true;

        if (cell.HasGenerator) generators.Add(cell);
        if (cell.isExit) exits.Add(cell);
        InitConveyorPortal(cell);
        // Each end is filled in when its own cell is built, so a portal is linked at both ends
        // only after the whole pass.
        if (GetPortalByCell(cell) is not { } portal) return;
        if (cell.isInTeleporter) portal.teleIn = cell;
        else portal.teleOut = cell;
    }

    private void Register(CellModel cell, ElementModel element)
    {
        TryAddDoorToList(element);
        TryAddTelephoneToList(element);
        TryAddLawnmowerToList(element);
        switch (element.type)
        {
            case ElementType.Fairy:
                ship = element;
                break;
            case ElementType.Climber:
                climbers.Add(cell);
                break;
            case ElementType.CottonCandy or ElementType.CottonCandyCreator:
                // The first candy or creator makes the corner model, and later ones share it.
                cornerModel ??= new CornerItemGridModel(new FoamCornerItemChecker(this));
                break;
        }
    }

    /// <summary>Every cell that a large piece covers holds it.</summary>
    private void SpreadElement(ElementModel piece)
    {
        foreach (var cell in CellsIn(piece.range))
        {
            // The piece's own cell is left out of the check. Elsewhere a different element is
            // reported, yet the large piece is still added.
            if (cell.element != null && cell.element != piece && cell.pos != piece.position)
            {
                Refuse(
                    cell.pos, $"a large piece, the {LevelCheck.Words(piece.type)}, covers this cell. Draw it as \"_\"",
                    $"[GridModel InitCells] largeElement = {piece}, replaceElement = {cell.element}");
            }

            cell.AddElement(piece);
        }
    }

    private void SpreadCurtain(CurtainModel curtain)
    {
        foreach (var place in curtain.range.Positions())
        {
            if (GetCellAt(place) is not { } cell)
            {
                Refuse(
                    place, "a curtain covers this hole: draw a cell here, or move the curtain",
                    $"[GridModel InitCells] curtain placed on holes:{place}");
                continue;
            }

            // The curtain's own cell already holds it from the first pass. On an overlap the
            // curtain spread later takes the cell.
            if (cell.HasCurtain && place != curtain.position)
            {
                Refuse(
                    place, "two curtains cover this cell: move one of them", $"[GridModel InitCells] curtain overlap:{place}");
            }

            cell.Curtain = curtain;
        }
    }
}
