/*
 * Builds the sign, the shelf of boosters and single target slots as trees of scene objects, each
 * ending in a component that gets references to the children it works with. Many places and sizes
 * given here hold only until LevelLayout arranges the window, and it finds some children by name
 * or by parent, so names and nesting matter as much as the numbers. BuildRequire fills the slots
 * of the sign, while AddTarget makes a slot that scales with the size asked for.
 */
namespace orvel.game;

/// <summary>
/// The bars beside the board: level, moves and targets on a sign, boosters on a shelf. <see cref="LevelLayout"/> gives the
/// parts their places.
/// </summary>
internal static class LevelBars
{
    /// <summary>
    /// LevelLayout shows at most this many targets, and has sizes prepared for one, two and three
    /// in a row or column.
    /// </summary>
    private const int Slots = 3;
    private const float PlateSize = 300;
    /// <summary>
    /// Used for the digits and also handed to the moves panel, so that both go by the same scale.
    /// </summary>
    private const float DigitScale = 0.84f;
    private const float BoosterSize = 128;

    /// <summary>
    /// LevelLayout asks the shelf for an item of each type from Spoon up to Count and places it by
    /// the type's number, so the order here doesn't decide where a booster stands.
    /// </summary>
    private static readonly (PropsType Type, string Icon)[] Boosters =
    [
        (PropsType.Spoon, "ui/icon_prop_spoon"), (PropsType.Cross, "ui/icon_prop_cross"),
        (PropsType.ColorBomb, "pieces/colour"), (PropsType.Add5Moves, "ui/icon_prop_moves"),
    ];

    public static LevelTopBar BuildTopBar(SceneObject canvas)
    {
        var sign = canvas.AddPanel("TopBar", 400, 900);
        var bar = sign.Object;
        var title = sign.AddTitle("LevelIndex", "", 440);
        title.Rect.Size = new(270, 90);
        title.Size = 64;
        // Hung from the middle of the upper edge, so it stays there when LevelLayout makes the
        // sign 400 by 976 or 1050 by 350.
        title.Object.Parent!.GetUiRect().AnchorAt(0.5f, 1).AnchoredPosition = new(0, -32);

        var field = bar.AddInset("Field", 0, 0, 332, 440).Object;
        var targets = field.AddBox("targets");
        // All slots start in the middle; LevelLayout spreads out as many as the level has targets.
        var requires = Enumerable.Range(0, Slots).Select(i => BuildRequire(targets, "target" + i, 0, 0)).ToArray();

        // Must stay a direct child of the field, because LevelLayout reaches the field as the
        // parent of the coins. It also looks up "icon" and "count" in here by name.
        var coins = field.AddBox("coins");
        var coin = RewardWindowTemplates.AddSkeleton(coins.AddBox("icon"), "coin", "shell/coin", "still", false);
        // Scaled on the skeleton and not on the icon box, whose scale LevelLayout overwrites. The
        // two multiply: in a column the box gets 2, which shows the coin at 1.6.
        coin.Object.LocalScale = new(0.8f, 0.8f, 1);
        var count = AddNumber(coins.AddBox("count"), 170);
        return bar.AddComponent(new LevelTopBar
        {
            TB_LevelIndex = title,
            movesPanel = BuildMoves(bar),
            requires = requires,
            CoinGO = coins,
            CoinGraphic = coin,
            LabelCoinCount = count,
        });
    }

    public static LevelBottomBar BuildBoosterBar(SceneObject canvas)
    {
        // The size is provisional: LevelLayout sets 200 plus three steps along the row, such as
        // 584 for steps of 128.
        var bar = canvas.AddPanel("BoosterBar", 200, 600).Object;
        // Stretched, so it follows the shelf's size, and added before the boosters, so they are
        // drawn over it.
        var mask = bar.AddImage("PropMask", HouseStyle.Art("panel"));
        mask.Rect.Stretch();
        mask.Tint = HouseStyle.Shade;
        mask.CatchesPointer = false;
        foreach (var (type, icon) in Boosters) BuildBooster(bar, type, icon);
        return bar.AddComponent(new LevelBottomBar { PropMask = mask.Object, Standing = BuildStanding(bar) });
    }

    /// <summary>A target: its icon on the left, what is missing on the right.</summary>
    public static Require BuildRequire(SceneObject parent, string name, float x, float y)
    {
        var slot = parent.AddBox(name, x, y, 300, 100);
        // LevelLayout finds "icon" and "count" by these names, and in the sign replaces their
        // places and scales.
        var icon = slot.AddBox("icon", -66, 2, 100, 100).GetUiRect();
        var count = slot.AddBox("count", 66, 0);
        var number = AddNumber(count, 150);
        // A child of the count, so it moves and scales together with the number.
        var tick = count.AddImage("tick", Art("tick"), 0, 0, 84, 76).Object;
        return slot.AddComponent(new Require { itemRender = icon, numLabel = number, complete = tick });
    }

    /// <summary>A target in a box: its icon, and how many are asked for on a tag below it.</summary>
    public static Require AddTarget(this SceneObject row, string name, float size)
    {
        var slot = row.AddBox(name, 0, 0, size * 1.5f, size * 1.4f);
        // The 34 cancels half the tag's height of 68. For a size of 140 the spacing is 23.8 - 34 =
        // -10.2, and the tag's middle lies 70 + 23.8 = 93.8 below the icon's.
        slot.AddComponent(new VerticalLayout { Alignment = Alignment.MiddleCenter, Spacing = (size * 0.17f) - 34 });
        var icon = slot.AddBox("icon", 0, 0, size, size).GetUiRect();
        var tag = slot.AddImage("numBg", Art("tag"), 0, 0, 136, 68);
        // The tag is measured for an icon of 140; at 70 it is halved, and its caption with it.
        tag.Object.LocalScale = new(size / 140, size / 140, 1);
        var number = tag.Object.AddCaption("number", "", 0, 4, 90, 60, 54, "#6d3715");
        return slot.AddComponent(new Require { itemRender = icon, numBg = tag, numLabel = number });
    }

