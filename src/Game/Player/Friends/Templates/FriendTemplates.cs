/*
 * Builds the box for lives and the avatar icons in code, and registers them under the names they
 * are created by. BuildBox lays out the panel, has BuildCard fill the list's card, adds the
 * SendMessageBox with its parts and then connects the clicks to it. AddTick serves both the common
 * tick and the one on each card.
 */
namespace orvel.game;

/// <summary>The box in which lives are sent and asked for, and the heads that lists of people show.</summary>
public sealed class FriendTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/SendAndAskLifeBox", BuildBox);
        // Number 0 is included because HeadIcon.AvatarOf falls back to it; with 10 avatars the
        // names would run from Avata0 to Avata10.
        foreach (var name in Enumerable.Range(0, GameConfig.AVATAR_COUNT + 1).Select(number => $"Avata{number}"))
            templates.Register("IconPrefabs/" + name,
                root => root.AddComponent(new Image { Sprite = AssetStore.Current.Sprite("avatars/" + name) }));
    }

    public static HeadIcon AddHeadIcon(SceneObject parent, float x, float y, float size)
    {
        var head = parent.AddBox("headIcon", x, y, size, size);
        var picture = head.AddImage("picture", null, 0, 0, size, size);
        // Picture and avatar cover the same square, so only one may be visible; the avatar is,
        // until the picture has come.
        picture.Object.SetActive(false);
        return head.AddComponent(new HeadIcon { picture = picture, avatar = head.AddImage("avatar", null, 0, 0, size, size) });
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1050, 960);
        var content = panel.Object;
        var inset = content.AddInset("List", 0, 30, 948, 650).Object;
        var empty = inset.AddBox("emptyView");
        empty.AddImage("Snail", MailTemplates.Art("snail"), 0, 70);
        empty.AddText("Text", "", 0, -120, 780, 150, 46).Says("friends.none");
        var (list, _, card) = MailTemplates.AddList(inset, new(308, 230), 3);
        BuildCard(card);
        var all = content.AddButton("selectAll", MailTemplates.Art("tick_box"), -420, -368, 84, 84);
        var word = all.Object.AddText("Text", "", 190, 0, 270, 90, 42).Says("friends.all");
        word.Alignment = Alignment.MiddleLeft;
        // The box shows one title at a time, so both are built with the same measures. It gets the
        // parent of each title's text, which switches the whole title and not just the words. Send
        // and ask share one place for the same reason.
        var box = root.AddComponent(new SendMessageBox
        {
            mainContent = content,
            itemHolder = list,
            emptyView = empty,
            selectAllView = AddTick(all.Object),
            titleSend = panel.AddTitle("titleSend", "", 820).Says("friends.send.title").Object.Parent!,
            titleAsk = panel.AddTitle("titleAsk", "", 820).Says("friends.ask.title").Object.Parent!,
            sendButton = Answer("sendButton", "mail.button.send", 240),
            askButton = Answer("askButton", "friends.ask", 240),
            inviteButton = Answer("inviteButton", "friends.invite", 0),
        });
        all.Clicked += box.OnSelectAllChanged;
        box.sendButton.Clicked += box.OnSend;
        box.askButton.Clicked += box.OnAsk;
        box.inviteButton.Clicked += box.OnInvite;
        panel.AddCloseButton().Clicked += box.OnClose;

        // Usable in the initializer above, because a local function is known in the whole method
        // and the captured content is set by then.
        Button Answer(string name, string key, float x) =>
            content.AddTextButton(name, ButtonLook.Green, "", x, -372, 420, 124).Says(key);
    }

    private static void BuildCard(SceneObject card)
    {
        var head = AddHeadIcon(card, 0, 30, 136);
        var name = card.AddText("fullName", "", 0, -70, 260, 56, 38);
        // The name is a friend's own text, so it is not read for tags.
        name.HasTags = false;
        var tick = AddTick(card.AddImage("Box", MailTemplates.Art("tick_box"), 108, 68, 60, 60).Object);
        var item = card.AddComponent(new SendMessageItem { selectedView = tick, headIcon = head, fullName = name });
        // The button is on the card itself, so a click need not hit the small tick box.
        card.AddComponent<Button>().Clicked += item.OnSelectChanged;
    }

    private static SceneObject AddTick(SceneObject box)
    {
        // The tick scales with its box: at a width of 84 it is 92.4 by 84, shifted by 8.4 and
        // 10.08; at 60 it is 66 by 60, shifted by 6 and 7.2.
        var size = box.GetUiRect().Width;
        return box.AddImage("Tick", AssetStore.Current.Sprite("level/tick"), size * 0.1f, size * 0.12f, size * 1.1f, size).Object;
    }
}
