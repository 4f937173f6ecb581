using static orvel.game.LevelEditorEngine;

namespace orvel.game;

/// <summary>Paints the cells themselves, and what lies under and over their pieces.</summary>
public sealed class LayerBrushes(GridConfig grid) : BoardTool(grid)
{
    /// <summary>
    /// A toy's value holds, from the highest byte down: the way it faces, its rows, its columns and its occurrence.
    /// </summary>
    public static CollectionConfig CollectionOf(CollectionType type, int value, int row, int col) =>
        type == CollectionType.ToyUnicorn
            ? new(type, DirectionUtil.intToV2(value >>> 24), row, col, (byte)(value >> 16), (byte)(value >> 8),
                (OccurrenceType)(byte)value)
            : new(type, Vector2.UnitY, row, col, 1, 1, (OccurrenceType)value);

    public void Tile(int row, int col, TileEditMode mode)
    {
        if (mode == TileEditMode.eSetTileCanUse)
        {
            PrepareCell(row, col);
        }
        else if (mode == TileEditMode.eSetTileToNull)
        {
            ClearCollectionWhileChangeElement(row, col);
            Grid.cells[row][col] = null;
        }
        else if (At(row, col) is not { isShaft: true })
        {
            ResetCell(row, col).isShaft = true;
        }
    }

    public void Collection(int row, int col, CollectionType type, int value)
    {
        if (At(row, col) is not { } cell) return;
        var hidden = CollectionOf(type, value, row, col);
        if (type == CollectionType.ToyUnicorn)
        {
            if (!Fits(row, col, hidden.rowSpan, hidden.colSpan)) return;
            Grid.collections.RemoveAll(other => Meets(other, row, col, hidden.rowSpan, hidden.colSpan) && !IsSame(other));
            if (Grid.collections.Exists(IsSame)) return;
            foreach (var place in new GridRange(row, col, hidden.rowSpan, hidden.colSpan).Positions())
                PrepareCell(place.row, place.col);
        }
        else if ((type, cell.element?.type) is (CollectionType.Mice, ElementType.MiceBox)
            or (CollectionType.Antique, ElementType.AntiqueBox))
        {
            RemoveFirst(other => Meets(other, row, col));
        }
        else
        {
            return;
        }

        // In the order of the cells, which is the only one that a drawn board can say.
        var after = Grid.collections.FindIndex(other => (other.row, other.col).CompareTo((row, col)) > 0);
        Grid.collections.Insert(after < 0 ? Grid.collections.Count : after, hidden);

        bool IsSame(CollectionConfig other) => other.GetJsonData().ToString() == hidden.GetJsonData().ToString();
    }

    public void Addition(int row, int col, AdditionType type, int hp)
    {
        if (type is AdditionType.IceLayer or AdditionType.Tiles or AdditionType.RedCarpet)
            PrepareCell(row, col).addition = new() { type = type, hp = hp };
    }

    public void Obstacle(int row, int col, ObstacleType type, int value)
    {
        var color = (ElementColor)value;
        if (type == ObstacleType.Pretzel)
            PrepareCell(row, col).obstacle = new(type, value);
        else if (type == ObstacleType.Chain && At(row, col) != null
            && Sides.Any(side => Holds(At(row + side.Row, col + side.Col), color)))
            PrepareCell(row, col).obstacle = new(type, 1) { color = color };
    }

    /// <summary>A chain only goes on from the lock of its colour, or from another link.</summary>
    private static bool Holds(CellConfig? cell, ElementColor color) =>
        (cell?.element is { type: ElementType.Lock } padlock && padlock.color == color)
        || (cell?.obstacle is { type: ObstacleType.Chain } chain && chain.color == color);
}
