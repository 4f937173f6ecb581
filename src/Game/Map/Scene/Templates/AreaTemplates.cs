/*
 * Builds a popup that is registered by its path and made on demand, and a spinner that callers
 * hang straight onto a cover.
 */
namespace orvel.game;

/// <summary>What the player sees of a room that is not there yet.</summary>
public sealed class AreaTemplates : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/AreaResourcesReadyBox", BuildBox);

    internal static void AddSpinner(SceneObject cover)
    {
        var root = new SceneObject("Spinner", cover) { LocalPosition = new(0, 1, 0) };
        // Starts inactive, so the spinner stays hidden until other code activates it.
        root.SetActive(false);
        root.AddComponent(new CircleCollider { Radius = 0.7f, TakesPointer = true });
        Add("Plate", "button_round_blue", 1.4f, 0);
        root.AddComponent(
            new UIRotateLoading
            {
                loadingView = Add("loadingView", "glyph_retry", 0.9f, 1),
                finishedView = Add("finishedView", "glyph_check", 0.9f, 1),
            });

        // Hangs each part on the spinner's root. Both glyphs have order 1, one above the plate's
        // 0, and share one spot.
        SceneObject Add(string name, string art, float size, int order) =>
            new SceneObject(name, root).AddComponent(
                new SpriteRenderer(HouseStyle.Art(art)) { Size = new(size), Order = HomeTemplates.InFront + order }).Object;
    }

    private static void BuildBox(SceneObject root)
    {
        var panel = MessageTemplates.AddMessage(root, 500, "happy");
        panel.Object.AddText("Text", "", 0, 70, 740, 200, 50).Says("areaReady.text");
        // Made between panel and buttons: it takes the panel as its mainContent, and the buttons
        // are bound to its OnClose and OnOk.
        var box = root.AddComponent(new AreaResourcesReadyBox { mainContent = panel.Object });
        MessageTemplates.AddPair(panel, "common.no", box.OnClose, "common.yes", box.OnOk);
    }
}
