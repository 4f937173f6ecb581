/*
 * Registers the builders of what surrounds a story scene, and one template for each scene in the
 * script bundle. A builder gets a root, adds boxes, images and texts to it, and gives these parts
 * to the component that controls them. AddSkipButton is no template: its caller passes the overlay
 * to build into. Bars, skip button and voice-over are all placed by BarHeight, so a change to it
 * moves them together.
 */
namespace orvel.game;

/// <summary>The scenes of the content, and what they are shown with: dialogue, bars, skip button and the box for names.</summary>
public sealed class StoryTemplates : TemplateBook
{
    public const string Sparkle = "Effects/Particle/home/sparkle";
    public const string Dust = "Effects/Particle/home/dust";
    public const string CloseupPath = "MapUI/Closeup";
    public const string BarsPath = "MapUI/BlackBar";
    public const string VoiceOverPath = "MapUI/VoiceOver";
    public const string PicturePath = "MapUI/Casino";

    private const float BarHeight = 44;
    private const float StageWidth = 1700;

    public override void Register(TemplateSet templates)
    {
        templates.Register(CloseupPath, BuildCloseup);
        templates.Register(BarsPath, BuildBars);
        templates.Register(VoiceOverPath, BuildVoiceOver);
        templates.Register(PicturePath, BuildPicture);
        templates.Register("Popup/InputNameBox", BuildNameBox);
        foreach (var (path, effect) in ((string, string)[])[(Sparkle, "effects/sparkle"), (Dust, "effects/dust")])
        {
            templates.Register(path,
                root => root.AddComponent(new ParticleSystem { Effect = effect, Order = HomeTemplates.InFront }));
        }

        // The scripts are parsed here, so HomePlan.Current must be ready by now. A mistake in one
        // throws out of Register, and the scenes after it are not registered.
        foreach (var (name, bytes) in AssetStore.Current.ReadBundle(SceneScript.Folder))
        {
            foreach (var scene in new SceneScript(name, bytes, HomePlan.Current).Scenes)
            {
                templates.Register(scene.Path, scene.Build);
            }
        }
    }

    public static void AddSkipButton(SceneObject overlay)
    {
        var root = overlay.AddBox(nameof(SkipButton));
        root.AddComponent(new SquareFit { Needs = new(TopBarTemplate.FullWidth, 1080) });
        var content = root.AddBox("Content").GetUiRect().Stretch().Object;
        // Placed from the upper right corner. Its middle is 44 + 62 = 106 down, so with a height
        // of 92 it begins at 60, 16 below the bar.
        var button =
            content.AddCorner("Corner", 1, 1, -199, -BarHeight - 62)
                .AddTextButton("buttonSkip", ButtonLook.Blue, "", 0, 0, 340, 92).Says("story.skip");
        // SkipButton.Show fetches this effect from its own object and counts on finding it. The
        // button's left edge is 199 + 170 = 369 from the right, so a slide of 390 clears the
        // screen.
        root.SlidesIn(new(390, 0));
        button.Clicked += root.AddComponent(new SkipButton { content = content }).OnClick;
    }

    private static void BuildBars(SceneObject root)
    {
        root.GetUiRect().Stretch();
        root.AddComponent(new BlackBar { _elementEffects = [AddBar(root, 0), AddBar(root, 1)] });
    }

    private static void BuildVoiceOver(SceneObject root)
    {
        // 44 + 110 = 154 above the lower edge, which keeps the words clear of the bar.
        root.GetUiRect().AnchorAt(0.5f, 0).Place(0, BarHeight + 110, 1080, 130);
        var plate = root.AddImage("Plate", HouseStyle.Art("counter"), 0, 0, 1080, 130);
        plate.CatchesPointer = false;
        plate.Tint = Color.White.WithAlpha(0);
        var words = root.AddCaption("Text", "", 0, 4, 960, 110, 64);
        words.CatchesPointer = false;
        plate.Object.AddComponent(new GrowsWithWord { Word = words, Air = 60, Least = 300, Most = 1080 });
    }

    private static void BuildPicture(SceneObject root)
    {
        root.GetUiRect().Stretch();
        // Far larger than the screen and also the click target, so a click beside the picture
        // counts too.
        var shade = root.AddImage("content", null, 0, 0, 8000, 8000);
        shade.Tint = HouseStyle.Shade;
        shade.Object.SetActive(false);
        var arrow = RewardWindowTemplates.AddSkeleton(shade.Object, "More", "story/continue", "", false);
        arrow.Object.SetActive(false);
        root.AddComponent(new Casino { content = shade.Object, clickTarget = shade.Object, Arrow = arrow });
    }

