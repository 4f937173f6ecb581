/*
 * Plays small boards written as text and compares what the top and bottom bars show with what the
 * level and the player's stock hold. Each test builds a TextLevel, opens it with OpenSeen so that
 * the bars exist, acts through swaps, taps or model calls, and lets world time pass with Run
 * before it looks. That wait matters, because widgets follow the model only after flights and
 * animations. The row written last is row 0, so Swap(0, 0, 1, 0) exchanges the first pieces of the
 * two lowest rows.
 */
namespace Game.Tests.Level;

/// <summary>The sign with moves and targets, and the boosters beside the board.</summary>
public sealed class BarTests
{
    /// <summary>
    /// Made so that Swap(0, 0, 1, 0) lifts the lowest row's r beside the two above it and gives r r
    /// r. A changed letter here can take that move from several tests.
    /// </summary>
    private const string Board = """
        g b g b g
        b r r g b
        r g b b g
        """;

    /// <summary>
    /// A goal far beyond what these small boards yield in a move or two, so the level does not end
    /// while a booster or the moves are being watched.
    /// </summary>
    private const string Endless = """{ "r": 90 }""";

    [Fact]
    public void A_target_that_grows_is_met_with_its_last_landing_and_ticked_a_second_later()
    {
        // The three W and the two added below make a goal of 5, all counted as eliminated at once,
        // while the widget counts down only as they land.
        using var level = new TextLevel(Board + "\nW W W g b", "g b y p", """{ "W": "all" }""").OpenSeen();
        var target = level.Play.level.targets[0];
        var widget = level.Play.topBar!.requires[0];
        var met = 0;
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetSatisfied), _ => met++);
        target.AddNumReq(2);
        target.AddNumElim(5);
        level.World.Run(0.1);
        // Four of the five land: 5 - 1 - 1 - 2 leaves 1, and the target is not yet reported as
        // met.
        foreach (var change in (int[])[-1, -1, -2]) Land(change);
        Assert.Equal((1, 0), (widget.num, met));
        // The fifth landing reports the target at once, but the widget is not completed until its
        // delay is over.
        Land(-1);
        Assert.Equal((0, 1, false), (widget.num, met, widget.Completed));
        level.World.Run(1.1);
        Assert.True(widget.complete!.IsActive);

        // More comes, and goes without a hit.
        target.AddNumReq(1);
        // The new request must take the tick away and bring the number back, although the target
        // was met before.
        level.World.Run(0.1);
        Assert.Equal((1, true, false), (widget.num, widget.numLabel!.Object.IsActive, widget.complete.IsActive));
        target.AddNumReq(-1);
        level.World.Run(1.2);
        // Met a second time with nothing landing: the request fell back to 5, and NumFlyArrived is
        // still the 5 of before.
        Assert.Equal((2, true, 5), (met, widget.complete.IsActive, target.NumFlyArrived));

        // Sends the change that a landing piece would send, so the test sets the order and size of
        // landings without waiting for flights.
        void Land(int change) =>
            ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(target, change, true));
    }

    [Fact]
    public void A_freed_toy_flies_to_the_target_that_asks_for_it()
    {
        // Only the middle row contains "b r r", so the replacement changes one cell, which the
        // swap then takes into its three r.
        using var level = new TextLevel(
            Board.Replace("b r r", "b r/i/Un1x1> r"), "g b y p", """{ "Un": 1, "Dk": 1 }""").OpenSeen();
        level.Swap(0, 0, 1, 0);
        level.World.Run(4);
        Assert.Equal((0, 1), (level.Play.topBar!.requires[0].num, level.Play.topBar.requires[1].num));
    }

    [Theory]
    [InlineData("o Do3 _ Ke:r b\ng b r g b", "Do", "3")]
    [InlineData("Tc/=> o/=> o/=> o/=> Ts/=>\ng b Tt g b", "Tc", "4")]
    public void A_goal_of_one_counts_the_steps_on_the_way_to_it_and_so_does_the_offer_of_moves(
        string below, string goal, string steps)
    {
        // The first case needs one more row between the board and the given ones; the other joins
        // them directly.
        var above = goal == "Do" ? "\nb _ _ b g\n" : "\n";
        using var level = new TextLevel(Board + above + below, "g b y p", $$"""{ "{{goal}}": 1 }""").OpenSeen();
        // The goal itself stays 1 in num; only the label shows the steps, so both are checked.
        Assert.Equal((1, steps), (level.Play.topBar!.requires[0].num, level.Play.topBar.requires[0].numLabel!.Text));

        LevelScreens.OfferMoves();
        level.World.Run(1);
        var offer = UI_Manager.Instance.GetWindow<PopUp_AddFiveStep>(PopUp_AddFiveStep.NAME, WindowLayer.PopUp)!.offer;
        // The offer's label wraps the number in markup, hence the search for it between angle
        // brackets.
        Assert.Contains($">{steps}<", offer.Requires[0].numLabel!.Text);
    }

    [Fact]
    public void A_lamp_that_shines_counts_before_all_go_out_together()
    {
        // The three r form in the middle row, right below one of the two La2.
        using var level = new TextLevel("La2 b g b La2\nb r r g b\nr g b b g", "g b y p", """{ "La": 2 }""").OpenSeen();
        level.Swap(0, 0, 1, 0);
        level.World.Run(2);
        // The label already counts one lamp off, while num keeps 2 because neither has been
        // collected.
        Assert.Equal((2, "1"), (level.Play.topBar!.requires[0].num, level.Play.topBar.requires[0].numLabel!.Text));
    }

    [Fact]
    public void A_fourth_target_is_reported_and_the_level_goes_on()
    {
        using var level = new TextLevel(Board, "g b y p", """{ "r": 5, "b": 5, "g": 5, "y": 5 }""");
        var errors = 0;
        // Listens before OpenSeen, so that an error reported during opening is counted too.
        level.World.Log.Written += (kind, _) => errors += kind == LogLevel.Error ? 1 : 0;
        level.OpenSeen().Swap(0, 0, 1, 0);
        level.World.Run(2);
        // One swap from 5 moves leaves 4, which shows that the level is still playable after the
        // error.
        Assert.Equal((1, 4), (errors, level.Play.level.moves));
    }

    /// <summary>
    /// Each case starts with a stock of 2 and 5 moves. A second tap after 0.1 s does not put the
    /// spoon away, so row 0 uses it and 1 is left; row 9 is off the board and costs nothing; after
    /// 0.5 s the second tap does put it away. Add5Moves tapped twice quickly is paid once and gives
    /// 5 + 5 = 10.
    /// </summary>
    [Theory]
    [InlineData(PropsType.Spoon, 0.1, 0, 1, 5)]
    [InlineData(PropsType.Spoon, 0.1, 9, 2, 5)]
    [InlineData(PropsType.Spoon, 0.5, 0, 2, 5)]
    [InlineData(PropsType.Add5Moves, 0.1, 0, 1, 10)]
    public void A_booster_is_paid_once_and_only_when_it_is_used(PropsType booster, double pause, int row, int left, int moves)
    {
        using var level = new TextLevel(Board, "g b y p", Endless, number: 30).OpenSeen();
        // Empties whatever the player starts with, so that the stock is exactly 2 after the next
        // line.
        level.User.ReduceProp(booster, level.User.GetProp(booster, true), TrackGotSource.none);
        level.User.AddProp(booster, 2, TrackGotSource.none);
        new WorldDriver(level.World).Tap("prop" + booster);
        level.World.Run(pause);
        new WorldDriver(level.World).Tap("prop" + booster);
        level.Tap(row, 0);
        level.World.Run(1);
        Assert.Equal(PropsType.None, level.Play.bottomBar!.activeProp);
        Assert.Equal((left, moves), (level.User.GetProp(booster, true), level.Play.topBar!.movesPanel.currentMoves));
        Assert.Equal(2 - left, level.Play.levelLog.numProps);
    }

    [Fact]
    public void Moves_for_which_there_is_no_room_use_no_booster_up()
    {
        // From 96 the first click could reach 101 but stops at 99 and is paid; the second finds no
        // room and must leave the stock alone.
        using var level = new TextLevel(Board, "g b y p", Endless, moves: 96, number: 30).OpenSeen();
        level.User.AddProp(PropsType.Add5Moves, 2, TrackGotSource.none);
        var stock = level.User.GetProp(PropsType.Add5Moves, true);
        for (var click = 0; click < 2; click++)
        {
            new WorldDriver(level.World).Tap("propAdd5Moves");
            // A full second separates the clicks, so the second counts as a new use and not as a
            // double tap.
            level.World.Run(1);
        }

        Assert.Equal((99, stock - 1), (level.Play.level.moves, level.User.GetProp(PropsType.Add5Moves, true)));
    }

    [Fact]
    public void Moves_from_a_piece_that_land_after_the_next_swap_do_not_bring_that_move_back()
    {
        using var level = new TextLevel(
            "g b g b g g y g\nb r r Am:3 b y p p\nr g b b g p g y", "g b y p", Endless, moves: 5).OpenSeen();
        // This swap costs one move and the Am:3 beside the three r gives three: 5 - 1 + 3 = 7.
        level.Swap(0, 0, 1, 0);
        Assert.Equal(7, level.Play.level.moves);
        // Makes p p p in the middle row while the gained moves may still be on their way to the
        // panel.
        level.Swap(0, 5, 1, 5);
        level.World.Run(4);
        // 7 - 1 = 6 in the model and on the panel alike; a panel that took over an older count on
        // landing would show 7.
        Assert.Equal((6, 6), (level.Play.level.moves, level.Play.topBar!.movesPanel.currentMoves));
    }

    [Fact]
    public void The_glow_round_an_aimed_booster_goes_along_when_the_window_changes_its_shape()
    {
        using var level = new TextLevel(Board, "g b y p", Endless, number: 30).OpenSeen();
        level.User.AddProp(PropsType.Spoon, 2, TrackGotSource.none);
        new WorldDriver(level.World).Tap("propSpoon");
        // Turns the window upright while the spoon is aimed, which moves the button away from
        // where the glow was first put.
        level.World.Screen.Resize(720, 1280);
        level.World.Run(0.1);
        var glow = EffectController.Current!.uiEffectsHolder.Children.Single(
            effect => effect.Name.StartsWith("item_highlight", StringComparison.Ordinal));
        var button = level.Play.bottomBar!.GetItem(PropsType.Spoon)!.Position;
        Assert.Equal(button.X, glow.Position.X, 0.001f);
        Assert.Equal(button.Y, glow.Position.Y, 0.001f);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(900, 900)]
    [InlineData(720, 1280)]
    public void The_largest_board_is_seen_whole_and_no_bar_lies_over_it(int width, int height)
    {
        // Nine rows of twelve cells, all filled.
        var rows = Enumerable.Repeat(string.Join(' ', Enumerable.Repeat('o', 12)), 9);
        using var level = new TextLevel(string.Join('\n', rows), "r g b y p", Endless).OpenSeen();
        level.World.Screen.Resize(width, height);
        level.World.Run(0.1);
        foreach (var cell in level.Play.level.currentGrid!.AllCells())
        {
            // Cells lie at (col, row) in the grid's own space, so their centres go through the
            // grid and the camera to the screen.
            var place = Camera.Main!.WorldToScreen(level.Play.currGridView!.Object.LocalToWorld(new(cell.col, cell.row, 0)));
            Assert.True(new Rect(20, 20, width - 40, height - 40).Contains(place), $"{cell.pos} is out of sight.");
            // Anything topmost under a cell's centre would catch the press meant for the piece.
            Assert.Null(level.World.Pointers.Topmost(place));
        }
    }

    [Fact]
    public void Boosters_are_pale_only_where_they_cannot_be_used_for_long()
    {
        using var level = new TextLevel(Board, "g b y p", Endless, number: 30).OpenSeen();
        level.User.AddProp(PropsType.Spoon, 2, TrackGotSource.none);
        var spoon = level.Play.bottomBar!.GetItem(PropsType.Spoon)!.GetComponent<CanvasGroup>()!;
        new WorldDriver(level.World).Tap("propSpoon");
        level.Tap(1, 0);
        level.World.Run(0.5);
        // Using a booster blocks the bar only briefly, and that must not make it flicker.
        Assert.Equal(1, spoon.Alpha);
        level.Until(() => level.Play.IsOperatable(true));
        // A block of 6 s: after 5 s the button must be pale, and after 7 s bright again.
        level.Play.BlockBackBtn(6);
        level.World.Run(5);
        Assert.InRange(spoon.Alpha, 0, 0.6f);
        level.World.Run(2);
        Assert.Equal(1, spoon.Alpha);
    }

    [Theory]
    [InlineData(PropsType.Spoon, 0)]
    [InlineData(PropsType.Cross, 1)]
    public void Only_cells_that_take_the_aimed_booster_stay_bright(PropsType booster, int dark)
    {
        using var level = new TextLevel(Board, "g b y p", Endless, number: 30).OpenSeen();
        // Puts one bomb on the board, the cell that makes the two cases differ: the spoon may take
        // it, the cross may not.
        level.Play.AddElementToBuffer(ElementModel.CreateBomb(BombType.Cross, ElementColor.None));
        level.Play.AddElementFromBufferToBoard();
        level.Until(() => level.Play.IsOperatable(true));
        level.User.AddProp(booster, 2, TrackGotSource.none);
        new WorldDriver(level.World).Tap("prop" + booster);
        var cells = level.Play.level.currentGrid!.AllActiveCells().Count();
        // The mask's tiles are the cells left bright, so each refused cell lowers the count by
        // one.
        Assert.Equal(cells - dark, level.Play.board!.gridMaskForUseProp.Count().Tiles);
    }
}
