/*
 * Builds the title picture for two users: the template "Window_MainMenu", made by Build, and the
 * launcher, which TitleScene makes through BuildLauncher. Both take garden, sweets and logo from
 * AddScenery, then add their own play button, a loading bar and a question, and hand these parts
 * to the component that runs the screen. The logo, the question and the launcher's bar start
 * switched off and wait for that component. Places inside the painting count from its middle,
 * while buttons, sweets and logo hang on the edges of the window.
 */
namespace orvel.game;

/// <summary>The title: the house in its garden on a summer's day.</summary>
public sealed class TitleTemplate : TemplateBook
{
    private const string Name = "Kestrand";
    /// <summary>
    /// Used for the whole word that is measured and for the single letters. With two different
    /// sizes the letters would no longer fit the measured places.
    /// </summary>
    private const float LetterSize = 196;

    /// <summary>How much of the painting lies beside the house, at either edge.</summary>
    private const float Beside = 700;

    /// <summary>How far the outer letters hang below the middle of the word.</summary>
    private const float Arch = 34;

    /// <summary>The size from which the picture comes nearer. At this one the painting just fills the window.</summary>
    private const float FarScale = Window_MainMenu.NearScale / 1.06f;

    public override void Register(TemplateSet templates) => templates.Register("Window_MainMenu", Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent(new Canvas { Design = LoadingParts.Design });
        var window = root.AddComponent<Window_MainMenu>();
        (window.IMG_Bg, window.Spine_word) = AddScenery(root);
        AddPlayButton(root, window);
        window.Spine_SceneChange = root.AddSceneChange();
        window.PB_PreLoad = root.AddLoadingBar("PB_PreLoad");
        window.Question = AddQuestion(root);
    }

    /// <summary>The same picture for the launcher, which leads into the home.</summary>
    public static void BuildLauncher(SceneObject root, Canvas canvas)
    {
        root.AddComponent(new Canvas { Design = LoadingParts.Design, Order = UIOrder.Windows });
        var (picture, logo) = AddScenery(root);
        // The picture changes its parent: it leaves the frame and hangs below the rider, which
        // follows the bone "view" in place and size. An animation of that skeleton thus moves the
        // whole painting. The view itself stays in the frame, so the fitting to the window still
        // applies.
        var view = picture.Parent!.AddBox("View").AddComponent(new SkeletonRenderer { Skeleton = "title/view" });
        var rider = view.Object.AddBox("Rider");
        rider.AddComponent(new BoneFollower { Skeleton = view, Bone = "view", FollowsSize = true });
        picture.SetParent(rider, false);
        var play = root.AddCorner("Play", 0.5f, 0, 0, 122).AddBox("Place")
            .AddTextButton("Btn_Play", ButtonLook.Green, "", 0, 0, 460, 148).Says("level.play");
        play.GreysOut = false;

        // What pops in can't be pressed yet. As only its place does, the button answers from the moment it is seen. The corner
        // itself may not pop: it moves with the window, and would go back to where it was made.
        play.Object.Parent!.PopsIn(0);
        var social = AddSocialButton(root);
        // The bar is switched off before the launcher looks for the tips inside it, which is why
        // that search passes true to include inactive objects.
        var bar = root.AddLoadingBar("loadingTips");
        bar.Object.SetActive(false);
        var mask = root.AddImage("BlackMask", null);
        mask.Rect.Stretch();
        mask.Tint = new(0, 0, 0, 0);
        var launcher = new Launcher
        {
            canvas = canvas, loadingTips = bar, playButton = play, AnimList = [view],
            AnimLogo = logo, BlackMask = mask, question = AddQuestion(root),
            facebookButton = social, _randomLoadingTips = bar.Object.GetComponentInChildren<RandomLoadingTips>(true)!,
        };
        root.AddComponent(launcher);
        play.Clicked += launcher.OnBtStartClick;
        AddFadeIn(root);
    }

