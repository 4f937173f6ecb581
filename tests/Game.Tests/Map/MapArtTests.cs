/*
 * Checks that pictures are on hand when the map or a story needs them, and that they are neither
 * lost too early nor kept too long. The first tests play a whole game; the later ones use a bare
 * World with an asset store and drive MapArt and ArtDelivery directly. Pictures advance only when
 * the drawing is rehearsed, so those tests call Rehearse before each step, mostly through Run.
 * Tests of unpacking wait in real time as well, since it does not follow the world's clock.
 */
namespace Game.Tests.Map;

public sealed class MapArtTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_a_task_changes_is_there_in_time(int style)
    {
        using var game = new HomeGame();
        // Seeded with the style, so each case takes the tasks in its own order and repeats it on
        // every run.
        var anyOrder = new Random(style);
        var user = HomeGame.User;
        var late = new List<string>();
        while (user.GetTasks(orvel.game.TaskStatus.Active) is { Count: > 0 } open)
        {
            var task = TaskConfig.Current.GetItem(open[anyOrder.Next(open.Count)])!;
            Check("card", There(), [AssetUtility.CreateTaskIcon(task.icon)!]);
            var map = AreaConfig.Current.GetItem(task.areaId)!.MapType;
            if (map != $"{user.CurrentMap}") Travel(map);
            // Taken before the task is finished: the new look may use only textures that were
            // announced or shown by then.
            var ahead = There();
            user.GetTaskInfo(task.id).SetStatus(orvel.game.TaskStatus.Finish, false);
            HomeGame.Map.UpdateViews();
            Check("new look", ahead, Shown());

            // A scene that the end of the program cut short comes again, and begins with what was there before.
            var onReturn = There();
            // Given the task's id, Skin and IsShow answer as things were before it. What differs
            // from the present answer is what this task changed.
            var changed = Things().Where(thing => thing.MapObjectItem is { } item
                && (item.Skin(user, task.id) != item.Skin(user) || item.IsShow(user, task.id) != item.IsShow(user))).ToList();
            foreach (var thing in changed) thing.ShowSkin(thing.MapObjectItem!.Skin(user, task.id), true);
            Check("old look", onReturn, Shown());
            // Changed things with a slot get style 2 or 3, so that later tasks also meet pictures
            // other than the first style's. The update after it also ends the old look shown
            // above.
            foreach (var slot in changed.Select(thing => thing.Slot).Where(slot => slot.Length > 0))
                user.GetSkinStatus(slot).CurrSkin = style;
            HomeGame.Map.UpdateViews();

            // Collects instead of asserting, so the end can name each late picture with its task.
            void Check(string what, HashSet<Texture> there, IEnumerable<Sprite> looks) => late.AddRange(
                looks.Where(look => !there.Contains(look.Texture)).Select(look => $"{what} {look.Name} of {task.id}"));
        }

        // The loop also ends when no task is active though some are unfinished; this count rules
        // that out.
        Assert.Equal(TaskConfig.Current.items.Count, user.GetTasks(orvel.game.TaskStatus.Finish).Count);
        Assert.Empty(late);

        void Travel(string map)
        {
            var isThere = false;
            HomeGame.Home.ChangeMap(map, () => isThere = true);
            Assert.True(game.Driver.Until(() => isThere));
        }

        static IEnumerable<MapEnviromentObject> Things() => HomeGame.Map.MapObjects.Values.OfType<MapEnviromentObject>();
        // What MapArt names for the map now, together with the textures of the area scene that is
        // shown.
        static HashSet<Texture> There() => [.. MapArt.TexturesNow(HomeGame.Map), .. ArtDelivery.TexturesIn(AreaScene.Shown)];
        static List<Sprite> Shown() => [.. Things().SelectMany(thing => thing.Object.GetComponentsInChildren<SpriteRenderer>())
            .Select(drawn => drawn.Sprite).OfType<Sprite>()];
    }

    [Fact]
    public void A_style_that_is_confirmed_at_once_keeps_no_frame_waiting_then_or_later()
    {
        using var game = new HomeGame(
            "T_EntranceSweep", "T_EntranceMendCouch", "T_EntranceGreetVisitor", "T_EntranceMendFloor");
        var drawing = game.World.Drawing;
        drawing.IsRehearsed = true;
        Run(game.World, 300);
        var late = new List<string>();
        // Listens only after the 300 frames of settling, so waits during the start do not count.
        drawing.Waited += (texture, _) => late.Add(texture.Name);
        var panel = SkinCustomizePanel.Current!;
        panel.Show("EntranceFloor", true, SkinCustomizePanelEntry.Edit);
        // The items count from 0, so index 2 is style 3, as the check below expects.
        panel.SelectItem(panel.Object.GetComponentsInChildren<SkinChoiceItem>()[2]);
        panel.OnClickConfirm();
        Run(game.World, 300);
        Assert.Equal(3, HomeGame.Map.GetMapEnviromentObject("EntranceFloor")!.CurrentSkinIndex);
        Assert.Empty(late);

        // The player looks elsewhere, and the device is full of what is in use.
        var floor = AssetStore.Current.Sprite("home/Entrance/EntranceFloor_3").Texture;
        // All other textures are put on the device and marked as needed later than any real frame.
        // That leaves the floor's texture as the one longest unneeded, and yet it must stay.
        foreach (var texture in AssetStore.Current.Textures.Where(texture => texture != floor))
        {
            texture.Device ??= drawing;
            texture.LastNeeded = long.MaxValue;
        }

        HomeGame.Home.mapCamera.ViewPosition(new(25, 0, 0), 0);
        // Half a minute at sixty frames a second, with the camera turned away from the floor.
        Run(game.World, 1800);
        Assert.NotNull(floor.Device);
    }

    [Fact]
    public void Of_two_styles_confirmed_in_haste_the_last_one_shows()
    {
        using var game = new HomeGame(
            "T_EntranceSweep", "T_EntranceMendCouch", "T_EntranceGreetVisitor", "T_EntranceMendFloor");
        game.World.Drawing.IsRehearsed = true;
        Run(game.World, 300);
        var panel = SkinCustomizePanel.Current!;
        // Picks style 3 and then style 1 with no frame between, so the second is confirmed before
        // any picture for the first can arrive. Both the player's status and the map must end at
        // 1.
        foreach (var choice in (int[])[2, 0])
        {
            panel.Show("EntranceFloor", true, SkinCustomizePanelEntry.Edit);
            panel.SelectItem(panel.Object.GetComponentsInChildren<SkinChoiceItem>()[choice]);
            panel.OnClickConfirm();
        }

        Run(game.World, 300);
        Assert.Equal(1, HomeGame.User.GetSkinStatus("EntranceFloor").CurrSkin);
        Assert.Equal(1, HomeGame.Map.GetMapEnviromentObject("EntranceFloor")!.CurrentSkinIndex);
    }

    /// <summary>While it waits nobody is at home, and no button is there.</summary>
    [Fact]
    public void The_invitation_to_the_beach_does_not_wait_for_all_that_stands_there()
    {
        using var game = new HomeGame();
        game.World.Drawing.IsRehearsed = true;
        Run(game.World, 300);
        PopupPanelManager.Current!.ShowBeachActivityMainUI();
        // Half a second is all the button gets, though the beach has more pictures to bring.
        Run(game.World, 30);
        Assert.True(game.Driver.IsThere("buttonGo"));
    }

    [Fact]
    public void A_story_does_not_wait_for_a_picture_that_was_sent_away_again()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        world.Drawing.IsRehearsed = true;
        var first = new Texture("first", 4, 4, static () => default);
        var second = new Texture("second", 4, 4, static () => default);
        var isTold = false;
        MapArt.BringSoon(new SceneObject("Story").AddComponent<SpriteRenderer>(), [first, second], () => isTold = true);
        Rehearse();
        // After one frame the first picture is there and the second is still awaited, which is the
        // moment the test needs for sending the first away.
        Assert.True(first.Device != null && !isTold);
        first.Forget();
        // Five more frames must be enough, although a picture that had already arrived was
        // forgotten.
        for (var frame = 0; frame < 5; frame++) Rehearse();
        Assert.True(isTold);

        void Rehearse()
        {
            world.Drawing.Rehearse();
            world.Step(0.02);
        }
    }

    [Fact]
    public void A_picture_that_waits_for_others_is_not_sent_away_by_a_full_home()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        world.Drawing.IsRehearsed = true;
        var picture = AssetStore.Current.Sprite("clues/postcard").Texture;
        var home = AssetStore.Current.Textures.Where(texture => texture != picture)
            .OrderByDescending(texture => texture.SizeOnDevice).ToList();
        // All but the twenty largest count as being on the device already, so the home has only
        // those left to send.
        foreach (var texture in home.Skip(20)) texture.Device = world.Drawing;
        var map = new SceneObject("Map").AddComponent<SpriteRenderer>();
        // The home starts sending before the picture is asked for, so the two compete for the
        // device.
        map.StartRoutine(SendHome());
        bool? isThere = null;
        // Stays null until the callback comes, and then keeps whether the picture was on the
        // device at that very moment.
        MapArt.BringSoon(map, [picture], () => isThere = picture.Device != null);
        while (isThere == null)
        {
            world.Drawing.Rehearse();
            world.Step(0.02);
        }

        Assert.True(isThere);

        IEnumerator<Wait?> SendHome()
        {
            // Takes one step of the delivery per frame, as a routine of the map would.
            for (var art = ArtDelivery.Current.Send(home); art.MoveNext();) yield return null;
        }
    }

    [Fact]
    public void A_picture_comes_though_it_was_sent_away_while_it_was_unpacked()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        world.Drawing.IsWatched = true;
        using var mayUnpack = new ManualResetEventSlim();
        // The loader blocks until the event is set, which holds the unpacking open while the
        // picture is sent away.
        var picture = new Texture("picture", 4, 4, () =>
        {
            mayUnpack.Wait();
            return default;
        });
        var isThere = false;
        MapArt.BringSoon(new SceneObject("Box").AddComponent<SpriteRenderer>(), [picture], () => isThere = true);
        // The order matters: asked for, forgotten during the unpacking, and only then allowed to
        // finish.
        picture.Forget();
        mayUnpack.Set();
        // The limit is five seconds of real time, because the loader runs on another thread.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            world.Drawing.Rehearse();
            world.Step(0.02);
            return isThere;
        }, 5000));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 8)]
    public void Many_small_pictures_are_unpacked_at_once_only_behind_a_curtain(bool isCovered, int expected)
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        world.Drawing.IsWatched = true;
        world.Drawing.IsCovered = () => isCovered;
        // Nine pictures are one more than the larger expected number, so that limit shows too.
        var pictures = Enumerable.Range(0, 9).Select(_ => new Texture("picture", 4, 4, () => default)).ToList();
        // A single step of the delivery: in the open it may unpack two, behind a curtain eight.
        ArtDelivery.Current.Lend(pictures).MoveNext();
        Assert.Equal(expected, pictures.Count(picture => picture.IsInMemory));
    }

    [Fact]
    public void What_nobody_wants_any_more_does_not_stay_unpacked()
    {
        using var world = new World();
        AssetStore.Use(FileAssetStore.Find());
        var picture = AssetStore.Current.Sprite("clues/postcard").Texture;
        picture.Prepare();
        // Waiting for this matters: a picture that was never unpacked would pass the last check
        // for nothing.
        Assert.True(SpinWait.SpinUntil(() => picture.IsPrepared, 5000));
        for (var frame = 0; frame < 1500; frame++) world.Drawing.Rehearse();
        ArtDelivery.Current.Sweep();
        Assert.False(picture.IsPrepared);
    }

    private static void Run(World world, int frames)
    {
        for (; frames > 0; frames--)
        {
            world.Drawing.Rehearse();
            world.Step(1 / 60.0);
        }
    }
}
