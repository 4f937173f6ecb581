/*
 * Holds a board's cells, walls, hidden collections and camera settings, and converts them from and
 * to JSON. The JSON constructor reads the spans early, since they shape the cell array, and the
 * cells last. Reading the cells also fills the nozzles and camera points and adds the collections
 * that stand inside cells. GetJsonData does not write the nozzle list or the camera points
 * themselves, so a change to them lasts only if it is made in the cells.
 */
namespace orvel.game;

/// <summary>One board of a level file.</summary>
public sealed partial class GridConfig
{
    public int id;
    public int startRow;
    public int startCol;
    public int rowSpan;
    public int colSpan;
    public List<CollectionConfig> collections = [];

    /// <summary>Worked out from the cells' nozzles.</summary>
    public List<OutBubbleNozzleConfig> outBubbleNozzles = [];
    public int maxActiveBubbleNum;
    public int maxActiveFlyMobNum;
    public int cameraRowCount;
    public int cameraColCount;
    public int maxHoneyNum;

    /// <summary>Ids of camera points, joined by |. A negative id stops there.</summary>
    public string cameraMoveSequenceLevelBegin = "";
    public CameraTrackType cameraTrackType;
    public int backLines;

    /// <summary>By row, from the bottom; nothing for a hole.</summary>
    public CellConfig?[][] cells = [];

    /// <summary>Walls by their place: twice the row and twice the column, one more or less across the wall.</summary>
    public Dictionary<int, Dictionary<int, BorderConfig>> borders = [];

    /// <summary>Camera points by id, worked out from the cells.</summary>
    public Dictionary<int, GridCameraPointConfig> gridTargets = [];

    public GridConfig()
    {
    }

    public GridConfig(CustomJSONObject json)
    {
        id = json.Need("id").i;
        startRow = json.Need("startRow").i;
        startCol = json.Need("startCol").i;
        rowSpan = json.Need("rowSpan").i;
        colSpan = json.Need("colSpan").i;
        // Cells are indexed from 0 and checked against the spans alone, so a board with another
        // start is refused.
        if (startRow != 0 || startCol != 0) throw new InvalidDataException($"Board {id} must start in row 0 and column 0.");
        // Must come before ReadCells: it assigns a new list, which would drop the collections that
        // ReadCell had added.
        ParseCollection(json);
        maxActiveBubbleNum = json.GetInt("maxActiveBubbleNum", 0);
        maxActiveFlyMobNum = json.GetInt("maxActiveFlyMobNum", 0);
        cameraRowCount = json.GetInt("cameraRowCount", GameConfig.DEFAULT_MAX_VISIBLE_ROWS);
        cameraColCount = json.GetInt("cameraColCount", GameConfig.DEFAULT_MAX_VISIBLE_COLS);
        maxHoneyNum = json.GetInt("maxHoneyNum", 0);
        cameraMoveSequenceLevelBegin = json.GetString("cameraMoveSequenceLevelBegin", "");
        cameraTrackType = (CameraTrackType)json.GetInt("cameraTrackType", 0);
        backLines = json.GetInt("backLines", 0);
        ReadBorders(json);
        ReadCells(json.NeedList("cells"));
        if (gridTargets.Count == 0) gridTargets[0] = CenterPoint();
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("id", id);
        json.Add("startRow", startRow);
        json.Add("startCol", startCol);
        json.Add("rowSpan", rowSpan);
        json.Add("colSpan", colSpan);
        if (maxActiveBubbleNum > 0) json.Add("maxActiveBubbleNum", maxActiveBubbleNum);
        if (cameraMoveSequenceLevelBegin != "") json.Add("cameraMoveSequenceLevelBegin", cameraMoveSequenceLevelBegin);
        if (cameraTrackType != CameraTrackType.None) json.Add("cameraTrackType", (int)cameraTrackType);
        if (backLines > 0) json.Add("backLines", backLines);
        if (maxActiveFlyMobNum > 0) json.Add("maxActiveFlyMobNum", maxActiveFlyMobNum);
        // The default is left out because the constructor fills it in again; the same goes for the
        // columns.
        if (cameraRowCount > 0 && cameraRowCount != GameConfig.DEFAULT_MAX_VISIBLE_ROWS)
            json.Add("cameraRowCount", cameraRowCount);
        if (cameraColCount > 0 && cameraColCount != GameConfig.DEFAULT_MAX_VISIBLE_COLS)
            json.Add("cameraColCount", cameraColCount);
        if (maxHoneyNum > 0) json.Add("maxHoneyNum", maxHoneyNum);
        // Collections that were read from inside cells are written here too, with their row and
        // column, and no longer in their cells.
        json.Add("collections", collections.WriteList(collection => collection.GetJsonData()));
        json.Add("items", CustomJSONObject.CreateList());
        if (borders.Count > 0) json.Add("borders", WriteBorders());
        // Rows follow each other from the bottom, and a hole passes on null in place of being
        // skipped, since the reader finds a cell by its position in the list.
        json.Add("cells", cells.SelectMany(row => row).WriteList(cell => cell?.GetJsonData()));
        return json;
    }

