/*
 * Holds the table of brushes for four layers of the board and turns a variant's integer into a
 * piece, a picture or a label. What the integer means depends on the entry: a colour, an hp, a
 * subtype, an index, or several values packed into one number. Entries for pieces are built by
 * Piece, which also stores how to make a piece and how to tell its variants apart; the other
 * layers leave both unset and have their values read by LayerBrushes or the models. ElementBrush
 * finds an entry with Of, then calls MakePiece and IsSameVariant on it.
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
    /// A bomb's value is an index into this list, so the order decides which value paints which
    /// bomb: 2 gives Horizontal. The piece stores the BombType itself, not the index. An index past
    /// the end would give the enum's default.
    /// </summary>
    private static readonly BombType[] Bombs =
        [BombType.Square, BombType.Cross, BombType.Horizontal, BombType.Vertical, BombType.Color];

    /// <summary>
    /// Lookups by type take the first match, so a type may stand only once in a layer. The order of
    /// the values matters as well, because Sample picks by position: the second value, or the only
    /// one, and for toys the third from the end. That is index 29 of 32, the last size facing up in
    /// the second batch of toys.
    /// </summary>
    private static readonly BrushKind[] All =
    [
        ByColor("基本元素", ElementType.Jelly, 0, 7),
        Piece("炸弹元素", ElementType.Bomb, 0, 4, value => new() { subType = (int)Bombs.ElementAtOrDefault(value) }, SubType),
        ByHp("书元素", ElementType.Waffle, 1, 6),
        ByHp("小熊盒子元素", ElementType.AntiqueBox, 1, 5),
        Plain("咖啡杯元素", ElementType.CupCake),
        ByHp("布谷鸟时钟元素", ElementType.CuckooClock, 1, 2),
        Plain("扩散泡泡元素", ElementType.CottonCandy),
        ByHp("烛台元素", ElementType.FireWork, 3, 0),
        ByHp("链接按钮元素", ElementType.Button, 0, 4),
        ByHp("石头元素", ElementType.Stone, 1, 2),
        ByHp("爆米花桶元素", ElementType.PopcornBucket, 103, 100),
        BySubType("保险箱元素", ElementType.Alternater, 0, 1),
        Plain("颜色复制镜子元素", ElementType.ColorCopier),
        ByColor("锁元素", ElementType.Lock, 1, 7),
        ByHp("老鼠框元素", ElementType.MiceBox, 1, 4),
        Plain("竖琴元素", ElementType.EndlessWell),
        Plain("转灯元素", ElementType.MusicNote),
        Counted(Piece("钟元素", ElementType.Clock, 0, 7, Clock, Color), 5),
        BySubType("增加步数元素", ElementType.AddStep, 1, 5),
        BySubType("伞元素", ElementType.Umbrella, 0, 4),
        ByHp("雕像元素", ElementType.Statue, 1, 3),
        ByHp("门元素", ElementType.Door, 1, 5),
        ByColor("钥匙元素", ElementType.Key, 0, 7),
        Piece("台灯元素", ElementType.Lamp, 1, 1, value => new() { hp = value + 1 }, _ => 0),
        ByColor("气球元素", ElementType.Climber, 0, 7),
        Plain("地毯卷元素", ElementType.RedCarpetRolls),
        Counted(Piece("吸尘器元素", ElementType.Lawnmower, 1, 16, Lawnmower, piece => (Color(piece) * 8) + piece.direction), 10),
        Plain("电话元素", ElementType.Telephone),
        ByColor("标签元素", ElementType.MarkedJelly, 1, 8),
        Plain("火车票元素", ElementType.TrainTicket),
        Plain("火车头元素", ElementType.TrainCarriage),
        Plain("火车站元素", ElementType.TrainStation),
        ByHp("桌子元素", ElementType.Table, 1, 8),
        new(EditMode.eCollectionEdit, "小熊", (int)CollectionType.Antique, [0, 1]),
        new(EditMode.eCollectionEdit, "信封", (int)CollectionType.ToyUnicorn, [.. Toys(0), .. Toys(1)]),
        new(EditMode.eCollectionEdit, "老鼠", (int)CollectionType.Mice, [0, 1]),
        new(EditMode.eAdditionEdit, "地砖", (int)AdditionType.Tiles, [1, 2, 3]),
        new(EditMode.eAdditionEdit, "冰块", (int)AdditionType.IceLayer, [1, 2]),
        new(EditMode.eAdditionEdit, "红地毯", (int)AdditionType.RedCarpet, [1]),
        new(EditMode.eObstacleEdit, "绳索", (int)ObstacleType.Pretzel, [1, 2]),
        new(EditMode.eObstacleEdit, "锁链", (int)ObstacleType.Chain, [1, 2, 3, 4, 5, 6, 7]),
    ];

    /// <summary>
    /// Set by Piece alone, together with _variant, and null for hidden things, additions and
    /// obstacles. MakePiece and IsSameVariant therefore work only on entries of eElementEdit.
    /// </summary>
    private Func<int, ElementConfig>? _make;

    /// <summary>What tells the variants of a kind of piece from each other.</summary>
    private Func<ElementConfig, int>? _variant;

    /// <summary>Its variants come in several sizes, each in four directions.</summary>
    public bool HasSizes => Mode == EditMode.eCollectionEdit && Number == (int)CollectionType.ToyUnicorn;

    /// <summary>The variant whose picture stands for all: of several sizes the largest, upright.</summary>
    public int Sample => HasSizes ? Values[^3] : Values[Math.Min(1, Values.Count - 1)] + FirstCount;

    /// <summary>
    /// Keeps the order of the table. A mode without entries gives an empty sequence.
    /// </summary>
    public static IEnumerable<BrushKind> Of(EditMode mode) => All.Where(kind => kind.Mode == mode);

    /// <summary>Nothing for a piece that has no brush.</summary>
    public static BrushKind? Of(ElementType type) => Of(EditMode.eElementEdit).FirstOrDefault(kind => kind.Number == (int)type);

    /// <summary>What the menus call the thing that a target asks for.</summary>
    public static string NameOf(TargetConfig target)
    {
        // Whatever is neither a piece nor a hidden thing is looked up among the additions.
        var layer = target.type switch
        {
            ItemType.Element => EditMode.eElementEdit,
            ItemType.Collection => EditMode.eCollectionEdit,
            _ => EditMode.eAdditionEdit,
        };
        // Throws if the layer has no entry of that subtype, so a new kind of goal needs an entry
        // in the table first. The name comes back in Chinese, as the key for EditorTexts.Say.
        return Of(layer).First(kind => kind.Number == target.subType).Text;
    }

    /// <summary>The piece for the value of a variant.</summary>
    public ElementConfig MakePiece(int value)
    {
        // For a counted kind the value must already include the count, as it does in Sample.
        var piece = _make!(value);
        // The makers fill in only what differs between variants, so the type is set here for all
        // of them.
        piece.type = (ElementType)Number;
        // A span of 0 in the rules becomes 1, because Preview divides by it and ElementBrush takes
        // 1 to mean a piece of a single cell.
        piece.rowSpan = piece.colSpan = Math.Max(ElementRules.Of(piece.type).Span, 1);
        return piece;
    }

    /// <summary>
    /// Only what _variant reads is compared. Two clocks of one colour with counts of 5 and 9 are
    /// the same variant, and so are any two lamps.
    /// </summary>
    public bool IsSameVariant(ElementConfig one, ElementConfig other) =>
        one.type == other.type && _variant!(one) == _variant(other);

    /// <summary>What a picture does not tell. R marks a hidden thing that is there only at random.</summary>
    public string LabelOf(int value)
    {
        // The low 16 bits are the count that was added to the value: entry 3 with a count of 10 is
        // 196618, and the label is 10. Clocks, though counted too, get no label.
        if (Mode != EditMode.eCollectionEdit)
            return FirstCount > 0 && Number == (int)ElementType.Lawnmower ? $"{value & 0xFFFF}" : "";
        // Row and column are 0 because only the size and the occurrence are read from the result.
        var hidden = LayerBrushes.CollectionOf((CollectionType)Number, value, 0, 0);
        var size = hidden.type == CollectionType.ToyUnicorn ? $"{hidden.rowSpan}*{hidden.colSpan}" : "";
        // Trim drops the leading space where there is no size, so a random mouse reads "R" and a
        // random toy of two rows and three columns "2*3 R".
        return hidden.occurrence == OccurrenceType.Possible ? (size + " R").Trim() : size;
    }

    /// <summary>
    /// Makes the same kind of thing that a stroke would put down, but only for its picture; no
    /// board is involved.
    /// </summary>
    public void Preview(SceneObject holder, int value)
    {
        switch (Mode)
        {
            case EditMode.eElementEdit:
                var piece = ElementBrush.PieceOf((ElementType)Number, value)!;
                // Dividing by the span keeps a large piece within the room of a small one: a span
                // of 2 is given 50 instead of 100.
                holder.Preview(PieceLooks.Of(piece), 100f / piece.rowSpan);
                break;
            case EditMode.eCollectionEdit:
                var hidden = LayerBrushes.CollectionOf((CollectionType)Number, value, 0, 0);
                // Other hidden things fill a single cell, so they need no grid behind them.
                if (HasSizes) PreviewToScale(holder, hidden);
                else holder.Preview(PieceLooks.Of(hidden), 100);
                break;
            case EditMode.eAdditionEdit:
                var layer = AdditionModel.Factory.Create((AdditionType)Number, value, 1, 1)!;
                holder.Preview(AssetUtility.CreateAddition(layer, false)?.Object, 90);
                break;
            default:
                // A chain's value is its colour, and its strength is fixed at 1; for any other
                // obstacle the value is passed on as it is, without a colour.
                // LayerBrushes.Obstacle reads the values in the same way.
                var isChain = Number == (int)ObstacleType.Chain;
                var cover = new ObstacleModel(
                    (ObstacleType)Number, isChain ? 1 : value, 1, 1, isChain ? (ElementColor)value : ElementColor.None);
                holder.Preview(AssetUtility.CreateObstacle(cover, false)?.Object, 100);
                break;
        }
    }

    /// <summary>On the cells that it covers, and paler where it is there only at random.</summary>
    private static void PreviewToScale(SceneObject holder, CollectionConfig hidden)
    {
        // The longest toy covers four cells, which makes 100, the size that the other hidden
        // things are given.
        const float Cell = 25;
        for (var row = 0; row < hidden.rowSpan; row++)
        {
            for (var col = 0; col < hidden.colSpan; col++)
            {
                // Centres the grid on the holder: four columns lie at -1.5, -0.5, 0.5 and 1.5
                // cells, a single one at 0.
                var x = col - ((hidden.colSpan - 1) / 2f);
                var y = row - ((hidden.rowSpan - 1) / 2f);
                // Two units less than the cell leave a gap, so that the cells can be counted.
                holder.AddPlate("Cell", x * Cell, y * Cell, Cell - 2, Cell - 2, EditorParts.Sunk);
            }
        }

        holder.Preview(PieceLooks.Of(hidden), Cell);
        // Has to follow the call above, since the child named "Preview" must be there to be found.
        if (hidden.occurrence == OccurrenceType.Possible) holder.Find("Preview")!.AddComponent(new CanvasGroup { Alpha = 0.6f });
    }

    /// <summary>
    /// The values are the numbers of ElementColor, so first and last must lie within that enum.
    /// </summary>
    private static BrushKind ByColor(string text, ElementType type, int first, int last) =>
        Piece(text, type, first, last, value => new() { color = (ElementColor)value }, Color);

    /// <summary>
    /// The range may run downwards, which sets the order of the variants: 3 to 0 gives 3, 2, 1, 0.
    /// </summary>
    private static BrushKind ByHp(string text, ElementType type, int first, int last) =>
        Piece(text, type, first, last, value => new() { hp = value }, Hp);

    private static BrushKind BySubType(string text, ElementType type, int first, int last) =>
        Piece(text, type, first, last, value => new() { subType = value }, SubType);

    /// <summary>
    /// The value 1 only gives the entry its single variant; the maker ignores it and leaves hp at
    /// its default.
    /// </summary>
    private static BrushKind Plain(string text, ElementType type) => Piece(text, type, 1, 1, _ => new(), Hp);

    private static BrushKind Piece(
        string text, ElementType type, int first, int last, Func<int, ElementConfig> make, Func<ElementConfig, int> variant)
    {
        // The sign lets a range run either way: 103 to 100 has step -1 and four values, while 1 to
        // 1 has step 0 and one value.
        var step = Math.Sign(last - first);
        var values = Enumerable.Range(0, Math.Abs(last - first) + 1).Select(i => first + (i * step));
        return new(EditMode.eElementEdit, text, (int)type, [.. values]) { _make = make, _variant = variant };
    }

    private static int Color(ElementConfig piece) => (int)piece.color;

    private static int Hp(ElementConfig piece) => piece.hp;

    private static int SubType(ElementConfig piece) => piece.subType;

    /// <summary>
    /// Undoes the packing of Counted: 131077 is (2 &lt;&lt; 16) + 5, a clock of colour 2 with
    /// subType 5.
    /// </summary>
    private static ElementConfig Clock(int value) => new() { color = (ElementColor)(value >> 16), subType = value & 0xFFFF };

    /// <summary>The first four are red and face all ways; then each colour faces left and right.</summary>
    private static ElementConfig Lawnmower(int value)
    {
        // Runs from 1 to 16: four entries for colour 1, then two for each of the colours 2 to 7.
        var entry = value >> 16;
        // Entries 1 to 4 all come out as colour 1, with directions 1, 2, 3 and 4. From there odd
        // entries get direction 3 and even ones 4: entry 5 is colour 2 with direction 3, entry 16
        // colour 7 with direction 4. The two formulas and the range in the table must change
        // together.
        return new()
        {
            color = (ElementColor)(entry <= 2 ? (entry + 1) / 2 : (entry - 1) / 2),
            hp = value & 0xFFFF,
            subType = entry,
            direction = entry < 3 ? entry : 3 + ((entry - 1) % 2),
        };
    }

    /// <summary>
    /// Moves each value into the upper bits, so that a count can be added below it without changing
    /// the entry; it must stay under 65536. The copy made by "with" keeps _make and _variant, so
    /// the kind passed in has to come from Piece.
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
