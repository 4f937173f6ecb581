/*
 * Builds the settings box from code: a panel with a field of switches, a field of portraits and a
 * row of buttons. Build makes the visible parts first, hands them to a new SettingBox, and
 * connects the clicks last, since many handlers are methods of that instance. The small builders
 * share one pattern: a round button inside a named place, with its caption beside it in the same
 * place or field.
 */
namespace orvel.game;

/// <summary>The settings at home.</summary>
public sealed class SettingBoxTemplate : TemplateBook
{
    /// <summary>
    /// Distance between the centres of neighbouring portraits. Four of them at -1.5, -0.5, 0.5 and
    /// 1.5 columns stand at -333, -111, 111 and 333, evenly about the middle.
    /// </summary>
    private const float Column = 222;

    /// <summary>
    /// The path must equal the one in SettingBox's BoxAttribute, by which the manager asks for the
    /// template.
    /// </summary>
    public override void Register(TemplateSet templates) => templates.Register("Popup/SettingBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1020, 880, "settings.title", 680);
        var box = panel.Object;
        var switches = box.AddInset("Switches", 0, 206, 900, 240).Object;
        var names = box.AddInset("Names", 0, -62, 900, 260).Object;
        var row = box.AddRow("Row", 0, -298, 920, 140, 18);
        var support = row.AddTextButton("buttonSupport", ButtonLook.Blue, "", 0, 0, 340, 124).Says("settings.help");
        var rate = AddNamedButton(row, "buttonRate", HouseStyle.Art("icon_heart"), "rating.note.title");
        var achievements = AddNamedButton(row, "achievementButton", BoxParts.Art("cup"), "settings.trophies");
        var userInfo = row.AddTextButton("buttonUserInfo", ButtonLook.Pale, "ID", 0, 0, 150, 110);
        // Gets no picture, so its icon is switched off and the head icon added below takes the
        // place.
        var avatar = AddPortrait(names, "buttonAvatar", null, -1.5f * Column);
        names.AddText("TextAvatar", "", -1.5f * Column, -88, Column - 16, 56, 40).Says("settings.avatar");
        // The parts are required members, so they must exist before this line. As
        // achievementButton it gets the parent of the button, the place that also holds the
        // caption; hiding the button alone would leave the caption standing.
        var settings = root.AddComponent(new SettingBox
        {
            mainContent = box,
            musicToggle = AddSwitch(switches, "musicToggle", "music", -290),
            soundToggle = AddSwitch(switches, "soundToggle", "sound", 0),
            avatar = FriendTemplates.AddHeadIcon(avatar.Object, 0, 4, 128),
            nameItems = [
                AddName(names, "P0", -0.5f * Column), AddName(names, "C4", 0.5f * Column), AddName(names, "C9", 1.5f * Column)],
            achievementButton = achievements.Object.Parent!,
            userInfoButton = userInfo.Object,
            newSupportCautionAnim =
                RewardWindowTemplates.AddSkeleton(
                    support.Object.AddBox("News", 146, 46), "newSupportCautionAnim", "story/caution", "still", true),
        });
        // The box sets these toggles from the model on each showing, while these handlers write to
        // the model.
        settings.musicToggle.Changed += settings.OnMusic;
        settings.soundToggle.Changed += settings.OnSound;
        switches.AddRoundButton("buttonLanguage", "globe", 290, 32, 140).Clicked += settings.OnLanguage;
        switches.AddText("TextLanguage", "", 290, -74, 270, 60, 42).Says("settings.language");
        userInfo.Clicked += settings.OnUserInfo;
        support.Clicked += SettingBox.OnSupport;
        avatar.Clicked += SettingBox.OnAvatar;
        rate.Clicked += SettingBox.OnRate;
        achievements.Clicked += SettingBox.OnAchievement;
        panel.AddCloseButton().Clicked += settings.OnClose;
    }

    /// <summary>
    /// The kind does three jobs: "music" names the caption object "Textmusic", picks the text
    /// "settings.music" and is passed on to the toggle.
    /// </summary>
    private static Toggle AddSwitch(SceneObject field, string name, string kind, float x)
    {
        field.AddText("Text" + kind, "", x, -74, 270, 60, 42).Says("settings." + kind);
        return field.AddRoundToggle(name, kind, x, 32, 140);
    }

    /// <summary>A round button with a picture in place of a sign, or with room for one.</summary>
    private static Button AddPictureButton(SceneObject parent, string name, Sprite? picture, float size, string ground)
    {
        var button = parent.AddRoundButton(name, "plus", 0, 0, size, ground);
        // Relies on AddRoundButton making a child called "Icon"; under another name this would
        // fail on null.
        var icon = button.Object.Find("Icon")!.GetComponent<Image>()!;
        icon.Sprite = picture;
        // Without a picture the image is turned off, though the object stays and can still be
        // found and resized.
        icon.Enabled = picture != null;
        return button;
    }

    private static Button AddNamedButton(SceneObject row, string name, Sprite picture, string text)
    {
        // Button and caption share this place, so they can be shown or hidden together through the
        // button's parent.
        var place = row.AddBox(name + "Place", 0, 0, 250, 140);
        place.AddText("Text", "", 0, -60, 232, 46, 36).Says(text);
        var button = AddPictureButton(place, name, picture, 110, "button_round");
        // Lifts the button from the middle, clear of the caption at -60.
        button.Object.GetUiRect().AnchoredPosition = new(0, 20);
        return button;
    }

    private static Button AddPortrait(SceneObject field, string name, Sprite? picture, float x)
    {
        var button = AddPictureButton(field.AddBox(name + "Place", x, 32), name, picture, 160, "button_round_blue");
        // Smaller than the button's 160, so that a rim of the blue ground shows around the
        // picture.
        button.Object.Find("Icon")!.GetUiRect().Size = new(128);
        return button;
    }

    private static NameItem AddName(SceneObject field, string key, float x)
    {
        // Both views lie on the same spot, and NameItem.UpdateView shows one and hides the other.
        // The locked view has no button, so a name can't be changed before it is unlocked.
        var slot = field.AddBox("Name" + key, x, 0);
        var open = slot.AddBox("unlockView");
        var shut = slot.AddBox("lockView");
        // P0 has a name tag for a picture; other keys lead to a head, as "C4" to
        // "portraits/heads/C4".
        var picture = key == "P0" ? BoxParts.Art("name_tag") : AssetStore.Current.Sprite("portraits/heads/" + key);
        var button = AddPortrait(open, "buttonName" + key, picture, 0);
        var text = open.AddText("Text", "", 0, -88, Column - 16, 56, 40);
        // The player can change this name, so it is shown without tags and kept on one line.
        text.HasTags = false;
        text.Wraps = false;
        shut.AddImage("Plate", HouseStyle.Art("button_round"), 0, 32, 160, 160).Grey = 1;
        shut.AddImage("Lock", HouseStyle.Art("icon_lock"), 0, 38, 96, 96);
        shut.AddText("Text", "?", 0, -88, Column - 16, 56, 40);
        var item = slot.AddComponent(new NameItem { name = key, lockView = shut, unlockView = open, text = text });
        // Connected after the item is made, because the handler passes on that item's own key.
        button.Clicked += item.OnChangeName;
        return item;
    }
}
