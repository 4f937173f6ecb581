/*
 * Builds the tab in code: the box with the visit button, the list of friends with its empty view,
 * and the visitor counter. Build makes the widgets first, because MapUISocial takes them in its
 * initializer, and only then connects clicks and tutorial events to that component. BuildRow does
 * the same on a smaller scale for the list's row and its MapUISocialItem.
 */
namespace orvel.game;

/// <summary>The neighbours' tab of the info box.</summary>
internal static class NeighbourTemplate
{
    public static MapUIBase Build(SceneObject root)
    {
        var content = root.AddFit(1480, "Content");
        var panel = content.AddPanel("Panel", 1420, 730, 0, 30);
        panel.Upright(880, 1280, 460);
        panel.AddTitle("Title", "", 720).Says("neighbours.title");
        var trip = panel.Object.AddBox("Trip", -400, -30);
        trip.Upright(0, 240);
        var visit = trip.AddBox("visitNeighbour", 0, 0, 520, 560);
        visit.AddImage("Picture", MailTemplates.Art("neighbour"), 0, 124, 462, 293);
        var hint = visit.AddText("Text", "", 0, -92, 520, 136, 36).Says("neighbours.hint");
        var go = visit.AddTextButton("visitNeighbourButton", ButtonLook.Green, "", 0, -222, 420, 120).Says("neighbours.visit");

        var inset = panel.Object.AddInset("Friends", 270, 14, 760, 470).Object;
        inset.Upright(0, -282, 760, 440);
        var empty = inset.AddBox("emptyView");
        var tree = empty.AddImage("Tree", AssetStore.Current.Sprite("tasks/Bedroom/CleanWishtree"), 0, 76, 490, 490);
        tree.KeepsAspect = true;
        tree.CatchesPointer = false;
        empty.AddText("Text", "", 0, -162, 680, 100, 42).Says("neighbours.tree");
        // AddList yields three things: the holder and the scroll go on to MapUISocial, while the
        // row is furnished once by BuildRow.
        var (list, scroll, row) = MailTemplates.AddList(inset, new(736, 136));
        BuildRow(row);

        var visitors = panel.Object.AddBox("visitorGroup", 270, -270);
        visitors.Upright(0, -550);
        visitors.AddText("Text", "", -120, 0, 420, 70, 42).Says("neighbours.visitors").Alignment = Alignment.MiddleRight;
        // The chain ends with AddCaption, so total is the caption on the counter and not the
        // picture beneath it. The same goes for visitorNew and its badge below.
        var total = visitors.AddImage("Field", HouseStyle.Art("counter"), 220, 0, 220, 74).Object.AddCaption(
            "visitorTotal", "", 0, 2, 170, 62, 46);
        // The hint's UITextLanguage is fetched from the label made above, so that label must
        // already have one, which is why its text is set through Says first.
        var social = root.AddComponent(new MapUISocial
        {
            content = root.AddComponent(new SlidingCard { content = content, OffScreen = 1920 }),
            fade = root.AddComponent<CanvasGroupFade>(),
            itemHolder = list,
            scrollRect = scroll,
            emptyView = empty,
            hint = hint.Object.GetComponent<UITextLanguage>()!,
            visitorGroup = visitors.AddComponent<CanvasGroupFade>(),
            visitorTotal = total,
            visitorNew =
                visitors.AddImage("Badge", MailTemplates.Art("tip"), 330, 22, 70, 70).Object.AddCaption(
                    "visitorNew", "", 0, 2, 48, 48, 38),
        });
        go.Clicked += social.OnVisitClick;
        // Sits on the visit box, the parent of picture, hint and button, and passes the tutorial's
        // begin and end to social.
        var taught = visit.AddComponent<TutorialedObj>();
        taught.onBegin += social.VisitNeighbourTutoBegin;
        taught.onEnd += social.TutoEnd;
        return social;
    }

    private static void BuildRow(SceneObject row)
    {
        var name = row.AddText("fullName", "", -70, 22, 300, 56, 40);
        name.Alignment = Alignment.MiddleLeft;
        // The name is a person's own and not one of the game's texts, so tags are off for it.
        name.HasTags = false;
        row.AddImage("Star", HouseStyle.Art("icon_star"), -198, -28, 46, 46);
        var level = row.AddText("levelText", "", -90, -28, 160, 46, 34);
        level.Alignment = Alignment.MiddleLeft;
        // The tick and the gift button share the spot at 136, so they overlap if both are showing;
        // the item gets hold of both.
        var sent = row.AddImage("sendedObj", HouseStyle.Art("icon_done"), 136, 0, 76, 76);
        var send = row.AddButton("sendGiftButton", MailTemplates.Art("life"), 136, 0, 96, 96);
        var visit = row.AddRoundButton("visitButton", "home", 240, 0, 92, "button_round_blue");
        // Widths and places of the three buttons belong together: 96 at 136 ends at 184, 92 at 240
        // runs from 194 to 286, and 56 at 324 begins at 296, which leaves gaps of 10.
        var delete = row.AddButton("deleteButton", HouseStyle.Art("button_close"), 324, 0, 56, 56);
        var item = row.AddComponent(new MapUISocialItem
        {
            headIcon = FriendTemplates.AddHeadIcon(row, -292, 2, 106),
            fullName = name,
            levelText = level,
            sendGiftButton = send,
            sendedObj = sent.Object,
            deleteButton = delete.Object,
        });
        send.Clicked += item.OnSendGift;
        visit.Clicked += item.OnVisit;
        delete.Clicked += item.OnDelete;
    }
}
