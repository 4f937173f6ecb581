/*
 * Checks how toys hidden under covers are freed, and how the toys of a level are picked at random
 * from the possible places. The random tests go through Choose, which builds a grid, applies the
 * wanted numbers and returns the toys that remain. Toy describes one place, by default one that
 * may be left out.
 */
namespace Game.Tests.Board.Model;

public sealed class CollectionTests : ModelTest
{
    [Fact]
    public void A_toy_is_free_and_counted_when_its_last_cover_goes()
    {
        var conf = Board(2, 2, cells =>
        {
            cells[0][0]!.addition = new() { type = AdditionType.IceLayer, hp = 1 };
            cells[1][0]!.addition = new() { type = AdditionType.IceLayer, hp = 2 };
        });
        // The toy lies over rows 0 and 1, so both ice cells cover it. After one hit on each, a
        // layer remains on 1_0, and the third hit frees the toy.
        conf.collections.Add(Toy(0, 0, 2, 1));
        var level = Level(new SeedConfig { grids = [conf] },
            new TargetConfig(ItemType.Collection, (int)CollectionType.ToyDuck, 1, ElementColor.None));
        var grid = level.grids[0];
        var shown = new List<string>();
        Context.CollectionsFreed = board => shown.AddRange(board.cleanCollections.ConvertAll(toy => toy.name));

        grid[0, 0]!.CrushAddition();
        grid[1, 0]!.CrushAddition();
        Assert.Equal((1, 0), (grid.collections.Count, shown.Count));
        grid[1, 0]!.CrushAddition();
        Assert.Equal((0, true), (grid.collections.Count, level.isComplete));
        Assert.Equal(["Collection.0_0"], shown);
    }

    [Fact]
    public void A_random_choice_keeps_so_many_of_each_kind_and_none_over_another()
    {
        var conf = Board(3, 4);
        for (var row = 0; row < 3; row++)
        {
            for (var col = 0; col < 3; col++) conf.collections.Add(Toy(row, col, 1, 2));
        }

        conf.collections.Add(Toy(0, 3, 1, 1, OccurrenceType.Inevitable));
        for (var attempt = 0; attempt < 20; attempt++)
        {
            // Names put the width first: ToyDuck_2_1 is one row high and two columns wide. No
            // place holds a mouse, and that entry raises no error.
            var toys = Choose(conf, """{"collR":{"ToyDuck_2_1":4,"Mice_1_1":2}}""");
            // The inevitable toy comes first and is added to the four chosen ones. Those four must
            // cover 4 x 2 = 8 different cells, and repeating it makes a lucky draw unlikely to
            // pass.
            Assert.Equal(5, toys.Count);
            Assert.Equal((0, 3), (toys[0].row, toys[0].col));
            Assert.Equal(8, toys.Skip(1).SelectMany(toy => new[] { (toy.row, toy.col), (toy.row, toy.col + 1) }).Distinct()
                .Count());
        }

        Assert.Empty(Errors);
    }

    [Fact]
    public void Where_no_choice_works_out_the_preset_places_are_taken()
    {
        var conf = Board(1, 3);
        // Both toys need column 1, so two can never lie side by side.
        conf.collections.AddRange([Toy(0, 0, 1, 2), Toy(0, 1, 1, 2)]);
        Assert.Equal([1], Choose(conf, """{"collR":{"ToyDuck_2_1":2},"presetCollR":[0,1]}""").ConvertAll(toy => toy.col));
        Assert.Equal(["Random collections failed."], Errors);
        // Three are wanted where two exist, so both places stay and the message names 3/2.
        Assert.Equal(2, Choose(conf, """{"collR":{"ToyDuck_2_1":3}}""").Count);
        Assert.Contains("Random collection(ToyDuck_2_1)'s amount(3/2) is too big.\n", Errors);
    }

    [Fact]
    public void A_choice_by_viewport_keeps_one_for_every_camera_point()
    {
        var conf = Board(18, 2);
        conf.gridTargets = new() { [1] = new(1, 4, 0, Direction.None, -1), [2] = new(2, 13, 0, Direction.None, -1) };
        conf.collections.AddRange([Toy(0, 0, 1, 1), Toy(1, 0, 1, 1), Toy(12, 0, 1, 1), Toy(13, 0, 1, 1)]);
        var grid = GridModel.Create(conf, Context);

        grid.SetRandomCollectionByViewport();

        // Which toy stays is left open, so rows are compared by halves: rows 0 and 1 give 0, rows
        // 12 and 13 give 1, with the camera points 4 and 13 in the middle of them.
        Assert.Equal([0, 1], grid.collections.ConvertAll(toy => toy.row / 9));
    }

    private static CollectionConfig Toy(
        int row, int col, int rowSpan, int colSpan, OccurrenceType occurrence = OccurrenceType.Possible) =>
        new(CollectionType.ToyDuck, Vector2.UnitY, row, col, rowSpan, colSpan, occurrence);

    /// <summary>
    /// Builds a new grid for each call, since the choice changes the grid's own list of toys.
    /// </summary>
    private List<CollectionModel> Choose(GridConfig conf, string wanted)
    {
        var grid = GridModel.Create(conf, Context);
        var random = new CollectRandomConfig();
        random.ParseJson(Json(wanted));
        grid.SetRandomCollection(random);
        return grid.collections;
    }
}
