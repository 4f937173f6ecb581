/*
 * Checks which pieces the generators hand out, move by move, under the rules written as JSON in
 * each test. Most tests go through Start, which builds a small level around one generator, and
 * then draw with Take, or with SwapThenTake when a rule depends on a successful swap. Setup begins
 * a move, so it has to come before the events and draws of that move. Other tests use the
 * generators of SeedConfig or the robot's estimate and build their level directly. Draws are
 * random, so the tests use wide margins, lopsided weights or rules that leave one outcome.
 */
using Game.Tests.Board.Model;

namespace Game.Tests.Board.Generation;

public sealed class GeneratorTests : ModelTest
{
    /// <summary>
    /// The weights 300 and 100 make three of four pieces red before any other rule has its say.
    /// </summary>
    private const string TwoColors =
        """[{"element":{"type":1,"color":1},"weight":300},{"element":{"type":1,"color":2},"weight":100}]""";
    /// <summary>
    /// The upper of the two rows that Start builds, since row 0 is the bottom.
    /// </summary>
    private static readonly GridPosition Top = new(1, 0);

    /// <summary>
    /// Set by Start and null until then, so a test may read it only after that call.
    /// </summary>
    private LevelModel _level = null!;

    [Fact]
    public void Pieces_come_by_weight_and_a_long_row_of_one_colour_is_broken()
    {
        // The empty rule list leaves the choice to the weights.
        var source = Start("""{"geneConditionDefault":[]}""", TwoColors);
        var colors = Take(source, 4000);
        // Weights alone would give about 3000 reds of 4000. Breaking long rows costs some of them,
        // so the count has to stay at or below that.
        Assert.InRange(colors.Count(color => color == "JellyRed"), 2700, 3000);
        // Measures the row that starts at each index and keeps the longest: red, red, blue gives
        // 2, 1, 1 and so 2.
        var longest = colors.Select((color, i) => colors.Skip(i).TakeWhile(next => next == color).Count()).Max();
        Assert.InRange(longest, 5, 6);
    }

    [Fact]
    public void Caps_hold_for_the_board_a_move_and_the_level()
    {
        // The AddStep piece placed on the board fills the maxLimit of 1, which leaves CupCake as
        // the one piece that can come.
        var source = Start(
            """
            {"geneConditionDefault":[{"element":{"type":3},"maxSpawnPerRound":2,"maxSpawnTotal":3},
            {"element":{"type":20},"maxLimit":1}]}
            """,
            """[{"element":{"type":3},"weight":9},{"element":{"type":20},"weight":1}]""",
            cells => cells[0][0]!.element = new(ElementType.AddStep, ElementColor.None, 1, 0));
        Assert.Equal(["CupCake", "CupCake", "-"], Take(source, 3));
        // A new move clears the count per move but not the total: two pieces came before, so one
        // more reaches maxSpawnTotal 3 although the move would allow two.
        source.Setup(true, true);
        Assert.Equal(["CupCake", "-"], Take(source, 2));
    }

    [Fact]
    public void A_queue_comes_first_and_as_often_as_it_says()
    {
        // Two pieces in two cycles make four draws from the queue, and then the weights take over.
        // The queued key names no colour and comes out in blue, the colour in the weights.
        var source = Start(
            """{"geneConditionPresetQueue":{"presetQueue":[{"type":3},{"type":34}],"cycleTimes":2},"geneConditionDefault":[]}""",
            """[{"element":{"type":1,"color":2},"weight":1}]""");
        Assert.Equal(["CupCake", "KeyBlue", "CupCake", "KeyBlue", "JellyBlue", "JellyBlue"], Take(source, 6));
    }

    [Fact]
    public void A_countdown_counts_swaps_and_feeds_only_swap_moves()
    {
        var source = Start(
            """
            {"geneConditionRound":[{"element":{"type":3},"initCountDown":[2],"minInterval":1,"maxInterval":1,
            "maxSpawnPerRound":1}]}
            """);
        // The first swap brings the countdown from 2 to 1, the second to 0. From then on the
        // interval of 1 makes a piece due after each swap, and maxSpawnPerRound holds back the
        // second draw.
        Assert.Equal(
            ["-", "CupCake -", "CupCake -"], new[] { 1, 2, 2 }.Select(pieces => string.Join(' ', SwapThenTake(source, pieces))));
        // This move is set up with false and sees no swap, so nothing comes although the interval
        // has run down.
        source.Setup(false, true);
        Assert.Equal(["-"], Take(source, 1));
    }

