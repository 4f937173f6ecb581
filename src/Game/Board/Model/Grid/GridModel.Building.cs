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
                if (conf.cells[row][col] is not { enable: true } record) continue;
                var cell = new CellModel(row, col, record, context) { grid = this };
                cells[row][col] = cell;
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

    private void Register(CellModel cell)
    {
        if (cell.element != null) Register(cell, cell.element);
        else cell.hasSoundFlag = true;

        if (cell.HasGenerator) generators.Add(cell);
        if (cell.isExit) exits.Add(cell);
        if (cell.conveyor != null) RegisterConveyorPortal(cell, cell.conveyor);
        if (!cell.isTeleporter) return;

        cell.portal = GetPortalByTeleId(cell.teleporterId);
        if (cell.isInTeleporter) cell.portal.teleIn = cell;
        else cell.portal.teleOut = cell;
    }

    private void Register(CellModel cell, ElementModel element)
    {
        switch (element.type)
        {
            case ElementType.Door:
                _doors.Add(element);
                break;
            case ElementType.Telephone:
                AddTelephone(element);
                break;
            case ElementType.Lawnmower:
                AddLawnmower(element);
                break;
            case ElementType.Fairy:
                ship = element;
                break;
            case ElementType.Climber:
                climbers.Add(cell);
                break;
            case ElementType.CottonCandy or ElementType.CottonCandyCreator:
                cornerModel ??= new CornerItemGridModel(new FoamCornerItemChecker(this));
                break;
        }
    }

    /// <summary>Every cell that a large piece covers holds it.</summary>
    private void SpreadElement(ElementModel piece)
    {
        for (var row = piece.row; row < piece.row + piece.rowSpan; row++)
        {
            for (var col = piece.col; col < piece.col + piece.colSpan; col++)
            {
                if (GetCellAt(row, col) is not { } cell)
                {
                    GameDebug.LogError($"[GridModel InitCells] {piece} covers no cell at {new GridPosition(row, col)}");
                    continue;
                }

                if (cell.element != null && cell.element != piece)
                {
                    GameDebug.LogError($"[GridModel InitCells] largeElement = {piece}, replaceElement = {cell.element}");
                }

                cell.AddElement(piece);
            }
        }
    }

    private void SpreadCurtain(CurtainModel curtain)
    {
        for (var row = curtain.row; row < curtain.row + curtain.rowSpan; row++)
        {
            for (var col = curtain.col; col < curtain.col + curtain.colSpan; col++)
            {
                var place = new GridPosition(row, col);
                if (GetCellAt(place) is not { } cell)
                {
                    GameDebug.LogError($"[GridModel InitCells] curtain placed on holes:{place}");
                    continue;
                }

                if (cell.Curtain != null && cell.Curtain != curtain)
                {
                    GameDebug.LogError($"[GridModel InitCells] curtain overlap:{place}");
                }

                cell.Curtain = curtain;
            }
        }
    }
}
