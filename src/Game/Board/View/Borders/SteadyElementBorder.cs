namespace orvel.game;

/// <summary>
/// Outlines any set of cells with a piece at every point where cells meet. Its sheet has the sixteen shapes of the board's
/// frame, and two more with which straight upright edges alternate.
/// </summary>
public sealed class SteadyElementBorder : Component
{
    private const int LeftEdge = 10, RightEdge = 5, OtherLeftEdge = 17, OtherRightEdge = 16;

    public delegate bool DrawCellFilter(int row, int col);

    public required string borderTexture { get; init; }

    /// <summary>The shape at each point, by row and column, since the last drawing.</summary>
    public int[,] mapData { get; private set; } = new int[0, 0];

    public static SteadyElementBorder Create(string name, string texturePath) =>
        new SceneObject(name).AddComponent(new SteadyElementBorder { borderTexture = texturePath });

    public void Draw(GridModel board, DrawCellFilter filter)
    {
        mapData = new int[board.rowSpan + 1, board.colSpan + 1];
        for (var row = 0; row <= board.rowSpan; row++)
        {
            for (var col = 0; col <= board.colSpan; col++)
            {
                var id = Bit(row, col - 1, 1) | Bit(row, col, 2) | Bit(row - 1, col - 1, 4) | Bit(row - 1, col, 8);
                if (row > 0 && mapData[row - 1, col] == id)
                    id = id switch { LeftEdge => OtherLeftEdge, RightEdge => OtherRightEdge, _ => id };
                mapData[row, col] = id;
                if (id == 0) continue;

                // A little larger, so that no seam shows.
                var node = new SceneObject($"B{row}_{col}:{id}", Object) { LocalScale = new(1.01f, 1.01f, 1) };
                node.LocalPosition = new(col - 0.5f, row - 0.5f, 0);
                node.AddComponent(new SpriteRenderer(Grid.CutSquare(borderTexture, id)));
            }
        }

        int Bit(int row, int col, int bit) => board.IsValidCell(row, col) && filter(row, col) ? bit : 0;
    }
}
