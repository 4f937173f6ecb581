namespace orvel.game;

/// <summary>Asks for the purchase of a booster.</summary>
/// <param name="id">A value of <see cref="StartPropType"/> or <see cref="PropsType"/>.</param>
/// <param name="type">Which of both.</param>
/// <param name="backType">The class of the box that comes back after the purchase, if any.</param>
public sealed record PropBuyInfo(int id, int type, Type? backType = null)
{
    /// <summary>Chosen before a level.</summary>
    public const int Start = 1;

    /// <summary>Used on the board.</summary>
    public const int InLevel = 2;

    public override string ToString() => $"[PropBuyInfo][{id},{type},{backType?.Name}]";
}
