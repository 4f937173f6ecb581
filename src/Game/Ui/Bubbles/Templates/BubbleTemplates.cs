namespace orvel.game;

/// <summary>Bubbles that hang over things.</summary>
public sealed class BubbleTemplates : TemplateBook
{
    // The corner of the background, seen from the tip of the tail.
    private const float Left = -64;
    private const float Bottom = 44;

    public override void Register(TemplateSet templates) => templates.Register("Bubbles/NoticeBubble", BuildNotice);

    private static void BuildNotice(SceneObject root)
    {
        root.GetUiRect().AnchorAt(0, 0).Place(0, 0, 0, 0);
        var content = root.AddBox("content", 0, 0, 0, 0);
        var background = content.AddImage("BackgroundImage", HouseStyle.Art("bubble"), 0, 0, 300, 120);
        background.CatchesPointer = false;
        background.Rect.Pivot = Vector2.Zero;
        background.Rect.Place(Left, Bottom, 300, 120);
        var tail = content.AddImage("Tail", HouseStyle.Art("bubble_tail"));
        tail.CatchesPointer = false;
        tail.Rect.Pivot = new(0.42f, 0.68f);
        var text = background.Object.AddText("text", "", 0, 2, 260, 60, 40);
        text.Fits = false;
        root.AddComponent(new NoticeBubble
        {
            content = content,
            text = text,
            tail = tail.Rect,
            inOutCurve = root.AddComponent<UIElementEffectCurveTemplateAction>(),
        });
    }
}
