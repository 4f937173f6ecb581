/*
 * Tests the mail box from the server's list to the letter on screen. Receive asks for the list and
 * then has the ScriptedServer answer it, after which MailManager merges the mail. Claims pay into
 * the user, whose cash starts at 500, and some leave a request waiting on the server. Other tests
 * open the box through the driver and check its tabs, tutorial steps, photos, the bubble and the
 * local letters from the config. Creating a UserModel from saved text stands for a restart.
 */
using Game.Tests.Map;
using Game.Tests.Startup;

namespace Game.Tests.Player;

public sealed class MailTests : IDisposable
{
    private readonly HomeGame _game = new("T_EntranceGreetVisitor");
    private readonly ScriptedServer _server = new();

    public MailTests()
    {
        // Requests now go to the scripted server, which replies only when a test calls Answer.
        _game.World.SetSingle<IGameServer>(_server);
        User.CashBase = 500;
    }

    private static MailManager Mail => MailManager.current;

    private static UserModel User => HomeGame.User;

    private static string Ids => string.Join(' ', Mail.MailDatas.Select(mail => mail.ID));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_whole_list_replaces_the_servers_mail_and_only_local_letters_are_saved()
    {
        Mail.AddLocalMail("Localmail_Fen");
        Receive(false, Note("a", 2, 5), Note("b", 2, 9), Note("c", 2, 5),
            """{"id":"bad","type":[]}""", Note("local", -1, 1), "7");
        // Newest first, and mails with the same time keep the order they were sent in: b at 9,
        // then a and c at 5.
        Assert.Equal(("Localmail_Fen b a c", 9), (Ids, Mail.lastServerMailTime));
        // The entry without a proper type, the one with type -1 and the bare number are each
        // reported and skipped, without harm to the rest.
        Assert.Equal(3, _game.Complaints.Count);

        Mail.Accept("a");
        var saved = User.SerializeToJson(UserDataSerializeType.Local).ToString();
        Receive(true, Note("a", 2, 5), Note("d", 1, 6));
        // Asked for the whole list, the box drops b and c because the answer lacks them, but keeps
        // the local letter.
        Assert.Equal("Localmail_Fen d a", Ids);

        UserModel.Create(true, CustomJSON.Deserialize(saved, false));
        Assert.Equal("Localmail_Fen", Ids);
        Receive(true, Note("a", 2, 5), Note("b", 2, 9));
        // Mail a was accepted before the save. The server's mail is not saved, but the fact that a
        // was read is, so it comes back as not new.
        Assert.Equal([true, true, false], Mail.MailDatas.Select(mail => mail.isNew));
    }

    [Fact]
    public void A_gift_that_the_server_sends_again_is_not_paid_again()
    {
        const string Gift = """{"id":"gift","type":0,"attachment":"Diamond-0-100"}""";
        Receive(true, Gift);
        Mail.Claim(Mail.GetMailData("gift")!);
        Receive(true, Gift);
        // The 100 coins are paid once, 500 + 100, and the repeated letter does not even appear.
        Assert.Equal((600, 0), (User.Cash, Mail.MailCount));

        // Claimed gifts must be remembered in the saved document too, or a restart would bring the
        // letter back.
        UserModel.Create(true, CustomJSON.Deserialize(User.SerializeToJson(UserDataSerializeType.Local).ToString(), false));
        Receive(false, Gift);
        Assert.Equal(0, Mail.MailCount);

        // A later one may have the same id.
        Receive(false, Note("gift", 2, 9));
        Assert.Equal(1, Mail.MailCount);
    }

    [Fact]
    public void A_servers_letter_that_comes_anew_while_it_is_open_still_pays()
    {
        const string Gift = """{"id":"gift","type":0,"attachment":"Diamond-0-100"}""";
        Receive(true, Gift);
        // The test holds on to this object, as an open letter would, while the list around it is
        // cleared and sent again.
        var open = Mail.GetMailData("gift")!;
        Mail.ClearServerMails();
        Mail.Claim(open);
        Receive(true, Gift);
        Mail.Claim(open);
        _game.Driver.Wait(0.1);
        // Two claims of the same gift come to one payment of 100, and the server is still told of
        // it.
        Assert.Equal((600, 0, "acceptMail"), (User.Cash, Mail.MailCount, _server.Waiting));
    }

