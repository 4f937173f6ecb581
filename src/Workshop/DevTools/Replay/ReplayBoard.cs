/*
 * Turns a recorded state into scene objects and sets marks on top of them. Draw empties the
 * holders, builds the cells from their words through DrawCell and adds the hidden toys. MarkNext,
 * MarkSwaps and ShowBooster fill holders of their own, which can be emptied without touching the
 * pieces. Put gives things their place: column as x, row as y, and a depth for their kind.
 * ReplayScene drives all this and moves the pieces that it finds with PieceAt.
 */
namespace orvel.game;

/// <summary>Draws a recorded board from still pieces, one unit a cell. No rule of the game runs here.</summary>
public sealed class ReplayBoard : Component
{
    /// <summary>
    /// The depths run from back to front: a smaller Z lies nearer the viewer, so tiles are at the
    /// bottom and hints on top.
    /// </summary>
    private const float TilesZ = 1, ConveyorZ = 0, CollectionZ = -0.2f, AdditionsZ = -0.3f,
        ElementZ = -0.4f, ObstacleZ = -0.5f, PropsZ = -0.6f, HintZ = -0.7f;

    /// <summary>A record says too little of these to draw them.</summary>
    private static readonly ElementType[] NotDrawn =
    [
        ElementType.None, ElementType.HoneyJar, ElementType.MusicNote,
        ElementType.JamJar, ElementType.BubbleNozzle, ElementType.WaterPot,
        ElementType.Treasure, ElementType.PowerSupply, ElementType.Lampe, ElementType.Book,
    ];

    public required SceneObject tilesHolder { get; init; }

    public required SceneObject elementHolder { get; init; }

    /// <summary>Belts, hidden things, layers and covers.</summary>
    public required SceneObject additionHolder { get; init; }

    public required SceneObject propsHolder { get; init; }

    public required SceneObject nextHintHolder { get; init; }

    public required SceneObject exchangeHintHolder { get; init; }

    public static void Empty(SceneObject holder)
    {
        // Walks over a copy, since destroying a child changes the list. The children go at once
        // because Draw fills the same holders again in the same call.
        foreach (var child in holder.Children.ToArray()) child.DestroyNow();
    }

    public void Clear()
    {
        foreach (var holder in (SceneObject[])[
            tilesHolder, elementHolder, additionHolder, propsHolder, nextHintHolder, exchangeHintHolder])
        {
            Empty(holder);
        }
    }

    public void Draw(GridStateItem state)
    {
        Clear();
        for (var i = 0; i < state.State.Length; i++)
        {
            // Undoes the index made by TrackGridState: 29 is row 2, column 5.
            DrawCell(new(state.State[i]), i / GridStateItem.MAX_COL, i % GridStateItem.MAX_COL);
        }

        foreach (var toy in state.collection.Where(thing => thing.type == (int)CollectionType.ToyUnicorn))
        {
            // Places count from the corner of the part in play, so a toy elsewhere in the level
            // can have a negative row or column.
            if (toy.row is < 0 or >= GridStateItem.MAX_ROW || toy.col is < 0 or >= GridStateItem.MAX_COL) continue;

            // A record does not keep which way it faces.
            var way = toy.colSpan > toy.rowSpan ? -Vector2.UnitX : Vector2.UnitY;
            var hidden = new CollectionConfig(
                CollectionType.ToyUnicorn, way, toy.row, toy.col, toy.rowSpan, toy.colSpan, OccurrenceType.Inevitable);
            // Placed by its middle: a toy that starts at column 3 and is 2 wide sits at 3.5.
            Put(AssetUtility.CreateCollection(CollectionModel.Create(hidden)),
                additionHolder, toy.col + ((toy.colSpan - 1) / 2f), toy.row + ((toy.rowSpan - 1) / 2f), CollectionZ);
        }
    }

    /// <summary>
    /// The comparison is exact. It holds because Put sets whole columns and rows and a finished
    /// swap ends on them; a piece on its way is not found. Null means that no piece was drawn
    /// there.
    /// </summary>
    public SceneObject? PieceAt(int col, int row) =>
        elementHolder.Children.FirstOrDefault(piece => piece.LocalPosition == new Vector3(col, row, ElementZ));

