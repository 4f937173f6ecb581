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
        for (var win = 1; win <= 16; win++)
        {
            Truck.OnLevelStart();
            Truck.OnLevelWin();
            if (Truck.currAwards.Count > 0) gifts.Add($"{win}:{Truck.currAwards.Count}");
        }

        Assert.Equal(["2:2", "5:2", "9:5", "15:5"], gifts);
        Assert.Equal((coins + 500, 5 * 3600), (user.Cash, user.EnergyStatus.UnLimitEnergyRemainTime));
        Assert.Equal(0, bar.goldPropertyView.DelayInfo.Count + bar.energyPropertyView.DelayInfo.Count);
        player.Await(() => CutsceneManager.Current!.Has("E_IceCreamTruck_Complete"));
        Assert.NotNull(IcecreamCar.instance);
        player.Settle();
        Assert.Null(IcecreamCar.instance);

        foreach (var (hours, letters) in ((int, int)[])[(1, 0), (24, 1), (1, 1)])
        {
            player.Pass(hours);
            player.ComeHome();
            Assert.Equal(letters,
                MailManager.current.GetMailListByType(MailBoxUI.TabType.All).Count(mail => mail.ID == "Localmail_FoodTruck"));
        }
    }

    [Fact]
    public void Twelve_scoops_release_all_their_holds_and_bring_a_queue_that_waits_for_a_box_and_is_served_to_the_last()
    {
        using var player = new EventPlayer(Type);
        var car = IcecreamCar.instance!;
        for (var i = 0; i < 12; i++) Truck.AddFood();
        var held = UserInfo.Current!.energyPropertyView.DelayInfo;
        Assert.Equal(3, held.Count);
        Truck.ClearDelayInfos();
        Assert.Empty(held);

        Truck.UpdateMapCar();
        Assert.Empty(car.GetFreezeCuststoms());
        player.Await(() => CutsceneManager.Current!.Has("E_IceCreamTruck_CameraMove"));
        player.Driver.Wait(1.2);

        player.Driver.Tap(Camera.Main!.WorldToScreen(car.Object.Position + Vector3.UnitY));
        Assert.True(player.Driver.Until("buttonPlay"));
        var head = car.GetWaitCuststom();
        player.Driver.Wait(6);
        Assert.Same(head, car.GetWaitCuststom());
        player.Settle();
        player.Await(() => car.GetFreezeCuststoms().Count == car.CustomerPool.Length, 40);
        Assert.Equal(IcecreamCar.SpineName_StillSpineName, car.spine.CurrentAnimation);
    }

    [Fact]
    public void A_run_that_ends_during_a_level_counts_nothing_and_says_goodbye_after_a_restart()
    {
        using var player = new EventPlayer(Type);
        var level = player.StartLevel();
        player.Pass(5 * 24);
        player.Driver.Wait(1.5);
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
        Assert.True(GameManager.Instance is { isLevelScene: true, IsChangingScene: false });
        ActivityManager.Instance.ShowLevelRewawrd();
        player.Settle();

        FoodTruckActivityController.LoadHouseMap();
        player.Await(() => EventPlayer.User.CurrentMap == MapType.House);
        player.Settle();
    }
}
