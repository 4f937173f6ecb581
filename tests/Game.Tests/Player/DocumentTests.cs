/*
 * Pins down the player's saved document: its exact text for a new player, its round trip, what a
 * server's copy may replace, and how older versions are brought up to version 8. UserModel writes
 * itself with SerializeToJson in a local or a server form, and reads through Create or
 * DeserializeFromJson, while UpdateJson upgrades a parsed document in place. Enrich fills a user
 * with changes in many sections, and the tests that call it rely on its numbers.
 */
namespace Game.Tests.Player;

public sealed class DocumentTests : UserTestBase
{
    /// <summary>
    /// The comparison is by text, so the order of keys, the spacing and the quoting of numbers
    /// count as much as the values. Any change to what is saved shows up here.
    /// </summary>
    private const string NewPlayer = """
        {"devId":"","fbId":"","configVersion":200000,"dataVersion":8,"skins":{},
        "starInfo":{"base":0,"starSpent":0,"giftIndex":0,"reduceCount":0},
        "levelStatus":{"level":1,"playCount":0,"freeVideoCount":0,"playTime":0},
        "bonusData":{"bonusLevelData":[],"gameBonusBoxState":0,"birdsData":{},"maxLevel":-1,
        "bonusLevelStatus":{"level":-1,"playCount":0,"freeVideoCount":0,"playTime":0}},
        "energyStatus":{"energy":0,"lastEnergyTime":"0","unLimitEnergyRemainTime":0,"lastUnLimitEnergyTime":"0",
        "lastFreeVideoTime":"0","todayFreeVideoCount":0},
        "cash":40,"starAwardIndex":0,"props":{"StartProp-Stripe":2,"StartProp-Square":0,"StartProp-ColorBomb":0,"Prop-Spoon":3},
        "purchaseRecords":[],"got1stConnGiftClient":false,"lastMap":0,"passedTutorIndex":[],"completedTutorialIds":[],"events":{},
        "tasks":{"T_Sweep":{"status":1,"starNum":1}},"tasksUpdate":{"taskStarNum":0},"skinGroups":{},"objNames":{},
        "adsPaid":false,"adsPaid1":false,"avatarId":7,"PurchaseData":[],"versionRewards":[],
        "syncNum":-1,"syncIsDirty":false,"installTime":1767268800,"loginPlatform":0,
        "todayOnlineTime":"0","lastLoginTime":"0","loginTime":"0","musicEnabled":true,"soundEnabled":true,
        "uiTutorIndex":0,"tutorIndex":1,
        "lastDailyRewardTime":"0","lastAutoShowFacebookConnnectBoxTime":"0","lastAutoShowSendFriendEnergyBoxTime":"0",
        "dailyBonus":{"nextShowTime":"-1","lastShowTime":"-1","dayIndex":"1","hasShowTipToday":"False","lastShowTipTime":"-1",
        "dailyRewardData":[]},
        "newTaskAvailable":false,"getFriendListLastAccectTime":"-1","nextTimeResetGetFriendListTime":-1,
        "currentVisitCount":0,"Ad_viewCount":0,"visitOtherCount":0,"lastVisitCount":-1,
        "loadingTipsStatus":{"loadingSkinIndex":-1,"loadingSkinIndexChangedTimes":0},"fbName":"",
        "playerRate":{"playerRateTimes":0,"triggerOnTask":false,"needPopUpBox":false},"changeDevIds":[],"friendModels":{},
        "mailData":{"mailList":[],"mailGameUpdate":null,"lastOpenMailBoxTime":0,"hasReadMailIds":[]},
        "taskLastAndNewState":{"lastCompleteTask":"","lastCompleteTaskUiIndex":-1,"lastCompleteTaskNotNull":""},
        "videoAdsModel":{"remainCountTotal":10,"remainCountTask":3,"remainCountEnergy":3,"remainCountBuildingSpeedUp":4,
        "remainCountLevelWin":1,"nextResetTimeDoubleLevelWinCoins":-1,"nextResetTimeAdd5":-1,"nextResetTimeTotal":-1,
        "nextUnlockTimeGlobal":2147483647,"adsConfigIndex":0},
        "DiamondShopGiftData":{"DiamondGift_NextGiftTime":0,"DiamondGift_CostCoin":0,"DiamondGift_lastGiftTime":0},
        "visitsInfo":[],"activityData":{},"characterInfos":{},
        "DailyPassLevelCount":{"lastDailyPassLevelCount":0,"currDailyPassLevelCount":0,"currDailyPassLevelCheckTime":0}}
        """;

