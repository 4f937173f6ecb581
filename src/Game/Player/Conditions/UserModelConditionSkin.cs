/*
 * Tests one style, by furniture id and index, against the wanted status; without a player it does
 * not hold.
 */
namespace orvel.game;

/// <summary>Asks about one style of a piece of furniture.</summary>
public sealed class UserModelConditionSkin : UserModelCondition
{
    public string id { get; init; } = "";

    public int index { get; init; }

    public SkinStatusType status { get; init; }

    /// <summary>
    /// Lock has no arm of its own: it falls to the last one, as would an undefined status.
    /// </summary>
    public override bool IsSatisfy(UserModel? user) => user != null && status switch
    {
        SkinStatusType.Own => user.GetSkinStatus(id).IsOwnSkin(index),
        SkinStatusType.Current => user.GetSkinStatus(id).CurrSkin == index,
        SkinStatusType.Unlock => !user.IsLockSkin(id, index),
        _ => user.IsLockSkin(id, index),
    };
}