    [Fact]
    public void A_piece_stays_away_in_moves_that_destroy_its_kind()
    {
        var source = Start("""{"geneConditionElim":[{"element":{"type":3},"maxOnBoard":2}]}""", add: cells =>
        {
            cells[0][0]!.element = new(ElementType.CupCake, ElementColor.None, 1, 0);
            cells[1][0]!.element = new(ElementType.Jelly, ElementColor.Red, 1, 0);
        });
        // One CupCake lies on the board, so one more reaches maxOnBoard 2.
        Assert.Equal(["CupCake", "-"], SwapThenTake(source, 2));

        source.Setup(true, true);
        var grid = _level.currentGrid!;
        // The match is reported before the CupCake is destroyed, and the swap is confirmed last.
        // The destroyed piece leaves room under the cap, so the empty draw shows the effect of the
        // destruction and not of maxOnBoard.
        ModelBinder.OnPropChanged("OnSwitchMatch", new List<MatchInfo> { new([grid[1, 0]!]) });
        grid[0, 0]!.element!.Eliminate();
        ModelBinder.OnPropChanged("SuccessfulSwitch");
        Assert.Equal(["-"], Take(source, 1));
    }

    /// <summary>
    /// Five CupCakes lie on the board and 20 are wanted. With 30 moves they are enough unless the
    /// minimum is 6; with 15 moves another one comes even though the minimum of 1 is met.
    /// </summary>
    [Theory]
    [InlineData(30, 6, true)]
    [InlineData(30, 1, false)]
    [InlineData(15, 1, true)]
    public void Needed_pieces_keep_pace_with_the_target(int moves, int minimum, bool comes)
    {
        var source = Start(
            $$"""{"geneConditionKeep":[{"element":{"type":3},"minOnBoard":{{minimum}}}]}""",
            add: cells => Array.ForEach(cells[0], cell => cell!.element = new(ElementType.CupCake, ElementColor.None, 1, 0)),
            target: new(ItemType.Element, (int)ElementType.CupCake, 20, ElementColor.None));
        // Start has already set up a move, so the generators are set up again after the number of
        // moves has changed.
        _level.moves = moves;
        source.Setup(true, true);
        Assert.Equal([comes ? "CupCake" : "-"], Take(source, 1));
    }

    [Fact]
    public void Sweets_fall_in_pairs_until_the_limit_of_the_move()
    {
        // The limit of 39 is odd on purpose of the check: 38 pieces are out when the twentieth
        // pair begins, and that pair is still completed.
        var source = Start("""{"geneConditionDefault":[]}""",
            more: ""","multiDrop":{"initCount":[1],"minInterval":9,"maxInterval":9,"maxSpawnPerRound":39}""");
        var pairs = SwapThenTake(source, 40).Chunk(2).ToList();
        Assert.All(pairs, pair => Assert.Equal(pair[0], pair[1]));
        // With an interval of 9 the next move has no pairs to give, so somewhere in 20 pairs two
        // different pieces must meet.
        Assert.Contains(SwapThenTake(source, 40).Chunk(2), pair => pair[0] != pair[1]);
    }

    [Fact]
    public void Keys_wait_for_a_door_and_satisfied_targets_lower_their_weight()
    {
        var source = Start(
            """{"geneConditionDefault":[{"element":{"type":1,"color":1},"reductionRate":0}]}""",
            """
            [{"element":{"type":34,"color":2},"weight":1000000},
            {"element":{"type":1,"color":1},"weight":5},{"element":{"type":1,"color":3},"weight":5}]
            """);
        // The key outweighs the rest by 1000000 to 10, so its absence in 20 draws comes from the
        // missing door and not from chance.
        Assert.DoesNotContain("KeyBlue", Take(source, 20));
        // A reductionRate of 0 takes the weight of the satisfied red from 5 to 0. Were it still 5,
        // twenty greens in a row would be a chance of about one in a million.
        ModelBinder.OnPropChanged("LevelTargetSatisfied", new TargetModel(new(ItemType.Element, 1, 5, ElementColor.Red)));
        Assert.All(Take(source, 20), piece => Assert.Equal("JellyGreen", piece));
    }