    /// <summary>The program starts with the colour of the curtain, and the picture appears from it.</summary>
    private static void AddFadeIn(SceneObject root)
    {
        var cover = root.AddImage("FadeIn", null);
        cover.Rect.Stretch();
        cover.Tint = LoadingParts.Cloth;
        // The cover fills the window while it fades, so it must let presses through to the play
        // button.
        cover.CatchesPointer = false;
        cover.Object.AddComponent<FullScreenFadeIn>();
    }

    /// <summary>There is nothing to sign in to, and a button that does nothing stays out of sight.</summary>
    private static Button AddSocialButton(SceneObject root)
    {
        var group = root.AddCorner("Social", 0.5f, 0, 0, 286);
        var button = group.AddTextButton("facebookButton", ButtonLook.Blue, "", 0, 0, 460, 124).Says("title.signIn");
        button.GreysOut = false;
        button.Object.PopsIn(0);
        // The counter's text gets a name of its own, so it is not confused with the button's
        // caption, which is also a child called "Text".
        button.Object.AddCounter("Free", "icon_coin", "", 270, 56, 210).Object.Find("Text")!.Name = "GoldText";
        group.SetActive(false);
        return button;
    }

    private static (SceneObject Picture, SkeletonRenderer Logo) AddScenery(SceneObject root)
    {
        var picture = AddGarden(root);
        // The second heap starts 2.2 after the first (4.6 - 2.4), which is half of the round of
        // 4.4 set in AddSweets. The two corners therefore take turns instead of hopping together.
        AddSweets(root, "SweetsLeft", 0, 2.4f,
            ("purple", 98, 188, 0.86f), ("red", 210, 176, 1), ("blue", 146, 105, 0.94f), ("yellow", 270, 94, 0.83f));
        AddSweets(root, "SweetsRight", 1, 4.6f,
            ("green", -98, 188, 0.86f), ("pink", -210, 176, 0.98f), ("yellow", -146, 101, 0.9f), ("brown", -266, 94, 0.83f));
        var logo = root.AddBox("Spine_word");
        logo.GetUiRect().AnchorAt(0.5f, 1).Place(0, -143, 100, 100);
        logo.Upright(0, -280);
        var word = logo.AddComponent(new SkeletonRenderer { Skeleton = "title/word" });
        AddLogo(logo);
        // The word stays hidden until the owner of the returned renderer switches it on.
        logo.SetActive(false);
        return (picture, word);
    }

    private static void AddPlayButton(SceneObject root, Window_MainMenu window)
    {
        var button = window.Btn_Play = root.AddTextButton("Btn_Play", ButtonLook.Green, "", 0, 0, 460, 148);
        button.GreysOut = false;
        button.Object.GetUiRect().AnchorAt(0.5f, 0).Place(0, 122, 460, 148);
        button.Object.GetOrAddComponent<CanvasGroup>();
        button.Object.AddComponent(new UI_Base { enterActionDescription_ = "Pop in" });
        button.Object.Find("Text")!.AddComponent(new UITextLanguage { langKey = "level.play" });
        var light = button.Object.AddBox("Spine_btnPlay");
        // As the first child the light lies behind the caption, which was there before it.
        light.SiblingIndex = 0;
        window.Spine_btnPlay = light.AddComponent(new SkeletonRenderer { Skeleton = "title/play" });
    }

    private static TitleQuestion AddQuestion(SceneObject root)
    {
        var shade = root.AddImage("Question", null);
        shade.Tint = HouseStyle.Shade;
        shade.Rect.Stretch();
        // Order 2 lifts the question above the curtain on 0 and the loading bar on 1, so it can be
        // read and answered while both are shown.
        shade.Object.OverLoading(2);
        var panel = shade.Object.AddPanel("Panel", 1040, 480).Object;
        var question = new TitleQuestion
        {
            Text = panel.AddText("Text", "", 0, 80, 880, 220, 50),
            Left = panel.AddTextButton("Left", ButtonLook.Blue, "", -235, -120, 420),
            Right = panel.AddTextButton("Right", ButtonLook.Green, "", 235, -120, 420),
        };
        // The labels of the panel and of both buttons get the whole table, so each can show any
        // message or caption by key. The search includes inactive objects.
        foreach (var label in panel.GetComponentsInChildren<Label>(true))
        {
            label.Object.AddComponent<UITextLocalLanguage>();
            foreach (var (key, infos) in StartProblemTexts.All)
                label.Object.AddComponent(new UITextLocalLanguageInfo { key = key, infos = infos });
        }

        shade.Object.AddComponent(question);
        shade.Object.SetActive(false);
        return question;
    }

