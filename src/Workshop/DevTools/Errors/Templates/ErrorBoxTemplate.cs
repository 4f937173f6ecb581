/*
 * Registers a builder that assembles the error window in code: a canvas over the screen, a panel,
 * a masked scroll view with one label, and a close button that calls Hide on the ErrorBox.
 */
namespace orvel.game;

/// <summary>The developers' window for errors. It needs nothing that could be broken itself.</summary>
public sealed class ErrorBoxTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register(ErrorBox.TemplatePath, Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent(new Canvas { IsOverScreen = true, Order = UIOrder.Notices });
        var panel = root.AddPanel("Panel", 1500, 900);
        var inset = panel.Object.AddInset("scrollText", 0, 0, 1360, 760);
        var view = inset.Object.AddBox("Viewport");
        view.GetUiRect().Stretch(24, 20, 24, 20);
        view.AddComponent<Mask>();
        var text = view.AddLabel("textError", "", 0, 0, 1300, 720, 30);
        text.Alignment = Alignment.UpperLeft;
        text.HasTags = false;
        // Pivot and anchor are both at the top, so when ErrorBox.Show sets the height to that of
        // the text, the label grows downwards and its first line stays put.
        text.Rect.Pivot = new(0.5f, 1);
        text.Rect.AnchorAt(0.5f, 1).Place(0, 0, 1300, 720);
        var box = root.AddComponent(new ErrorBox
        {
            scrollText = inset.Object.AddComponent(new ScrollView { Content = text.Rect }),
            textError = text,
        });
        panel.AddCloseButton().Clicked += box.Hide;
    }
}
