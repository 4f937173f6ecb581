/*
 * Builds the level-won window and the award window, and registers the two small templates, coin
 * and glitter, under the names CoinFlight holds. Each window starts with a veil, which also makes
 * the root a canvas and a window, then puts its contents in a fitted box and stores the parts in
 * the fields of its window component. AddSkeleton is also used by other template classes for their
 * animations. Named gives a part's "Text" child its final name, so whatever looks for "Text" has
 * to run before it.
 */
namespace orvel.game;

/// <summary>The windows that show what the player has won, and the coins that fly out of them.</summary>
public sealed class RewardWindowTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_LevelWin.NAME, BuildWin);
        templates.Register(PopUp_Award.NAME, BuildAward);
        // Both templates are a single object: the component sits on the root itself and there are
        // no children.
        templates.Register(CoinFlight.Coin, static root => root.AddComponent(new SkeletonRenderer { Skeleton = "shell/coin" }));
        templates.Register(CoinFlight.Trail, static root => root.AddComponent(new ParticleSystem { Effect = "effects/glitter" }));
    }

    private static void BuildWin(SceneObject root)
    {
        root.AddVeil();
        var window = root.AddComponent<PopUp_LevelWin>();
        window.Spine_SceneChange = root.AddSceneChange(covered: false);
        // From here on root means the fitted box. The window component and the scene change stay
        // on the outer object.
        root = root.AddFit();
        AddParticles(root, "rewards/twinkle", 0);
        AddParticles(root, "rewards/confetti", 200);
        window.Spine_StarShow = AddSkeleton(
            root.AddBox("Stage", 0, 236), "Spine_StarShow", "shell/win", "shenglichuchang", false);

        var panel = root.AddPanel("Panel", 800, 480, 0, -172);
        var box = panel.Object;
        box.Moves("Pop in");
        var prize = box.AddShowcase("Prize", ShowcaseLook.Blue, 0, -8, 660, 236);
        window.EventGain = LevelGainNiche.AddTo(box, prize);
        var title = panel.AddTitle("Title", "", 960).Says("level.won");
        title.Size = 72;
        window.flyCoin = AddSkeleton(root.AddBox("Coin", -130, -180), "flyCoin", "shell/coin", "still", true);
        // The scale goes on the holder "Coin" and not on flyCoin, and the last line of the method
        // lifts that same holder above its siblings.
        window.flyCoin.Object.Parent!.LocalScale = new(1.6f, 1.6f, 1);
        var count = prize.AddAmount("TB_CoinCount", 104, 2, 280, 150, 124);
        window.TB_CoinCount = count.Object.AddComponent<RollingNumber>();
        // Takes the same place as the coin count, so the two cannot be read at once.
        window.Practised = prize.AddText("Practised", "", 0, 2, 580, 150, 64).Says("shell.goToLevel").Object;
        window.Collected = CollectedTick.AddTo(prize);
        window.BTN_Collect = box.AddTextButton("BTN_Collect", ButtonLook.Green, "", 0, -222, 460, 150).Says("claimbutton");
        // Has to follow Says, which finds the word by the name "Text" that Named takes away.
        window.TB_CollectCoint = Named(window.BTN_Collect, "TB_CollectCoint");

        var coins = root.AddCounter("GP_CoinCount", "icon_coin", "", -330, 474, 300);
        // The still icon makes way for the animated coin added below.
        coins.Object.Find("Icon")!.Destroy();
        coins.Object.Moves("Pop in, third");
        window.iconCoin = AddSkeleton(coins.Object, "iconCoin", "shell/coin", "still", true);
        window.iconCoin.Object.LocalPosition = new(-126, 2, 0);
        window.iconCoin.Object.LocalScale = new(0.78f, 0.78f, 1);
        window.TB_CoinTotal = Named(coins, "TB_CoinTotal");

        var stars = root.AddCounter("GP_StarCount", "icon_star", "", 350, 474, 300);
        stars.Object.Moves("Pop in, third");
        window.TB_StarTotal = Named(stars, "TB_StarTotal");
        // The counter reaches from 200 to 500, so the star at 224 lies over its left end. It stays
        // hidden until something switches it on.
        window.flyStar = root.AddImage("flyStar", HouseStyle.Art("icon_star"), 224, 476, 100, 100).Object;
        window.flyStar.SetActive(false);

        // Coins fly over everything.
        window.flyCoin.Object.Parent.SiblingIndex = int.MaxValue;
    }

    private static void BuildAward(SceneObject root)
    {
        root.AddVeil();
        var window = root.AddComponent<PopUp_Award>();
        var content = root.AddBox("Content");
        content.GetUiRect().Stretch();
        content.Moves("", "Fade out and close");
        // The stretched outer box keeps the fade that closes the window, so everything added to
        // the inner box from here on fades with it.
        content = content.AddFit(TopBarTemplate.FullWidth);
        AddParticles(content, "rewards/twinkle", 0);
        window.Chest = AddSkeleton(content, "Chest", "shell/chest", "open", false);
        // The name has to match the chest's first animation in the line above; change both
        // together.
        window.Chest.Object.AddComponent(
            new AnimStateCheck { animationName = "open", sfxTime = 1.3f, sfxName = "VFX_OpenGiftBox" });
        window.Chest.Object.LocalPosition = new(0, -196, 0);
        window.Chest.Object.LocalScale = new(1.45f, 1.45f, 1);
        var ribbon = content.AddImage("Ribbon", HouseStyle.Art("ribbon"), 0, 346, 760, 150).Object;
        ribbon.AddHeadline("Title", "", 0, 11, 590, 92, 70).Says("award.title");
        ribbon.Moves("Pop in, third");

        var gold = content.AddCounter("BTN_Gold", "icon_coin", "", 0, 0, TopBarTemplate.Coins.Width);
        // Replaces the provisional 0, 0 with the upper left corner and the measures of
        // TopBarTemplate, so this counter follows changes made there.
        gold.Rect.AnchorAt(0, 1).Place(TopBarTemplate.Coins.X, TopBarTemplate.FromTop, TopBarTemplate.Coins.Width, 74);
        window.BTN_Gold = gold.Object.AddComponent<Button>();
        // Find needs the name "Icon", so the picture is fetched before it is renamed.
        window.imgGold = gold.Object.Find("Icon")!.GetComponent<Image>()!;
        window.imgGold.Object.Name = "imgGold";
        window.TB_Gold = Named(gold, "TB_Gold").Object.AddComponent<RollingNumber>();

        window.flyCoin = AddSkeleton(content, "flyCoin", "shell/coin", "still", true);
        window.flyCoin.Object.LocalPosition = new(-170, 160, 0);
        window.flyCoin.Object.LocalScale = new(1.5f, 1.5f, 1);
        window.txtCoinCnt = content.AddAmount("txtCoinCnt", -170, 36, 320, 90, 76);
        window.imgProp = content.AddImage("imgProp", HouseStyle.Art("icon_star"), 170, 160, 190, 190);
        window.imgProp.KeepsAspect = true;
        window.txtPropCnt = content.AddAmount("txtPropCnt", 170, 36, 260, 90, 76);
        // Only a point, with nothing to see: it lies 160 below the lower edge of the fitted box.
        window.posFly = content.AddBox("posFly").GetUiRect().AnchorAt(0.5f, 0).Place(0, -160, 10, 10);

        window.BtnCollect = content.AddTextButton("BtnCollect", ButtonLook.Green, "", 0, -432, 440, 140).Says("claimbutton");
        window.txtTip = Named(window.BtnCollect, "txtTip");
    }

    private static void AddParticles(SceneObject parent, string effect, float y) =>
        parent.AddBox("Particles", 0, y).AddComponent(new ParticleSystem { Effect = effect });

    /// <summary>
    /// Works once for each counter or button: a second call finds no "Text" and throws.
    /// </summary>
    private static Label Named(Component counter, string name)
    {
        var text = counter.Object.Find("Text")!;
        text.Name = name;
        return text.GetComponent<Label>()!;
    }

    /// <summary>
    /// The box is made without a position, so callers that want another place or scale set it on
    /// the result.
    /// </summary>
    internal static SkeletonRenderer AddSkeleton(SceneObject parent, string name, string skeleton, string first, bool loops) =>
        parent.AddBox(name).AddComponent(
            new SkeletonRenderer { Skeleton = skeleton, FirstAnimation = first, FirstLoops = loops });
}