    [Fact]
    public void A_new_players_document_key_by_key()
    {
        // The expected text holds avatar 7, so it is set before writing.
        User.avataId = 7;
        // The raw literal already drops its indentation. Removing the line breaks leaves the
        // single line that the serializer writes.
        Assert.Equal(NewPlayer.ReplaceLineEndings(""), User.SerializeToJson(UserDataSerializeType.Local).ToString());
    }

    [Fact]
    public void Every_data_model_is_listed_so_that_every_document_has_its_section()
    {
        // Interfaces count as abstract in reflection, so IDataModel itself drops out. A new model
        // that GetTypesByInterface does not return fails here, before its section can go missing
        // from a save.
        var written =
            typeof(IDataModel).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IDataModel)));
        Assert.Equal(written.ToHashSet(), ReflectionUtils.GetTypesByInterface(typeof(IDataModel)));
    }

    [Fact]
    public void A_rich_document_comes_back_as_it_was()
    {
        Enrich(User);
        var text = User.SerializeToJson(UserDataSerializeType.Local).ToString();
        var read = UserModel.Create(true, Json(text));
        // Writing what was read must give the same text, so a value that is saved but not loaded,
        // or loaded differently, is caught without naming its key.
        Assert.Equal(text, read.SerializeToJson(UserDataSerializeType.Local).ToString());
        // These two are reached through their managers and not through the user: the 50 coins that
        // Enrich spends, and the price of the purchase it records.
        Assert.Equal((50, 499), (PromotionDaily.Instance.CostCoins, PurchaseDataManager.Current.GetPurchaseHostory()[0].price));
        // Cash is 40 at the start, plus 1250, minus 50. Level 6 is the next to play, so the
        // highest one won is 5. T_Sweep was set to Build but reads back as Finish.
        Assert.Equal((1240, 5, TaskStatus.Finish), (read.Cash, read.CurrMaxLevel, read.GetTaskInfo("T_Sweep").Status));
    }

    [Fact]
    public void A_servers_copy_leaves_what_belongs_to_this_machine()
    {
        var other = UserModel.Create(false);
        Enrich(other);
        var copy = other.SerializeToJson(UserDataSerializeType.ServerFull);
        // The map the player stands on is left out of the server's form, while these other
        // sections must be in it.
        Assert.DoesNotContain("lastMap", copy.dict!.Keys);
        Assert.All(["maxRoom", "dirtyPayload", "activityData"], key => Assert.Contains(key, copy.dict!.Keys));

        // A prop and a task that this game does not know are put into the copy, as a newer game
        // might have written them.
        copy.Get("props")!.Add("10003", 4);
        copy.Get("tasks")!.Add("T_Future", Json("""{"status": 2, "starNum": 3}"""));
        User.MusicEnabled = false;
        User.devId = "me";
        User.DeserializeFromJson(copy, UserDataDeserializeType.ServerOverride);
        // The device id and the music setting stay as they were here, while the cash comes from
        // the copy.
        Assert.Equal(("me", false, 1240, 0), (User.devId, User.MusicEnabled, User.Cash, User.TaskUpdate.starNum));
        // The unknown prop and task come out again under dirtyPayload, so passing through this
        // game does not lose them.
        Assert.Equal("""{"props":{"10003":4},"tasks":{"T_Future":{"status":2,"starNum":3}}}""",
            User.SerializeToJson(UserDataSerializeType.ServerFull).Get("dirtyPayload")!.ToString());
    }

    [Fact]
    public void Sections_of_features_that_are_not_there_yet_are_kept()
    {
        // The version is already 8, the one that upgrades end at, so the sections are compared
        // without conversion in between.
        const string Sections = """
            {"dataVersion": 8,
            "activityData": {"e": 5}}
            """;
        var written = UserModel.Create(true, Json(Sections)).SerializeToJson(UserDataSerializeType.Local);
        foreach (var (key, value) in Json(Sections).dict!) Assert.Equal(value!.ToString(), written.Get(key)!.ToString());
    }

    /// <summary>A document of each version, and what must stand in it afterwards.</summary>
    [Theory]
    [InlineData(
        """
        {"levelStatus": {"level": 9}, "starInfo": {"base": 2, "variation": 3}, "props": {"10001": 3},
        "propsVariation": {"10001": 2}, "skins": {"rug": {"ownSkins": [1]}}}
        """,
        """
        {"starInfo.starSpent": "4", "starInfo.base": "5", "props": "{\"StartProp-Stripe\":5}",
        "skins.rug.unlockedSkins": "[0,1,2]"}
        """)]
    [InlineData(
        """
        {"dataVersion": 1, "cash": 5, "cashVariation": 7, "levelStatus": {"playCount": 1}, "playCountVariation": 2,
        "props": {"Prop-Spoon": 1, "33": 4}}
        """,
        """{"cash": "12", "levelStatus.playCount": "3", "props": "{\"Prop-Spoon\":1}"}""")]
    [InlineData(
        """{"dataVersion": 2, "energyStatus": {"lastEnergyTime": 1000}}""",
        """{"energyStatus.lastEnergyTime": "-27800", "energyStatus.lastUnLimitEnergyTime": "0", "adsPaid": "True"}""")]
    [InlineData("""{"dataVersion": 3, "tasksUpdate": {"old": 1}, "adsPaid": false}""",
        """{"tasksUpdate": null, "adsPaid": "False"}""")]
    [InlineData("""{"dataVersion": 4, "curLangCode": "de"}""", """{"curLangCode": null}""")]
    [InlineData("""{"dataVersion": 5, "characterInfos": {}}""", """{"characterInfos.updateJson": "True"}""")]
    [InlineData("""{"dataVersion": 6, "characterInfos": {}}""",
        """{"characterInfos.updateJson": null, "characterInfos.update_event_json_tag": "True"}""")]
    [InlineData("""{"dataVersion": 7, "characterInfos": {}}""", """{"characterInfos.update_event_correct_tag": "True"}""")]
    public void Older_documents_are_brought_forward(string old, string expected)
    {
        // Traces of the sums: without a version, base 2 and variation 3 become 5, and props 3 and
        // 2 become 5 under the new key. In version 1, cash 5 and 7 become 12, play counts 1 and 2
        // become 3, and the prop with key 33 is dropped. In version 2, an energy time of 1000
        // becomes 1000 - 28800 = -27800.
        var json = Json(old);
        UserModel.UpdateJson(json);
        // Whatever version it starts from, a document goes through the later steps too and must
        // end at 8.
        Assert.Equal(8, json.Get("dataVersion")!.i);
        foreach (var (path, value) in Json(expected).dict!)
        {
            // Walks the dotted path one key at a time. Once a key is missing the rest stays null,
            // so an expected null says that the key has gone.
            var found = path.Split('.').Aggregate((CustomJSONObject?)json, (at, key) => at?.Get(key));
            // Values are compared as text, which is why the expected numbers and booleans stand in
            // quotes, with a capital in True.
            Assert.Equal(value?.s, found?.ToString());
        }

        // The upgraded document must also load without an exception.
        UserModel.Create(true, json);
    }

    /// <summary>
    /// The figures here are repeated in the assertions of the tests above, such as 1240 for cash
    /// and 5 for the highest level, so change both together.
    /// </summary>
    private static void Enrich(UserModel user)
    {
        user.AddCash(1250, TrackGotSource.Cheat);
        user.ReduceCash(50, UseCashSourceType.PropBuy);
        // Goes to the current purchase manager, not to the user passed in.
        PurchaseDataManager.Current.RecordPurchase(new("coins", 499, 0, 1));
        user.StarInfo.AddStar(3, TrackGotSource.LevelReward);
        user.StarInfo.ReduceStar(1, UseStarSourceType.Task);
        user.GetTaskInfo("T_Sweep").SetStatus(TaskStatus.Build, true);
        user.GetTaskInfo("T_Paint").SetStatus(TaskStatus.Build, true);
        // A fixed time keeps the written text independent of the clock.
        user.GetTaskInfo("T_Paint").SBuildTime = 1767268000;
        user.LevelStatus.Reset(6);
        user.AddPurchaseRecord(new("coins", "com.quillaby.kestrand.coins", 499));
        user.GetSkin("couch_1", TrackGotSource.IAP, true);
        user.GetSkinGroupStatus("cosy");
        user.SetObjectName("P0", "Ada");
        user.SetTutorPassed(3);
        user.SetEventIsPlayed("hello");
        user.GetDataModel<DailyPassLevelCountUserModel>()!.OnPassLevel();
        user.dailybonus.Claim([new(SysteItemType.Prop, PropsType.Spoon, 2)]);
        user.OfflinelevelLog = new() { level = 6, targetInfo = "3.20.20;12.7.15" };
        user.OfflinelevelLog.AddPropUsed(PropsType.Spoon, 1);
        user.VersionRewardsList.Add("1.2");
    }
}
