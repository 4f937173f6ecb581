/*
 * Builds the two bars on the left of the screen out of scene objects, and hands the parts to the
 * components that drive them. BuildTopBar makes the sign with title, moves, targets and coins for
 * LevelTopBar, and BuildBoosterBar makes a row of buttons, each with a LevelBottomBarItem. The
 * texts start empty or at zero, and which of several overlapping parts is seen is not decided
 * here. BuildRequire also serves MovesTemplate, so a change to its size shows there too.
 */
namespace orvel.game;

/// <summary>The bars beside the board: level, moves and targets on a sign, boosters below it.</summary>
internal static class LevelBars
{
    private const float Width = 400;
    private const float SignHeight = 748;
    /// <summary>
    /// The middle of the bars: 34 + 200 = 234, so they reach from 34 to 434.
    /// </summary>
    private const float FromLeft = 34 + (Width / 2);
    private const int Slots = 3;
    private const float DigitScale = 0.78f;

    /// <summary>
    /// The order here is the order on the bar, from left to right.
    /// </summary>
    private static readonly (PropsType Type, string Icon)[] Boosters =
    [
        (PropsType.Spoon, "ui/icon_prop_spoon"), (PropsType.Cross, "ui/icon_prop_cross"),
        (PropsType.ColorBomb, "pieces/colour"), (PropsType.Add5Moves, "ui/icon_prop_moves"),
    ];

    public static LevelTopBar BuildTopBar(SceneObject canvas)
    {
        var bar = canvas.AddBox("TopBar");
        // Hung from the upper left corner: y is -58 - 374 = -432 for the middle, which leaves 58
        // free above the sign.
        bar.GetUiRect().AnchorAt(0, 1).Place(FromLeft, -58 - (SignHeight / 2), Width, SignHeight);
        var sign = bar.AddPanel("Sign", Width, SignHeight);
        var title = sign.AddTitle("LevelIndex", "", Width + 50);
        title.Rect.Size = new(250, 84);
        title.Size = 58;

        var board = sign.Object;
        var moves = BuildMoves(board, 142);
        var targets = board.AddInset("targets", 0, -164, 332, 320).Object;
        var requires = new Require[Slots];
        // The slots all start on the same spot; spreading them is not done here.
        for (var i = 0; i < Slots; i++) requires[i] = BuildRequire(targets, "target" + i, 0, 0);

        // Takes the same place and size as the targets, so the two share one room on the sign.
        var coins = board.AddBox("coins", 0, -164, 332, 320);
        var coin = coins.AddImage("coin", HouseStyle.Art("icon_coin"), 0, 60, 170, 170);
        var count = coins.AddCaption("count", "0", 0, -90, 300, 110, 92);
        // The fields are filled in the initializer, so the component has its parts before it is
        // attached to the object.
        return (LevelTopBar)bar.AddComponent(new LevelTopBar
        {
            TB_LevelIndex = title,
            movesPanel = moves,
            requires = requires,
            CoinGO = coins,
            CoinGraphic = coin,
            LabelCoinCount = count,
        });
    }

    public static LevelBottomBar BuildBoosterBar(SceneObject canvas)
    {
        var bar = canvas.AddBox("BoosterBar");
        bar.GetUiRect().AnchorAt(0, 0).Place(FromLeft, 116, Width, 120);
        bar.AddImage("Shelf", HouseStyle.Art("counter"), 0, -2, Width + 12, 126);
        for (var i = 0; i < Boosters.Length; i++)
            BuildBooster(bar, Boosters[i].Type, Boosters[i].Icon, (i - ((Boosters.Length - 1) / 2f)) * 97);
        return bar.AddComponent<LevelBottomBar>();
    }

    /// <summary>A target: its icon on the left, what is missing on the right.</summary>
    public static Require BuildRequire(SceneObject parent, string name, float x, float y)
    {
        var slot = parent.AddBox(name, x, y, 300, 100);
        var icon = slot.AddBox("icon", -66, 2, 94, 94).GetUiRect();
        var number = slot.AddCaption("number", "", 66, 0, 150, 80, 66);
        // Lies on the same spot as the number, so the two are meant for different states of the
        // target.
        var tick = slot.AddImage("tick", AssetStore.Current.Sprite("level/tick"), 66, 0, 84, 76).Object;
        return (Require)slot.AddComponent(new Require { itemRender = icon, numLabel = number, complete = tick });
    }

    private static TopBarMovesPanel BuildMoves(SceneObject board, float y)
    {
        var moves = board.AddImage("moves", AssetStore.Current.Sprite("level/moves_plate"), 0, y, 222, 222).Object;
        // Both digits are made at the same point, and AddDigit does not move them apart.
        return (TopBarMovesPanel)moves.AddComponent(new TopBarMovesPanel { onesSpine = AddDigit(moves, "ones"), tensSpine = AddDigit(moves, "tens") });
    }

    private static SkeletonRenderer AddDigit(SceneObject moves, string name)
    {
        var digit = moves.AddBox(name, 0, 4, 100, 140);
        digit.LocalScale = new(DigitScale, DigitScale, 1);
        return (SkeletonRenderer)digit.AddComponent(new SkeletonRenderer { Skeleton = "level/digits" });
    }

    /// <summary>
    /// Builds one booster with the parts for all its states at once. LockedHalfBG, numBg and
    /// plusIcon share the corner at (32, -30), so they would cover each other if shown together.
    /// </summary>
    private static void BuildBooster(SceneObject bar, PropsType type, string icon, float x)
    {
        var socket = bar.AddButton("prop" + type, AssetStore.Current.Sprite("level/booster_socket"), x, 0, 98, 98);
        var thing = socket.Object;
        var face = thing.AddImage("LockedBG", HouseStyle.Art("button_round"), 0, 0, 102, 102);
        var half = thing.AddImage("LockedHalfBG", AssetStore.Current.Sprite("level/badge"), 32, -30, 48, 48);
        half.Object.AddCaption("text", "", 0, 2, 42, 36, 30, "#7a0a1f");
        var picture = thing.AddImage("daojuImage", AssetStore.Current.Sprite(icon), 0, 3, 74, 74);
        var badge = thing.AddImage("numBg", AssetStore.Current.Sprite("level/badge"), 32, -30, 48, 48);
        var number = badge.Object.AddCaption("numText", "", 0, 2, 42, 36, 30, "#7a0a1f");
        var plus = thing.AddImage("plusIcon", HouseStyle.Art("button_round_green"), 32, -30, 46, 46);
        plus.Object.AddImage("sign", HouseStyle.Art("glyph_plus"), 0, 1, 30, 30);
        var item = (LevelBottomBarItem)thing.AddComponent(new LevelBottomBarItem
        {
            type = type,
            LockedBG = face,
            LockedHalfBG = half,
            numBg = badge.Object,
            numText = number,
            plusIcon = plus.Object,
            daojuImage = picture,
        });
        // Clicks go straight to the item, so it has to exist before this line.
        socket.Clicked += item.OnCliked;
    }
}