    /// <summary>Stands beside the boosters, and comes and goes with them.</summary>
    private static StandingPlate BuildStanding(SceneObject boosters)
    {
        // As a child of the shelf it also takes on the shelf's scale, and its place counts from
        // the shelf's middle.
        var plate = boosters.AddPanel("Standing", 180, 172).Object;
        var picture = plate.AddFitted("Picture", null, 0, 16, 96);
        var gain = plate.AddAmount("Gain", 0, -20, 160, 62, 54);
        // The widest part of the plate. In a tall window LevelLayout shrinks the plate to room /
        // 204 when there is less room, so 153 gives 0.75; a change of this width has to be made
        // there too.
        var tag = plate.AddImage("Tag", Art("tag"), 0, -76, 204, 64).Object;
        var total = tag.AddCaption("Total", "", 0, 3, 168, 48, 40, "#6d3715");
        return plate.AddComponent(new StandingPlate { Picture = picture, Total = total, Gain = gain });
    }

    private static Sprite Art(string name) => AssetStore.Current.Sprite("level/" + name);

    private static Label AddNumber(SceneObject count, float width)
    {
        var number = count.AddCaption("number", "", 0, 0, width, 80, 66, "#6d3715");
        number.Weight = 17;
        // In the colour of the digits themselves, so it thickens their strokes instead of edging
        // them.
        number.Outline = new(Color.Hex("#6d3715"), 7);
        return number;
    }

    private static TopBarMovesPanel BuildMoves(SceneObject bar)
    {
        var plate = bar.AddImage("moves", Art("moves_plate"), 0, 0, PlateSize, PlateSize);
        var moves = plate.Object;
        // Gets both faces of the plate, the calm one being shown at first, and is attached only
        // once the digits and the tag are in place.
        var panel = new TopBarMovesPanel
        {
            onesSpine = AddDigit(moves, "ones"), tensSpine = AddDigit(moves, "tens"), DigitScale = DigitScale,
            Plate = plate, CalmPlate = Art("moves_plate"), UrgentPlate = Art("moves_plate_few"),
        };
        var tag = moves.AddImage("Tag", Art("tag"), 0, -120, 216, 68).Object;
        tag.AddCaption("Text", "", 0, 4, 160, 48, 38, "#6d3715").Says("level.moves");
        return moves.AddComponent(panel);
    }

    private static SkeletonRenderer AddDigit(SceneObject moves, string name)
    {
        // Ones and tens are built on the same spot; nothing here sets them apart.
        var digit = moves.AddBox(name, 0, 8, 100, 140);
        digit.LocalScale = new(DigitScale, DigitScale, 1);
        return digit.AddComponent(new SkeletonRenderer { Skeleton = "level/digits" });
    }

    private static void BuildBooster(SceneObject bar, PropsType type, string icon)
    {
        // Children are drawn in the order in which they are added: the face over the socket, then
        // the picture, then the badges.
        var socket = bar.AddButton("prop" + type, Art("booster_socket"), 0, 0, BoosterSize, BoosterSize);
        var thing = socket.Object;
        thing.AddComponent<HighLightButton>();
        // Eight larger than the socket, so it reaches 4 beyond it on each side.
        var face = thing.AddImage("LockedBG", Art("booster_face"), 0, 0, BoosterSize + 8, BoosterSize + 8);
        var picture = thing.AddImage("daojuImage", AssetStore.Current.Sprite(icon), 0, 4, 98, 98);
        var half = AddBadge(thing, "LockedHalfBG", Art("badge"));
        half.Object.AddCaption("text", "", 0, 2, 36, 40, 34, "#7a0a1f");
        var badge = AddBadge(thing, "numBg", Art("badge")).Object;
        var plus = AddBadge(thing, "plusIcon", HouseStyle.Art("button_round_green")).Object;
        plus.AddImage("sign", HouseStyle.Art("glyph_plus"), 0, 2, 36, 36);
        // The number's caption and the canvas group are made while the item's fields are filled,
        // so they exist before the item joins the object.
        var item = thing.AddComponent(new LevelBottomBarItem
        {
            type = type,
            LockedBG = face,
            LockedHalfBG = half,
            numBg = badge,
            numText = badge.AddCaption("numText", "", 0, 2, 36, 40, 34, "#7a0a1f"),
            plusIcon = plus,
            daojuImage = picture,
            group = thing.AddComponent<CanvasGroup>(),
        });
        // Set only after the item has all its references.
        item.Show = true;
        socket.TakesDoubleClickForOne = true;
        socket.Clicked += item.OnCliked;
    }

    /// <summary>
    /// The three badges of a booster share this spot and cover one another. With 28 to each side of
    /// its middle, a badge juts 6 over the socket's right edge (42 + 28 against 64) and ends level
    /// with the lower one.
    /// </summary>
    private static Image AddBadge(SceneObject booster, string name, Sprite ground) =>
        booster.AddImage(name, ground, 42, -36, 56, 56);
}