    /// <summary>Frames the two cells of a swap. Anything else takes the frames away.</summary>
    public void MarkNext(OperationItem? next)
    {
        Empty(nextHintHolder);
        if (next is not { OperType: OperationItem.Swap }) return;
        Put(AssetUtility.CreateSelectAnim(), nextHintHolder, next.c1, next.r1, HintZ, "hint1");
        Put(AssetUtility.CreateSelectAnim(), nextHintHolder, next.c2, next.r2, HintZ, "hint2");
    }

    public void ShowBooster(OperationItem use)
    {
        var type = (PropsType)use.propIdx;
        // Other boosters get no picture, though ReplayScene still gives them their time.
        if (type is PropsType.Spoon or PropsType.Cross or PropsType.ColorBomb)
            Put(Picture(new(AssetUtility.CreateGamePropImage(type)) { Size = Vector2.One }),
                propsHolder, use.c1, use.r1, PropsZ, "Prop" + type);
    }

    public void MarkSwaps(GridStateItem state)
    {
        Empty(exchangeHintHolder);
        // Two entries make one swap, and a last one without a partner is passed over.
        for (var i = 0; i + 1 < state.swapable.Count; i += 2)
        {
            var one = state.swapable[i];
            var other = state.swapable[i + 1];
            var mark = Picture(new(AssetUtility.CreateStartPropImage(StartPropType.Stripe)) { Size = new(0.3f, 0.6f) });
            // The mark sits between the cells: columns 3 and 4 of row 4 give 3.5, 4.
            Put(mark, exchangeHintHolder, (one.Col + other.Col) / 2f, (one.Row + other.Row) / 2f, HintZ, $"swapableHint{i}");
            // The picture is taller than wide, so it is laid on its side for a swap along a row.
            mark.LocalAngle = one.Row == other.Row ? 90 : 0;
        }
    }

    private static SceneObject Picture(SpriteRenderer picture) => new SceneObject("Picture").AddComponent(picture).Object;

    private static void Put(SceneObject? thing, SceneObject holder, float col, float row, float z, string? name = null)
    {
        // Callers pass on what the factories return, and for null nothing is drawn.
        if (thing == null) return;
        // The parent comes first, because the position set next is relative to it.
        thing.SetParent(holder, false);
        thing.LocalPosition = new(col, row, z);
        thing.Name = name ?? thing.Name;

        // Depth alone says what lies on top.
        foreach (var part in thing.GetComponentsInChildren<Layered>(true))
        {
            part.SortingLayer = "Default";
            part.Order = 0;
        }
    }

    private void DrawCell(CellWord cell, int row, int col)
    {
        if (!cell.Exists) return;
        // Row plus column is odd and even by turns, so neighbours get 0 and 15 as on a chessboard.
        Put(Picture(new(Grid.CutSquare("board/tiles", ((row + col) & 1) * 15))),
            tilesHolder, col, row, TilesZ, $"Tile{row}_{col}");
        if (cell.HasConveyor)
        {
            // The word says only that there is a belt, so the direction given here is fixed and
            // not the recorded one.
            Put(AssetUtility.CreateConveyor(new(-Vector2.UnitX, -Vector2.UnitX, 0, 0)),
                additionHolder, col, row, ConveyorZ, "conveyer");
        }

        if (cell.Ice > 0 && AdditionModel.Factory.Create(AdditionType.IceLayer, cell.Ice, 1, 1) is { } ice)
            Put(AssetUtility.CreateAddition(ice, false)?.Object, additionHolder, col, row, AdditionsZ, "Spine ice");
        if (!NotDrawn.Contains(cell.Element))
        {
            var piece = AssetUtility.CreateElement(new(cell.Element, cell.SubType, cell.Color, cell.Strength), false);
            Put(piece?.Object, elementHolder, col, row, ElementZ, "Spine" + cell.Element);
            piece?.ShowHiding(cell.HidesSomething);
        }

        // A record does not keep the colour of a chain.
        if (cell.Obstacle is (not ObstacleType.None and var cover, var strength))
            Put(AssetUtility.CreateObstacle(new(cover, strength, 1, 1, ElementColor.Red), false)?.Object,
                additionHolder, col, row, ObstacleZ);
    }
}
