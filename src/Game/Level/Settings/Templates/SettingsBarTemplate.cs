/*
 * Registers a builder that lays a shade over the whole level and puts four controls on one spot in
 * the upper right corner. The controls exist before the SettingsBar that takes them, and the
 * events are tied last, since the handlers are methods of that bar.
 */
namespace orvel.game;

/// <summary>The folding menu in the upper right corner of a level.</summary>
public sealed class SettingsBarTemplate : TemplateBook
{
    public const string Path = "Level/SettingsBar";

    /// <summary>
    /// Equal to the step by which SettingsBar unfolds, so the buttons end up edge to edge at -104,
    /// -208 and -312.
    /// </summary>
    private const float Size = 104;

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        // A button and not a mere picture, because a click beside the menu has to fold it.
        var shade = root.AddButton("bg", Sprite.White, 0, 0, 100, 100);
        shade.Object.GetUiRect().Stretch(-200, -200, -200, -200);
        shade.Object.GetComponent<Image>()!.Tint = HouseStyle.Shade;
        var corner = root.AddBox("Corner");
        corner.GetUiRect().AnchorAt(1, 1).Place(-116, -76, Size, Size);
        // The switch is added last, so it is drawn over the three buttons resting on the same
        // spot.
        var bar = root.AddComponent(new SettingsBar
        {
            bg = shade.Object,
            canvas = root.AddComponent(new Canvas { Order = UIOrder.Tutorials + 1 }),
            btExit = corner.AddRoundButton("btExit", "home", 0, 0, Size),
            btSounds = corner.AddRoundToggle("btSounds", "sound", 0, 0, Size),
            btBGM = corner.AddRoundToggle("btBGM", "music", 0, 0, Size),
            btSetting = corner.AddRoundToggle("btSetting", "gear", 0, 0, Size, strikesOut: false),
        });
        bar.btSetting.TakesDoubleClickForOne = true;
        shade.Clicked += bar.OnTouchOverlay;
        bar.btExit.Clicked += bar.OnBtExitClick;
        bar.btSounds.Changed += bar.OnSound;
        bar.btBGM.Changed += bar.OnMusic;
        bar.btSetting.Changed += bar.OnBtSettingClick;
    }
}
