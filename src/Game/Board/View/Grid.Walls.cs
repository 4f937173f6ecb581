namespace orvel.game;

/// <content>Walls between cells. They are drawn from the points where they end, so that neighbours join.</content>
public sealed partial class Grid
{
    private readonly Dictionary<GridPosition, SceneObject> _bordersDict = [];

    /// <summary>Draws the ends of a wall anew, which may be gone.</summary>
    public void RemoveBorderView(BorderModel border)
    {
        foreach (var corner in EndsOf(border)) UpdateWall(corner);
        if (Board.GetBorder(border.key1, border.key2) != null) return;
        var middle = new Vector3(border.key2, border.key1, 0) / 2;
        scene?.effects.ShowEffectAndDestroy("Effects/Particle/wall/wall_break", middle, duration: 1);
    }

    /// <summary>A wall was hit and trembles.</summary>
    public void ShowBorderAnim(BorderModel border, string name)
    {
        foreach (var end in EndsOf(border))
        {
            if (_bordersDict.GetValueOrDefault(end) is not { } wall) continue;
            wall.StopAllActions();
            wall.LocalScale = Vector3.One;
            wall.RunActions(new KKScaleTo(0.06f, 1.18f), new KKScaleTo(0.1f, 0.94f), new KKScaleTo(0.12f, 1));
        }
    }

    private void InitBorders()
    {
        foreach (var corner in Board.borders.SelectMany(EndsOf).Distinct()) UpdateWall(corner);
    }

    /// <summary>The two points at the ends of a wall, in doubled coordinates of cells.</summary>
    private static GridPosition[] EndsOf(BorderModel border)
    {
        var upright = border.key2 & 1;
        return [new(border.key1 - upright, border.key2 - 1 + upright), new(border.key1 + upright, border.key2 + 1 - upright)];
    }

    /// <summary>Shows the piece for the walls that meet at a point: one digit for each way, up, right, down and left.</summary>
    private void UpdateWall(GridPosition point)
    {
        if (_bordersDict.Remove(point, out var old)) AssetUtility.PoolDestroy(old);
        var name = GetBorderContinuousName(
            point.row, point.col, (r, c) => Board.GetCellAt(r, c) is { isShaft: false }, (r, c) => Board.GetBorder(r, c) != null);
        if (name == "0000") return;
        if (Put(AssetUtility.InstantiatePrefab("Level/Border/border_" + name), GridHolderType.Borders) is not { } piece) return;
        piece.Name = $"border_{point.row}_{point.col}";
        piece.LocalPosition = new(point.col * 0.5f, point.row * 0.5f, 0);
        _bordersDict[point] = piece;
        PaintWalls(piece, point.row, point.col, (r, c) => Board.GetBorder(r, c) is { IsSteady: false });
    }

    /// <summary>Walls that can break are made of sugar.</summary>
    internal static void PaintWalls(SceneObject piece, int row, int col, Func<int, int, bool> isWeak)
    {
        for (var way = 0; way < 4; way++)
        {
            var picture = isWeak(row + ((1 - way) % 2), col + ((2 - way) % 2)) ? "board/wallWeak" : "board/wall";
            piece.Find("arm" + way)?.GetComponent<SpriteRenderer>()?.Sprite = AssetStore.Current.Sprite(picture);
        }
    }

    /// <summary>Only walls between two cells count.</summary>
    internal static string GetBorderContinuousName(int row, int col, Func<int, int, bool> isCell, Func<int, int, bool> isWall)
    {
        var upper = (row + 1) / 2;
        var right = (col + 1) / 2;
        var upRight = isCell(upper, right);
        var upLeft = isCell(upper, right - 1);
        var downLeft = isCell(upper - 1, right - 1);
        var downRight = isCell(upper - 1, right);
        return string.Concat(
            Digit(upRight && upLeft, row + 1, col), Digit(upRight && downRight, row, col + 1),
            Digit(downLeft && downRight, row - 1, col), Digit(upLeft && downLeft, row, col - 1));

        string Digit(bool areCells, int key1, int key2) => areCells && isWall(key1, key2) ? "1" : "0";
    }
}
