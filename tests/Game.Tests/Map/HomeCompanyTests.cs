/*
 * Checks what the people at home do and say. The test of the whole story passes no time: it
 * finishes task after task and counts the places in the tables. Those about the builder and the
 * bubbles let the world run and take samples. The rest ask TalkConfig directly, whose memory of
 * what was said decides what comes next, so the order of the questions matters there.
 */
namespace Game.Tests.Map;

/// <summary>Nobody at home is ever left without something to do, or repeats himself.</summary>
public sealed class HomeCompanyTests
{
    /// <summary>Whichever tasks a player takes first, the earliest, the latest or any.</summary>
    [Theory]
    [InlineData("first")]
    [InlineData("last")]
    [InlineData("any")]
    public void Everybody_has_three_places_to_go_to_at_every_moment_of_the_story(string choice)
    {
        using var game = new HomeGame();
        var user = HomeGame.User;
        var faults = new List<string>();
        var areas = HomePlan.Current.Areas.Where(area => area.Map != nameof(MapType.BeachParty)).ToList();
        var last = "the opening";
        // Each round judges the present state, then finishes one active task, which may open
        // others. It ends when no task is active; the count at the end shows that the story did
        // not get stuck before its last task.
        while (true)
        {
            // Lists who can go where now. An area counts once its task is no longer Unactive, a
            // point only while it is active, and of a point's keys just those with a capital first
            // letter are people.
            var open = areas.Where(
                area => AreaConfig.Current.GetItem(area.Id) is { } row
                    && user.GetTaskInfo(row.activeTask).Status != TaskStatus.Unactive)
                .SelectMany(
                    area =>
                        area.Root["points"]?.Members.Select(
                            point =>
                                (area.Map, point.Key, People: point.Value.Members.Select(member => member.Key)
                                    .Where(key => char.IsUpper(key[0])))) ?? [])
                .Where(point => MapPointConfig.Current.ItemIsActive(point.Key, user))
                .SelectMany(
                    point => point.People.Select(
                        person => (point.Map, Person: person, IsBoss: MapPointConfig.Current.ItemIsBoss(point.Key, user))));
            // Grouped by map too, so places on one map do not make up for a lack on another.
            foreach (var person in open.GroupBy(point => (point.Map, point.Person)))
            {
                // As soon as one point is a boss for him, only such points count: with five open
                // and two of them bosses he has 2, which is a fault.
                var places = person.Any(point => point.IsBoss) ? person.Count(point => point.IsBoss) : person.Count();
                if (places < 3) faults.Add($"After {last} {person.Key.Person} has {places} on {person.Key.Map}.");
            }

            if (user.GetTasks(TaskStatus.Active) is not [_, ..] tasks) break;
            // "any" draws from the world's own chance. The name is kept so that a fault tells
            // after which task it arose.
            last = choice switch { "first" => tasks[0], "last" => tasks[^1], _ => tasks[game.World.Chance.Int(0, tasks.Count)] };
            user.GetTaskInfo(last).SetStatus(TaskStatus.Finish, false);
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Equal(TaskConfig.Current.items.Count, user.GetTasks(TaskStatus.Finish).Count);
    }

    [Fact]
    public void The_builder_waits_out_of_sight_for_his_first_scene_and_then_works_until_the_task_is_done()
    {
        using var game = new HomeGame("T_EntranceSweep", "T_EntranceMendCouch", "T_EntranceGreetVisitor");
        var builder = HomeGame.Map.GetMapCharactorObject("C5")!;
        Assert.DoesNotContain(HomePlan.Current.Areas, area => area.Map == "House" && area.Plot.Contains(builder.Stance.Place));

        HomeGame.User.GetTaskInfo("T_EntranceMendFloor").SetStatus(TaskStatus.Build, true);
        builder.Stance = new(new(1.75f, 2.65f), 180);
        HomeGame.Map.LockMapPoints([]);

        // Behind him the cat sleeps in her basket.
        var basket = HomeGame.Map.GetPoint("EntranceCatBasket")!;
        basket.InitCharactors(HomeGame.Map.GetMapCharactorObject("C4")!);
        basket.TriggerAction(false);
        // One look a second for 25 seconds. At least 20 must find him at the site, which leaves
        // five for getting there.
        var secondsAtWork = 0;
        for (var second = 0; second < 25; second++)
        {
            game.Driver.Wait(1);
            if (builder.CurrMapPoint?.id == "EntranceMendFloorSite") secondsAtWork++;
        }

        Assert.InRange(secondsAtWork, 20, 25);
    }

    [Theory]
    [InlineData("T_EntranceMeettheNeighbors", 6)]
    [InlineData("T_DiningRoomGiveDinner", 6)]
    public void Remarks_hide_no_face_and_none_returns_before_five_others(string lastTask, int atLeast)
    {
        using var game = new HomeGame();
        // TakeWhile stops before the last task, so it is appended; all tasks up to and including
        // it are finished, in the order of the table.
        foreach (var task in TaskConfig.Current.items.Keys.TakeWhile(task => task != lastTask).Append(lastTask))
        {
            HomeGame.User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, false);
        }

        // The map is brought up to date once, after all tasks are set, so that the right people
        // are there before time runs.
        HomeGame.Map.UpdateViews();
        HomeGame.Map.LoadUnlockCharactors();
        var said = new List<string>();
        // Holds the text each open bubble shows, so that a remark standing for many frames is
        // counted once, when it appears.
        var showing = new Dictionary<SpeechBubble, string>();
        var hidden = new Dictionary<string, int>();
        // 6000 frames of 0.1 make ten minutes of the world's time.
        for (var frame = 0; frame < 6000; frame++)
        {
            game.World.Step(0.1);
            var bubbles =
                game.World.Scenes.All.SelectMany(scene => scene.Roots).SelectMany(
                    root => root.GetComponentsInChildren<SpeechBubble>()).Where(bubble => bubble.content.IsActive).ToList();
            foreach (var bubble in bubbles)
            {
                var text = bubble.content.GetComponentInChildren<Label>()!.Text;
                // Counts the frames in which this text covers this face, in all and not in a row.
                // The 6 allowed below are thus 0.6 seconds.
                foreach (var (id, _) in HomeGame.Map.People.Where(
                    person => person.Value.Object.IsActive && IsUnder(bubble, person.Value)))
                    hidden[$"{text} hides {id}"] = hidden.GetValueOrDefault($"{text} hides {id}") + 1;
                if (showing.GetValueOrDefault(bubble) == text) continue;
                showing[bubble] = text;
                said.Add(text);
            }

            // A closed bubble is forgotten; otherwise the same text said again in it would pass
            // for the old one and the repetition would go unseen.
            foreach (var gone in showing.Keys.Except(bubbles).ToList()) showing.Remove(gone);
        }

        // A bubble that has to go takes half a second.
        Assert.DoesNotContain(hidden, fault => fault.Value > 6);
        Assert.InRange(said.Count, atLeast, 200);
        // Compares each remark with the five after it: said first and again as the sixth it fails,
        // as the seventh it passes.
        Assert.All(said.Select((text, i) => said.Skip(i + 1).Take(5).Contains(text) ? text : ""), Assert.Empty);
    }

