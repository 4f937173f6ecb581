/*
 * Creates views straight from models, without a board, and checks that each kind of element,
 * layer, obstacle and target has art and plays the right animation in each state tried. The
 * constructor sets up a current world with assets and templates, and collects the error texts that
 * its log writes. Tests change a model, tell its view and run the world, and the broad sweeps end
 * by asserting that no error was collected. xUnit creates the class anew for each case, so worlds
 * and complaints are not shared, while the asset store is.
 */
namespace Game.Tests.Board.View;

/// <summary>Everything that a level can hold has art, moves of its own, and an icon where a level asks for it.</summary>
public sealed class ThingViewTests : IDisposable
{
    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _complaints = [];

    public ThingViewTests()
    {
        // Subscribed before the templates are registered, so errors logged during registration
        // count as complaints too.
        _world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) _complaints.Add(text);
        };
        _world.MakeCurrent();
        AssetStore.Use(Assets);
        TemplateBook.RegisterAll(_world);
    }

    /// <summary>
    /// Taken from the enum, so a new element type becomes a case by itself and fails until it has
    /// art.
    /// </summary>
    public static TheoryData<ElementType> Pieces =>
        [.. Enum.GetValues<ElementType>().Except([ElementType.None, ElementType.Mob])];

    /// <summary>Those that lose hit points where they stand. The others never do, or fly off.</summary>
    public static TheoryData<ElementType> Breakable => [.. Enum.GetValues<ElementType>().Except(
    [
        ElementType.None, ElementType.Mob, ElementType.Bomb, ElementType.MusicNote, ElementType.Key, ElementType.Lawnmower,
        ElementType.TrainTicket, ElementType.TrainCarriage, ElementType.TrainStation, ElementType.JamJar,
        ElementType.PopcornBucket, ElementType.BubbleNozzle,
        ElementType.EndlessWell, ElementType.PowerSupply, ElementType.Lampe, ElementType.Book, ElementType.CottonCandyCreator,
        ElementType.Fairy, ElementType.Lollipop, ElementType.FairyDestination,
    ])];

    public void Dispose() => _world.Dispose();

    [Theory]
    [MemberData(nameof(Pieces))]
    public void Every_piece_is_drawn_in_each_of_its_states(ElementType type)
    {
        var most = GameConfig.GetMaxHP(type);
        // At most nine states are tried, each on a fresh view. An element with more hit points is
        // checked from 1 to 9 only.
        for (var hp = 1; hp <= Math.Min(most, 9); hp++)
        {
            // A bomb is given a subtype here, and other types get 0.
            var view = Show(new(type, type == ElementType.Bomb ? (int)BombType.Square : 0, ElementColor.Green, hp));
            Assert.NotEqual("", view.anim!.CurrentAnimation);
        }

        AssertNoComplaints();
    }

    [Theory]
    [MemberData(nameof(Breakable))]
    public void Every_hit_shows(ElementType type)
    {
        // Each round builds a model with hp left and hits it once, so every step down is tested by
        // itself, the last one being from 1 to 0.
        for (var hp = GameConfig.GetMaxHP(type); hp > 0; hp--)
        {
            var model = new ElementModel(type, color: ElementColor.Green, hp: hp);
            var view = Show(model);
            _world.Run(0.1);
            var atRest = view.anim!.Current();
            model.hp--;
            view.OnHPChange();
            // Compares track entries by reference, so the hit must have started something new,
            // even if the animation had the same name.
            Assert.NotSame(atRest, view.anim!.Current());
            // A hit that leaves the piece alive may also play a "hit" or "open" animation. The
            // last hit may not.
            Assert.Matches("eliminate|broken|break|strike" + (model.isDead ? "" : "|hit|open"), view.anim.CurrentAnimation);
            // A burst may be a registered template or a particle asset. Having neither fails with
            // its name, and a view without a burst passes.
            if (view.BurstOf(model)?.Path is { } burst)
                Assert.True(_world.Templates.Knows(burst) || Assets.HasParticles(burst), $"Nothing is called {burst}.");
            // Checked last because EndsVisible runs the world for 1.5 s, by which time the hit's
            // animation may have given way to another.
            if (!model.isDead) Assert.True(EndsVisible(view), $"{type} looks gone with {model.hp} left.");
        }

        AssertNoComplaints();
    }

    [Fact]
    public void Every_layer_and_cover_is_drawn_in_each_of_its_states()
    {
        foreach (var type in Enum.GetValues<AdditionType>())
        {
            for (var hp = 1; hp <= GameConfig.GetMaxHP(type); hp++)
            {
                // The factory can answer null, and such combinations are skipped. A layer that
                // does exist must have an animation.
                if (AdditionModel.Factory.Create(type, hp, 1, 1) is { } layer)
                    Assert.NotNull(AssetUtility.CreateAddition(layer, false)?.anim);
            }
        }

        foreach (var type in Enum.GetValues<ObstacleType>().Where(type => type != ObstacleType.None))
        {
            for (var hp = 1; hp <= Math.Min(3, GameConfig.GetMaxHP(type)); hp++)
                Assert.NotNull(AssetUtility.CreateObstacle(new(type, hp, 1, 1, ElementColor.Red), false)?.anim);
        }

        AssertNoComplaints();
    }

    [Fact]
    public void Every_target_has_an_icon()
    {
        var parent = new SceneObject("UI").AddComponent<Canvas>().Object;
        Assert.All(TargetsDemo.Targets, target => Assert.NotNull(
            TargetIcon.CreateTargetSpine(target, parent, 90).GetComponentInChildren<SkeletonRenderer>()));
        AssertNoComplaints();
    }

    [Fact]
    public void A_clock_shows_the_moves_that_are_left_on_it()
    {
        var clock = new ElementModel(ElementType.Clock, 10, ElementColor.Red);
        var view = Show(clock);
        Assert.Equal(["tens_1", "units_0"], Face());
        clock.subType = 9;
        view.UpdateView();
        Assert.Equal(["one_9"], Face());

        // Reads tracks 1 to 3 and leaves out the empty ones. Ten shows two digits, and at nine the
        // tens must be gone rather than show a zero.
        IEnumerable<string?> Face() =>
            Enumerable.Range(1, 3).Select(track => view.anim!.Current(track)?.Animation).Where(name => name != null);
    }

    [Fact]
    public void Plates_of_a_table_hit_twice_drop_from_the_highest_down()
    {
        var table = new ElementModel(ElementType.Table, hp: 8);
        var view = Show(table);
        // The first hit takes plates 8, 7 and 6, the second takes plate 5. Each flies on the track
        // of its own number.
        foreach (var hp in (int[])[5, 4])
        {
            table.hp = hp;
            view.OnHPChange();
            _world.Run(0.05);
        }

        _world.Run(0.4);
        var flown = Enumerable.Range(5, 4).Select(plate => view.anim!.Current(plate)!.Time).ToList();
        // Tracks 5 to 8 must have strictly rising times: the higher the plate, the longer it has
        // been falling. Distinct makes two equal times fail. Track 4 is empty because that plate
        // is still on the table.
        Assert.Equal(flown.Order().Distinct(), flown);
        Assert.Null(view.anim!.Current(4));

        // The second hit's plate waits its turn from that hit on.
        Assert.Equal(0.13f, flown[0], 0.03f);
    }

    [Fact]
    public void A_lawnmower_fills_with_the_pieces_that_arrive_and_runs_once_it_is_full()
    {
        var mower = new ElementModel(ElementType.Lawnmower, color: ElementColor.Red, hp: 4, direction: Direction.Right);
        var view = Show(mower);
        mower.AddTarget();
        _world.Run(1.2);
        Assert.Equal(0.25f, Gauge(), 0.001f);
        // One piece out of four gave 0.25. The other three arrive 0.4 s apart, before the gauge
        // has caught up, so it is read on its way and again when full.
        for (var i = 0; i < 3; i++)
        {
            mower.AddTarget();
            _world.Run(0.4);
        }

        // It grows while more arrive.
        Assert.InRange(Gauge(), 0.3f, 0.9f);
        _world.Run(0.8);
        Assert.Equal((1, "shake"), (Gauge(), view.anim!.CurrentAnimation));

        // The gauge is how far the animation on track 1 has run, as a fraction. An empty track
        // gives -1, which fails each check here.
        float Gauge() => view.anim!.Current(1) is { } bar ? bar.Time / bar.Length : -1;
    }

    /// <summary>Each in full: its end tells what is missing.</summary>
    private void AssertNoComplaints() => Assert.True(_complaints.Count == 0, string.Join('\n', _complaints.Distinct()));

    private bool EndsVisible(Element view)
    {
        _world.Run(1.5);
        // Judged by the name of the animation that is playing after the wait, not by what is
        // drawn.
        return !view.anim!.CurrentAnimation.Contains("eliminate", StringComparison.Ordinal);
    }

    private static Element Show(ElementModel model)
    {
        var view = AssetUtility.CreateElement(model, false);
        Assert.True(view?.anim != null, $"{model.type} has no art.");
        return view!;
    }
}
