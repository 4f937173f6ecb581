/*
 * Checks the bonus levels that come after the last released level and the birds won with them. The
 * constructor puts the player one level beyond the last release. Tests then shape State, call Win
 * to pass the current bonus level, and let CheckBonusState turn that state into an offer, a bird's
 * arrival or the flight south. What follows is read from the map's birds, the cutscenes and the
 * player's goods.
 */
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class BonusTests : IDisposable
{
    private readonly HomeGame _game = new();

    public BonusTests() => User.LevelStatus.Reset(GameConfig.Instance.LastReleasedLevel + 1);

    private static BonusDataManager Bonus => BonusDataManager.Instance;

    private static BonusLevelState State => User.BonusLevels;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_level_comes_once_a_round_and_brings_one_bird_however_often_it_is_reported()
    {
        var all = GameConfig.Instance.GetBonusLevelList().Select(level => level.id).ToList();
        // Win is called once for each listed level. Both sides are sorted, so a round may run in
        // any order but must hold each id exactly once.
        Assert.Equal(all.Order(), all.Select(_ => Win()).Order());
        var again = Win();
        // The level just won is reported a second time and must bring no second bird. With three
        // levels there would be five reports but four birds.
        Bonus.PassBonusLevel(again);
        Assert.Equal(all.Count + 1, State.BonusBirds.Count);
    }

    [Fact]
    public void A_won_level_keeps_its_record_until_it_is_left()
    {
        // The status is fetched before the win, because Win moves GetBonusLevel on to another
        // level while this record must go on naming the won one.
        var status = GameManager.Instance.CurrLevelStatus = GameManager.Instance.GetLevelStatus(BonusDataManager.GetBonusLevel());
        status.IsPass = true;
        var won = Win();
        Assert.NotEqual(won, BonusDataManager.GetBonusLevel());
        Assert.Equal((won, true, true), (status.Level, status.IsPass, status.IsBonusLevel()));
    }

    [Fact]
    public void Who_lacks_stars_after_the_last_level_is_led_to_the_same_level_as_by_Play()
    {
        PopupPanelManager.Current!.ShowAddStarBox();
        _game.Driver.Wait(1);
        _game.Driver.Tap("AddStarBox/Content/buttonLevel");
        _game.Driver.Wait(1);
        Assert.Equal((true, BonusDataManager.GetBonusLevel()), (_game.Driver.IsThere("buttonPlay"), LevelStart.LevelId));
    }

    [Fact]
    public void The_offer_waits_for_the_end_of_the_story_and_then_comes_at_every_arrival_until_it_is_taken()
    {
        Bonus.CheckBonusState();
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        User.SetEventIsPlayed("TheEnd", false);
        // Neither the open story before nor the finished tasks without "TheEnd" may bring the
        // offer; the one look below covers both checks.
        Bonus.CheckBonusState();
        _game.Driver.Wait(1);
        Assert.False(_game.Driver.IsThere("buttonEnter"));

        User.SetEventIsPlayed("TheEnd");
        // The order matters: closing the box must leave the offer standing, so that the second
        // round finds "buttonEnter" again. Tapping that accepts it, and the third check starts the
        // bird scene instead.
        foreach (var answer in (string[])["GameBonusBox/Content/CloseButton", "buttonEnter"])
        {
            Bonus.CheckBonusState();
            _game.Driver.Wait(1);
            _game.Driver.Tap(answer);
            _game.Driver.Wait(1);
        }

        Bonus.CheckBonusState();
        _game.Driver.Wait(1);
        Assert.Equal((false, true), (_game.Driver.IsThere("buttonEnter"), CutsceneManager.Current!.Has("Activity_Bird")));
    }

    [Fact]
    public void The_offer_does_not_come_in_the_middle_of_a_birds_arrival()
    {
        // With maxLevel at the last release no levels count as new. One lower, and the check would
        // send the birds south, as the test of the new levels shows.
        State.maxLevel = GameConfig.Instance.LastReleasedLevel;
        State.GameBonusBoxState = BonusDataManager.Offered;
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        User.SetEventIsPlayed("TheEnd");
        Win();
        // The finished story and the Offered state would bring the box by themselves; only the
        // scene of the bird just won holds it back.
        Bonus.CheckBonusState();
        _game.Driver.Wait(1);
        Assert.Equal((true, false), (CutsceneManager.IsBlocking, _game.Driver.IsThere("buttonEnter")));
    }

    [Fact]
    public void Every_kind_has_its_perch_on_every_map_and_arrives_with_its_scene()
    {
        State.maxLevel = GameConfig.Instance.LastReleasedLevel;
        State.GameBonusBoxState = BonusDataManager.Accepted;
        foreach (var kind in Enum.GetValues<BirdType>())
        {
            // The weights decide the kind of the next bird. The wanted kind has 1 and one other
            // has 0, so the draw can end only one way; for the peacock the flamingo takes the
            // zero.
            Bonus.BirdWeight.Clear();
            Bonus.BirdWeight[kind == BirdType.Peacock ? BirdType.Flamingo : BirdType.Peacock] = 0;
            Bonus.BirdWeight[kind] = 1;
            Win();
            Bonus.CheckBonusState();
            // The wait is short because the newcomer has to be caught while still in the air.
            _game.Driver.Wait(0.5);
            var newcomer =
                Assert.Single(HomeGame.Map.bonusLevelMapAnimalArea!.Birds, bird => bird.Object.Name == BonusDataManager.NewBird);
            Assert.Equal(
                (kind, true, true), (newcomer.birdType, newcomer.IsInAir, CutsceneManager.Current!.Has($"Activity_Bird_{kind}")));
        }

        Assert.Equal(8, HomeGame.Map.bonusLevelMapAnimalArea!.Birds.Count);
        Assert.Empty(_game.Complaints);
        Assert.All(HomePlan.Current.Maps.Keys, map =>
        {
            var plan = HomePlan.Current.Animals.Single(
                plan => plan.In == map && "Animals/" + plan.Id == MapConfig.Current.BonusLevelMapAnimalArea[map]);
            // Except leaves the kinds for which no perch of this map is meant, so an empty rest
            // means that all can land. Single above also fails if a map has no matching plan or
            // two.
            Assert.Empty(Enum.GetValues<BirdType>().Except(plan.Perches.SelectMany(perch => perch.Kinds)));
            Assert.NotNull(plan.South);
        });
        // An entry may join several skins with "&". Each part must split into an id and an index,
        // as "EntranceDoor_2" into EntranceDoor and 2, and be found in the skin table.
        Assert.All(Bonus.BonusSkin.SelectMany(set => set.Split('&')), key =>
            Assert.True(
                SkinItem.GetIdAndIndex(key, out var id, out var index) && SkinConfig.Current.GetItem(id, index) != null, key));
    }

    [Fact]
    public void Of_hundreds_of_birds_only_some_of_every_kind_gather_to_greet_the_new_one()
    {
        State.maxLevel = GameConfig.Instance.LastReleasedLevel;
        // One flamingo, 200 peacocks and the bird won below make 202. The map shows only
        // MostInSight of them, and neither the lone flamingo nor the newcomer may be lost in the
        // choice.
        State.BonusBirds.AddRange([BirdType.Flamingo, .. Enumerable.Repeat(BirdType.Peacock, 200)]);
        Win();
        Bonus.CheckBonusState();
        var birds = HomeGame.Map.bonusLevelMapAnimalArea!.Birds;
        Assert.Equal(BonusDataManager.MostInSight, birds.Count);
        Assert.Contains(birds, static bird => bird.birdType == BirdType.Flamingo);
        Assert.Single(birds, static bird => bird.Object.Name == BonusDataManager.NewBird);
    }

    /// <summary>
    /// The player owns the couch but not the door. In the first case the set of both leaves just
    /// the door; in the second all is owned, so coins come instead; in the third there are no
    /// birds, so nothing is given and no scene plays.
    /// </summary>
    [Theory]
    [InlineData(3, "EntranceCouch_2&EntranceDoor_2", "EntranceDoor_2", "0")]
    [InlineData(3, "EntranceCouch_2", "1", "CommonConf/levelEndBonusGold/value")]
    [InlineData(0, "EntranceDoor_2", "", "0")]
    public void With_new_levels_the_birds_leave_what_the_player_lacks_and_fly_south(
        int birds, string set, string left, string coins)
    {
        Bonus.BonusSkin.Clear();
        Bonus.BonusSkin.AddRange(["EntranceCouch_2", set]);
        User.GetAward([new SystemAwardItem(SysteItemType.Skin, "EntranceCouch_2", 1)]);
        // One below the last release means that levels have been added since the birds were won,
        // which is what makes them leave.
        State.maxLevel = GameConfig.Instance.LastReleasedLevel - 1;
        State.GameBonusBoxState = BonusDataManager.Accepted;
        State.BonusBirds.AddRange(Enumerable.Repeat(BirdType.Flamingo, birds));
        var before = User.Cash;

        Bonus.CheckBonusState();
        Assert.Equal((left, TableCoins.Sum(coins), birds > 0),
            (string.Concat(Bonus.AwardList.Select(award => award.subType)), User.Cash - before, CutsceneManager.IsBlocking));
        // The state is settled at once, before the scene has been watched. Only a skin's key is
        // longer than one character, so the length tells whether the door must now be owned; "1"
        // stands for the coins.
        Assert.Equal((-1, 0, 2, left.Length > 1),
            (State.maxLevel, State.BonusBirds.Count, State.GameBonusBoxState, User.GetSkinStatus("EntranceDoor").IsOwnSkin(2)));
        if (birds == 0) return;

        CutsceneManager.Current!.Get(CutsceneStartType.Block)!.Skip();
        Assert.True(_game.Driver.Until("continueView"));
        _game.Driver.Tap("continueView");
        // State has no birds by now, but those on the map still have to fly off, so they are
        // awaited separately.
        Assert.True(_game.Driver.Until(() => HomeGame.Map.bonusLevelMapAnimalArea!.Birds.Count == 0, 90));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Birds_are_saved_by_kind_and_the_order_of_the_levels_stays_on_this_machine()
    {
        State.BonusBirds.AddRange([BirdType.Flamingo, BirdType.GraySparrow, BirdType.Flamingo]);
        var next = BonusDataManager.GetBonusLevel();
        var local = State.SerializeToJson(UserDataSerializeType.Local);
        var server = State.SerializeToJson(UserDataSerializeType.ServerFull);
        // Birds are saved as a count for each kind's number: two flamingos give "5":2 and one
        // sparrow "0":1. The order of the levels is absent from what goes to the server.
        Assert.Equal(("""{"5":2,"0":1}""", null), (server.Get("birdsData")!.ToString(), server.Get("bonusLevelData")));

        UserModel.Create(false);
        Assert.Equal(3, State.BonusBirds.Count);
        State.Reset();
        State.DeserializeFromJson(local, UserDataDeserializeType.Local);
        // Since only counts are saved, the order of winning is lost and the birds return grouped
        // by kind. The next level is unchanged because the local data holds the order.
        Assert.Equal([BirdType.Flamingo, BirdType.Flamingo, BirdType.GraySparrow], State.BonusBirds);
        Assert.Equal(next, BonusDataManager.GetBonusLevel());
    }

    /// <summary>
    /// Passes the level that is due without playing it and returns its id. Afterwards GetBonusLevel
    /// names another.
    /// </summary>
    private static int Win()
    {
        var level = BonusDataManager.GetBonusLevel();
        Bonus.PassBonusLevel(level);
        return level;
    }
}