    /// <summary>It reaches a little beyond the screen, since it swings further in before it slides out.</summary>
    private static UIElementEffect AddBar(SceneObject root, float edge)
    {
        const int beyond = 60;
        var holder = root.AddBox("Bar");
        // The holder stands half a bar, 22, inside its edge. At edge 0 the image is moved by -30
        // and is 104 high, so it reaches from -60 to 44: 60 lie outside the screen and 44 show.
        holder.GetUiRect().AnchorAt(0.5f, edge).Place(0, (0.5f - edge) * BarHeight, 0, 0);
        var bar = holder.AddImage("Content", null, 0, (edge - 0.5f) * beyond, 4000, BarHeight + beyond);
        bar.Tint = Color.Hex("#24122e");
        bar.CatchesPointer = false;
        // -52 for edge 0 and 52 for edge 1: outwards, by 8 more than the part that shows.
        return holder.SlidesIn(new(0, (edge - 0.5f) * 2 * (BarHeight + 8)));
    }

    private static void BuildCloseup(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var content = root.AddBox("Content");
        content.GetUiRect().Stretch();
        // An unseen button over the whole screen that passes each click to Closeup. It is made
        // before the stage, so it lies behind the speech.
        var catcher = content.AddButton("ModalOverlay", Sprite.White, 0, 0, 100, 100);
        catcher.Object.GetUiRect().Stretch();
        catcher.Object.GetComponent<Image>()!.Tint = new(0, 0, 0, 0);
        catcher.PressedScale = 1;
        var stage = content.AddBox("Stage");
        stage.AddComponent(new SquareFit { Needs = new(StageWidth, 1080) });
        var closeup =
            root.AddComponent(new Closeup { content = content, sides = [AddSide(stage, "l", -1), AddSide(stage, "r", 1)] });
        catcher.Clicked += closeup.OnClick;
    }

    /// <summary>However wide the window is, it stands at its edge, so that the middle is free for what is spoken of.</summary>
    private static CloseupSide AddSide(SceneObject stage, string letter, float side)
    {
        var root = stage.AddBox("Side_" + letter);
        // Side -1 hangs on the left edge with its origin 850 inwards, side 1 likewise on the
        // right. In a width of 1700 both origins meet in the middle; in 2100 they are at 850 and
        // 1250.
        root.GetUiRect().AnchorAt((side + 1) / 2, 0).Place(-side * StageWidth / 2, 0, 0, 0);
        SceneObject AddHolder(string name)
        {
            var holder = root.AddBox(name, side * 620, 0);
            // The x scale is negative on the right side, which mirrors what stands there.
            holder.LocalScale = new(-side * 0.92f, 0.92f, 1);
            return holder;
        }

        // Made first but handed over second: Holders is [now, before], so index 0 is Now.
        var before = AddHolder("Before");
        var now = AddHolder("Now");
        var bubble = RewardWindowTemplates.AddSkeleton(root.AddBox("Bubble", 0, 290), "dialogSpine", "story/bubble", "", false);
        // Paper, name, text and arrow are all children of the rider, so they move with it as one.
        var rider = bubble.Object.AddBox("Rider");
        rider.AddComponent(new BoneFollower { Skeleton = bubble, Bone = "bubble", FollowsSize = true });
        rider.AddSpeech("Paper", 0, 0, 780, 290, side, 10);
        var name = rider.AddImage("Tag", AssetStore.Current.Sprite("level/tag"), side * 200, 150, 300, 76).Object.AddCaption(
            "nameText", "", 0, 4, 240, 56, 44, "#6d3715");
        name.HasTags = false;
        var text = rider.AddText("dialogText", "", 0, -2, 690, 210, 48);
        var more = RewardWindowTemplates.AddSkeleton(
            rider.AddBox("More", 330, -128), "continueSpine", "story/continue", "", false);
        // Clicks have to get through to the catcher behind, so this must stay after the last thing
        // added to the rider. The true takes in inactive objects as well.
        foreach (var graphic in rider.GetComponentsInChildren<Graphic>(true)) graphic.CatchesPointer = false;
        return root.AddComponent(new CloseupSide
        {
            Letter = letter, Holders = [now, before], dialogSpine = bubble,
            continueSpine = more, nameText = name, dialogText = text,
        });
    }

    private static void BuildNameBox(SceneObject root)
    {
        var panel = root.AddBoxPanel(1020, 520);
        var guest = panel.AddGuest("C1_happy");
        var title = panel.AddTitle("Title", "", 940);
        var content = panel.Object.AddBox("inputContent", 0, -80);
        var input = content.AddWritingField("Name", 40, 700, 12);
        var length = content.AddText("Length", "", 270, -58, 140, 44, 34);
        length.Color = HouseStyle.Ink.WithAlpha(0.6f);
        var close = panel.AddCloseButton();
        var ok = content.AddTextButton("buttonOk", ButtonLook.Green, "", 0, -140, 380, 130).Says("common.ok");
        var box = root.AddComponent(new InputNameBox
        {
            mainContent = panel.Object,
            inputContent = content,
            endHolder = panel.Object.AddBox("End", 0, -10),
            closeButton = close.Object,
            titleText =
                title.Object.AddComponent(new UITextLanguage { text = title, langKey = "inputName.title.", langKeyTail = "P0" }),
            inputField = input,
            guest = guest,
            lengthText = length,
            okButton = ok,
        });
        // The handlers are methods of the box, so they can be joined only once it has been made
        // from its parts.
        close.Clicked += box.OnClose;
        ok.Clicked += box.OnClick;
    }
}