    [Fact]
    public void Accept_all_takes_every_wish_and_the_newest_lives_that_fit()
    {
        // Three lives are left, so only two of the thirty on offer fit.
        User.EnergyStatus.ReduceEnergy(2);
        Receive(false,
            [.. Enumerable.Range(1, 30).Select(i => Note($"life{i}", 2, i)), Note("wish", 3, 0), Note("friend", 1, 99)]);
        MailManager.ShowMailBoxUI();
        _game.Driver.Wait(1);
        // The box holds 32 mails but the grid has rows only for those in view.
        Assert.InRange(MailBoxUI.current!.T_Grid.Shown.Count, 4, 7);
        Assert.True(_game.Driver.IsThere("tabGift/Tip"));

        _game.Driver.Tap("AcceptAllButton");
        Assert.True(_game.Driver.Until("Alert_Close/Content/CloseButton"));
        // Two lives and the wish go, 32 - 3 = 29. The other 28 lives and the friend request stay.
        Assert.Equal((5, 29), (User.EnergyStatus.Energy, Mail.MailCount));
        Assert.Equal("""["life30","life29","wish"]""", _server.Answer().Get("mailIdList")!.ToString());
    }

    [Fact]
    public void A_tab_marks_its_mail_read_and_lists_no_other_that_arrives()
    {
        User.EnergyStatus.ReduceEnergy(1);
        Receive(false, Note("life", 2, 1), Note("friend", 1, 2));
        MailManager.ShowMailBoxUI();
        _game.Driver.Wait(1);
        Assert.True(_game.Driver.IsThere("AcceptAllButton"));
        _game.Driver.Tap("tabFriendRequest");
        Assert.False(_game.Driver.IsThere("AcceptAllButton"));
        Mail.AddLocalMail("Localmail_Fen");
        _game.Driver.Wait(0.1);
        Assert.Equal(["friend"], MailBoxUI.current!.T_Grid.Shown.Values.Select(row => row.Name));
        // The order is the local letter, friend, life. Only friend was on the opened tab, so it
        // alone is read, and the letter that came meanwhile stays new.
        Assert.Equal([true, false, true], Mail.MailDatas.Select(mail => mail.isNew));
        _game.Driver.Tap("BtnRefuse");
        _game.Driver.Wait(0.1);
        Assert.Equal(("Localmail_Fen life", "refuseMail"), (Ids, _server.Waiting));
    }

    [Fact]
    public void Who_finished_a_task_before_its_letter_was_written_still_gets_the_style_in_it_once()
    {
        User.GetTaskInfo("T_IMLighthouseLightLamp").SetStatus(orvel.game.TaskStatus.Finish, false);
        string Arrive()
        {
            Mail.SendMissedStyles();
            return Ids;
        }

        // The second call finds the letter already in the box and adds no other.
        Assert.Equal(("Localmail_Lamp", "Localmail_Lamp"), (Arrive(), Arrive()));
        Mail.Claim(Mail.GetMailData("Localmail_Lamp")!);
        // The skin is owned by now, and the letter must not come again after it was claimed.
        Assert.Equal("", Arrive());
        Assert.True(User.GetSkinStatus("EntranceFireplace").IsOwnSkin(4));
    }

    [Fact]
    public void Of_an_events_letters_the_one_that_is_clicked_opens_and_goes()
    {
        for (var run = 0; run < 2; run++)
        {
            // Both letters come from the same config id, so the id cannot tell them apart. The
            // text key checked at the end shows which one is left.
            Mail.AddLocalMail("Localmail_Balloon");
            _game.World.Clock.UtcNow = _game.World.Clock.UtcNow.AddDays(28);
        }

        MailManager.ShowMailBoxUI();
        _game.Driver.Wait(1);
        MailBoxUI.current!.T_Grid.Shown[0].GetComponent<MailItemInfo>()!.Accept();
        _game.Driver.Wait(1);
        _game.Driver.Tap("buttonClaim");
        Assert.Equal(["mail.balloon"], Mail.MailDatas.Select(mail => mail.contentLangKey));
    }

