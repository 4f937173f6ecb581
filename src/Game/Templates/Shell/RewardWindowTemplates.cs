/*
 * Registers builders for the level-won window, the award window and the two objects of a coin's
 * flight. A builder gets the root object, puts the window component on it, then adds the parts and
 * stores them in that component's fields. Named picks the label out of a ready-made counter or
 * button, so that the window can hold it under a name of its own. Both builders share AddRibbon
 * and AddSkeleton, and the shop's templates call AddSkeleton too.
 */
namespace orvel.game;

/// <summary>The windows that show what the player has won, and the coins that fly out of them.</summary>
public sealed class RewardWindowTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_LevelWin.NAME, BuildWin);
        templates.Register(PopUp_Award.NAME, BuildAward);
        templates.Register(CoinFlight.Coin, static root => root.AddComponent(new SkeletonRenderer { Skeleton = "shell/coin" }));
        templates.Register(CoinFlight.Trail, static root => root.AddComponent(new ParticleSystem { Effect = "effects/glitter" }));
    }

    private static void BuildWin(SceneObject root)
    {
        root.AddShade();
        var window = root.AddComponent<PopUp_LevelWin>();
        // From here on root means the fitted box. The shade and the window component were added
        // before this line, so they stay on the outer object; moving them below it would put them
        // inside the fit.
        root = root.AddFit();
        var stage = root.AddBox("Stage", 0, 150);
        window.Spine_StarShow = AddSkeleton(stage, "Spine_StarShow", "shell/win", "shenglichuchang", false);
        AddRibbon(root.AddBox("TitleHolder", 0, -78), "level.won", 940);

        window.flyCoin = AddSkeleton(root, "flyCoin", "shell/coin", "still", true);
        window.flyCoin.Object.LocalPosition = new(-90, -232, 0);
        window.TB_CoinCount = root.AddHeadline("TB_CoinCount", "", 85, -232, 260, 110, 92).Object.AddComponent<RollingNumber>();
        window.BTN_Collect = root.AddTextButton("BTN_Collect", ButtonLook.Green, "", 0, -400, 420, 140).Says("claimbutton");
        // The button's label becomes a field of the window. It is fetched through the "Text"
        // child, so this has to come after the button is built.
        window.TB_CollectCoint = Named(window.BTN_Collect, "TB_CollectCoint");
        window.TB_CoinCount.Seconds = 1;

        var coins = root.AddCounter("GP_CoinCount", "icon_coin", "", 0, 0, 320);
        coins.Rect.AnchorAt(0.5f, 1).Place(-190, -72, 320, 74);
        // The counter comes with a still picture of a coin. It is removed because the skeleton
        // added next takes its place.
        coins.Object.Find("Icon")!.Destroy();
        window.iconCoin = AddSkeleton(coins.Object, "iconCoin", "shell/coin", "still", true);
        window.iconCoin.Object.LocalPosition = new(-136, 2, 0);
        window.iconCoin.Object.LocalScale = new(0.78f, 0.78f, 1);
        window.TB_CoinTotal = Named(coins, "TB_CoinTotal");

        var stars = root.AddCounter("GP_StarCount", "icon_star", "", 0, 0, 240);
        stars.Rect.AnchorAt(0.5f, 1).Place(190, -72, 240, 74);
        window.TB_StarTotal = Named(stars, "TB_StarTotal");
    }

    private static void BuildAward(SceneObject root)
    {
        root.AddShade();
        var window = root.AddComponent<PopUp_Award>();
        var content = root.AddBox("Content");
        content.GetUiRect().Stretch();
        // The closing motion is set on the stretched box, before content is pointed at the fitted
        // box inside it, so it belongs to the whole content and not just to the fitted part.
        content.Moves("", "Fade out and close");
        content = content.AddFit(TopBarTemplate.FullWidth);
        AddRibbon(content.AddBox("TitleHolder", 0, 352), "award.title", 760);
        var chest = AddSkeleton(content, "Chest", "shell/chest", "open", false);
        chest.Object.LocalPosition = new(0, -150, 0);
        chest.Object.LocalScale = new(1.45f, 1.45f, 1);

        window.flyCoin = AddSkeleton(content, "flyCoin", "shell/coin", "still", true);
        window.flyCoin.Object.LocalPosition = new(-150, 156, 0);
        window.flyCoin.Object.LocalScale = new(1.4f, 1.4f, 1);
        window.txtCoinCnt = content.AddHeadline("txtCoinCnt", "", -150, 36, 260, 90, 76);
        window.imgProp = content.AddImage("imgProp", HouseStyle.Art("icon_star"), 150, 156, 170, 170);
        window.imgProp.KeepsAspect = true;
        window.txtPropCnt = content.AddHeadline("txtPropCnt", "", 150, 36, 260, 90, 76);
        window.posFly = content.AddBox("posFly").GetUiRect().AnchorAt(0.5f, 0).Place(0, -160, 10, 10);

        var gold = content.AddCounter("BTN_Gold", "icon_coin", "", 0, 0, 320);
        // Position and width come from the top bar's own values, so this counter follows the bar's
        // coin counter if that is moved; only the height of 74 is written here.
        gold.Rect.AnchorAt(0, 1).Place(TopBarTemplate.Coins.X, TopBarTemplate.FromTop, TopBarTemplate.Coins.Width, 74);
        window.BTN_Gold = gold.Object.AddComponent<Button>();
        window.imgGold = gold.Object.Find("Icon")!.GetComponent<Image>()!;
        window.TB_Gold = Named(gold, "TB_Gold").Object.AddComponent<RollingNumber>();

        window.BtnCollect = content.AddTextButton("BtnCollect", ButtonLook.Green, "", 0, -410, 420, 140).Says("claimbutton");
        window.txtTip = Named(window.BtnCollect, "txtTip");
    }

    private static void AddRibbon(SceneObject holder, string key, float width)
    {
        holder.AddImage("Ribbon", HouseStyle.Art("ribbon"), 0, 0, width, 150);
        // The title is 230 narrower than its ribbon, which keeps it off the ribbon's ends: 940
        // leaves 710 for the text, and 760 leaves 530.
        holder.AddHeadline("Title", "", 0, 8, width - 230, 100, 78).Says(key);
        holder.Moves("Pop in, third", "Pop out");
    }

    /// <summary>
    /// Works on a component whose object has a "Text" child with a Label, which counters and text
    /// buttons both have. The child is renamed, so a second call on the same component no longer
    /// finds "Text" and fails.
    /// </summary>
    private static Label Named(Component counter, string name)
    {
        var text = counter.Object.Find("Text")!;
        text.Name = name;
        return text.GetComponent<Label>()!;
    }

    internal static SkeletonRenderer AddSkeleton(SceneObject parent, string name, string skeleton, string first, bool loops) =>
        (SkeletonRenderer)parent.AddBox(name).AddComponent(new SkeletonRenderer { Skeleton = skeleton, FirstAnimation = first, FirstLoops = loops });
}
