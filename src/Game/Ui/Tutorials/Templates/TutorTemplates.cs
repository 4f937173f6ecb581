/*
 * Registers the tutorial canvas and one small template for each picture that a step can name.
 * Build puts the canvas together from back to front: a pointer catcher, the dark mask, the layer
 * for lifted objects, then arrow, hand, texts and panels. It ends by handing these parts to a
 * tutoBtn, through which TutorLayer moves and shows them. The order in which children are added
 * matters, both for what covers what and for the stencil that cuts holes into the dark.
 */
namespace orvel.game;

/// <summary>The canvas on which tutorials point at things, and the pictures that a step may show.</summary>
public sealed class TutorTemplates : TemplateBook
{
    public const string CanvasPath = "Tutor/TutorCanvas";

    private static readonly (string Name, string Sprite)[] Pictures =
    [
        ("line", "pieces/line_h"), ("square", "pieces/square"), ("cross", "pieces/cross"), ("colour", "pieces/colour"),
        ("spoon", "ui/icon_prop_spoon"), ("shapes", "tutorials/shapes"),
    ];

    /// <summary>What the "img" of a step can be.</summary>
    public static IEnumerable<string> PictureNames => Pictures.Select(picture => picture.Name);

    public override void Register(TemplateSet templates)
    {
        // The sprites below are fetched only when a template is built, not while it is registered.
        // A picture named "line" is found under "Tutorial/line".
        templates.Register(CanvasPath, Build);
        foreach (var (name, sprite) in Pictures)
            templates.Register(
                "Tutorial/" + name, root => root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite))));
    }

    /// <summary>A pointing hand whose fingertip is on the origin of its parent.</summary>
    internal static Image AddHand(SceneObject parent)
    {
        // The offset moves the picture so that its fingertip, not its middle, lies on the parent's
        // origin. It lets the pointer through, or it would take the tap meant for what it points
        // at.
        var hand = parent.AddImage("Picture", AssetStore.Current.Sprite("shell/hand"), 33, -80);
        hand.CatchesPointer = false;
        return hand;
    }

    private static void Build(SceneObject root)
    {
        root.AddComponent(new Canvas { Order = UIOrder.Tutorials });
        root.AddComponent<CanvasScalarAdapter>();
        var collider = AddCatcher(root, "Collider");
        var mask = BuildMask(root);
        // Added after the mask, so that what TutorLayer lifts into it lies above the dark.
        var active = root.AddBox("ActiveLayer");
        active.GetUiRect().Stretch();
        var overBox = AddCatcher(root, "OverBox").Object;

        var arrow = root.AddBox("Arrow");
        arrow.AddBox("Sign").AddImage("Picture", AssetStore.Current.Sprite("tutorials/arrow"), 0, 50).CatchesPointer = false;

        var hand = root.AddBox("Hand");
        hand.AddComponent<CanvasGroup>();
        hand.LocalScale = new(tutoBtn.BACK_SCALE, tutoBtn.BACK_SCALE, 1);
        var finger = hand.AddBox("Finger");
        // Cancels the scale of the hand, so the picture has its natural size while the hand rests
        // at BACK_SCALE. Were that 2, the finger would be at 0.5.
        finger.LocalScale = Vector3.One / hand.LocalScale;
        AddHand(finger);

        var goOn = root.AddCaption("ContinueText", "", 0, 0, 900, 70, 50, "#0b1f2c").Says("tutorial.continue");
        goOn.CatchesPointer = false;
        goOn.Rect.AnchorAt(0.5f, 0.5f).AnchoredPosition = new(0, -215);
        var level = root.AddCaption("DebugCurrentMaxLv", "", 0, 0, 160, 50, 34);
        level.CatchesPointer = false;
        level.Rect.AnchorAt(1, 0).AnchoredPosition = new(-80, 30);

        var centre = root.AddPanel("CenterPanel", 800, 480, 0, 110).Object;
        centre.AddComponent(new CanvasGroup { CatchesPointer = false });
        var picture =
            centre.AddShowcase("Showcase", ShowcaseLook.Blue, 0, 4, 710, 386).AddImage("SourceImge", null, 0, 0, 670, 320);
        picture.KeepsAspect = true;

        var speech = root.AddBox("BottomPanel", 0, 0, 0, 270);
        speech.AddComponent<CanvasGroup>();
        NPCView[] speakers = [AddSpeaker(speech, "Left", 0), AddSpeaker(speech, "Middle", 0.5f), AddSpeaker(speech, "Right", 1)];
        // These start hidden, before tutoBtn is added. The collider, the mask layer and
        // ActiveLayer are not in the list and stay active.
        foreach (var part in (SceneObject[])[overBox, arrow, hand, goOn.Object, level.Object, centre, speech])
        {
            part.SetActive(false);
        }

        root.AddComponent(new tutoBtn
        {
            npcViews = speakers, BottomPanel = speech.AddComponent<TutorPanel>(), CenterPanel = centre.AddComponent<TutorPanel>(),
            SourceImge = picture, Mask = mask, Collider = collider, ActiveLayer = active, OverBox = overBox,
            ContinueText = goOn.Object, DebugCurrentMaxLv = level, Arrow = arrow, Hand = hand,
        });
    }

    /// <summary>
    /// An image with no sprite and no opacity, stretched over its parent: it can't be seen but
    /// still takes the pointer.
    /// </summary>
    private static Image AddCatcher(SceneObject root, string name)
    {
        var catcher = root.AddImage(name, null);
        catcher.Rect.Stretch();
        catcher.Tint = Color.White.WithAlpha(0);
        return catcher;
    }

    /// <summary>
    /// The dark is drawn where the stencil still holds what the board wrote; bright cells and ovals write over that.
    /// </summary>
    private static TutorMaskHelper BuildMask(SceneObject root)
    {
        var layer = root.AddBox("MaskLayer");
        layer.GetUiRect().Stretch();
        // The dark images are made by AddCatcher and would take taps themselves; the group lets
        // them through to what lies behind.
        layer.AddComponent(new CanvasGroup { CatchesPointer = false });
        // The initialisers run in the order written, so both ovals are added before the dark
        // images. Their holes must be in the stencil by the time the dark is tested against it.
        return layer.AddComponent(new TutorMaskHelper
        {
            maskMoves = AddOval(layer, "maskMoves"),
            maskTargets = AddOval(layer, "maskTargets"),
            maskedMain = AddDark(layer, "maskedMain", GridMask.MASK_HOLE_FLAG).Object.AddComponent<ImageFade>(),
            maskedBoard = AddDark(layer, "maskedBoard", GridMask.MASK_FLAG),
        });
    }

    private static Image AddDark(SceneObject layer, string name, int mark)
    {
        var dark = AddCatcher(layer, name);
        dark.Tint = HouseStyle.Shade;
        // Draws only where the stencil equals the mark exactly; a pixel over which something else
        // was written stays bright.
        dark.Stencil = new(StencilUse.Mode.OnlyWhereEqual, mark);
        return dark;
    }

    private static ImageFade AddOval(SceneObject layer, string name)
    {
        var rim = layer.AddImage(name, AssetStore.Current.Sprite("tutorials/oval_rim"));
        var hole = rim.Object.AddImage("Hole", AssetStore.Current.Sprite("tutorials/oval"));
        hole.Rect.Stretch();
        // Writes to the stencil without drawing colour. As a child of the rim, the hole is hidden
        // and shown together with it.
        hole.Stencil = new(StencilUse.Mode.WriteOnly, GridMask.MASK_REDCARPET_MASK);
        rim.Object.SetActive(false);
        return rim.Object.AddComponent<ImageFade>();
    }

    /// <summary>
    /// The falcon beside a board with its words. It fills the width of a tall window, and keeps to a side of a wide one.
    /// </summary>
    private static NPCView AddSpeaker(SceneObject speech, string name, float side)
    {
        var place = speech.AddBox(name, 0, 0, 1080, 270);
        // Pushes the box inwards by half its width from the edge it is anchored to. In a parent
        // 1080 wide all three fall on the same spot; in one 1920 wide their centres lie at 540,
        // 960 and 1380 from the left.
        place.GetUiRect().AnchorAt(side, 0.5f).AnchoredPosition = new((0.5f - side) * 1080, 0);
        var board = place.AddPanel("Board", 920, 230, 55, -20).Object;
        RewardWindowTemplates.AddSkeleton(board, "Falcon", "boxes/bird", "happy", true).Object.LocalPosition = new(-455, -92, 0);
        var text = board.AddText("Text", "", 68, 4, 640, 160, 48).Says("tutorial.swap");
        return new() { npc = place, text = text.GetComponent<UITextLanguage>()! };
    }
}