    [Fact]
    public void A_tutorial_holds_the_list_at_a_mail_until_that_has_gone()
    {
        // With the lowest time, wish1 is at the far end of the list, outside the rows first shown.
        Receive(false, [.. Enumerable.Range(1, 20).Select(i => Note($"wish{i}", 3, i))]);
        MailManager.ShowMailBoxUI();
        _game.Driver.Wait(1);
        new ProjectSetMailBoxActiveItemEvent { id = "wish1" }.Execute();
        _game.Driver.Wait(0.1);
        Assert.False(MailBoxUI.current!.scrollRect.IsVertical);
        _game.Driver.Tap("wish1/BtnAccept");
        Assert.Equal((true, false), (MailBoxUI.current.scrollRect.IsVertical, Mail.HasMail("wish1")));
    }

    /// <summary>
    /// A single bar ends the title and a double bar parts paragraphs, which come back joined by one
    /// bar. In the second case "||a" follows the title, giving an empty paragraph and then a.
    /// Without a bar there is no title, and &lt;P0&gt; becomes the player's name.
    /// </summary>
    [Theory]
    [InlineData("T|a||b\\n||c", "T", "a|b|c")]
    [InlineData("T|||a", "T", "|a")]
    [InlineData("only <P0>", "", "only Robin")]
    public void A_servers_letter_has_a_title_and_paragraphs(string text, string title, string content)
    {
        var mail = MailData.CreateMailFromServer(CustomJSON.Deserialize($$"""{"newContent":"{{text}}"}""", false)!);
        Assert.Equal((title, content), (mail.title, mail.content));
    }

    [Fact]
    public void A_letter_with_a_bad_gift_and_bad_photos_opens_and_gives_nothing()
    {
        Receive(false,
            """{"id":"x","attachment":"Diamond-0--5","newContent":"a||b","urlList":["httpx://nowhere","../ui/icon_star"]}""");
        Mail.Accept("x");
        _game.Driver.Wait(1);
        Assert.Equal("a\nb", MailLetterPaper.current!.Text_Content.Text);
        Assert.False(_game.Driver.IsThere("photo0") || _game.Driver.IsThere("photo1"));
        _game.Driver.Tap("buttonClaim");
        // The negative amount takes nothing from the 500, and the letter still goes when it is
        // claimed.
        Assert.Equal((500, ""), (User.Cash, Ids));
    }

    [Fact]
    public void A_photo_from_the_web_fills_its_frame_and_one_that_is_not_there_holds_up_no_other()
    {
        using var web = new FileServer([1, 2, 3], "missing");
        // The served bytes are not a picture, so decoding is replaced by a reader that takes
        // anything.
        _game.World.SetSingle<IPictureReader>(new AnyPicture());
        // The second address has spaces around it, which must not stop it from loading.
        Receive(false, $$"""{"id":"x","urlList":["{{web.Url}}lost"," {{web.Url}}found "]}""");
        Mail.Accept("x");

        // The download runs in real time, so waiting in game time alone would not be enough.
        RealTime.Until(_game.World, () => _game.Driver.IsThere("photo1"));
        Assert.False(_game.Driver.IsThere("photo0"));
    }

    [Fact]
    public void A_tutorial_can_bring_the_button_pay_coins_and_close_the_box()
    {
        Take(new ProjectBrumeUIMailBoxEntryAnimEvent { show = true });
        _game.Driver.Tap("buttonMail");
        Take(new ProjectUserModelAddCashEvent { num = 7, source = TrackGotSource.Guide });
        Assert.Equal((true, 507), (MailManager.MailBoxIsShow, User.Cash));

        Take(new ProjectCloseMailBoxEvent());
        Take(new ProjectBrumeUIMailBoxEntryAnimEvent { show = false });
        Assert.False(MailManager.MailBoxIsShow || _game.Driver.IsThere("buttonMail"));

        void Take(ProjectBaseEvent step)
        {
            new SceneObject("Step").AddComponent(step);
            step.Execute();
            _game.Driver.Wait(2);
        }
    }

