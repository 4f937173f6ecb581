/*
 * Shorthands for the constructor: each fixes a type and passes on what the caller may choose, and
 * the rest keeps the constructor's defaults. The constructor still has the last word, since it may
 * replace a sub type of 0, override the colour and limit the hit points. A new piece stands at row
 * and column -1 until it is given a position.
 */
namespace orvel.game;

public sealed partial class ElementModel
{
    public static ElementModel CreateJelly(ElementColor color) => new(ElementType.Jelly, 0, color);

    /// <summary>Marked pieces made during play are red, whatever colour is asked for.</summary>
    public static ElementModel CreateMarkedJelly(ElementColor color) => new(ElementType.MarkedJelly, 0, ElementColor.Red);

    /// <summary>
    /// An ordinary jelly in type and sub type; only the fixed purple sets it apart.
    /// </summary>
    public static ElementModel CreatePopcorn() => new(ElementType.Jelly, 0, ElementColor.Purple);

    public static ElementModel CreateMarkedPopcorn() => new(ElementType.MarkedJelly, 0, ElementColor.Purple);

    /// <summary>
    /// A bomb type with the value 0 counts as left open, and the constructor then draws horizontal
    /// or vertical. A colour bomb loses its colour whatever is passed.
    /// </summary>
    public static ElementModel CreateBomb(BombType bombType, ElementColor color) => new(ElementType.Bomb, (int)bombType, color);

    public static ElementModel CreateFish(ElementColor color, BombType type) => new(ElementType.Fish, (int)type, color);

    public static ElementModel CreateWaffle(int hp) => new(ElementType.Waffle, hp: hp);

    /// <summary>
    /// The id is kept as the sub type.
    /// </summary>
    public static ElementModel CreateButtonElement(int hp, int id) => new(ElementType.Button, id, hp: hp);

    /// <summary>
    /// With sub type 0 the piece starts out invincible.
    /// </summary>
    public static ElementModel CreateAlternater(int subType) => new(ElementType.Alternater, subType);

    public static ElementModel CreateCottonCandy() => new(ElementType.CottonCandy);

    public static ElementModel CreateCupCake() => new(ElementType.CupCake);

    public static ElementModel CreateHoneyJar(HoneyJarType type) => new(ElementType.HoneyJar, (int)type);

    /// <summary>
    /// Starts with 2 hit points, not the default 1, as far as the maximum of its type allows.
    /// </summary>
    public static ElementModel CreateFlyMob(ElementColor color) => new(ElementType.FlyMob, 0, color);

    public static ElementModel CreateFireWork(int hp) => new(ElementType.FireWork, hp: hp);

    public static ElementModel CreateMiceHolder(int hp) => new(ElementType.MiceBox, hp: hp);

    public static ElementModel CreateTrainTicket() => new(ElementType.TrainTicket);

    public static ElementModel CreateGift(ElementColor color, GiftType type, int hp) =>
        new(ElementType.Gift, (int)type, color, hp);

    public static ElementModel CreateCannonBall() => new(ElementType.MusicNote, 0, ElementColor.Red);

    /// <summary>
    /// Sub type 0 means a grown mushroom, and its colour becomes MushroomColor.
    /// </summary>
    public static ElementModel CreateMushroom() => new(ElementType.Mushroom);
}
