/*
 * Builds the scene objects of four popups and connects their controls to the box components.
 * Register files each builder under a path, which has to match the one in the Box attribute of the
 * class that it serves. A builder makes the panel and its controls first, then the component that
 * takes them as required properties, and ties the events last, because the handlers belong to that
 * component.
 */
namespace orvel.game;

/// <summary>The choice between two saved games, and the messages about a missing server and a link without a gift.</summary>
public sealed class ServerTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/UserSyncChooseBox", BuildChoice);
        templates.Register("Popup/UserSyncConfirmBox", BuildConfirmation);
        templates.Register("Popup/NetworkDisconnectivityBox", static root =>
        {
            var (panel, _) = AddBadNews(root, "network.none");
            var box = root.AddComponent(new NetworkDisconnectivityBox { mainContent = panel.Object });
            MessageTemplates.AddSingle(panel, "common.ok", box.OnClose);
        });
        templates.Register("Popup/DeepLinkAwardErrorBox", static root =>
        {
            // The key ends in a dot and names no whole text yet, so here the text component goes
            // to the box as well.
            var (panel, text) = AddBadNews(root, "link.error.");
            var box = root.AddComponent(new DeepLinkAwardErrorBox { mainContent = panel.Object, textLangMsg = text });
            MessageTemplates.AddSingle(panel, "common.ok", box.OnClose);
        });
    }

    private static (Image Panel, UITextLanguage Text) AddBadNews(SceneObject root, string key)
    {
        var panel = MessageTemplates.AddMessage(root, 470, "sad");
        // The lookup counts on Says leaving a UITextLanguage on the text's own object; without
        // one, the caller would be handed null.
        return (panel, panel.Object.AddText("Text", "", 0, 66, 740, 210, 50).Says(key).Object.GetComponent<UITextLanguage>()!);
    }

    private static void BuildChoice(SceneObject root)
    {
        var panel = root.AddBoxPanel(1060, 960, "sync.title", 900);
        panel.Object.AddText("Text", "", 0, 334, 920, 90, 46).Says("sync.which");
        // Centred on -240 and 240 and 440 wide, the cards reach from -460 to -20 and from 20 to
        // 460, which leaves 40 between them.
        var local = AddGame(panel.Object, "local", -240);
        var server = AddGame(panel.Object, "server", 240);
        var box = root.AddComponent(new UserSyncChooseBox
        {
            mainContent = panel.Object,
            localLevelNum = local.Level,
            localGoldNum = local.Gold,
            localStarNum = local.Star,
            serverLevelNum = server.Level,
            serverGoldNum = server.Gold,
            serverStarNum = server.Star,
        });
        local.Keep.Clicked += box.OnLocal;
        server.Keep.Clicked += box.OnServer;
    }

    /// <summary>
    /// The name runs through art, text keys and object names: "local" gives the picture game_local,
    /// the text sync.local, the button localButton and the label localLevelNum. A new name needs
    /// its art and text too.
    /// </summary>
    private static (Label Level, Label Gold, Label Star, Button Keep) AddGame(SceneObject panel, string name, float x)
    {
        var card = panel.AddInset(name, x, 4, 440, 550).Object;
        card.AddShowcase("Niche", ShowcaseLook.Blue, 0, 172, 412, 180).AddImage("Picture", BoxParts.Art("game_" + name), 0, 14);
        card.AddText("Place", "", 0, 40, 400, 64, 46).Says("sync." + name);
        card.AddText("Level", "", -95, -42, 170, 64, 44).Says("sync.level");
        card.AddImage("Coin", HouseStyle.Art("icon_coin"), -95, -126, 80, 80);
        card.AddImage("Star", HouseStyle.Art("icon_star"), -95, -212, 80, 80);
        // The button hangs on the panel, not on the card, so it needs the card's x again. The card
        // ends at 4 - 275 = -271 and the button begins at -364 + 65 = -299, just below it.
        var keep = panel.AddTextButton(name + "Button", ButtonLook.Green, "", x, -364, 400, 130).Says("sync.keep");
        // The heights repeat those of the caption, coin and star above, so a row has to be moved
        // in both places.
        return (Number("LevelNum", -42), Number("GoldNum", -126), Number("StarNum", -212), keep);

        Label Number(string what, float y) => card.AddAmount(name + what, 90, y, 200, 80, 62);
    }

    private static void BuildConfirmation(SceneObject root)
    {
        var panel = root.AddBoxPanel(880, 700);
        var content = panel.Object;
        content.AddText("Level", "", -90, 240, 220, 90, 60).Says("sync.level");
        var level = content.AddAmount("levelNum", 110, 240, 170, 100, 84);
        content.AddText("Text", "", 0, 100, 740, 160, 46).Says("sync.confirm");
        var input = content.AddWritingField("input", -66, 560, 6);
        var cancel = content.AddTextButton("buttonCancel", ButtonLook.Blue, "", -202, -238, 370, 130).Says("common.cancel");
        var ok = content.AddTextButton("okButton", ButtonLook.Green, "", 202, -238, 370, 130).Says("sync.keep");
        // The box gets the button itself, because it switches it on and off as the player types.
        var box = root.AddComponent(
            new UserSyncConfirmBox { mainContent = content, okButton = ok, levelNum = level, input = input });
        input.Changed += box.OnValueChanged;
        cancel.Clicked += box.OnCancel;
        ok.Clicked += box.OnOK;
    }
}
