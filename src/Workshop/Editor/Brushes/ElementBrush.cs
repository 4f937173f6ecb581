namespace orvel.game;

/// <summary>Paints pieces.</summary>
public sealed class ElementBrush(GridConfig grid) : BoardTool(grid)
{
    private static readonly BombType[] Bombs =
        [BombType.Square, BombType.Cross, BombType.Horizontal, BombType.Vertical, BombType.Color];

    /// <summary>The piece for a kind and the value of its variant; nothing for kinds without a brush.</summary>
    public static ElementConfig? PieceOf(ElementType type, int value) => type switch
    {
        ElementType.Jelly or ElementType.Lock or ElementType.Climber or ElementType.Key or ElementType.MarkedJelly =>
            new() { type = type, color = (ElementColor)value },
        ElementType.Waffle or ElementType.PopcornBucket or ElementType.Button or ElementType.AntiqueBox or ElementType.Stone
            or ElementType.MiceBox or ElementType.CuckooClock or ElementType.Statue or ElementType.FireWork =>
            new() { type = type, hp = value },
        ElementType.AddStep or ElementType.Alternater => new() { type = type, subType = value },
        ElementType.CupCake or ElementType.MusicNote or ElementType.CottonCandy or ElementType.ColorCopier or ElementType.EndlessWell
            or ElementType.Telephone or ElementType.RedCarpetRolls or ElementType.TrainTicket or ElementType.TrainCarriage
            or ElementType.TrainStation => new() { type = type },
        ElementType.Bomb => new() { type = type, subType = (int)Bombs.ElementAtOrDefault(value) },
        ElementType.Clock => new() { type = type, color = (ElementColor)(value >> 16), subType = value & 0xFFFF },
        ElementType.Lamp => new() { type = type, hp = value + 1 },
        ElementType.Umbrella => new() { type = type, subType = value, rowSpan = 2, colSpan = 2 },
        ElementType.Table or ElementType.Door => new() { type = type, hp = value, rowSpan = 2, colSpan = 2 },
        ElementType.Lawnmower => Lawnmower(value >> 16, value & 0xFFFF),
        _ => null,
    };

    public void Paint(int row, int col, ElementType type, int value)
    {
        if (PieceOf(type, value) is not { } piece || !Fits(row, col, piece.rowSpan, piece.colSpan)) return;
        if (At(row, col)?.element is { } there && IsThere(piece, there)) return;
        if (type is ElementType.TrainCarriage or ElementType.TrainStation && At(row, col)?.roadNode == null) return;
        if (piece.rowSpan == 1 && IsCovered(row, col)) return;

        var cell = PrepareCell(row, col);
        ClearCollectionWhileChangeElement(row, col);
        cell.element = piece;
        if (piece.rowSpan == 1) return;
        for (var r = row - 1; r <= row + 1; r++)
        {
            for (var c = col - 1; c <= col + 1; c++)
            {
                if (r < row || c < col ? IsLarge(r, c) : (r, c) != (row, col)) ResetCell(r, c);
            }
        }
    }

    /// <summary>The first four are red and face all ways; then each colour faces left and right.</summary>
    private static ElementConfig Lawnmower(int entry, int hp) =>
        new(ElementType.Lawnmower, (ElementColor)(entry <= 2 ? (entry + 1) / 2 : (entry - 1) / 2), hp, entry)
        {
            direction = entry < 3 ? entry : 3 + ((entry - 1) % 2),
        };

    private static bool IsThere(ElementConfig piece, ElementConfig there) => there.type == piece.type && piece.type switch
    {
        ElementType.Jelly or ElementType.Lock or ElementType.Climber or ElementType.Key or ElementType.MarkedJelly
            or ElementType.Clock => there.color == piece.color,
        ElementType.Bomb or ElementType.AddStep or ElementType.Alternater or ElementType.Umbrella =>
            there.subType == piece.subType,
        ElementType.Lawnmower => there.color == piece.color && there.direction == piece.direction,
        ElementType.Lamp => true,
        _ => there.hp == piece.hp,
    };

    private bool IsLarge(int row, int col) =>
        At(row, col)?.element?.type is ElementType.Umbrella or ElementType.Table or ElementType.Door;

    private bool IsCovered(int row, int col) => IsLarge(row - 1, col) || IsLarge(row, col - 1) || IsLarge(row - 1, col - 1);
}
