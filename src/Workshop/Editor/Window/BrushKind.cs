/*
 * Lists the brushes that have variants and knows how to label and picture each one. The level
 * editor's menus ask Of for a layer's kinds, show Sample on the button of each, and then offer its
 * Values, with any typed count added, through LabelOf and Preview. A value is a packed number
 * whose meaning depends on the layer and type, so Preview and LabelOf must read it just as the
 * brushes do.
 */
using static orvel.game.LevelEditorEngine;

namespace orvel.game;

/// <summary>An entry of a brush menu, with the values of its variants.</summary>
/// <param name="Mode">The layer.</param>
/// <param name="Text">Its name in the menu.</param>
/// <param name="Number">Its type within the layer.</param>
/// <param name="Values">What the brush is given for each variant.</param>
/// <param name="FirstCount">Above 0, the designer types a count that is added to the values, and this is the first.</param>
public sealed record BrushKind(EditMode Mode, string Text, int Number, IReadOnlyList<int> Values, int FirstCount = 0)
{
    /// <summary>
    /// The order here is the order in the menus. Each entry is made once and also serves as the key
    /// under which the window keeps typed counts. Records compare the list of values by reference,
    /// so an entry built anew would not find its count.
    /// </summary>
    private static readonly BrushKind[] All =
    [
        Piece("基本元素", ElementType.Jelly, 0, 7),
        Piece("炸弹元素", ElementType.Bomb, 0, 4),
        Piece("书元素", ElementType.Waffle, 1, 6),
        Piece("小熊盒子元素", ElementType.AntiqueBox, 1, 5),
        Piece("咖啡杯元素", ElementType.CupCake),
        Piece("布谷鸟时钟元素", ElementType.CuckooClock, 1, 2),
        Piece("扩散泡泡元素", ElementType.CottonCandy),
        Piece("烛台元素", ElementType.FireWork, 3, 0),
        Piece("链接按钮元素", ElementType.Button, 0, 4),
        Piece("石头元素", ElementType.Stone, 1, 2),
        Piece("爆米花桶元素", ElementType.PopcornBucket, 103, 100),
        Piece("保险箱元素", ElementType.Alternater, 0, 1),
        Piece("颜色复制镜子元素", ElementType.ColorCopier),
        Piece("锁元素", ElementType.Lock, 1, 7),
        Piece("老鼠框元素", ElementType.MiceBox, 1, 4),
        Piece("竖琴元素", ElementType.EndlessWell),
        Piece("转灯元素", ElementType.MusicNote),
        Counted(Piece("钟元素", ElementType.Clock, 0, 7), 5),
        Piece("增加步数元素", ElementType.AddStep, 1, 5),
        Piece("伞元素", ElementType.Umbrella, 0, 4),
        Piece("雕像元素", ElementType.Statue, 1, 3),
        Piece("门元素", ElementType.Door, 1, 5),
        Piece("钥匙元素", ElementType.Key, 0, 7),
        Piece("台灯元素", ElementType.Lamp),
        Piece("气球元素", ElementType.Climber, 0, 7),
        Piece("地毯卷元素", ElementType.RedCarpetRolls),
        Counted(Piece("吸尘器元素", ElementType.Lawnmower, 1, 16), 10),
        Piece("电话元素", ElementType.Telephone),
        Piece("标签元素", ElementType.MarkedJelly, 1, 8),
        Piece("火车票元素", ElementType.TrainTicket),
        Piece("火车头元素", ElementType.TrainCarriage),
        Piece("火车站元素", ElementType.TrainStation),
        Piece("桌子元素", ElementType.Table, 1, 8),
        new(EditMode.eCollectionEdit, "小熊", (int)CollectionType.Antique, [0, 1]),
        new(EditMode.eCollectionEdit, "信封", (int)CollectionType.ToyUnicorn, [.. Toys(0), .. Toys(1)]),
        new(EditMode.eCollectionEdit, "老鼠", (int)CollectionType.Mice, [0, 1]),
        new(EditMode.eAdditionEdit, "地砖", (int)AdditionType.Tiles, [1, 2, 3]),
        new(EditMode.eAdditionEdit, "冰块", (int)AdditionType.IceLayer, [1, 2]),
        new(EditMode.eAdditionEdit, "红地毯", (int)AdditionType.RedCarpet, [1]),
        new(EditMode.eObstacleEdit, "绳索", (int)ObstacleType.Pretzel, [1, 2]),
        new(EditMode.eObstacleEdit, "锁链", (int)ObstacleType.Chain, [1, 2, 3, 4, 5, 6, 7]),
    ];

