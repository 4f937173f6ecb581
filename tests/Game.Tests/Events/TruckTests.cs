/*
 * Follows the ice cream truck event: wins add scoops, scoops bring gifts and customers, and the
 * truck drives up and leaves in cutscenes. Some tests call the controller's level methods
 * directly, which needs CurrLevelStatus to be set first, while others play through the screens.
 * The truck on the map is IcecreamCar.instance, which is null once it has left. Time is moved with
 * Pass, in hours, and Settle lets waiting scenes and boxes run out before the next step.
 */
using System.Numerics;

namespace Game.Tests.Events;

public sealed class TruckTests
{
    private const ActivityType Type = ActivityType.DailyEvent_FoodTruck_A;

    private static FoodTruckActivityController Truck => FoodTruckActivityController.Current!;

    [Fact]
    public void Fifteen_wins_without_coming_home_pay_each_gift_once_and_the_truck_leaves_with_one_letter()
    {
        using var player = new EventPlayer(Type);
        var user = EventPlayer.User;
        var bar = UserInfo.Current!;
        var gifts = new List<string>();
        var coins = user.Cash;
        GameManager.Instance.CurrLevelStatus = user.LevelStatus;
        // One win more than the fifteen that count, to show that the sixteenth brings nothing.
        for (var win = 1; win <= 16; win++)
        {
            Truck.OnLevelStart();
            Truck.OnLevelWin();
            if (Truck.currAwards.Count > 0) gifts.Add($"{win}:{Truck.currAwards.Count}");
        }

        // Written as win and number of awards: gifts fall due at 2, 5, 9 and 15 wins, the first
        // two with two awards and the others with five.
        Assert.Equal(["2:2", "5:2", "9:5", "15:5"], gifts);
        Assert.Equal((coins + 500, 5 * 3600), (user.Cash, user.EnergyStatus.UnLimitEnergyRemainTime));
        // Nothing may still be held back in the coin and energy displays when no one came home to
        // see it arrive.
        Assert.Equal(0, bar.goldPropertyView.DelayInfo.Count + bar.energyPropertyView.DelayInfo.Count);
        player.Await(() => CutsceneManager.Current!.Has("E_IceCreamTruck_Complete"));
        Assert.NotNull(IcecreamCar.instance);
        player.Settle();
        Assert.Null(IcecreamCar.instance);

        // The hours add up: no letter after 1, one after 25, and still only one after 26.
        foreach (var (hours, letters) in ((int, int)[])[(1, 0), (24, 1), (1, 1)])
        {
            player.Pass(hours);
            player.ComeHome();
            Assert.Equal(letters,
                MailManager.current.GetMailListByType(MailBoxUI.TabType.All).Count(mail => mail.ID == "Localmail_FoodTruck"));
        }
    }

    [Fact]
    public void A_present_tells_its_gifts_without_drawing_one_and_the_end_of_a_level_shows_the_scoop_once()
    {
        using var player = new EventPlayer(Type);
        PopupPanelManager.Current!.ShowFoodTruckActivityMainUI(false);
        player.Tap("Closed2/PresentHint");
        player.Driver.Wait(0.2);
        var bubble = player.World.Scenes.Find("/UI/Effect/PresentBubble")!;
        Assert.Equal(6, bubble.GetComponentsInChildren<Image>().Count(image => image.Object.Name == "Icon"));
        player.Tap("CloseButton");
        player.Driver.Wait(1);
        Assert.False(bubble.Exists());

        GameManager.Instance.CurrLevelStatus = EventPlayer.User.LevelStatus;
        for (var win = 1; win <= 2; win++)
        {
            Truck.OnLevelStart();
            Truck.OnLevelWin();
        }

        // Two wins are told as one gain, with the count reached and the gift drawn. Taking the
        // gains also empties them, which the second call below relies on.
        var gain = Assert.Single(ActivityManager.Instance.TakeLevelGains());
        Assert.Equal(("2/15", 2), (gain.Count, gain.Prize.Count));
        // Awards are compared by their text, so an equal gift counts even if it is another object.
        Assert.Contains(
            FoodTruckActivityController.GiftsAt(2), gift => gift.Select(Describe).SequenceEqual(gain.Prize.Select(Describe)));
        Assert.Empty(ActivityManager.Instance.TakeLevelGains());

        static string Describe(SystemAwardItem award) => $"{award}";
    }

