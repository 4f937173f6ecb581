/*
 * Plays with single things of the home: furniture and its styles, the sign, a lamp, the gate, a
 * missing room and the marks of the edit mode. The field starts a game in which the entrance and
 * doorway tasks are finished, so that the couch, the bench and the rest stand there. Hold and
 * Choose act on the couch as a player would, with a long press and taps; other tests call the
 * objects directly. Home, Map and User are static and lead to the game at hand, so a test that
 * wants other tasks first disposes the field's game.
 */
using System.Numerics;
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class MapObjectTests : IDisposable
{
    private const string Couch = "EntranceCouch";

    private readonly HomeGame _game = new(
        "T_EntranceSweep", "T_EntranceMendCouch", "T_EntranceGreetVisitor", "T_EntranceMendFloor",
        "T_DoorwayPullWeeds", "T_DoorwayLayPath", "T_DoorwayMendMailbox", "T_DoorwaySetBench");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Holding_furniture_opens_its_styles_and_only_the_first_pick_is_free_and_put_together()
    {
        var couch = Thing(Couch);
        var coins = User.Cash;
        Choose(2);
        Assert.Equal(coins, User.Cash);
        // While the couch is put together its real look is hidden, yet the couch must count as
        // seen.
        Assert.False(couch.CurrSkin!.ActiveSelf);
        Assert.True(couch.IsSeen);
        _game.Driver.Wait(2);
        Assert.True(couch.CurrSkin.ActiveSelf);
        // The helper that assembles the pieces must be gone afterwards, even as an inactive part.
        Assert.Null(couch.Object.GetComponentInChildren<SpineAnimOneByOne>(true));
        Assert.Equal(BrumeEnvStatus.Normal, Home.Status);

        Choose(3);
        // The second pick is paid for and shows at once: there is no wait before these checks.
        Assert.Equal(coins - SkinConfig.Current.GetItem(Couch, 3)!.coinCost, User.Cash);
        Assert.Equal("3", couch.CurrSkin.Name);
        Assert.True(couch.CurrSkin.ActiveSelf);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void A_style_is_free_until_one_has_been_picked_and_then_the_players_own()
    {
        var panel = SkinCustomizePanel.Current!;
        panel.Show(Couch, true, SkinCustomizePanelEntry.Edit);
        Assert.Equal("Free", panel._ownedText.textStr);
        // Confirms without picking an item, which settles the style that is shown and uses up the
        // free pick.
        panel.OnClickConfirm();
        _game.Driver.Wait(2);
        panel.Show(Couch, true, SkinCustomizePanelEntry.Edit);
        Assert.Equal("Yours", panel._ownedText.textStr);
    }

    [Fact]
    public void A_given_style_marks_the_brush_while_its_piece_stands_here_and_nobody_has_looked_at_it()
    {
        // No kitchen task is finished, so the kettle does not stand here and its style may not
        // light the mark.
        User.GetSkin("KitchenRoomKettle_4", TrackGotSource.Cheat, true);
        Assert.False(IsMarked());
        User.GetSkin(Couch + "_4", TrackGotSource.Cheat, true);
        Assert.True(IsMarked());
        // Picking the style also counts as having looked at it.
        Choose(4);
        _game.Driver.Wait(2);
        Assert.False(IsMarked());

        bool IsMarked()
        {
            // Leaving the normal state and coming back makes the brush decide anew about its mark.
            Home.Status = BrumeEnvStatus.Task;
            Home.Status = BrumeEnvStatus.Normal;
            _game.Driver.Wait(1);
            return _game.Driver.IsThere("Editor/Content/News/newStyleSign");
        }
    }

    [Fact]
    public void The_held_piece_stays_in_sight_and_the_brush_leads_to_a_style_that_nobody_has_looked_at()
    {
        User.GetSkin("DoorwayBench_4", TrackGotSource.Cheat, true);
        Hold();
        // The camera must stay with the couch that is held, although the bench has a style nobody
        // has seen.
        Assert.Equal((true, false), (IsInSight(Couch), IsInSight("DoorwayBench")));
        SkinCustomizePanel.Current!.OnClickCancel();
        _game.Driver.Wait(2);
        // Entering the edit mode without holding anything leads the camera to the bench.
        Home.Status = BrumeEnvStatus.Editer;
        _game.Driver.Wait(1.2);
        Assert.True(IsInSight("DoorwayBench"));

        static bool IsInSight(string thing)
        {
            var pixel = HomeGame.Map.mapCamera.camera.WorldToScreen(Thing(thing).Middle);
            // FreePart is given in fractions of the window, so the pixel is divided by the
            // window's size.
            return SkinCustomizePanel.FreePart.Contains(pixel / World.Current.Screen.Size);
        }
    }

    [Fact]
    public void A_floor_is_seen_whole_between_the_counters_and_the_panel_of_its_styles()
    {
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, "EntranceFloor", SkinCustomizePanelEntry.Task);
        _game.Driver.Wait(1);
        var height = _game.World.Screen.Size.Y;
        // The four corners of the floor must lie between 0.36 and 0.94 of the window's height;
        // only the height is checked.
        foreach (var corner in (Vector2[])[new(0, 0), new(4.74f, 0), new(0, 6.74f), new(4.74f, 6.74f)])
            Assert.InRange(HomeGame.Map.mapCamera.camera.WorldToScreen(HomePlan.ToWorld(corner)).Y / height, 0.36f, 0.94f);
    }

    [Theory]
    [InlineData("T_EntranceSweep", true)]
    [InlineData("T_EntranceMendCouch", false)]
    public void The_edit_mode_says_what_it_is_for_while_there_is_nothing_to_edit(string done, bool isSaid)
    {
        // The static Home must lead to the new game, so the old one goes first. The class disposes
        // it once more at the end, so a World has to bear being disposed twice.
        _game.Dispose();
        // Sweeping alone leaves nothing that has styles, so the hint shows; a mended couch takes
        // it away.
        using var game = new HomeGame("T_EntranceSweep", done);
        Home.Status = BrumeEnvStatus.Editer;
        game.Driver.Wait(2);
        Assert.Equal(isSaid, game.Driver.IsThere("MapUIEditer/Back/Content/Hint"));
    }

    [Fact]
    public void Without_the_coins_nothing_is_bought_and_cancelling_brings_the_old_style_back()
    {
        // Owning a style already uses up the free pick, so style 2 has to be paid for, and one
        // coin is not enough.
        User.GetSkin(Couch + "_1", TrackGotSource.Cheat, false);
        User.CashBase = 1;
        Choose(2);
        Assert.False(User.GetSkinStatus(Couch).IsOwnSkin(2));
        // The unpaid style stays on show as a trial until the player cancels.
        Assert.Equal(2, Thing(Couch).CurrentSkinIndex);
        SkinCustomizePanel.Current!.OnClickCancel();
        Assert.Equal(1, Thing(Couch).CurrentSkinIndex);
    }

    [Fact]
    public void Another_style_in_the_middle_of_the_assembly_leaves_only_itself()
    {
        var couch = Thing(Couch);
        couch.PlayChangeSkinAnim(true);
        // Breaks in while the pieces are still moving; the assembly may not bring its own look
        // back later.
        _game.Driver.Wait(0.2);
        couch.SetSkin(3);
        _game.Driver.Wait(2);
        Assert.Equal(["3"], couch.Object.Find("Skins")!.Children.Where(look => look.ActiveSelf).Select(look => look.Name));
    }

    [Fact]
    public void A_new_floor_is_laid_over_the_old_one_and_then_lies_there_alone()
    {
        _game.Dispose();
        using var game = new HomeGame("T_EntranceSweep", "T_EntranceMendCouch", "T_EntranceGreetVisitor", "T_EntranceMendFloor");
        var floor = Thing("EntranceFloor");
        floor.ShowSkin(-1, true);
        floor.Renew(2);
        game.Driver.Wait(1);
        // After one second the old floor and the new one are both drawn.
        Assert.Equal(2, Looks().Count());
        game.Driver.Wait(2);
        Assert.Single(Looks(), look => look?.EndsWith("_1", StringComparison.Ordinal) == true);

        // Names are made distinct, so a floor drawn by many renderers with the same sprite counts
        // as one look.
        IEnumerable<string?> Looks() => floor.Object.GetComponentsInChildren<SpriteRenderer>()
            .Where(shown => shown.Enabled).Select(shown => shown.Sprite?.Name).Distinct();
    }

    [Fact]
    public void A_style_without_a_look_is_named_in_the_log_and_has_a_stand_in()
    {
        Thing(Couch).SetSkin(77);
        // Exactly one complaint, and it names the piece and the style as "EntranceCouch_77".
        Assert.Contains(Couch + "_77", Assert.Single(_game.Complaints), StringComparison.Ordinal);
        Assert.True(Thing(Couch).IsSeen);
    }

    [Fact]
    public void A_lamp_ignores_clicks_while_it_changes_and_goes_off_by_itself()
    {
        var lamp = (MapSwitchObject)Thing("DoorwayLantern");
        var skeleton = lamp.CurrSkin!.GetComponent<SkeletonRenderer>()!;
        lamp.autoOffTimeLength = 2;
        lamp.OnClick();
        // This click falls into the change that the first one began and must be ignored, or the
        // lamp would not be on two seconds later.
        lamp.OnClick();
        _game.Driver.Wait(2);
        // After two seconds it is still lit; one more is enough for it to have gone off by itself.
        Assert.Equal("OnStill", skeleton.CurrentAnimation);
        _game.Driver.Wait(1);
        Assert.Equal("OffStill", skeleton.CurrentAnimation);
    }

    [Fact]
    public void The_gate_stays_open_until_the_last_one_has_gone()
    {
        var gate = Thing("DoorwayGate").GetComponent<MapAutoDoor>()!;
        MapCharactorObject[] people = [HomeGame.Map.GetMapCharactorObject("C1")!, HomeGame.Map.GetMapCharactorObject("C3")!];
        // In edit mode nobody else should come to the gate and hold it open.
        Home.Status = BrumeEnvStatus.Editer;
        _game.Driver.Wait(1);
        foreach (var person in people)
        {
            person.ResetAnim();
            person.Stance = new(HomePlan.FromWorld(gate.Object.Position), 0);
        }

        // Each round first sees the gate open and then takes one person away: two stand there in
        // the first second, one in the second and nobody in the third, when it must be shut.
        foreach (var person in people)
        {
            _game.Driver.Wait(1);
            Assert.True(gate.IsAnims("Door_Open"));
            person.Object.SetActive(false);
        }

        _game.Driver.Wait(1);
        Assert.True(gate.IsAnims("Door_Close"));
    }

    [Fact]
    public void A_missing_room_is_named_and_stays_covered_and_its_cover_offers_to_load_the_map_anew()
    {
        var map = HomeGame.Map;
        var cover = AssetUtility.InstantiatePrefab(AreaItem.LockResourcePath("Garden"))!;
        // The cover is borrowed from the garden, so only the room itself is missing and the
        // complaint can only be about its prefab.
        _game.World.Templates.Register(AreaItem.LockResourcePath("Nowhere"), root => cover.Copy(root));
        map.mapArea["Nowhere"] = new(new("Nowhere", CustomJSONObject.CreateDict()), map);
        map.UpdateViews();
        Assert.Contains(_game.Complaints, complaint => complaint.Contains("NowherePrefab"));

        var spinner = map.Object.Find("NowhereLock")!.GetComponentInChildren<UIRotateLoading>()!;
        Assert.True(spinner.finishedView.IsActive);
        spinner.OnClick();
        _game.Driver.Wait(1);
        _game.World.Scenes.FindComponent<AreaResourcesReadyBox>()!.OnOk();
        // Loading anew makes another MapManager, so the check wants one that is not the old map
        // and has finished loading.
        Assert.True(_game.Driver.Until(() => MapManager.Current is { LoadResouceProgress: > 1 } next && next != map));
    }

    [Fact]
    public void The_sign_shows_the_players_name_once_it_stands()
    {
        var sign = (MapSign)Thing("DoorwaySign");
        User.SetObjectName("P0", "Ada");
        Assert.Equal(("Ada", true), (sign.signText.Text, sign.signText.Object.IsActive));
        // Without a look there is nothing to write on, so the text must go too.
        sign.SetSkin(-1);
        Assert.False(sign.signText.Object.IsActive);
    }

    [Fact]
    public void Things_are_grey_until_their_task_is_finished()
    {
        var picture = Thing(Couch).CurrSkin!.GetComponent<SpriteRenderer>()!;
        // The list greys its objects until its task is finished; the couch is tied here to a task
        // this game has not done.
        new SceneObject("Grey")
            .AddComponent(new MapAreaObjectList { ObjectList = [Thing(Couch).Object], TaskId = "T_EntrancePaperWalls" });
        _game.Driver.Wait(0.1);
        Assert.Equal(159 / 255f, picture.Tint.R, 0.01f);
        User.GetTaskInfo("T_EntrancePaperWalls").SetStatus(orvel.game.TaskStatus.Finish, true);
        // No frame passes after the task is finished, so the colour must come back within
        // SetStatus itself.
        Assert.Equal(Color.White, picture.Tint);
    }

    [Fact]
    public void No_mark_of_the_edit_mode_covers_the_middle_of_another()
    {
        foreach (var map in HomePlan.Current.Areas.GroupBy(area => area.Map))
        {
            // Marks are compared within one map only. Z is set to 0, so the distance is the one
            // seen on the screen and height in the order does not hide an overlap.
            var marks = map.SelectMany(area => area.Things).Where(thing => thing.Prices.Count > 0)
                .Select(thing => (thing.Id, Place: MarkLayout.Current.PlaceOf(thing) with { Z = 0 })).ToList();
            Assert.DoesNotContain(
                marks,
                mark => marks.Exists(
                    other => other.Id != mark.Id && Vector3.Distance(mark.Place, other.Place) < MarkLayout.Room * 0.7f));
        }
    }

    private static MapEnviromentObject Thing(string id) => HomeGame.Map.GetMapEnviromentObject(id)!;

    /// <summary>
    /// Holds the couch, taps a style and confirms. It returns without waiting, so callers can look
    /// at the couch while it is still being put together.
    /// </summary>
    private void Choose(int style)
    {
        Hold();
        _game.Driver.Tap($"itemsHolder/{style}");
        _game.Driver.Tap("buttonConfirm");
    }

    private void Hold()
    {
        HomeGame.Map.mapCamera.ViewPosition(Thing(Couch).Middle, 0);
        // People are hidden so that none stands in the way of the press; they stay hidden for the
        // rest of the test.
        foreach (var person in HomeGame.Map.MapObjects.Values.OfType<MapCharactorObject>()) person.Object.SetActive(false);
        _game.Driver.Wait(0.1);
        // Worked out only after the camera has moved, or the press would miss the couch.
        var pixel = HomeGame.Map.mapCamera.camera.WorldToScreen(Thing(Couch).Middle);
        // Start and end are the same pixel, which makes this a long press of 0.8 seconds; the wait
        // after it gives the panel time to open.
        _game.Drag(pixel, pixel, 0.8);
        _game.Driver.Wait(1.2);
    }
}
