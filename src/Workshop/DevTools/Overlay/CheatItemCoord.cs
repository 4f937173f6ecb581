namespace orvel.game;

/// <summary>Writes on every cell the strength of its layer, piece and cover, and below that its column and row.</summary>
public sealed class CheatItemCoord : Component
{
    private Label[,] _array = new Label[0, 0];

    public required UiRect root { get; init; }

    public required Label prototype { get; init; }

    public static int AdditionHp(CellModel cell) => cell.addition?.hp ?? 0;

    public static int ObstacleHp(CellModel cell) => cell.obstacle?.hp ?? 0;

    public static int ElementHp(CellModel cell) => cell.element switch
    {
        null => 0,
        { type: ElementType.Lawnmower } mower => mower.targetCount - mower.currentCount,
        { type: ElementType.Clock } clock => clock.subType,
        var piece => piece.hp,
    };

    /// <summary>The gaps are in units of the canvas.</summary>
    public void Init(float rGap, float cGap, int rCount, int cCount)
    {
        _array = new Label[rCount, cCount];
        foreach (var place in new GridRange(0, 0, rCount, cCount).Positions())
        {
            var label = _array[place.row, place.col] = prototype.Object.Copy(root.Object).GetComponent<Label>()!;
            label.Text = $"{place.col}:{place.row}";
            label.Rect.AnchorAt(0, 0).AnchoredPosition3D = new(place.col * cGap, place.row * rGap, -10);
        }

        prototype.Object.SetActive(false);
    }

    protected override void OnUpdate(float delta)
    {
        if (LevelController.Current?.currGridView?.model is not { } board) return;
        foreach (var cell in board.AllCells())
        {
            // A later part of the level may be larger than the one that the labels were made for.
            if (cell.isShaft || cell.row >= _array.GetLength(0) || cell.col >= _array.GetLength(1)) continue;
            _array[cell.row, cell.col].Text = $"{AdditionHp(cell)}:{ElementHp(cell)}:{ObstacleHp(cell)}\n{cell.col}:{cell.row}";
        }
    }
}
