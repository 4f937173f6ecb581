/*
 * Builds animals from short descriptions, or from points on the ground, and lets a simulated world
 * run until they have flown, crept or walked. No scene is loaded: an area or a figure is set up
 * alone, and the driver steps the world until a condition holds or its time is up. The world is
 * seeded, so its chances fall alike in each run. Errors that are logged are gathered in a list,
 * which lets tests count the refusals they provoke. The last test follows a walking figure instead
 * of an animal.
 */
using System.Numerics;

namespace Game.Tests.Map;

public sealed class AnimalTests : IDisposable
{
    /// <summary>
    /// Keys without braces that are joined to the others of an area. The perches are 2 apart, which
    /// is the distance a startled bird has to cover.
    /// </summary>
    private const string TwoPerches = """ "perches": [[0, 0], [2, 0]], "south": [-4, -4]""";

    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _complaints = [];
    private readonly WorldDriver _driver;

    public AnimalTests()
    {
        AssetStore.Use(FileAssetStore.Find());
        // Keeps errors and drops lower levels, so the counts in the tests aren't disturbed by
        // ordinary messages.
        _world.Log.Written += (level, text) => _complaints.AddRange(level == LogLevel.Error ? [text] : []);
        _world.Chance.Seed(5);
        TemplateBook.RegisterAll(_world);
        _driver = new(_world);
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void An_area_deals_out_kinds_and_colours_in_turn_refuses_what_has_no_place_and_hides_all_while_paused()
    {
        var area = AnimalShelf.BuildArea(
            """ "birds": 3, "butterflies": 4, "bees": 1, "flowers": [[0, 0], [1, 0], [2, 0], [3, 0]],""" + TwoPerches);
        _world.Run(0.1);
        // Three birds give each default kind once; sorting takes the order of dealing out of the
        // comparison.
        Assert.Equal(MapAnimalArea.defaultBirdTypes, area.Birds.Select(bird => bird.birdType).Order());
        Assert.Equal(
            4, area.Object.GetComponentsInChildren<MapButterfly>().DistinctBy(butterfly => butterfly.skeleton.Skin).Count());
        // The four flowers are taken by the four butterflies, so a fifth is refused. With the
        // peacock that makes two complaints.
        area.AddMapButterfly();
        Assert.Null(area.AddMapBird(BirdType.Peacock, MapAnimalGenerateSource.BonusLevel));
        Assert.Equal(2, _complaints.Count);

        // The answer tells whether anything changed, so pausing a second time gives false.
        Assert.Equal((true, false), (area.PauseOrResume(true), area.PauseOrResume(true)));
        area.AddMapBee();
        Assert.Empty(area.Object.GetComponentsInChildren<MapAnimal>());
        area.PauseOrResume(false);
        // 3 birds, 4 butterflies and 2 bees. The bee added during the pause was hidden with the
        // rest and appears now.
        Assert.Equal(9, area.Object.GetComponentsInChildren<MapAnimal>().Count);
    }

    [Theory]
    [InlineData(MapCharactorObject.Tag, true)]
    [InlineData(DuckMomAnimal.Tag, true)]
    [InlineData("Cart", false)]
    public void A_bird_of_the_bonus_levels_stays_until_it_is_startled_and_then_lands_on_the_other_perch(string tag, bool flees)
    {
        var bird = AnimalShelf.BuildArea(TwoPerches).AddMapBird(BirdType.BlueSparrow, MapAnimalGenerateSource.BonusLevel)!;
        // Thirty quiet seconds show that the bird doesn't leave by itself, so a later flight must
        // come from the body put beside it.
        Assert.False(_driver.Until(() => bird.IsInAir, 30));
        var start = bird.Object.Position;
        new SceneObject("Somebody") { Position = start }.AddComponent(new FloorBody { Tag = tag });
        Assert.Equal(flees, _driver.Until(() => bird.IsInAir, 0.2));
        // For the cart this holds at once, and the distance below is 0; a bird that fled has to
        // land first.
        Assert.True(_driver.Until(() => !bird.IsInAir));
        Assert.Equal(flees ? 2 * Ground.Metre : 0, Vector3.Distance(start, bird.Object.Position), 0.001f);
    }

    [Fact]
    public void A_bird_that_is_sent_south_takes_off_glides_lands_and_is_gone()
    {
        var area = AnimalShelf.BuildArea(TwoPerches);
        var bird = area.AddMapBird(BirdType.GraySparrow, MapAnimalGenerateSource.BonusLevel)!;
        List<string> shown = [];
        // Attached before the birds are sent off, so that the first animation isn't missed. Each
        // of the three must start once, in this order.
        bird.skeleton.Started += play => shown.Add(play.Animation);
        area.BirdsFlyToSouth(MapAnimalGenerateSource.BonusLevel);
        Assert.True(_driver.Until(() => !bird.Exists(), 30));
        Assert.Equal(["qifei", "fei", "luo"], shown);
    }

    [Fact]
    public void A_bee_takes_a_second_a_unit_waits_as_long_and_minds_no_tap_meanwhile()
    {
        // A radius of 0 pins the bee to the middle of a flower, so that chance can't change the
        // length of its way.
        var area = AnimalShelf.BuildArea(
            """ "bees": 1, "flowers": [{ "at": [0, 0], "radius": 0 }, { "at": [1.4142, 0], "radius": 0 }]""");
        _world.Run(1);
        var bee = area.Object.GetComponentInChildren<MapBee>()!;
        // This tap comes too early and must not shorten anything: the bee is idle at 4 seconds all
        // the same. The second tap, in the idle state, sends it off at once.
        bee.OnPointerDown();
        Assert.True(_driver.Until(() => bee.CurrState == MapBee.BeeState.FlyIdle));
        Assert.Equal(4, _world.Clock.Now, 0.1);
        bee.OnPointerDown();
        Assert.Equal(MapBee.BeeState.Fly, bee.CurrState);
    }

    [Fact]
    public void A_tapped_rabbit_ends_its_step_and_runs_home_at_twice_the_pace()
    {
        var rabbit =
            AnimalShelf.BuildArea(
                """ "rabbit": [[[0, 0], [0.9, 0], [1.8, 0]]]""").Object.GetComponentInChildren<MapTerrestrialAnimal>()!;
        _world.Run(0.1);
        Assert.True(rabbit.IsHide && _driver.Until(() => !rabbit.IsHide, 2));
        var cameOut = _world.Clock.Now;
        var farthest = 0f;
        rabbit.OnPointerDown();
        // The condition also records how far the rabbit gets. The comparison with 0 can't come
        // true, since the largest value starts at 0; it is there to run the assignment at each
        // check.
        _driver.Until(() => (farthest = Math.Max(farthest, rabbit.Object.Position.X)) < 0 || rabbit.IsHide);
        // Tapped on its first step, the rabbit still reaches the point at 0.9 but doesn't go on to
        // the one at 1.8.
        Assert.Equal(0.9f, farthest, 0.02f);
        Assert.Equal(0.9 * 0.9 * 2 / rabbit.moveSpeed, _world.Clock.Now - cameOut, 0.08);
    }

    [Theory]
    [InlineData("[[0, 0]]", 1)]
    [InlineData("[[0, 0], [1, 0]]", 2)]
    public void A_crab_never_comes_out_where_it_went_in_unless_it_has_one_hole(string holes, int kinds)
    {
        var crab = AnimalShelf.BuildArea($""" "crabs": [{holes}]""").Object.GetComponentInChildren<MapCrab>()!.crabAnim;
        List<float> seen = [];
        crab.Started += play => seen.AddRange(play.Animation == "out" ? [crab.Object.Position.X] : []);
        _world.Run(40);
        // Without several sightings the check of neighbouring pairs below would pass on an empty
        // list.
        Assert.True(seen.Count > 5);
        // Compares each coming out with the one before: with one hole the places are equal, with
        // two they must alternate.
        Assert.All(seen.Zip(seen.Skip(1)), pair => Assert.Equal(kinds == 1, pair.First == pair.Second));
    }

    [Fact]
    public void The_duck_stops_to_quack_runs_back_from_somebody_ahead_and_waits_unseen_in_other_modes()
    {
        var duck = AnimalTemplates.BuildDuck(new("Mother"), [[Ground.At(0, 0), Ground.At(6, 0), Ground.At(6, 6)]], []);
        Assert.True(_driver.Until(() => duck.duckObj.Position.X > 3, 20));
        Assert.Same(duck.duckRightUp, duck.CurrentAnim);
        duck.OnPointerDown();
        var place = duck.duckObj.Position;
        _world.Run(1);
        // A second after the tap the duck is still quacking and hasn't moved.
        Assert.Equal((DuckMomAnimal.DuckState.ClickFeedBack, place), (duck.CurrentState, duck.duckObj.Position));

        // Stands 0.8 ahead in the direction the duck was walking, so it has to turn to the left.
        // In half a second it gets about 1 unit away.
        new SceneObject("Somebody") { Position = place + Ground.At(0.8f, 0) }
            .AddComponent(new FloorBody { Tag = MapCharactorObject.Tag });
        _world.Run(0.5);
        Assert.Equal(("xiaopao", duck.duckLeft), (duck.CurrentAnim.CurrentAnimation, duck.CurrentAnim));
        Assert.Equal(1, Vector3.Distance(place, duck.duckObj.Position), 0.05f);

        // Another mode hides the duck and also halts it, so it is found later where it was.
        EventManager.ExecuteEvent(BrumeEnvController.StatusUpdateEvent, BrumeEnvStatus.Task);
        place = duck.duckObj.Position;
        _world.Run(1);
        Assert.Equal((false, place), (duck.duckObj.IsActive, duck.duckObj.Position));
    }

    [Fact]
    public void A_waypoint_with_nowhere_to_flee_is_named()
    {
        AnimalTemplates.BuildDuck(new("Mother"), [[Ground.At(0, 0), Ground.At(1, 0), Ground.At(0.5f, 0.5f), Ground.At(6, 6)]], [])
            .CheckDuckPointVaild();
        // The index counts from 0, so 3 is the last point, at 6, 6. Being the single complaint, it
        // also shows that the other points pass.
        Assert.StartsWith("tag:house,index3", Assert.Single(_complaints), StringComparison.Ordinal);
    }

    [Fact]
    public void A_figure_with_a_mind_of_its_own_walks_to_a_point_plays_its_scene_and_obeys_a_click()
    {
        var (figure, points) = OwnMindDemo.BuildFigure();
        var walker = figure.GetComponent<Walker>()!;
        var played = new List<int>();
        foreach (var (index, point) in points.Index())
        {
            point.Cutscenes[0].Finished += _ => played.Add(index);
            // A scene may start only once the figure has arrived, within 0.15 of its point.
            point.Cutscenes[0].Started += _ => Assert.InRange(Vector3.Distance(figure.Position, point.Object.Position), 0, 0.15f);
        }

        // Waits until a scene is over and the figure is more than 1 away from its point, on the
        // way to another. Only then does a click on the old point ask for a real change of mind.
        Assert.True(
            _driver.Until(
                () => played.Count > 0
                    && walker.IsWalking
                    && Vector3.Distance(figure.Position, points[played[^1]].Object.Position) > 1, 60));
        var before = played.Count;
        var last = played[^1];
        figure.GetComponent<CharacterUserInput>()!.OnInteractableClick(points[last].Object);
        // The click breaks off the walk at once. The next scene to finish must be that of the
        // clicked point, not of the one the figure was heading for.
        Assert.False(walker.IsWalking);
        Assert.True(_driver.Until(() => played.Count > before));
        Assert.Equal(last, played[^1]);
    }
}
