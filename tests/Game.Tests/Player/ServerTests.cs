/*
 * Checks the talk with the game server: the queue of messages, the sync of the player's state,
 * friends, gifts, links and visits, and some helpers that report or log. A ScriptedServer takes
 * the place of the real one and holds each request, so a test decides when and how it is answered,
 * and sees in Waiting what the client asks next. World.Run moves the game's time on, which sets
 * off pauses and repeats. Only the test of the server's time goes over HTTP, to a small server of
 * its own. Answer takes the oldest request, so answers must be given in the order of the requests.
 */
using System.Text;
using Game.Tests.Startup;

namespace Game.Tests.Player;

public sealed class ServerTests : UserTestBase
{
    private readonly ScriptedServer _server = new();

    public ServerTests() => World.SetSingle<IGameServer>(_server);

    private static GameServerHelper Client => GameServerHelper.Instance;

    /// <summary>
    /// Code 0 goes on to the next message after 0.2 seconds. After -2 the message is given up, and
    /// the next one follows after 5 seconds. After 7 the same message is sent again, also after 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0.2, "acceptMail")]
    [InlineData(-2, 5, "acceptMail")]
    [InlineData(7, 5, "requestFriend")]
    public void The_queue_sends_one_at_a_time_and_pauses_by_the_result(int code, double pause, string next)
    {
        Client.RequestFriend("ann");
        Client.ReplyMail(true, ["m1"]);
        // Ten seconds without an answer bring neither a repeat nor the second message.
        World.Run(10);
        Assert.Equal("requestFriend", _server.Waiting);
        Assert.Equal(
            ["devId", "fbId", "stranger", "cmd", "time", "buildVersion", "store"], _server.Answer(code: code).dict!.Keys);
        // Looks 0.1 seconds before the end of the pause, and then 0.1 seconds after it.
        World.Run(pause - 0.1);
        Assert.Equal("", _server.Waiting);
        World.Run(0.2);
        Assert.Equal(next, _server.Waiting);
    }

    [Fact]
    public void The_queue_outlives_a_failed_write_a_restart_and_a_damaged_entry()
    {
        var file = World.Folders.Data + GameServerHelper.offlineFile;
        // A folder in the place of the draft makes the write fail. Once it is gone, the queue is
        // written after about 5 seconds without another call.
        Directory.CreateDirectory(SafeFile.DraftOf(file));
        Client.Rating(3, 1, "Too \"sweet\"", "T_Sweep");
        Client.SaveQueues();
        Assert.False(File.Exists(file));
        Directory.Delete(SafeFile.DraftOf(file));
        World.Run(5.1);
        RealTime.Until(World, () => File.Exists(file), 0);
        // Puts an unknown command and a bare number in front of the real entry. Cutting off the
        // file's first character, its opening bracket, keeps the whole a valid list.
        File.WriteAllText(file, """[{"cmd":99,"message":"{}"},7,""" + File.ReadAllText(file)[1..]);

        using (var restarted = new World { Folders = { Data = World.Folders.Data } })
        {
            restarted.MakeCurrent();
            Assert.Equal("Too \"sweet\"", Json(Assert.Single(Client.OfflineRequests).message).GetString("content", ""));
        }

        // The restarted world had become the current one, so what runs after this test needs the
        // first one back.
        World.MakeCurrent();
    }

    /// <summary>
    /// An empty answer leads to an upload if there are changes. With changes and the same level, a
    /// syncNum of -1 uploads while 0 fetches the server's state. A newer data version, another
    /// device or a level that can't be read ends the sync without a further request.
    /// </summary>
    [Theory]
    [InlineData("", true, "save")]
    [InlineData("", false, "")]
    [InlineData(""" "levelStatus":{"level":1},"syncNum":-1 """, true, "save")]
    [InlineData(""" "levelStatus":{"level":1},"syncNum":0 """, true, "user")]
    [InlineData(""" "levelStatus":{"level":2},"syncNum":-1 """, false, "user")]
    [InlineData(""" "dataVersion":9 """, true, "")]
    [InlineData(""" "devId":"other" """, true, "")]
    [InlineData(""" "levelStatus":{"level":"many"} """, true, "")]
    public void A_sync_uploads_downloads_or_ends(string answer, bool hasChanges, string next)
    {
        User.SyncIsDirty = hasChanges;
        Assert.True(Client.SyncCurrUserData());
        Assert.False(Client.SyncCurrUserData());
        _server.Answer(answer);
        // A sync is over when no second request follows, so IsSyncing must match whether one is
        // waiting.
        Assert.Equal((next, next != ""), (_server.Waiting, Client.IsSyncing));
    }

