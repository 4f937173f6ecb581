namespace orvel.game;

/// <summary>The settings at home.</summary>
public sealed class SettingBoxTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/SettingBox", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(1020, 600, "settings.title", 680);
        var box = panel.Object;
        var switches = box.AddInset("Switches", 0, 50, 900, 240).Object;
        var settings = (SettingBox)root.AddComponent(new SettingBox
        {
            mainContent = box,
            musicToggle = AddSwitch(switches, "musicToggle", "music", -290),
            soundToggle = AddSwitch(switches, "soundToggle", "sound", 0),
        });
        settings.musicToggle.Changed += settings.OnMusic;
        settings.soundToggle.Changed += settings.OnSound;
        switches.AddRoundButton("buttonLanguage", "globe", 290, 32, 140).Clicked += settings.OnLanguage;
        switches.AddText("TextLanguage", "", 290, -74, 270, 60, 42).Says("settings.language");
        box.AddTextButton("buttonUserInfo", ButtonLook.Grey, "ID", 350, -175, 180, 110).Clicked += settings.OnUserInfo;
        box.AddTextButton("buttonSupport", ButtonLook.Blue, "", -110, -175, 660, 120).Says("settings.help").Clicked += SettingBox.OnSupport;
        panel.AddCloseButton().Clicked += settings.OnClose;
    }

    private static Toggle AddSwitch(SceneObject field, string name, string kind, float x)
    {
        field.AddText("Text" + kind, "", x, -74, 270, 60, 42).Says("settings." + kind);
        return field.AddRoundToggle(name, kind, x, 32, 140);
    }
}
