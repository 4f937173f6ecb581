namespace OrvelCore;

/// <summary>All named sequences of the game.</summary>
public sealed class GameActions
{
    public List<GameAction> m_Actions { get; } = [];

    /// <summary>A fresh set, as drawn.</summary>
    public static GameActions getData()
    {
        var data = new GameActions();
        data.m_Actions.AddRange(GameActionLibrary.All());
        return data;
    }
}