    /// <summary>The variant whose picture stands for all.</summary>
    public int Sample => Values[Math.Min(1, Values.Count - 1)] + FirstCount;

    /// <summary>
    /// Gives nothing for a layer without entries here, such as tiles or belts, whose menus the
    /// window builds itself.
    /// </summary>
    public static IEnumerable<BrushKind> Of(EditMode mode) => All.Where(kind => kind.Mode == mode);

    /// <summary>What a picture does not tell. R marks a hidden thing that is there only at random.</summary>
    public string LabelOf(int value)
    {
        // The low 16 bits are the count: a lawnmower value of (2 << 16) + 10 gives "10". A clock
        // has a count too, but gets no label.
        if (Mode != EditMode.eCollectionEdit)
            return FirstCount > 0 && Number == (int)ElementType.Lawnmower ? $"{value & 0xFFFF}" : "";
        // The record is made at row 0 and column 0 only to read its size and occurrence. A thing
        // without a size that is there at random gives just "R", since the leading space is
        // trimmed.
        var hidden = LayerBrushes.CollectionOf((CollectionType)Number, value, 0, 0);
        var size = hidden.type == CollectionType.ToyUnicorn ? $"{hidden.rowSpan}*{hidden.colSpan}" : "";
        return hidden.occurrence == OccurrenceType.Possible ? (size + " R").Trim() : size;
    }

    /// <summary>
    /// Builds a throwaway model from the value and lets the game draw it. The numbers passed on are
    /// the width of a cell in the box, so larger pieces get smaller cells.
    /// </summary>
    public void Preview(SceneObject holder, int value)
    {
        switch (Mode)
        {
            case EditMode.eElementEdit:
                var piece = ElementBrush.PieceOf((ElementType)Number, value)!;
                // A piece two rows high gets cells of 50, so its height still fills 100.
                holder.Preview(PieceLooks.Of(piece), 100f / piece.rowSpan);
                break;
            case EditMode.eCollectionEdit:
                var hidden = LayerBrushes.CollectionOf((CollectionType)Number, value, 0, 0);
                // The longer side decides: a toy of 3 by 4 gets cells of 25.
                holder.Preview(PieceLooks.Of(hidden), 100f / Math.Max(hidden.rowSpan, hidden.colSpan));
                break;
            case EditMode.eAdditionEdit:
                var layer = AdditionModel.Factory.Create((AdditionType)Number, value, 1, 1)!;
                holder.Preview(AssetUtility.CreateAddition(layer, false)?.Object, 90);
                break;
            default:
                // For a chain the value is its colour and the model's second argument stays 1. For
                // other obstacles the value is that argument and there is no colour.
                var isChain = Number == (int)ObstacleType.Chain;
                var cover = new ObstacleModel(
                    (ObstacleType)Number, isChain ? 1 : value, 1, 1, isChain ? (ElementColor)value : ElementColor.None);
                holder.Preview(AssetUtility.CreateObstacle(cover, false)?.Object, 100);
                break;
        }
    }

    /// <summary>
    /// Both ends are included, and a first above the last counts down: 3 and 0 give 3, 2, 1, 0. The
    /// second value becomes the sample, so the direction also chooses the picture on the menu
    /// button. Without ends the only value is 1.
    /// </summary>
    private static BrushKind Piece(string text, ElementType type, int first = 1, int last = 1) =>
        new(EditMode.eElementEdit, text, (int)type,
            [.. Enumerable.Range(0, Math.Abs(last - first) + 1).Select(i => first + (last < first ? -i : i))]);

    /// <summary>
    /// Moves each value above the low 16 bits to leave those for the count. Clock colour 3 with
    /// count 5 becomes (3 &lt;&lt; 16) + 5 = 196613. The window accepts counts up to 99, so they
    /// cannot spill into the upper half.
    /// </summary>
    private static BrushKind Counted(BrushKind kind, int count) =>
        kind with { Values = [.. kind.Values.Select(value => value << 16)], FirstCount = count };

    /// <summary>A toy is longer the way it faces.</summary>
    private static IEnumerable<int> Toys(int occurrence) =>
        from size in new (int Across, int Along)[] { (1, 1), (1, 2), (2, 3), (3, 4) }
        from facing in new[] { Direction.Left, Direction.Up, Direction.Right, Direction.Down }
        let lies = facing is Direction.Left or Direction.Right
        let rows = lies ? size.Across : size.Along
        let cols = lies ? size.Along : size.Across
        select ((int)facing << 24) | (rows << 16) | (cols << 8) | occurrence;
}