    [Fact]
    public void A_remark_belongs_to_its_place_and_its_building_site()
    {
        using var game = new HomeGame("T_EntranceMendFloor", "T_EntranceMeettheNeighbors");
        Assert.DoesNotContain("PhilippaLawn", Remarks("C7", "Write", "EntrancePhilippaTea"));
        Assert.Contains("PhilippaLawn", Remarks("C7", "Write", "DoorwayPhilippaPath"));

        // The same question is asked before and after the task is in Build. Before, the remark on
        // the table must not come; after, nothing but the two of the building site may.
        Assert.DoesNotContain("TobitTable", Remarks("C5", "Measure", "DiningRoomTobitHead"));
        HomeGame.User.GetTaskInfo("T_DiningRoomBringTable").SetStatus(TaskStatus.Build, false);
        var atWork = Remarks("C5", "Measure", "DiningRoomTobitHead");
        Assert.NotEmpty(atWork);
        Assert.Empty(atWork.Except(["TobitTable", "TobitPushed"]));
    }

    [Fact]
    public void Who_starts_the_program_again_hears_no_remark_again()
    {
        using var game = new HomeGame();
        var heard = TalkConfig.Current.GetItem("PhilippaLawn")!;
        TalkConfig.Current.Remember(heard);
        // The second instance knows only what Init gives it, so what Remember noted must have been
        // kept outside the first.
        var restarted = new TalkConfig();
        restarted.Init();
        Assert.True(restarted.WasJustSaid(heard));
    }

    [Fact]
    public void Who_has_other_remarks_says_those_first()
    {
        using var game = new HomeGame("T_EntranceMendFloor", "T_EntranceMeettheNeighbors");
        var all = Remarks("C7", "Write", "DoorwayPhilippaPath").Count;
        var said = new List<string>();
        // Hears twice as many remarks as there are. No answer is simply asked for again, and only
        // a remembered line counts. With three remarks A, B and C the result must be like A, B, C,
        // A, B, C: none twice in the first round, and the second in the same order.
        while (said.Count < 2 * all)
        {
            TalkConfig.Current.GetTalkId("C7", "Ponder", "");
            if (TalkConfig.Current.GetTalkId("C7", "Write", "DoorwayPhilippaPath") is not { } line) continue;
            TalkConfig.Current.Remember(line);
            said.Add(line.id);
        }

        Assert.True(all > 2);
        Assert.Equal(all, said.Take(all).Distinct().Count());
        Assert.Equal(said.Take(all), said.Skip(all));
    }

    /// <summary>All that may be said there. In between he is elsewhere, or he would soon fall silent.</summary>
    private static HashSet<string> Remarks(string person, string action, string point)
    {
        var remarks = new HashSet<string>();
        // One question yields one remark or none, so many are asked and the different ids
        // gathered. Remember is not called, so none of them is marked as said.
        for (var i = 0; i < 300; i++)
        {
            TalkConfig.Current.GetTalkId(person, "Ponder", "");
            if (TalkConfig.Current.GetTalkId(person, action, point) is { } line) remarks.Add(line.id);
        }

        return remarks;
    }

    /// <summary>
    /// Tells whether the bubble's paper covers the person's face. The face is taken from the world
    /// to the screen and divided by the screen's size, which gives a fraction; this is then laid
    /// over the rectangle of the bubble's parent, as the paper is measured there. A face at half
    /// the width, in a frame from 100 and 800 wide, lies at 500.
    /// </summary>
    private static bool IsUnder(SpeechBubble bubble, MapCharactorObject person)
    {
        var frame = bubble.Object.Parent!.GetUiRect().WorldRect;
        var paper = bubble.content.Find("BackgroundImage")!.GetUiRect().WorldRect;
        var place = HomeGame.Home.mapCamera.camera.WorldToScreen(person.Face) / World.Current.Screen.Size;
        return paper.Contains(new(frame.X + (place.X * frame.Width), frame.Y + (place.Y * frame.Height)));
    }
}
