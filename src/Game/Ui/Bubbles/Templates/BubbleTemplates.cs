/*
 * Builds the object trees that BubbleExtension copies when a thing needs a new bubble. Text and
 * thought bubbles share the skeleton that Bubble relies on: a root anchored at the lower left and
 * a child "content" that holds "BackgroundImage", whose pivot of zero makes its position its lower
 * left corner. The component comes last and is handed the parts it moves.
 */
namespace orvel.game;

/// <summary>Bubbles that hang over things.</summary>
public sealed class BubbleTemplates : TemplateBook
{
    // The corner of the background, seen from the tip of the tail.
    private const float Left = -64;
    private const float Bottom = 44;

    public override void Register(TemplateSet templates)
    {
        // The name after "Bubbles/" has to be that of the class, since GetBubbleResoucePath builds
        // the path from it unless another is registered.
        templates.Register("Bubbles/NoticeBubble", static root => BuildTextBubble(root, false));
        templates.Register("Bubbles/SpeechBubble", static root => BuildTextBubble(root, true));
        templates.Register("Bubbles/ImaginationBubble", BuildThought);
    }

    private static void BuildThought(SceneObject root)
    {
        root.GetUiRect().AnchorAt(0, 0).Place(0, 0, 0, 0);
        var content = root.AddBox("content", 0, 0, 0, 0);
        var background = content.AddBox("BackgroundImage");
        background.GetUiRect().Pivot = Vector2.Zero;
        background.GetUiRect().Place(-60, 0, 170, 180);
        var cloud = background.AddImage("Cloud", AssetStore.Current.Sprite("people/thoughts/cloud"), 0, 0, 170, 180).Rect;
        var picture = background.AddImage("ImaginationImage", null, 0, 0, 84, 84);
        picture.KeepsAspect = true;
        root.AddComponent(new ImaginationBubble { content = content, ImageView = picture, Cloud = cloud });
    }

    private static void BuildTextBubble(SceneObject root, bool isSpeech)
    {
        root.GetUiRect().AnchorAt(0, 0).Place(0, 0, 0, 0);
        var content = root.AddBox("content", 0, 0, 0, 0);
        var background = content.AddImage("BackgroundImage", HouseStyle.Art("bubble"), 0, 0, 300, 120);
        background.CatchesPointer = false;
        background.Rect.Pivot = Vector2.Zero;
        background.Rect.Place(Left, Bottom, 300, 120);
        // A sibling of the background, not its child: SpeechBubbleArrow adds the background's own
        // position to the tail's.
        var tail = content.AddImage("Tail", HouseStyle.Art("bubble_tail"));
        tail.CatchesPointer = false;
        tail.Rect.Pivot = new(0.42f, 0.68f);
        // With -Left as the margin the tail can stand right at the target: a bubble at rest, 300
        // wide and without offset, has its middle at -64 + 150 = 86, so the direction is -86 and x
        // is -86 + 150 = 64, which cancels Left.
        var arrow =
            tail.Object.AddComponent(new SpeechBubbleArrow { _backgroundImage = background.Rect, _offset = new(-Left, 0) });
        var text = background.Object.AddText("text", "", 0, 2, 260, 60, 40);
        text.Fits = false;
        var curve = root.AddComponent<UIElementEffectCurveTemplateAction>();
        root.AddComponent(isSpeech
            ? new SpeechBubble { content = content, text = text, Arrow = arrow, inOutCurve = curve }
            : new NoticeBubble { content = content, text = text, Arrow = arrow, inOutCurve = curve });
    }
}