    [Fact]
    public void Carpet_rolls_come_until_there_is_enough_carpet()
    {
        var source = Start("""{"geneRedCarpetRolls":true}""", more: ""","minRedCarpetOnBoard":30""", add: cells =>
            cells[0][0]!.element = new(ElementType.RedCarpetRolls, ElementColor.None, 1, 0));
        // One roll is on the board, two more are made, and then the minimum of 30 asks for no
        // further one.
        Assert.Equal(["RedCarpetRolls", "RedCarpetRolls", "-"], Take(source, 3));
    }

    [Fact]
    public void Unknown_generators_give_nothing_and_say_so()
    {
        var source = Start("""{"geneConditionDefault":[]}""");
        // Start lists one generator, which answers to number 1, so 0 and 2 lie just outside on
        // both sides.
        Assert.Null(source.GenerateElementModel(0, Top));
        Assert.Null(source.GenerateElementModel(2, Top));
        Assert.Equal(["Cant find Generator with ID:0", "Cant find Generator with ID:2"], Errors);
    }

    /// <summary>
    /// Mode 0 uses the generator's list alone, where red has weight 0. Mode 1 lays it over that of
    /// the level: red falls from 300 to 0, blue keeps 100 and CupCake joins with 100. Mode 2 gives
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "CupCake")]
    [InlineData(1, "CupCake JellyBlue")]
    [InlineData(2, "-")]
    public void A_generator_with_its_own_weights_replaces_those_of_the_level(int mode, string pieces)
    {
        const string Own = """[{"element":{"type":3},"weight":100},{"element":{"type":1,"color":1},"weight":0}]""";
        // With three dollar signs a hole takes three braces, so the two closing braces right
        // behind Own stay part of the JSON.
        var source = Start(
            $$$"""{"geneConditionDefault":[],"generatorWeights":{"mode":{{{mode}}},"elemWeights":{{{Own}}}}}""", TwoColors);

        Assert.Equal(pieces, string.Join(' ', Take(source, 50).Distinct().Order()));
    }

    [Fact]
    public void Rules_that_have_nothing_to_give_pass_their_turn_on()
    {
        // The queue and the keep rule give nothing here, and the first default rule is capped at
        // 0, yet the second rule for the same type still lets the Clock through.
        var source = Start(
            """
            {"geneConditionPresetQueue":{"presetQueue":[{"type":34}]},"geneConditionKeep":[{"element":{"type":3}}],
            "geneConditionDefault":[{"element":{"type":28},"maxSpawnTotal":0},{"element":{"type":28}}]}
            """,
            """[{"element":{"type":28},"weight":1}]""");
        Assert.Equal(["Clock"], Take(source, 1));

        // After this event clocks no longer come, and the weights offer nothing else.
        EventManager.ExecuteEvent(LevelModel.MOVES_LESSTHAN_CLOCK);
        Assert.Equal(["-"], Take(source, 1));
    }

    [Fact]
    public void A_looping_generator_makes_one_piece_in_each_of_its_moves_without_being_asked_between_them()
    {
        var seed = new SeedConfig(Json("""
            {"levelGenerator":{"colorWeight":[0,1]},"grids":[],
            "generators":[{"id":4,"loopRound":1,"loopStart":2,"isGift":true,"elements":[{"type":1,"weight":1}]}]}
            """));
        var level = Level(seed);

        Assert.Equal(["", "JellyBlue", "JellyBlue"], Enumerable.Range(0, 3).Select(_ =>
        {
            level.SetupGenerators(true, true);
            // Asks twice and joins the names, where null adds nothing. A second piece in the same
            // move would show as a doubled name, and loopStart 2 leaves the first move empty.
            return level.GenerateGiftElement()?.name + level.GenerateGiftElement()?.name;
        }));
    }

    [Fact]
    public void The_older_generators_make_only_the_notes_that_are_needed()
    {
        var seed = new SeedConfig(Json("""
            {"levelGenerator":{"colorWeight":[1000,1000],"dropController":[{"type":3,"maxIn":1}]},
            "generators":[{"id":4,"elements":[{"type":6,"weight":1000000},{"type":3,"weight":1000},{"type":1,"weight":1}]}],
            "grids":[]}
            """));
        // The cell has to name generator 4, because GenerateOneElement is asked for a cell and not
        // for a generator.
        seed.grids.Add(Board(2, 1, cells => cells[1][0]!.generatorId = 4));
        var level = Level(seed, new TargetConfig(ItemType.Element, (int)ElementType.MusicNote, 1, ElementColor.Blue));
        level.SetupGenerators(true, true);
        var first = level.GenerateOneElement(level.currentGrid![1, 0]!)!;
        Assert.Equal((ElementType.MusicNote, ElementColor.Blue), (first.type, first.color));
        // The one blue note is now provided for, so its huge weight no longer counts and CupCake
        // leads by 1000 to 1.
        var second = level.GenerateOneElement(level.currentGrid[1, 0]!)!;
        // Marked as moving before the next draw, in which maxIn 1 keeps a further CupCake away and
        // the jelly is left.
        second.isMoving = true;
        Assert.Equal(ElementType.CupCake, second.type);
        Assert.Equal(ElementType.Jelly, level.GenerateOneElement(level.currentGrid[1, 0]!)!.type);
    }

    [Fact]
    public void The_robot_knows_what_a_match_is_good_for()
    {
        var level = Level(new SeedConfig { grids = [Board(2, 3, cells => Array.ForEach(cells[0], cell =>
            cell!.element = new(ElementType.Jelly, ElementColor.Red, 1, 0)))] });
        var match = level.grids[0].AllCells().Take(3).ToList();
        Assert.Equal(0, AI.EstimateEliminateResult(match, level));
        // Ice and jam on a single cell of the match lift the estimate from 0 to 3.
        match[1].AddAddition(AdditionType.IceLayer, 1);
        match[1].hasJam = true;
        Assert.Equal(3, AI.EstimateEliminateResult(match, level));
    }

    /// <summary>
    /// Draws from generator 1 and writes "-" for null. The pieces are not put on the board, and
    /// ToList makes the draws happen now, before any event the test sends next.
    /// </summary>
    private static List<string> Take(ItemGeneratorManager source, int count) =>
        Enumerable.Range(0, count).Select(_ => source.GenerateElementModel(1, Top)?.name ?? "-").ToList();

    /// <summary>
    /// Plays one move: set up, confirm the swap, then draw. Rules that wait for a swap would give
    /// nothing if the draw came earlier.
    /// </summary>
    private static List<string> SwapThenTake(ItemGeneratorManager source, int count)
    {
        source.Setup(true, true);
        ModelBinder.OnPropChanged("SuccessfulSwitch");
        return Take(source, count);
    }

    /// <summary>
    /// Builds a level of two rows and five columns with one generator and begins its first move.
    /// The text in more is pasted behind the other properties and must begin with a comma; without
    /// weights the property weightedItems is left out altogether.
    /// </summary>
    private ItemGeneratorManager Start(
        string generator, string? weights = null, Action<CellConfig?[][]>? add = null, TargetConfig? target = null,
            string more = "")
    {
        var common = weights == null ? "" : $""","weightedItems":{weights}""";
        var conf = new ItemGeneratorManagerConfig(
            Json($$"""{"UseNewMethod":true,"itemGenerators":[{{generator}}]{{common}}{{more}}}"""));
        _level = Level(new SeedConfig { grids = [Board(2, 5, add)], itemGeneratorManager = conf }, target == null
            ? []
            : [target]);
        _level.SetupGenerators(true, true);
        return _level.ItemGeneratorManager!;
    }
}