    [Fact]
    public void Beside_an_egg_hunt_both_tell_what_a_won_level_has_brought()
    {
        using var player = new EventPlayer(Type);
        HuntScriptSteps.BeginEggHunt(10);
        player.Settle();
        GameManager.Instance.CurrLevelStatus = EventPlayer.User.LevelStatus;
        // Goes through the manager rather than the truck, so that both running events hear of the
        // level.
        ActivityManager.Instance.OnLevelStart();
        ActivityManager.Instance.OnLevelWin();
        Assert.Equal(["1/15", "1/5"], ActivityManager.Instance.TakeLevelGains().Select(gain => gain.Count));
    }

    [Theory]
    [InlineData("E_IceCreamTruck_Start", false)]
    [InlineData("E_IceCreamTruck_End", true)]
    public void The_truck_drives_up_from_far_off_or_away_and_a_skip_leaves_it_where_it_was_going(string name, bool leaves)
    {
        using var player = new EventPlayer(Type);
        // The truck's own arrival has to be over first, or it would mix with the scene played
        // here.
        player.Settle();
        var scene = CutsceneManager.Current!.Play(TruckTemplates.Folder + "Cutscenes/" + name, CutsceneStartType.Event, false)!;
        player.Driver.Wait(0.3);
        // Shortly after the start, a truck that leaves is still parked and one that arrives is
        // still far off. After the skip it must be the other way round.
        Assert.Equal(leaves, IsParked());
        player.Await(() =>
        {
            if (scene.Exists()) scene.Skip();
            return !CutsceneManager.IsBlocking;
        });
        Assert.Equal(!leaves, IsParked());

        static bool IsParked()
        {
            var parking = MapManager.Current!.FindPlace(IcecreamCar.foodTruckPos)!;
            var way = Vector3.Distance(IcecreamCar.instance!.Object.Position, parking.Position);
            // Fails on any distance between 0.1 and 12, so the truck must be either in its place
            // or out of sight whenever this is asked.
            Assert.False(way is > 0.1f and < 12, $"It stands {way} away, in the picture.");
            return way < 0.1f;
        }
    }

    [Fact]
    public void Twelve_scoops_release_all_their_holds_and_bring_a_queue_that_waits_for_a_box_and_is_served_to_the_last()
    {
        using var player = new EventPlayer(Type);
        var car = IcecreamCar.instance!;
        for (var i = 0; i < 12; i++) Truck.AddFood();
        // This is the list in use and not a count, so it can be seen to empty below. Twelve scoops
        // pass the gifts at 2, 5 and 9, which agrees with three holds.
        var held = UserInfo.Current!.energyPropertyView.DelayInfo;
        Assert.Equal(3, held.Count);
        Truck.ClearDelayInfos();
        Assert.Empty(held);

        Truck.UpdateMapCar();
        Assert.All(car.WaitPoints, point => Assert.NotNull(car.CheckWaitPointCustomer(point)));
        player.Await(() => CutsceneManager.Current!.Has("E_IceCreamTruck_CameraMove"));
        player.Driver.Wait(1.2);

        // Aims one unit above the truck's position, since that point lies at its foot.
        player.Driver.Tap(Camera.Main!.WorldToScreen(car.Object.Position + Vector3.UnitY));
        Assert.True(player.Driver.Until("buttonPlay"));
        var head = car.GetWaitCuststom();
        player.Driver.Wait(6);
        // The same customer is still in front after the wait, so nobody is served while the box is
        // open.
        Assert.Same(head, car.GetWaitCuststom());
        player.Settle();
        // The queue is served to the last when as many customers are frozen as the pool holds.
        player.Await(() => car.GetFreezeCuststoms().Count == car.CustomerPool.Length, 40);
        Assert.Equal(IcecreamCar.SpineName_StillSpineName, car.spine.CurrentAnimation);
    }