    /// <summary>Places are those of the painting, whose middle is at 0.</summary>
    private static SceneObject AddGarden(SceneObject root)
    {
        // The painting is 2560 wide and has two strips of 700 at either side, so the frame is 2560
        // + 2800 = 5360 wide.
        var frame = root.AddBox("Frame", 0, 0, 2560 + (4 * Beside), 1440);
        frame.AddComponent(new Backdrop { Focus = new(0.5f, 0.8f) });
        var picture = frame.AddBox("IMG_Bg");
        picture.LocalScale = new(FarScale, FarScale, 1);
        var sky = picture.AddBox("Painting", 0, 0, 2560, 1440);
        // Undoes the scale of the picture, so at FarScale the painting appears at its own size.
        // When the picture grows to NearScale, the painting is 1.06 times as large. A change to
        // only one of the two scales would break this.
        sky.LocalScale = new(1 / FarScale, 1 / FarScale, 1);
        sky.AddImage("WideSky", Art("sky_wide"), 0, 260);
        sky.AddImage("Sky", Art("sky"), 0, 260);
        AddCloud(sky, -420, 520, 1.05f, 9);
        AddCloud(sky, 700, 560, 1.3f, 13);
        AddCloud(sky, 1250, 330, 0.75f, 6);
        AddCloud(sky, -1080, 400, 0.8f, 7);
        sky.AddBox("Smoke", 155, 238).AddComponent(new ParticleSystem { Effect = "title/smoke" });
        AddMoreGarden(sky, -1, SpriteShape.FillFrom.Left);
        AddMoreGarden(sky, 1, SpriteShape.FillFrom.Right);
        sky.AddImage("House", Art("house"));
        AddButterfly(sky, "Butterfly", -560, -210, new(330, 130), 17, 1.3f);
        AddButterfly(sky, "Butterfly2", 720, -330, new(240, 90), 13, 0.9f);
        return picture;
    }

    /// <summary>
    /// A window wider than the painting sees its trees again, without the house: mirrored, so that nothing ends at a seam, and
    /// then once more as they are.
    /// </summary>
    private static void AddMoreGarden(SceneObject sky, int side, SpriteShape.FillFrom from)
    {
        // On the right, the mirrored copy has its middle at 2558 and shows only the 700 next to
        // the house picture, from 1278 to 1978. The second copy has its middle at 1396 and shows
        // its right end, from 1976 to 2676. Each strip overlaps its neighbour by 2, so no gap
        // opens at the seams. The left side is the same with the signs turned.
        foreach (var (x, isMirrored) in ((float, bool)[])[(2558, true), ((2 * Beside) - 4, false)])
        {
            var trees = sky.AddImage("Trees", Art("house"), side * x, 0);
            trees.Shape = SpriteShape.Filled(from, Beside / 2560);
            trees.Object.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
        }
    }

    /// <summary>
    /// A heap of what the player is going to collect, in a lower corner. One after the other hops now and then.
    /// </summary>
    private static void AddSweets(
        SceneObject root, string name, float side, float delay, params (string Piece, float X, float Y, float Size)[] sweets)
    {
        var corner = root.AddBox(name);
        corner.GetUiRect().AnchorAt(side, 0).Place(0, -16, 0, 0);
        // The shadow lies under the average place of the sweets, at 181 for the left heap. It is
        // added to the corner and not to the heap, so it is not among the things that hop. At
        // least one sweet is needed, as the average of none throws.
        var shadow =
            corner.AddImage("Shadow", AssetStore.Current.Sprite("effects/glow"), sweets.Average(sweet => sweet.X), 48, 470, 112);
        shadow.Tint = Color.Hex("#12401c").WithAlpha(0.6f);
        var heap = corner.AddBox("Heap");
        foreach (var (piece, x, y, size) in sweets)
        {
            heap.AddImage(piece, AssetStore.Current.Sprite("pieces/" + piece), x, y).Object.LocalScale = new(size, size, 1);
        }

        heap.AddComponent(new HoppingRow { Gap = 0.22f, Round = 4.4f, Delay = delay });
    }

