/*
 * Builds the gift view and the gift boxes as templates. Register ties each path to its builder;
 * OpenGiftView.Data later copies a box by its path, and the view takes that copy into its
 * animationContainer. BuildView lays out the view and hands its parts to OpenGiftView, with
 * AddItem making the one reward view that is copied for larger batches. GiftPicture fits each
 * reward's picture to its room whenever the reward comes up.
 */
namespace orvel.game;

/// <summary>The view in which gifts are opened, and the boxes that belong to no event.</summary>
public sealed class GiftViewTemplates : TemplateBook
{
    /// <summary>
    /// Also the box that OpenGiftView.Data falls back on when a path has no template, so it has to
    /// stay registered.
    /// </summary>
    public const string StarGift = "UIRewardAnimation/Gift";
    public const string BonusGift = "UIRewardAnimation/BonusGift";
    public const string DeepLinkAward = "UIRewardAnimation/DeepLinkAward";

    /// <summary>
    /// Makes a gift box of an object. One that flies grows on its way from the small size that it has on a bar.
    /// </summary>
    public static void BuildBox(
        SceneObject root, RewardBoxSourceType source, bool flies, string picture = "shell/chest", string skeleton = "story/gift")
    {
        if (flies) FlightTemplates.BuildSingle(root, "Gift_in", 0);
        var image = root.AddImage("image", AssetStore.Current.Sprite(picture));
        var anim = RewardWindowTemplates.AddSkeleton(root, "anim", skeleton, "", false);

        // The gift view itself lets the other boxes be heard.
        if (source is RewardBoxSourceType.BeachActivity or RewardBoxSourceType.DeepLink)
            anim.Object.AddComponent(new AnimStateCheck { animationName = "shou", sfxName = "VFX_OpenGiftBox" });
        // No curve is given here: RewardBoxConfig looks for one on its own object when it is
        // created, which is why the flight goes on the root.
        root.AddComponent(new RewardBoxConfig
        {
            image = image,
            anim = anim,
            rewardItemMoveBeginPos = root.AddBox("rewardItemMoveBeginPos", 0, 30),
            sourceType = source,
        });
    }

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/OpenGiftView", BuildView);
        // The star and bonus gifts fly in from where they are; the deep link's box pops up with
        // the view.
        templates.Register(StarGift, static root => BuildBox(root, RewardBoxSourceType.Gift, true));
        templates.Register(BonusGift, static root => BuildBox(root, RewardBoxSourceType.BonusGift, true));
        templates.Register(DeepLinkAward, static root => BuildBox(root, RewardBoxSourceType.DeepLink, false));
    }

    private static void BuildView(SceneObject root)
    {
        root.GetUiRect().Stretch();
        // The usual darkness of the shade. OpenGiftView remembers it and sets 0 for gifts that
        // want none.
        root.AddComponent(new UIBoxOverlayInfo { alphaValue = 0.78f });
        var content = root.AddBox("Content");
        // The box comes to rest in the middle of this container, below the row of rewards, so that
        // they rise out of it.
        var container = content.AddBox("animationContainer", 0, -170);
        var light = RewardWindowTemplates.AddSkeleton(container, "Light", "shell/shine", "turn", true);
        light.Object.LocalScale = new(1.3f, 1.3f, 1);
        light.Tint = Color.Hex("#ffb52e");
        light.Additive = true;
        content.AddBox("Twinkle").AddComponent(new ParticleSystem { Effect = "rewards/twinkle" });
        var words = content.AddHeadline("introduceWord", "", 0, 384, 1020, 96, 70);
        var items = content.AddRow("itemsHolder", 0, 170, 1040, 240, 0);
        // Its visibility tells OpenGiftView that a batch has landed, so nothing else should switch
        // it.
        var go = content.AddTextButton("continueView", ButtonLook.Green, "", 0, -430, 440, 140).Says("claimbutton");
        var view = root.AddComponent(new OpenGiftView
        {
            mainContent = content,
            userInfoParams = new(true, false),
            animationContainer = container,
            itemsHolder = items,
            itemPerfab = AddItem(items),
            introduceWord = words.Object.AddComponent(new UITextLanguage { langKey = "award.title" }),
            continueView = go.Object,
        });
        go.Clicked += view.HideAwardItems;
    }

    private static SystemAwardItemView AddItem(SceneObject row)
    {
        var item = row.AddBox("itemPerfab", 0, 0, 200, 240);
        // Has to stay the item's first child, as OpenGiftView moves and hides Children[0] while
        // the item itself keeps its slot in the row.
        var visual = item.AddBox("Content");
        var furniture = visual.AddPanel("skinInfo", 940, 330).Object;
        furniture.AddShowcase("Showcase", ShowcaseLook.Blue, -280, 4, 300, 260);
        // The box around the icon takes the scale from GiftPicture, so the icon's own scale is
        // left alone and can be reckoned with.
        var picture = visual.AddBox("Picture").AddImage("icon", null);
        var amount = visual.AddAmount("amount", 0, -104, 196, 76, 68);
        picture.Object.AddComponent(new FlyProp { labelCoinReward = amount });
        picture.Object.Parent!.AddComponent(new GiftPicture
        {
            Picture = picture, Furniture = furniture, Amount = amount.Object,
            Card = visual.AddComponent(new Canvas { Order = UIOrder.Of(UIHolderType.Effect) + 1 }),
        });
        // Sits on the item itself, where ShowAwardItems looks for it. Only furniture uses it;
        // other rewards leave through FlyProp.
        item.AddComponent(new UIElementEffect { hideAction = item.AddComponent<UIElementEffectFadeOutAction>() });
        var sign = furniture.AddImage("skinInfoEditerImage", null, -50, -64, 96, 96);
        sign.KeepsAspect = true;
        return item.AddComponent(new SystemAwardItemView
        {
            awardImage = picture,
            awardBottomText = amount,
            skinInfoRootView = furniture,
            skinInfoEditerImage = sign,
            skinInfoNameText = furniture.AddText("skinInfoNameText", "", 150, 50, 500, 120, 60),
            skinInfoLocationText = furniture.AddText("skinInfoLocationText", "", 200, -64, 380, 80, 46),
        });
    }

    /// <summary>
    /// Pictures come in all sizes. This gives each its room: alone above the amount, or in the niche of the furniture's card.
    /// </summary>
    private sealed class GiftPicture : Component
    {
        public required Image Picture { get; init; }

        public required SceneObject Furniture { get; init; }

        public required SceneObject Amount { get; init; }

        /// <summary>Furniture lies over the coins that are still flying.</summary>
        public required Canvas Card { get; init; }

        /// <summary>
        /// ItemAction switches the visual off and on after UpdateView, so this runs with the new
        /// reward's picture in place.
        /// </summary>
        protected override void OnEnabled()
        {
            var size = Picture.Rect.Size * Picture.Object.LocalScale.X;
            // The longer side is brought to 230 in the furniture's niche or 170 above an amount:
            // 340 by 200 is scaled by 0.5 to 170 by 100. The inner 1 keeps an empty picture from
            // dividing by zero.
            var scale = (Furniture.ActiveSelf ? 230 : 170) / Math.Max(1, Math.Max(size.X, size.Y));
            Object.LocalScale = new(scale, scale, 1);
            // The same place as the Showcase in AddItem; if one moves, the other has to follow.
            Object.LocalPosition = new(Furniture.ActiveSelf ? -280 : 0, 4, 0);
            Amount.SetActive(!Furniture.ActiveSelf);
            Card.StandsAlone = Furniture.ActiveSelf;
        }
    }
}