    [Fact]
    public void The_camera_finds_a_queue_at_the_truck_though_a_scene_came_first_that_outlasted_it()
    {
        using var player = new EventPlayer(Type);
        player.Settle();
        var car = IcecreamCar.instance!;
        var scene = CutsceneManager.Current!.Play("HundredLevels", CutsceneStartType.Event, false)!;
        Truck.AddFood();
        Truck.UpdateMapCar();
        Assert.NotNull(car.GetWaitCuststom());
        // The queue is served and gone while the other scene still runs. When that is skipped, the
        // camera scene must find customers again instead of an empty place.
        player.Await(() => car.GetWaitCuststom() == null);
        Assert.True(scene.Exists());
        scene.Skip();
        player.Await(() => CutsceneManager.Current!.Has("E_IceCreamTruck_CameraMove"));
        Assert.NotNull(car.GetWaitCuststom());
    }

    [Fact]
    public void Everybody_in_the_queue_orders_and_only_the_cat_is_told_that_there_is_no_fish()
    {
        using var player = new EventPlayer(Type);
        player.Settle();
        var car = IcecreamCar.instance!;
        var cat = car.CustomerPool.Single(static customer => customer.answer.Length > 0);
        // Draws the queue again until the cat is in it, as a draw may leave it out.
        do car.RefreshCustomer(car.WaitPoints.Length);
        while (cat.state == IcecreamCarCustomer.ECustomerState.Freeze);

        var heard = new HashSet<string>();
        player.Await(() =>
        {
            // Notes the order of each customer seen with a bubble, until the seller speaks. By
            // then the cat must have ordered and must stand at the front.
            foreach (var customer in car.CustomerPool)
            {
                if (customer.speakPoint.BubblesOver().Count > 0) heard.Add(customer.order);
            }

            return car.speakPoint.BubblesOver().Count > 0;
        }, 40);
        Assert.Contains(cat.order, heard);
        Assert.Same(cat, car.GetWaitCuststom());
        player.Await(() => car.GetFreezeCuststoms().Count == car.CustomerPool.Length, 40);
    }

    [Fact]
    public void Nobody_calls_out_over_the_farewell()
    {
        using var player = new EventPlayer(Type);
        player.Settle();
        var seller = IcecreamCar.instance!.speakPoint;
        // Waits until the seller has begun to talk, so that the silence during the farewell means
        // something.
        player.Await(() => seller.BubblesOver().Count > 0);
        player.Pass(24 * 6);
        player.Await(() => CutsceneManager.Current!.Has("E_IceCreamTruck_End"));
        player.Driver.Wait(1);
        Assert.Empty(seller.BubblesOver());
    }

    [Fact]
    public void A_run_that_ends_during_a_level_counts_nothing_and_says_goodbye_after_a_restart()
    {
        using var player = new EventPlayer(Type);
        var level = player.StartLevel();
        player.Pass(5 * 24);
        player.Driver.Wait(1.5);
        // The win comes after the event has run out, so it must add no scoop.
        level.CheatWin();
        Assert.True(player.Driver.Until("continueWord", 30));
        player.Restart();
        player.Tap("Btn_Play");
        player.Await(() => Truck.GetUserModel().isClosed);
        player.Settle();
        Assert.True(Truck.GetUserModel() is { foodCount: 0, isCloseCutsceneFinished: true });
        Assert.Null(IcecreamCar.instance);
    }

    [Fact]
    public void A_level_leads_home_once_no_event_has_a_panel_to_show_and_the_truck_leads_on_to_the_house()
    {
        using var player = new EventPlayer(Type, map: MapType.Island);
        player.StartLevel();
        Truck.OnLevelWin();
        ActivityManager.Instance.ShowLevelRewawrd();
        player.Driver.Wait(1);
        // The first call had the truck's panel to show and stays in the level; the second finds
        // none left and goes home.
        Assert.True(GameManager.Instance is { isLevelScene: true, IsChangingScene: false });
        ActivityManager.Instance.ShowLevelRewawrd();
        player.Settle();

        FoodTruckActivityController.LoadHouseMap();
        player.Await(() => EventPlayer.User.CurrentMap == MapType.House);
        player.Settle();
    }
}
