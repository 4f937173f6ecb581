/*
 * Turns the type and state of a piece's model into the name of a skin. UpdateAnimSkin asks SkinOf
 * for the name and passes it to SetAnimSkin together with the animation to play. Bombs and the two
 * kinds of box have helpers of their own, and the boxes also look at their cell through CellOf.
 * Nothing is remembered between calls, so a change in the model or the cell shows only after
 * another update.
 */
namespace orvel.game;

/// <content>Which skin a piece wears.</content>
public partial class Element
{
    public override void UpdateAnimSkin(string? animName = null, bool loop = false, float startTime = 0)
    {
        if (element is { } piece) SetAnimSkin(SkinOf(piece), animName, loop, startTime);
    }

    /// <summary>The skin for the state of a piece; none where it keeps the one it has.</summary>
    protected virtual string? SkinOf(ElementModel piece)
    {
        // The colour becomes a number because it is part of skin names: colour 2 gives "brick2_0"
        // for a Jelly.
        var (color, hp, countdown) = ((int)piece.color, piece.hp, piece.triggerCD);
        // Countdown skins number upwards as the count falls: a JamJar at 3 or more wears
        // "JamJar_0", at 1 "JamJar_2", at 0 "JamJar_3". BubbleNozzle clamps at 1 instead, so it
        // stops at "BubbleNozzle_2".
        return piece.type switch
        {
            ElementType.Jelly => piece.color == ElementColor.MagicMirror ? "FireworkPillows" : $"brick{color}_0",
            ElementType.Bomb => BombSkin(piece),
            ElementType.CupCake => "Cake",
            ElementType.Waffle or ElementType.Treasure => hp > 0 ? "Waffle" + hp : null,
            ElementType.HoneyJar => piece.subType < 2 ? "HoneyJar" : "HoneyJar" + piece.subType,
            ElementType.MusicNote => "MusicNote_" + Math.Max(1, piece.subType),
            ElementType.JamJar => "JamJar_" + (3 - Math.Clamp(countdown, 0, 3)),
            ElementType.PopcornBucket => "PopcornBucket_" + (3 - Math.Clamp(countdown, 0, 3)),
            ElementType.BubbleNozzle => "BubbleNozzle_" + (3 - Math.Clamp(countdown, 1, 3)),
            ElementType.CottonCandy => "CottonCandy",
            ElementType.WaterPot or ElementType.Gift => "Gift_" + color,
            ElementType.Lock => "ColorLock_" + color,
            ElementType.Book => $"brick{Math.Max(1, (int)piece.targetColor)}_0",
            ElementType.AntiqueBox => AntiqueBoxSkin(piece),
            ElementType.CottonCandyCreator => "CottonCandyCreator",
            ElementType.AddStep => "AddStep_" + piece.subType,
            ElementType.Stone => "Stone_" + hp,
            ElementType.ColorCopier => "Mirror",
            ElementType.Climber => "Balloon_" + color,
            ElementType.Alternater => piece.subType is 0 or 1 ? AnimPrefix + "layer" + (piece.subType + 1) : null,
            ElementType.Mushroom => piece.subType != 0 ? "Mushroom_little" : "Mushroom_normal",
            ElementType.MiceBox => MiceBoxSkin(piece),
            ElementType.Lampe => piece.subType > 0 ? "Lampe_on" : "Lampe_off",
            ElementType.FireWork => "candlelabra_" + (3 - hp),
            ElementType.Fish => $"clover{color}_0",
            ElementType.FlyMob => "FlyMob" + color,
            _ => null,
        };
    }

    private static string? BombSkin(ElementModel piece)
    {
        var skin = (BombType)piece.subType switch
        {
            BombType.Horizontal => "brick0_heng",
            BombType.Vertical => "brick0_shu",
            BombType.Square => "bomb_square",
            BombType.Color => "brick_color",
            BombType.Cross => "bomb_cross",
            BombType.BigBomb2x2 => "BigBomb2x2_" + piece.hp,
            _ => null,
        };
        // The null check matters, since null + "_cai" would give the name "_cai" instead of no
        // skin.
        return skin != null && piece.isMadeByRainbow ? skin + "_cai" : skin;
    }

    /// <summary>
    /// The guarded case for 1 must stand before the plain one, which catches a piece whose cell
    /// can't be found and shows it as empty.
    /// </summary>
    private string AntiqueBoxSkin(ElementModel piece) => piece.hp switch
    {
        0 => "antique",
        1 when CellOf(piece) is { } cell =>
            "antiquebox_1" + (cell.collectionModel is { type: CollectionType.Antique } ? "_has" : "_none"),
        1 => "antiquebox_1_none",
        _ => "antiquebox_" + piece.hp,
    };

    /// <summary>
    /// Gives null while a mouse is moving, so the box keeps its skin during that run. Otherwise 2
    /// hit points with mice give "MiceBox_2_has".
    /// </summary>
    private string? MiceBoxSkin(ElementModel piece) =>
        piece.hp > 0 && CellOf(piece) is { MouseState: not MouseState.MouseMoving } cell
            ? $"MiceBox_{piece.hp}{(cell.HasMice ? "_has" : "_none")}"
            : null;

    /// <summary>
    /// Looks the cell up by the model's position, not by where the view is drawn; null without a
    /// grid or its model.
    /// </summary>
    private CellModel? CellOf(ElementModel piece) => grid?.model?.GetCellAt(piece.position);
}