    [Fact]
    public void The_letter_of_a_new_version_comes_once()
    {
        Assert.Equal("", Ids);
        // The version is set back to 0.9 in both rounds, but only the first brings the letter.
        foreach (var isDue in (bool[])[true, false])
        {
            Mail.GameVersion = "0.9";
            OrderActionManager.RegisterAction(new OrderActionVersonUpdateMailBox());
            Assert.Equal(isDue, _game.Driver.Until("buttonClaim", 2));
            // Claims only if there is a letter. In the second round the list is empty and no paper
            // is open.
            Mail.MailDatas.Take(1).ToList().ForEach(_ => MailLetterPaper.current!.OnClaim());
            _game.Driver.Wait(3);
        }

        Assert.Equal(TableCoins.Sum("500+localMails/1.0.0/Attachment"), User.Cash);
    }

    [Fact]
    public void The_bubble_over_the_letter_box_goes_for_the_day_once_the_box_was_opened()
    {
        const string Bubble = "MapMailBoxTips/Content";
        Assert.False(_game.Driver.IsThere(Bubble));
        Mail.AddLocalMail("Localmail_Fen");
        Assert.True(_game.Driver.IsThere(Bubble));
        MailManager.ShowMailBoxUI();
        _game.Driver.Wait(1);
        MailManager.HideMailBoxUI();
        _game.Driver.Wait(6);
        Assert.False(_game.Driver.IsThere(Bubble));
        // The box was opened today, so the bubble waits for the next day although the letter is
        // still there.
        _game.World.Clock.UtcNow += TimeSpan.FromDays(1);
        Assert.True(_game.Driver.Until(() => _game.Driver.IsThere(Bubble), 6));
    }

    [Fact]
    public void Every_letter_has_its_three_parts_in_every_language_its_photos_and_a_gift()
    {
        Assert.True(LocalMailsConfig.Instance.MailsData.ContainsKey(CommonConfig.GameVersion!));
        // A name with a bar in it must not add a piece when it is put into a letter.
        User.SetObjectName("P0", "a|b");
        string[] ids = [.. LocalMailsConfig.Instance.MailsData.Keys];

        // Some have other words when they come again.
        for (var times = 0; times < 3; times++)
        {
            foreach (var language in LangConfig.ActiveLang)
            {
                LangConfig.Current.CurLangCode = language;
                Assert.All(ids.Select(id => MailData.CreateMailFromConfig(id)!), mail =>
                {
                    Assert.Equal(3, mail.Pieces.Length);
                    // A key without a translation would show up as itself, beginning with "mail.".
                    Assert.DoesNotContain("mail.", mail.title, StringComparison.Ordinal);
                    Assert.All(mail.urlList, photo => Assert.NotNull(AssetUtility.FindSprite("LocalMailPhotos/" + photo)));
                    Assert.NotNull(mail.systemAwardItem);
                });
            }

            // Counts each letter as seen, so that the next round gets the words for its next
            // coming.
            Array.ForEach(ids, User.CountSeen);
        }
    }

    private static string Note(string id, int type, int time) => $$"""{"id":"{{id}}","type":{{type}},"sendTime":{{time}}}""";

    private void Receive(bool all, params string[] mails)
    {
        // The request has to be out before the answer, since Answer replies to the one that is
        // waiting.
        Mail.RequestMailList(all);
        _server.Answer($"\"mailList\":[{string.Join(',', mails)}]");
    }

    private sealed class AnyPicture : IPictureReader
    {
        public Texture? Read(string name, byte[] file) => Sprite.White.Texture;
    }
}
