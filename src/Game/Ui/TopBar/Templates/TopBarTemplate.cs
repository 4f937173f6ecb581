/*
 * Builds the counters for lives, coins and stars and hands them to a UserInfo. For each,
 * AddCounter makes the common frame with its button and fade effects, then BuildLives or BuildIcon
 * adds the view with its icon and number. View, button and effect of a counter sit on the same
 * object. Clicks on lives go to their view, those on coins to UserInfo, and stars take none.
 */
namespace orvel.game;

/// <summary>The top bar, in the places that the counters of the level select have as well.</summary>
public sealed class TopBarTemplate : TemplateBook
{
    public const string Path = "UI/UserInfo";

    public const float FromTop = -64;

    /// <summary>All counters with a round button beside them.</summary>
    public const float FullWidth = 1200;

    /// <summary>The middles of the counters, counted from the left edge, and their widths.</summary>
    public static readonly (float X, float Width) Lives = (220, 300), Coins = (574, 320), Stars = (894, 220);

    public override void Register(TemplateSet templates) => templates.Register(Path, Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent(new SquareFit { Needs = new(FullWidth, 1080) });
        var info = root.AddComponent<UserInfo>();
        // From here on the counters go into the row, while SquareFit and UserInfo stay on the
        // outer object.
        root = root.AddBox("Row");
        info.row = root.GetUiRect().Stretch();
        var (heart, heartField) = AddCounter(root, "Heart", Lives);
        info._defaultEnergyPropertyView = BuildLives(heart, heartField);
        // The handler binds to the view that is set at this moment, so BuildLives has to come
        // first.
        heart.Object.GetComponent<Button>()!.Clicked += info._defaultEnergyPropertyView.OnClick;

        (info.goldView, var field) = AddCounter(root, "Gold", Coins);
        info.goldPropertyView = BuildIcon(info.goldView.Object, field, new GoldPropertyView(), "icon_coin", "shell/coin");
        // The holder and not the still icon, which goes inactive during a hop; flying coins aim at
        // this object.
        info.goldIcon = info.goldPropertyView._iconUI.Parent!;
        info.goldPlusView = AddPlus(field);
        info.goldView.Object.GetComponent<Button>()!.Clicked += info.OnGoldPlusClick;

        (info.starView, field) = AddCounter(root, "Star", Stars);
        info.starView.Object.GetComponent<Button>()!.IsInteractable = false;
        var stars = new StarPropertyView { decreaseNumEff = field.Object.AddHeadline("Spent", "", 40, -70, 160, 70, 56) };
        info.starPropertyView = BuildIcon(info.starView.Object, field, stars, "icon_star", "shell/star");
        info.starIcon = info.starPropertyView._iconUI.Parent!;
    }

    internal static (UIElementEffect Effect, Image Field) AddCounter(SceneObject root, string name, (float X, float Width) place)
    {
        var width = place.Width;
        var counter = root.AddBox(name);
        // Anchored to the top left corner, with x as the middle: lives at 220 and 300 wide reach
        // from 70 to 370, and coins begin at 414.
        counter.GetUiRect().AnchorAt(0, 1).Place(place.X, FromTop, width, 74);
        // The effect gets this inner box as its effectView, so the counter around it keeps its
        // place in the row.
        var content = counter.AddBox("Content", 0, 0, width, 74);
        content.AddComponent<CanvasGroup>();
        var field = content.AddImage("Field", HouseStyle.Art("counter"), 0, 0, width, 74);
        counter.AddComponent(new Button { GreysOut = false });
        var effect = counter.AddComponent(new UIElementEffect
        {
            effectView = content,
            activeChange = true,
            showAction = counter.AddComponent<UIElementEffectFadeInAction>(),
            hideAction = counter.AddComponent<UIElementEffectFadeOutAction>(),
        });
        return (effect, field);
    }

    private static T BuildIcon<T>(
        SceneObject counter, Image field, T view, string icon, string skeleton) where T : IconPropertyView
    {
        var holder = AddIconHolder(field, "Icon");
        view._iconUI = holder.AddImage("Still", HouseStyle.Art(icon), 0, 0, 100, 100).Object;
        // Shares the holder with "Still", since ShowHop switches one off as it switches the other
        // on.
        view._iconAnim = holder.AddBox("Hop").AddComponent(new SkeletonRenderer { Skeleton = skeleton });
        view._iconAnim.Object.LocalScale = new(0.78f, 0.78f, 1);
        view.text = AddNumber(field);
        // IconPropertyView.OnCreated looks for the UIElementEffect on its own object and uses both
        // icons, so the view goes onto the counter itself, after they are set.
        return counter.AddComponent(view);
    }

    private static EnergyPropertyView BuildLives(UIElementEffect effect, Image field)
    {
        // EnergyPropertyView hides this group while lives are unlimited; the unlimited icon
        // therefore hangs on the field instead, at the same spot.
        var hearts = AddIconHolder(field, "Hearts");
        var icon = hearts.AddImage("Icon", HouseStyle.Art("icon_heart"), 0, 0, 100, 100).Object;
        return effect.Object.AddComponent(new EnergyPropertyView
        {
            effectView = effect,
            icon = icon,
            heartNum = hearts.AddCaption("Number", "", 0, 2, 70, 60, 50, "#7a0a1f"),
            unlimitedEnergyIcon = field.Object.AddImage(
                "Unlimited", HouseStyle.Art("icon_heart_unlimited"), (-field.Rect.Width / 2) + 24, 2, 100, 100).Object,
            heartCoolDown = AddNumber(field),
            plusView = AddPlus(field),
        });
    }

    /// <summary>
    /// In a field 300 wide the holder lands at -150 + 24 = -126, close to the left edge.
    /// </summary>
    internal static SceneObject AddIconHolder(Image field, string name) =>
        field.Object.AddBox(name, (-field.Rect.Width / 2) + 24, 2, 100, 100);

    /// <summary>
    /// Leaves 140 units for the icon and the plus, so the coins' field of 320 gives the text 180.
    /// </summary>
    internal static Label AddNumber(Image field) => field.Object.AddCaption("Text", "", 11, 2, field.Rect.Width - 140, 62, 46);

    internal static SceneObject AddPlus(Image field)
    {
        var plus = field.Object.AddImage("Plus", HouseStyle.Art("button_round_green"), (field.Rect.Width / 2) - 22, 0, 62, 62);
        var sign = plus.Object.AddImage("Sign", HouseStyle.Art("glyph_plus"), 0, 2, 40, 40);
        plus.Object.AddComponent(new UserInfoPlus { _image = plus, _contentImg = sign });
        return plus.Object;
    }
}