    [Fact]
    public void A_failed_upload_is_made_up_for_and_a_state_of_the_server_is_fetched_once()
    {
        User.SyncIsDirty = true;
        // The upload fails with 7 at first and succeeds in the second round. The changes must
        // still count as unsaved after the failure, or the second round would have no upload to
        // answer.
        foreach (var code in (int[])[7, 0])
        {
            Client.SyncCurrUserData();
            _server.Answer();
            _server.Answer(""" "syncNum":4 """, code);
        }

        Assert.Equal((4, false), (User.SyncNum, User.SyncIsDirty));
        Client.SyncCurrUserData();
        _server.Answer(""" "levelStatus":{"level":9} """);
        // The state asked for can't be read, which ends the sync. The same level 9 in the next
        // sync does not make the client ask for it again.
        _server.Answer(""" "cash":"much" """);
        Assert.False(Client.IsSyncing);
        Client.SyncCurrUserData();
        _server.Answer(""" "levelStatus":{"level":9} """);
        Assert.Equal("", _server.Waiting);
    }

    /// <summary>
    /// The copy goes up if the server's config version is equal to the player's or 150 behind, but
    /// not if it is 50 behind. A higher level on the server also keeps it back.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "save")]
    [InlineData(150, 1, "save")]
    [InlineData(50, 1, "")]
    [InlineData(0, 2, "")]
    public void A_stored_copy_is_uploaded_unless_the_server_knows_better(int configLead, int level, string next)
    {
        User.LoginPlatform = PlatformType.Facebook;
        User.SyncIsDirty = true;
        Client.AddOfflineSyncUser(User);
        World.Run(0.1);
        _server.Answer(
            $$""" "configVersion":{{User.ConfigVersion - configLead}},"syncNum":-1,"levelStatus":{"level":{{level}}} """);
        Assert.Equal(next, _server.Waiting);
        if (next != "") _server.Answer();
        // The copy leaves the list in both cases, uploaded or not.
        Assert.Empty(Client.OfflineUsers);
    }

    [Fact]
    public void Friends_come_one_list_at_a_time_and_are_saved_with_their_gifts()
    {
        // The second and third call don't send at once. They are made up for by a single further
        // request after the first answer.
        for (var i = 0; i < 3; i++) Client.GetFriendList(false);
        _server.Answer(
            """ "friendList":[{"uid":"a","name":"A","level":3},{"uid":"b","name":"B","level":8}],"lastUpdateTime":"5" """);
        Assert.Equal("getUserGiftRecord getFriendList", _server.Waiting);
        _server.Answer(""" "sentList":["a"] """);
        // The level of "d" can't be read, so this list is not taken over, not even its "c", and
        // the first one stays.
        _server.Answer(""" "friendList":[{"uid":"c","name":"C"},{"uid":"d","level":[]}] """);
        User.AskGift(["b"], null);
        _server.Answer(code: 7);

        var saved = UserModel.Create(false, Json(User.SerializeToJson(UserDataSerializeType.Local).ToString()));
        // Friends are sorted by level, the highest first. B counts as asked even though the last
        // request failed with 7.
        Assert.Equal(
            [("B", false, true), ("A", true, false)],
            saved.sortedFriend.Select(one => (one.Name, one.GiftSended, one.GiftAsked)));
    }

    [Fact]
    public void What_the_server_knows_of_the_player_is_taken_over_unless_it_speaks_of_another()
    {
        // An answer for another device changes nothing. The blank id, which ScriptedServer also
        // fills in where none is given, is accepted.
        foreach (var (whose, isTaken) in ((string, bool)[])[("other", false), ("", true)])
        {
            Client.GetFrequentlyUpdateData();
            _server.Answer($$""" "devId":"{{whose}}","adsPaid":true,"got1stFbConnGift":false """);
            Assert.Equal((isTaken, false, isTaken), (User.adsPaid, User.adsPaid1, User.CouldReward1stConnGift));
        }

        Client.GetIfSrUser("device");
        Assert.Equal("device", _server.Answer(""" "isSrUser":true """).GetString("DeviceId", ""));
        Assert.True(ScientificRevenueManager.isSrUser);

        Client.SyncFbFriends(["f"]);
        _server.Answer();
        Assert.Equal(("getFriendList", true), (_server.Waiting, Client.trackFriendCount));
    }

    [Fact]
    public void A_gift_in_the_inbox_is_accepted_by_its_sender_and_time()
    {
        Client.GetCurrUserInboxMessages();
        _server.Answer(""" "sendGiftList":[{"fbid1":"ann","type":"Energy-None","time":12}] """);
        var gift = User.GetFriendMessage("ann")!;
        Assert.True(User.AcceptGift(gift));

        Client.CurrUserAcceptGift(gift);
        // The gift is removed before the request goes out, so the queued message must already hold
        // its sender and time.
        User.RemoveMessageInfo(gift);
        World.Run(0.1);
        Assert.Equal("""[{"fbid1":"ann","time":12}]""", _server.Answer().Get("acceptList")!.ToString());
        Assert.Null(User.GetFriendMessage("ann"));
    }

