/*
 * Checks how characters walk, turn, make room for each other, speak, dress and are drawn. The
 * constructor puts one idle character on a known spot with her idle points switched off, and the
 * tests measure places and times from there. They give an order, let the world run for a fixed
 * time or until a condition holds, and then read the state. Many waits are chosen just before and
 * just after the expected moment, so a change of walking, turning or fading times shows up here.
 */
using System.Numerics;

namespace Game.Tests.Map;

public sealed class PeopleTests : IDisposable
{
    /// <summary>
    /// The initializer runs before the constructor's body, which already needs the static map that
    /// this game sets up.
    /// </summary>
    private readonly HomeGame _game = new();
    private readonly MapCharactorObject _lunetta;

    /// <summary>She has nothing to do, and stands in the middle of the hall.</summary>
    public PeopleTests()
    {
        _lunetta = HomeGame.Map.GetMapCharactorObject("C1")!;
        // The points are switched off before the reset, so that she finds none of them to go to
        // and stays where the next lines put her.
        foreach (var point in HomeGame.Map.GetIdelPoints("C1")) point.Enable = false;
        _lunetta.ResetAnim();
        _lunetta.Stance = new(new(2.5f, 4.2f), 0);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_walk_is_reported_after_its_last_turn_or_as_cut_short_but_not_when_it_is_stopped()
    {
        List<string> told = [];
        void Walk(string name) =>
            _lunetta.MoveTo(new(new(2.5f, 4.7f), 180), (_, interrupted) => told.Add($"{name} {interrupted}"));
        // The stopped walk reports nothing. The first is cut short by the second and reports True
        // at once; the second reports False when it has ended.
        Walk("stopped");
        _lunetta.StopMoving();
        Walk("first");
        Walk("second");
        Assert.True(_game.Driver.Until(_lunetta.IsMoveRoate));
        _game.Driver.Wait(0.4);
        // At 0.4 s into the last turn the second walk is still unreported and she takes no clicks;
        // by 0.55 s the report must be there.
        Assert.Equal(("first True", false), (string.Join(", ", told), _lunetta.CanClick()));
        _game.Driver.Wait(0.15);
        Assert.Equal(["first True", "second False"], told);
    }

    [Theory]
    [InlineData(0.5f, "Walk DescendStairs Stand", "Walk ClimbStairs Walk Stand")]
    [InlineData(3.4f, "Run Stand", "Run Stand")]
    public void She_takes_the_steps_of_the_porch_unless_she_runs(float speed, string down, string up)
    {
        _lunetta.SetSpeed(speed);
        // The tuple is evaluated from left to right, so the way up begins where the way down has
        // ended.
        Assert.Equal((down, up), (StatesOnTheWayTo(new(-0.7f, 4.2f)), StatesOnTheWayTo(new(2, 4.2f))));
    }

    [Fact]
    public void The_story_changes_her_walk_from_the_next_move_on()
    {
        var philippa = HomeGame.Map.GetMapCharactorObject("C7") ?? HomeGame.Map.LoadCharactorModel("C7")!;
        string WalkTo(float x)
        {
            // The reset ends the move before, and the state is read 0.3 s into the new one, while
            // she is still on her way and shows her gait instead of a standing pose.
            philippa.ResetAnim();
            philippa.MoveTo(new(new(x, 4.7f), 180), null);
            _game.Driver.Wait(0.3);
            return philippa.figure.State;
        }

        Assert.Equal("March", WalkTo(3.5f));
        HomeGame.User.GetTaskInfo("T_DiningRoomWaxFloor").SetStatus(orvel.game.TaskStatus.Finish, false);
        Assert.Equal("Walk", WalkTo(1.5f));
    }

    [Fact]
    public void Rings_lie_on_the_water_while_she_wades_and_round_her_neck_while_she_swims()
    {
        // The pond lies under her feet, so she wades without taking a step.
        var pond = new SceneObject("Pond") { Position = Ground.At(2.5f, 4.2f, 0.5f) };
        pond.AddComponent(new FloorTrigger { Size = Vector2.One });
        pond.AddComponent<WaterTrigger>();
        _game.Driver.Wait(0.1);
        var rings = _lunetta._waterEffect!;
        Assert.True(rings.IsActive && Vector3.Distance(pond.Position, rings.Position) < 0.001f);

        // The goal is 0.7 and 1.4 away from the pond's place, outside its square of one by one, so
        // the rings have to vanish on the way.
        _lunetta.MoveTo(new(new(3.2f, 5.6f), 0), null);
        _lunetta.SetCurrCharactorMoveAnimConfigItem("Swim");
        _game.Driver.Wait(0.2);
        // Swimming, the rings keep a fixed place relative to her, whereas for wading they were
        // compared with the pond's place in the world.
        Assert.Equal(("Swim", _lunetta.swimWaterEffectPos), (_lunetta.figure.State, rings.LocalPosition));
        Assert.True(_game.Driver.Until(() => !rings.IsActive));
    }

    [Fact]
    public void Clicked_on_her_way_she_stands_still_to_answer_and_then_walks_on()
    {
        _lunetta.MoveTo(new(new(3.2f, 5.6f), 0), null);
        _game.Driver.Wait(0.3);
        _lunetta.OnClick();
        var place = _lunetta.Stance;
        _game.Driver.Wait(1);
        Assert.Equal(("Stand", place), (_lunetta.figure.State, _lunetta.Stance));
        // No second MoveTo is given: she must still know the goal of the walk that the click broke
        // into.
        Assert.True(_game.Driver.Until(() => _lunetta.Stance.Place == new Vector2(3.2f, 5.6f)));
    }

    [Fact]
    public void An_emoji_keeps_the_rest_of_its_delay_over_a_pause_and_ends_although_it_loops()
    {
        _lunetta.ShowFoatingEmoji(FloatEmojiType.Sleeping, 1, default, 1, true);
        var emoji = HomeGame.Map.Object.GetComponentInChildren<FloatingEmoji>()!;
        // Half of the one-second delay passes before the pause, and the 3 s of the pause don't
        // count. After it the emoji must stay away for 0.4 s, which makes 0.9, and show up within
        // the next 0.2, which makes 1.1.
        _game.Driver.Wait(0.5);
        _lunetta.PauseOrResume(true, false);
        _game.Driver.Wait(3);
        _lunetta.PauseOrResume(false, false);
        Assert.False(_game.Driver.Until(() => emoji.skeleton.IsLive, 0.4));
        Assert.True(_game.Driver.Until(() => emoji.skeleton.IsLive, 0.2) && _game.Driver.Until(emoji.IsHided, 1.1));
    }

    [Fact]
    public void What_somebody_has_put_down_or_thrown_goes_out_of_sight_with_him()
    {
        CutsceneManager.Current!.Play("TobitMeasuresTheStep", CutsceneStartType.Point, false);
        _game.Driver.Wait(4);
        // The cup hangs under the scene and not under the man, so hiding his own object would not
        // be enough to hide it.
        var cup = _game.Driver.Find("TobitMeasuresTheStep/cup");
        var tobit = HomeGame.Map.GetMapCharactorObject("C5")!;
        tobit.PauseOrResume(true);
        Assert.False(cup.IsActive);
        tobit.PauseOrResume(false);
        Assert.True(cup.IsActive);
    }

    [Fact]
    public void Who_has_nothing_to_do_makes_room_and_a_point_waits_while_somebody_has_business_on_it()
    {
        var point = HomeGame.Map.GetIdelPoints("C1").First(point => point.IsUnlock());
        var place = point.places[0].Stance;
        var cat = HomeGame.Map.LoadCharactorModel("C4")!;
        cat.Stance = place;
        point.Enable = true;
        // A scene of her own gives the cat business on the spot, and the point must refuse even
        // though it is enabled.
        cat.SetCurrCutscene(new SceneObject("Scene").AddComponent<Cutscene>());
        _game.Driver.Wait(0.1);
        Assert.False(point.CanAction(true));

        // Without the scene the cat is idle again: Lunetta comes to the point, and the cat has to
        // end between 0.5 and 3 away from it.
        cat.SetCurrCutscene(null);
        Assert.True(_game.Driver.Until(() => _lunetta.Stance.Place == place.Place && !cat.IsMovingStatus()));
        Assert.InRange(Vector2.Distance(cat.Stance.Place, place.Place), 0.5f, 3);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(0)]
    public void Who_has_nothing_to_do_steps_out_from_behind_somebody(float distance)
    {
        var philippa = HomeGame.Map.LoadCharactorModel("C7")!;
        // The distance is taken from both coordinates: with 0.7 Philippa stands at (1.8, 3.5)
        // while Lunetta is at (2.5, 4.2), and with 0 both share one place.
        philippa.Stance = new(_lunetta.Stance.Place - new Vector2(distance), 0);
        // The scene keeps Philippa busy, so it falls to Lunetta to step aside.
        philippa.SetCurrCutscene(new SceneObject("Scene").AddComponent<Cutscene>());
        _game.Driver.Wait(0.1);
        // Her destination is used because she may still be walking there. Only the sideways gap in
        // the world counts, since that decides whether one figure covers the other.
        var place = Ground.At(_lunetta.Destination.X, _lunetta.Destination.Y);
        Assert.InRange(Math.Abs(place.X - philippa.Object.Position.X), 0.76f, 4);
    }

    [Fact]
    public void Who_has_nothing_to_do_stays_until_somebody_who_comes_stands_behind_him()
    {
        var place = _lunetta.Stance.Place;
        var philippa = HomeGame.Map.LoadCharactorModel("C7")!;
        // Philippa starts at (1, 2.7) and walks to (1.8, 3.5). Lunetta must still be in place when
        // she arrives, and must leave within a second after that.
        philippa.Stance = new(place - new Vector2(1.5f), 0);
        philippa.SetCurrCutscene(new SceneObject("Scene").AddComponent<Cutscene>());
        philippa.MoveTo(new(place - new Vector2(0.7f), 0), null);
        Assert.True(_game.Driver.Until(() => !philippa.IsMovingStatus()));
        Assert.Equal(place, _lunetta.Stance.Place);
        Assert.True(_game.Driver.Until(() => _lunetta.Stance.Place != place, 1));
    }

    [Fact]
    public void Nobody_begins_to_talk_where_a_button_would_lie_on_the_words()
    {
        var camera = HomeGame.Home.mapCamera.camera;
        var button = camera.ScreenToWorld(_game.Driver.Locate("MapUINormal/Content/WorldMap/Content"));
        bool MaySpeakUnder(Vector3 place)
        {
            // Moves the whole figure by the gap between head and wanted place, so that the head
            // ends exactly there.
            _lunetta.Object.Position += place - _lunetta.headRoot.Position;
            return _game.World.Single<Chat>().MaySpeak(_lunetta);
        }

        // Both places are one unit below the button. At 0.95 to the left the words would reach it,
        // at 3 they are clear of it.
        Assert.False(MaySpeakUnder(button - new Vector3(0.95f, 1, 0)));
        Assert.True(MaySpeakUnder(button - new Vector3(3, 1, 0)));
    }

    [Fact]
    public void Put_on_her_mark_in_plain_sight_she_fades_over_and_leaves_nothing_behind()
    {
        // Counts all figures under her parent, so the additional one that exists during the fade
        // is found, and so is one that is left over.
        int Figures() => _lunetta.Object.Parent!.GetComponentsInChildren<SkeletonRenderer>().Count;
        _game.Driver.Wait(0.5);
        var before = Figures();
        var mark = new Stance(new(3.2f, 5.6f), 90);
        _lunetta.FadeOverTo(mark);
        _game.Driver.Wait(0.1);
        // Her stance is the mark at once; only the look takes time, with her own figure still
        // faint after 0.1 s and full at 0.6 s.
        Assert.Equal((mark, before + 1), (_lunetta.Stance, Figures()));
        Assert.InRange(_lunetta.figure.Skeleton.Tint.A, 0.1f, 0.6f);
        _game.Driver.Wait(0.5);
        Assert.Equal((1, before), (_lunetta.figure.Skeleton.Tint.A, Figures()));
    }

    [Fact]
    public void A_second_turn_cuts_the_first_short()
    {
        List<bool> told = [];
        _lunetta.RotateTo(90, (_, interrupted) => told.Add(interrupted));
        _lunetta.RotateTo(180, (_, interrupted) => told.Add(interrupted));
        _game.Driver.Wait(0.4);
        Assert.Equal([true], told);
        _game.Driver.Wait(0.15);
        Assert.Equal([true, false], told);
        // A half turn may come out as 180 or as -180, which is the same direction.
        Assert.Equal(180, Math.Abs(_lunetta.Stance.Facing), 0.01f);
    }

    [Fact]
    public void What_she_has_put_down_is_seen_as_much_as_she_is()
    {
        var drawn = new SceneObject("Broom").AddComponent<SpriteRenderer>();
        var part = drawn.Object.AddComponent<CharactorComponent>();
        _game.Driver.Wait(0.1);
        // Without a target the broom is invisible. With one it must take over her opacity and the
        // order of her sorting group.
        Assert.Equal(0, drawn.Tint.A);
        part.target = _lunetta.figure.Skeleton;
        drawn.Object.Position = _lunetta.Object.Position;
        _game.Driver.Wait(0.1);
        Assert.Equal((1, _lunetta.GetComponent<SortingGroup>()!.Order), (drawn.Tint.A, drawn.Order));
    }

    [Fact]
    public void A_bird_flies_behind_people_and_before_all_else()
    {
        var bird = HomeGame.Map.AnimalAreas.SelectMany(area => area.Birds).First();
        // Lunetta is sent far away, so that the bird's order is first read with her out of its
        // neighbourhood.
        _lunetta.Stance = new(new(-30, 5), 180);
        Assert.True(_game.Driver.Until(() =>
        {
            // The condition is asked again and again, so a bird that isn't in the air is startled
            // anew until it is seen gliding.
            if (!bird.IsInAir) bird.OnPointerDown();
            return bird.IsInAir && bird.skeleton.CurrentAnimation == MapBird.GlideAnim;
        }));
        Assert.Equal(HomeTemplates.InFront, OrderOf(bird));
        // She is put one unit below the bird and in line with it, where the two would overlap and
        // the order between them matters.
        _lunetta.Object.Position = _lunetta.Object.Position with
        {
            X = bird.skeleton.Object.Position.X,
            Y = bird.skeleton.Object.Position.Y - 1,
        };
        _game.Driver.Wait(0.02);
        Assert.True(OrderOf(bird) < OrderOf(_lunetta));

        static int OrderOf(Component thing) => thing.GetComponent<SortingGroup>()!.Order;
    }

    [Fact]
    public void An_outfit_that_she_lacks_changes_nothing()
    {
        string Wear(int index)
        {
            _lunetta.SetSkin(index);
            return $"{_lunetta.CurrentSkinIndex} {_lunetta.figure.Skeleton.Skin}";
        }

        // The calls run from left to right: 9 names no outfit, so the beach dress from the call
        // before stays on.
        Assert.Equal(["2 beach", "2 beach", "0 everyday"], [Wear(2), Wear(9), Wear(0)]);
    }

    [Fact]
    public void A_point_whose_time_is_over_lets_her_go()
    {
        var point = HomeGame.Map.GetPoint("EntranceLunettaCouch")!;
        point.Enable = true;
        // The point is enabled and its action forced, yet it isn't unlocked, so she must be free
        // of it a moment later.
        point.TriggerAction(true);
        _game.Driver.Wait(0.1);
        Assert.Equal((false, null), (point.IsUnlock(), _lunetta.CurrMapPoint));
    }

    [Fact]
    public void The_first_line_at_a_point_is_certain_and_from_the_fourth_on_there_is_silence()
    {
        // Each of 200 made-up points is asked four times in a row. The lists are filled once,
        // because counting over a lazy query would ask again and use up further lines.
        var said = Enumerable.Range(0, 200)
            .Select(
                point => Enumerable.Range(0, 4)
                    .Select(_ => TalkConfig.Current.GetTalkId("C1", "Ponder", $"{point}") != null).ToArray()).ToList();
        Assert.Equal((200, 0), (said.Count(lines => lines[0]), said.Count(lines => lines[3])));
        // The second line is left to chance: 8 to 35 of 200 means roughly 4 to 17 in a hundred.
        Assert.InRange(said.Count(lines => lines[1]), 8, 35);
    }

    /// <summary>
    /// A zero stands for a run: "1, 0, 3" answers 1 to 3, "1, 3, 0, 5" leaves out 2, and a zero at
    /// the end keeps the row open for all later clicks.
    /// </summary>
    [Theory]
    [InlineData("1", "1")]
    [InlineData("2, 0", "23456")]
    [InlineData("1, 0, 3", "123")]
    [InlineData("1, 3, 0, 5", "1345")]
    public void A_row_answers_the_clicks_that_it_lists(string counts, string answered)
    {
        var row = new ClickFeedbackItem("", CustomJSON.Deserialize($$"""{ "clickCount": [{{counts}}] }""", false)!);
        Assert.Equal(answered, string.Concat(Enumerable.Range(1, 6).Where(row.IsInClickCountArr)));
    }

    private string StatesOnTheWayTo(Vector2 place)
    {
        List<string> states = [_lunetta.figure.State];
        _lunetta.MoveTo(new(place, 0), null);
        // Steps of a sixtieth of a second keep short states from being missed, and the limit on
        // the world's clock ends a walk that never arrives.
        while (_lunetta.IsMovingStatus() && _game.World.Clock.Now < 200)
        {
            _game.World.Step(1 / 60.0);
            if (states[^1] != _lunetta.figure.State) states.Add(_lunetta.figure.State);
        }

        // The first entry is the state before the move and is dropped.
        return string.Join(' ', states.Skip(1));
    }
}
