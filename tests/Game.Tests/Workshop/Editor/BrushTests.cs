/*
 * Paints on a bare grid of 6 by 6 enabled cells, with no world or editor window, and reads the
 * result back from the same grid. The brushes and erasers each take that grid and change it in
 * place, so several of them can work on it in turn. xUnit makes a new instance for each case, so
 * no case sees the paint of another.
 */
using static orvel.game.LevelEditorEngine;

namespace Game.Tests.Workshop.Editor;

public class BrushTests
{
    private readonly GridConfig _grid = new()
    {
        rowSpan = 6,
        colSpan = 6,
        cells = [.. Enumerable.Range(0, 6)
            .Select(_ => Enumerable.Range(0, 6).Select(_ => new CellConfig { enable = true }).ToArray())],
    };

    /// <summary>
    /// The type decides how the packed value is read. For the clock, (3 &lt;&lt; 16) + 12 gives
    /// colour 3 from the upper 16 bits and sub type 12 from the lower; for the lawnmower the upper
    /// bits, 6, are the sub type.
    /// </summary>
    [Theory]
    [InlineData(ElementType.Bomb, 1, 0, 6, 1, 0)]
    [InlineData(ElementType.Clock, (3 << 16) + 12, 3, 12, 1, 0)]
    [InlineData(ElementType.Lawnmower, (6 << 16) + 5, 2, 6, 5, 4)]
    [InlineData(ElementType.Lamp, 2, 0, 0, 3, 0)]
    [InlineData(ElementType.Table, 5, 0, 0, 5, 0)]
    public void A_variant_becomes_the_fields_of_its_piece(
        ElementType type, int value, int color, int subType, int hp, int direction)
    {
        new ElementBrush(_grid).Paint(1, 1, type, value);
        var piece = Cell(1, 1).element!;
        Assert.Equal(
            (type, color, subType, hp, direction), (piece.type, (int)piece.color, piece.subType, piece.hp, piece.direction));
    }

    [Fact]
    public void A_large_piece_drives_out_those_it_overlaps_and_takes_nothing_under_it()
    {
        var brush = new ElementBrush(_grid);
        brush.Paint(2, 2, ElementType.Table, 1);
        brush.Paint(4, 4, ElementType.Door, 1);
        brush.Paint(3, 3, ElementType.Umbrella, 1);
        brush.Paint(4, 3, ElementType.Jelly, 1);
        brush.Paint(5, 0, ElementType.Door, 1);

        // Only the umbrella is left: the table and the first door have gone, the jelly at (4, 3)
        // was not taken, and nor was the door in the bottom row.
        Assert.Equal(
            [ElementType.Umbrella], _grid.cells.SelectMany(row => row).Select(cell => cell!.element?.type).OfType<ElementType>());
    }

    [Fact]
    public void A_mouse_needs_its_box_and_goes_with_it()
    {
        var layers = new LayerBrushes(_grid);
        layers.Collection(0, 0, CollectionType.Mice, 1);
        Assert.Empty(_grid.collections);
        new ElementBrush(_grid).Paint(0, 0, ElementType.MiceBox, 1);
        layers.Collection(0, 0, CollectionType.Mice, 1);
        Assert.Single(_grid.collections);
        new ElementBrush(_grid).Paint(0, 0, ElementType.Jelly, 1);
        Assert.Empty(_grid.collections);
    }

    /// <summary>
    /// The order of painting counts. Colour 2 is refused beside the lock of colour 1, (0, 1) holds
    /// on to the lock and (0, 2) to the chain before it, while (0, 4) has a gap at column 3.
    /// </summary>
    [Fact]
    public void A_chain_only_grows_from_a_lock_of_its_colour()
    {
        new ElementBrush(_grid).Paint(0, 0, ElementType.Lock, 1);
        foreach (var (row, col, color) in new[] { (1, 0, 2), (0, 1, 1), (0, 2, 1), (0, 4, 1) })
            new LayerBrushes(_grid).Obstacle(row, col, ObstacleType.Chain, color);

        Assert.Equal([false, true, true, false],
            new[] { Cell(1, 0), Cell(0, 1), Cell(0, 2), Cell(0, 4) }.Select(cell => cell.obstacle != null));
    }

    [Fact]
    public void A_new_portal_never_gets_the_ids_of_one_that_is_there()
    {
        var features = new FeatureBrushes(_grid);
        Cell(0, 1).generatorId = 1;
        for (var col = 0; col < 4; col++) features.Portal(0, col);
        new Erasers(_grid).Erase(0, 1, EraserMode.eEraserTeleporters, 0);
        for (var col = 0; col < 4; col++) features.Portal(1, col);

        // Erasing one end frees both ids of the pair, 1 and 2. The next pair takes these, and the
        // one after it skips 3 and 4, still in use, and gets 5 and 6.
        Assert.Equal(
            [0, 0, 3, 4, 0, 0, 1, 2, 5, 6, 0, 0], _grid.cells.Take(2).SelectMany(row => row).Select(cell => cell!.teleporterId));
        Assert.Equal(-1, Cell(0, 1).generatorId);
    }

    /// <summary>
    /// Anchor 4 shares the change between both sides, with the odd column at the far end: from 6 to
    /// 9 columns one comes before and two after, so column 2 becomes 3. Anchors 0 and 8 put the
    /// whole change before the cell in these cases.
    /// </summary>
    [Theory]
    [InlineData(8, 6, 4, 3, 2)]
    [InlineData(8, 6, 0, 4, 2)]
    [InlineData(6, 4, 8, 2, 0)]
    [InlineData(6, 9, 4, 2, 3)]
    [InlineData(6, 3, 4, 2, 1)]
    public void Cells_keep_to_the_anchor_of_a_new_size_with_walls_and_hidden_things(
        int rows, int cols, int anchor, int row, int col)
    {
        var cell = Cell(2, 2);
        new FeatureBrushes(_grid).Border(2, 2, 3);
        new LayerBrushes(_grid).Addition(2, 2, AdditionType.IceLayer, 1);
        _grid.collections.Add(new(CollectionType.ToyUnicorn, Vector2.UnitY, 2, 2, 1, 1, OccurrenceType.Inevitable));
        _grid.collections.Add(new(CollectionType.ToyUnicorn, Vector2.UnitY, 3, 5, 1, 1, OccurrenceType.Inevitable));
        new Erasers(_grid).Resize(rows, cols, anchor);

        Assert.Same(cell, Cell(row, col));
        Assert.Equal((row, col), (_grid.collections[0].row, _grid.collections[0].col));
        Assert.All(_grid.collections, hidden => Assert.NotNull(_grid.GetCell(hidden.row, hidden.col)));
        // Walls have keys of twice the cell's position, plus one for the gap after it. Column 1 of
        // 3 gives 3, not above the last cell's 4, so that wall must remain.
        var wall = (2 * col) + 1;
        Assert.Equal(wall <= 2 * (cols - 1), _grid.borders.GetValueOrDefault(2 * row)?.ContainsKey(wall) == true);
    }

    private CellConfig Cell(int row, int col) => _grid.cells[row][col]!;
}