    private static void AddCloud(SceneObject sky, float x, float y, float size, float speed)
    {
        var cloud = sky.AddImage("Cloud", Art("cloud"), x, y).Object;
        cloud.LocalScale = new(size, size, 1);
        cloud.AddComponent(new Drift { Speed = speed });
    }

    internal static void AddButterfly(SceneObject sky, string name, float x, float y, Vector2 range, float round, float size)
    {
        var butterfly = sky.AddBox(name, x, y);
        butterfly.LocalScale = new(size, size, 1);
        butterfly.AddComponent(new SkeletonRenderer { Skeleton = "title/butterfly", FirstAnimation = "fly" });
        butterfly.AddComponent(new Flutter { Range = range, Round = round });
    }

    /// <summary>Each letter stands where it would in the whole word.</summary>
    private static void AddLogo(SceneObject logo)
    {
        var word = logo.AddLabel("Word", Name, 0, 0, 1800, 400, LetterSize);
        word.Weight = 16;
        // A word of n letters has n + 1 edges, so each letter lies between two of them. ToArray
        // reads them at once; a lazy query would ask the label for its carets after it has been
        // destroyed.
        var edges = Enumerable.Range(0, Name.Length + 1).Select(i => word.CaretAt(i).Place.X).ToArray();
        word.Object.DestroyNow();
        var rims = AddLetters(logo, "Rim", edges);
        // The rims are a second set of letters, made before the real ones so that they lie behind
        // all of them. Their outline of 10 reaches 4 beyond the letters' outline of 6, which
        // leaves a cream edge around the word without covering a neighbouring letter.
        foreach (var rim in rims)
        {
            rim.Color = HouseStyle.Cream;
            rim.Outline = new(HouseStyle.Cream, 10);
            rim.Shadow = new(HouseStyle.Cream, new(0, -5));
        }

        var letters = AddLetters(logo, "Letter", edges);
        foreach (var letter in letters)
        {
            letter.Color = Color.Hex("#fff2a6");
            letter.LowerColor = Color.Hex("#ff9d2e");
            letter.Outline = new(Color.Hex("#a3321f"), 6);
            letter.Shadow = new(Color.Hex("#6e1a1a"), new(0, -5));
        }

        var sign = logo.AddImage("Sign", null);
        sign.CatchesPointer = false;
        sign.Object.AddComponent(new MultiLaunguageImage { spriteName = "Title" });
        logo.AddComponent(new TitleLogo { Letters = letters, Rims = rims, Sign = sign });
    }

    private static Label[] AddLetters(SceneObject logo, string name, float[] edges) => [.. Name.Select((sign, i) =>
    {
        var x = (edges[i] + edges[i + 1]) / 2;
        // The edges count from the middle of the word, so the last one is half its width, and
        // share runs from about -1 at the left to 1 at the right. The height is 17 in the middle
        // and would be -17 at the very ends, 34 lower. At a share of 0.5 a letter stands at 34 *
        // (0.5 - 0.25) = 8.5 and is turned by -3.5; on the left the height is the same and the
        // turn is opposite.
        var share = x / edges[^1];
        var label = logo.AddLabel($"{name}{i}", $"{sign}", x, Arch * (0.5f - (share * share)), 400, 400, LetterSize);
        label.Weight = 16;
        label.Object.LocalAngle = -7 * share;
        return label;
    })];

    private static Sprite Art(string name) => AssetStore.Current.Sprite("title/" + name);
}
