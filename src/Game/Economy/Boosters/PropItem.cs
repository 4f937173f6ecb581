namespace orvel.game;

/// <summary>A booster as it is sold.</summary>
/// <param name="id">A <see cref="StartPropType"/> for type 1, a <see cref="PropsType"/> for type 2.</param>
/// <param name="type">1 for boosters taken into a level, 2 for those used on the board.</param>
/// <param name="num">How many one pack holds.</param>
/// <param name="price">Coins for a pack.</param>
/// <param name="UnlockLevel">From which level on there is it; below 1 for never.</param>
/// <param name="InitNum">How many a new player owns.</param>
public sealed record PropItem(int id, int type, int num, int price, int UnlockLevel, int InitNum)
{
    public override string ToString() =>
        $"[PropItem] id = {id}, type = {type}, num = {num}, price = {price}, UnlockLevel = {UnlockLevel}, InitNum = {InitNum}";
}