    private void ParseCollection(CustomJSONObject json) => collections =
        json.ReadList("collections", entry => new CollectionConfig(entry, entry.Need("row").i, entry.Need("col").i));

    /// <summary>
    /// Without the member the board has no walls. JSON keys are text, so both levels are parsed to
    /// numbers, and a key that is no number throws.
    /// </summary>
    private void ReadBorders(CustomJSONObject json)
    {
        if (!json.TryGet("borders", out var rows)) return;
        foreach (var (key1, cols) in rows.dict!)
        {
            var inner = new Dictionary<int, BorderConfig>();
            foreach (var (key2, border) in cols!.dict!)
            {
                var wall = new BorderConfig();
                wall.Deserialize(border!);
                inner[int.Parse(key2)] = wall;
            }

            borders[int.Parse(key1)] = inner;
        }
    }

    private CustomJSONObject WriteBorders()
    {
        var json = CustomJSONObject.CreateDict();
        foreach (var (key1, cols) in borders)
        {
            // A row whose walls are all gone is not written.
            if (cols.Count == 0) continue;
            var inner = CustomJSONObject.CreateDict();
            foreach (var (key2, border) in cols)
            {
                var entry = CustomJSONObject.CreateDict();
                border.Serialize(entry);
                inner.Add(key2.ToString(), entry);
            }

            json.Add(key1.ToString(), inner);
        }

        return json;
    }

    private void ReadCells(List<CustomJSONObject?> entries)
    {
        // Too few entries would leave cells without data, so the file is refused; entries beyond
        // the needed number are ignored.
        if (entries.Count < rowSpan * colSpan)
        {
            throw new InvalidDataException($"Board {id} has {entries.Count} cells in place of {rowSpan} × {colSpan}.");
        }

        cells = new CellConfig?[rowSpan][];
        for (var row = 0; row < rowSpan; row++)
        {
            cells[row] = new CellConfig?[colSpan];
            for (var col = 0; col < colSpan; col++)
            {
                // The list is flat, row after row: with 9 columns, row 2 and column 3 is entry 21.
                // A null entry leaves a hole.
                if (entries[col + (row * colSpan)] is { isNull: false } entry) cells[row][col] = ReadCell(entry, row, col);
            }
        }
    }

    /// <summary>
    /// Besides returning the cell, this adds to the board's collections, nozzles and camera points,
    /// so it must run just once for each entry.
    /// </summary>
    private CellConfig ReadCell(CustomJSONObject entry, int row, int col)
    {
        if (entry.TryGet("collection", out var hidden)) collections.Add(new(hidden, row, col));
        var cell = new CellConfig(entry);
        if (cell.nozzle.notNull) AddOutBubbleNozzle(row, col, cell.nozzle.position);
        if (cell.cameraTarget <= 0) return cell;

        var point = new GridCameraPointConfig(
            cell.cameraTarget, row, col, DirectionUtil.intToDir(cell.cameraTargetOffset), cell.cameraWaterLevel);
        // The first cell with an id keeps the point. A later one is logged and gets no point,
        // though its cell still carries the id.
        if (!gridTargets.TryAdd(cell.cameraTarget, point))
        {
            GameDebug.LogError($"there is more than one cell have the same IdForCamera value:{cell.cameraTarget}");
        }

        return cell;
    }

    /// <summary>The nozzle stands on that side of the cell and faces it.</summary>
    private void AddOutBubbleNozzle(int row, int col, int position)
    {
        var side = DirectionUtil.intToV2(position);
        var straight = position is >= (int)Direction.Up and <= (int)Direction.Right;
        // On a straight side the nozzle moves to the neighbouring place: side (1, 0) of row 3,
        // column 4 gives row 3, column 5, facing (-1, 0). With other codes it stays on the cell's
        // own place and only the facing is reversed.
        outBubbleNozzles.Add(straight ? new(row + (int)side.Y, col + (int)side.X, -side) : new(row, col, -side));
    }

    private GridCameraPointConfig CenterPoint()
    {
        // An even span has its middle between two cells, so the point takes the lower or left one
        // and is shifted by half a cell. A board of 9 by 9 gives row 4, column 4 and no shift; 8
        // rows by 9 columns give row 3, column 4 and Up.
        var offset = (rowSpan % 2, colSpan % 2) switch
        {
            (1, 1) => Direction.None,
            (1, _) => Direction.Right,
            (_, 1) => Direction.Up,
            _ => Direction.RightUp,
        };
        return new(0, startRow + ((rowSpan - 1) / 2), startCol + ((colSpan - 1) / 2), offset, 0);
    }
}
