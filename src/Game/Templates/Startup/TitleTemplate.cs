/*
 * Builds the main menu: a garden backdrop, the game's name in single letters, a preload bar, the
 * play button and a hidden question. Build adds them from back to front and stores the bar, the
 * button with its holder and the question in Window_MainMenu. The garden's parts move by
 * components of their own, Drift and Flutter. AddLogo measures the whole word once, then builds
 * two layers of letters from those measures and gives both to TitleLogo.
 */
namespace orvel.game;

/// <summary>The title: the house in its garden on a summer's day.</summary>
public sealed class TitleTemplate : TemplateBook
{
    private const string Name = "Kestrand";
    /// <summary>
    /// Used for the measured word and for the single letters alike. With different sizes the
    /// measured edges would not fit the letters.
    /// </summary>
    private const float LetterSize = 270;

    public override void Register(TemplateSet templates) => templates.Register("Window_MainMenu", Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent<Canvas>();
        var window = root.AddComponent<Window_MainMenu>();
        AddGarden(root);
        AddLogo(root.AddBox("Logo", 0, 318));
        // The bar and the play button's holder lie almost on the same spot, at -400 and -385.
        window.PB_PreLoad = StartupTemplates.AddBar(root, "PB_PreLoad", 0, -400, 620);
        window.PlayHolder = root.AddBox("PlayHolder", 0, -385);
        window.Btn_Play = AddPlayButton(window.PlayHolder);
        window.Question = AddQuestion(root);
    }

    private static Button AddPlayButton(SceneObject holder)
    {
        const float Width = 500, Height = 160;
        var button = holder.AddTextButton("Btn_Play", ButtonLook.Green, "", 0, 0, Width, Height);
        button.GreysOut = false;
        button.Object.Find("Text")!.AddComponent(new UITextLanguage { langKey = "level.play" });
        // The box is 456 by 120, a little smaller than the button, and its mask cuts the tilted
        // streak off before it reaches the button's rim.
        var window = button.Object.AddBox("Glass", 0, 6, Width - 44, Height - 40);
        window.AddComponent<Mask>();
        var light = window.AddImage("Shine", AssetStore.Current.Sprite("effects/streak"), 0, 0, 300, 90);
        (light.Additive, light.CatchesPointer, light.Tint) = (true, false, Color.White.WithAlpha(0.5f));
        light.Object.LocalAngle = 65;
        light.Object.AddComponent<Shine>();
        return button;
    }

    private static TitleQuestion AddQuestion(SceneObject root)
    {
        var shade = root.AddImage("Question", null);
        shade.Tint = HouseStyle.Shade;
        shade.Rect.Stretch();
        var panel = shade.Object.AddPanel("Panel", 900, 480).Object;
        var question = new TitleQuestion
        {
            Text = panel.AddText("Text", "", 0, 80, 740, 220, 50),
            Left = panel.AddTextButton("Left", ButtonLook.Blue, "", -200, -130, 350),
            Right = panel.AddTextButton("Right", ButtonLook.Green, "", 200, -130, 350),
        };
        // Runs once the panel is filled, so that it reaches the message and the labels of both
        // buttons. Labels added later would not get these texts.
        foreach (var label in panel.GetComponentsInChildren<Label>(true)) label.Object.AddComponent(new UITextLocalLanguage { infos = StartProblemTexts.All });
        shade.Object.AddComponent(question);
        // The question sits on the shade, so switching that one object hides or shows shade, panel
        // and buttons together.
        shade.Object.SetActive(false);
        return question;
    }

    /// <summary>Places are those of the painting, whose middle is at 0.</summary>
    private static void AddGarden(SceneObject root)
    {
        var sky = root.AddBox("IMG_Bg", 0, 0, 2560, 1440);
        // The height share of 0.6 keeps a point just above the middle in sight. In a parent of
        // 2560 by 1200 the scale is 1 and 240 of the height hang over, so the picture is moved by
        // (0.5 - 0.6) * 240 = -24.
        sky.AddComponent(new Backdrop { Focus = new(0.5f, 0.6f) });
        sky.AddImage("Sky", Art("sky"), 0, 310);
        // Larger clouds get a higher speed, which makes them look nearer. All of them are added
        // before the house, so they pass behind it.
        AddCloud(sky, -420, 520, 1.05f, 9);
        AddCloud(sky, 700, 560, 1.3f, 13);
        AddCloud(sky, 1250, 330, 0.75f, 6);
        AddCloud(sky, -1080, 400, 0.8f, 7);
        sky.AddImage("House", Art("house"));
        AddButterfly(sky, "Butterfly", -560, -210, new(330, 130), 17, 1.3f);
        AddButterfly(sky, "Butterfly2", 720, -330, new(240, 90), 13, 0.9f);
    }

    private static void AddCloud(SceneObject sky, float x, float y, float size, float speed)
    {
        var cloud = sky.AddImage("Cloud", Art("cloud"), x, y).Object;
        cloud.LocalScale = new(size, size, 1);
        cloud.AddComponent(new Drift { Speed = speed });
    }

    private static void AddButterfly(SceneObject sky, string name, float x, float y, Vector2 range, float round, float size)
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
        // A word of 8 letters has 9 caret places, so letter i lies between edges i and i + 1.
        // ToArray reads them at once, which matters because the measured label is destroyed on the
        // next line.
        var edges = Enumerable.Range(0, Name.Length + 1).Select(i => word.CaretAt(i).Place.X).ToArray();
        word.Object.DestroyNow();
        // The whole layer of rims is made before any letter. Made in pairs, the wide rim of one
        // letter would cover part of the letter before it.
        var rims = AddLetters(logo, "Rim", edges);
        foreach (var rim in rims) (rim.Color, rim.Outline) = (HouseStyle.Cream, new(HouseStyle.Cream, 13));
        var letters = AddLetters(logo, "Letter", edges);
        foreach (var letter in letters)
        {
            letter.Color = Color.Hex("#fff2a6");
            letter.LowerColor = Color.Hex("#ff9d2e");
            letter.Outline = new(Color.Hex("#a3321f"), 6);
            letter.Shadow = new(Color.Hex("#6e1a1a"), new(0, -5));
        }

        logo.AddComponent(new TitleLogo { Letters = letters, Rims = rims });
    }

    private static Label[] AddLetters(SceneObject logo, string name, float[] edges) => [.. Name.Select((sign, i) =>
    {
        // The middle between both edges: with edges at 100 and 180 the letter is placed at 140.
        // The weight below has to match that of the measured word.
        var label = logo.AddLabel($"{name}{i}", $"{sign}", (edges[i] + edges[i + 1]) / 2, 0, 400, 400, LetterSize);
        label.Weight = 16;
        return label;
    })];

    private static Sprite Art(string name) => AssetStore.Current.Sprite("title/" + name);
}
