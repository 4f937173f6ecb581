namespace orvel.game;

/// <summary>Asks for the purchase of a booster.</summary>
/// <param name="id">A value of <see cref="StartPropType"/> or <see cref="PropsType"/>.</param>
/// <param name="type">Which of both.</param>
public sealed record PropBuyInfo(int id, int type)
{
    /// <summary>Chosen before a level.</summary>
    public const int Start = 1;

    /// <summary>Used on the board.</summary>
    public const int InLevel = 2;
}