    [Theory]
    [InlineData("1234", 1234)]
    [InlineData("noon", -1)]
    public void The_time_is_asked_over_the_web(string answer, int seconds)
    {
        using var server = new FileServer(Encoding.ASCII.GetBytes(answer), "whole");
        Client.urlCommon = server.Url.TrimEnd('/');
        // The "&" would start a new parameter if it were not escaped, hence the "%26" expected
        // below.
        User.devId = "a&b";
        var told = new List<string?>();

        Timmer.GetServerTime();
        Client.SetUserTimeOffset(-5, reply => told.Add(reply.Text));
        // For "noon" there is no time to wait for, so the reply and both requests are enough.
        // These may arrive in either order, which is why the paths are sorted below.
        RealTime.Until(World, () => told.Count == 1 && server.Paths.Count == 2 && (seconds < 0 || Timmer.realtimeSeconds > 0), 0);

        Assert.Equal((answer, seconds), (told[0], (int)Timmer.realtimeSeconds));
        Assert.Equal(["/movetime?devId=a%26b&fbId=&timeLeap=-5", "/time"], server.Paths.Order());
    }

    [Fact]
    public void A_visit_without_an_answer_ends_after_seven_seconds_and_counts_once()
    {
        Client.CurrUserVisit("a");
        World.Run(6.9);
        // While the visit to "a" is open, a second one is not sent.
        Client.CurrUserVisit("b");
        Assert.Equal(("visit", 0), (_server.Waiting, User.visitOtherCount));
        World.Run(0.2);
        Assert.False(Client.IsCurrUserVisiting);
        // The answer comes after the visit was given up at 7 seconds. It is still taken, and the
        // count ends at 1, not 2.
        _server.Answer();
        Assert.Equal(1, User.visitOtherCount);
    }

    [Fact]
    public void A_link_waits_for_the_home_survives_a_failure_and_gives_what_can_be_read_once()
    {
        var links = DeepLink.Instance;
        // The blanks around the key are cut off, and the other parameters are skipped.
        links.OpenURL("kestrand://award/?from=mail&key= K1 &x=2");
        Assert.False(links.TryRequestAwards());
        links.Activate();
        Assert.False(links.TryGetAwards(out _, out _));
        // The failure with 7 does not use up the link: the same key is asked for again, and the
        // next answer is the one that counts.
        Assert.Equal("K1", _server.Answer(code: 7).GetString("hash", ""));
        Assert.False(links.TryGetAwards(out _, out _));
        _server.Answer(""" "status":0,"reward":["UnlimitEnergy-0-30","Diamond-0--5"] """);
        Assert.True(links.TryGetAwards(out _, out var awards));
        // 30 minutes of energy become 30 * 60 = 1800 seconds. The award of -5 is left out without
        // spoiling the other one.
        Assert.Equal(1800, Assert.Single(awards).num);
        Assert.False(links.TryGetAwards(out _, out _));
        Assert.Equal("", _server.Waiting);
    }

    [Theory]
    [InlineData(99, false)]
    [InlineData(100, true)]
    public void A_hundred_visitors_are_an_achievement(int visits, bool isEarned)
    {
        PlatformSocial.Instance.Init();
        Client.GetVisitCount();
        _server.Answer($"\"visits\":{visits}");
        Assert.Equal(isEarned, LocalAchievements.IsCompleted(PlatformSocial.Visitors));
    }

    [Fact]
    public void The_second_day_is_noted_once_and_the_third_not_at_all()
    {
        var installed = (int)TimeUtil.GetUTCTimestamp();
        // The numbers are days since the installation, so 1 is the second day. It comes twice but
        // is sent once, and neither 0 nor 2 sends anything.
        foreach (var days in (int[])[0, 1, 1, 2])
        {
            AdjustHelper.Instance.Login(installed - (days * 86400));
            World.Run(1.1);
        }

        Assert.Equal(["AdjustHelper_Login_2"], AdjustHelper.Instance.Sent);
    }

    [Fact]
    public void The_error_log_holds_the_errors_of_this_run_only()
    {
        var file = Path.Combine(World.Folders.Data, ExceptionLogger.LogFileName);
        // The old text must be there before the logger is first used, as its start is what clears
        // the file.
        File.WriteAllText(file, "yesterday\n");
        var logger = ExceptionLogger.Instance;
        Log.Warning("hm");
        Log.Error("ouch \ud83d");
        logger.Object.Destroy();
        World.Run(0.1);
        // The warning is missing, as only errors are written. Half a surrogate pair can't be
        // encoded in UTF-8 and comes out as the replacement character.
        Assert.EndsWith(" - Log Desc: ouch \ufffd -Trace:  - Type: Error", Assert.Single(File.ReadAllLines(file)));
    }
}
