/*
 * Registers a builder under Path that puts together one card and hands it to NewTaskPopup as
 * firstCard, with a limit of four. The card starts without a picture; NewTaskPopupItem gets the
 * icon and title to work with.
 */
namespace orvel.game;

/// <summary>The cards for new tasks, beside the buttons of the upper right corner.</summary>
public sealed class NewTaskTemplate : TemplateBook
{
    public const string Path = "MapUI/NewTaskPopup";

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    private static void Build(SceneObject root)
    {
        // Hangs from the upper right corner, so its distance to that corner does not depend on the
        // window's size.
        root.GetUiRect().AnchorAt(1, 1).Place(-420, -220, 100, 100);
        root.LocalScale = new(0.76f, 0.76f, 1);
        var item = root.AddBox("item1");
        var panel = item.AddPanel("Content", 660, 232).Object;
        var icon = panel.AddShowcase("Showcase", ShowcaseLook.Blue, -212, 4, 176, 168).AddImage("icon", null, 0, 0, 144, 136);
        icon.KeepsAspect = true;
        var heading = panel.AddText("Heading", "", 88, 52, 390, 60, 48).Says("task.new");
        heading.Color = HouseStyle.Strong;
        heading.Weight = 15;
        var title = panel.AddText("title", "", 88, -26, 390, 100, 44);
        var card = item.AddComponent(new NewTaskPopupItem
        {
            rootObject = panel,
            iconImage = icon,
            title = title.Object.AddComponent(
                new UITextLanguage { text = title, langKey = "task.title.", langKeyTail = "T_EntranceSweep" }),
        });
        // The whole panel is the button, and the card has to exist before its handler can be
        // attached.
        panel.AddComponent<Button>().Clicked += card.OnClick;
        root.AddComponent(new NewTaskPopup { firstCard = card, maxCount = 4 });
    }
}
