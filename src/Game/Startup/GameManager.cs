namespace orvel.game;

/// <summary>Leads the game from scene to scene and holds what outlives them.</summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    /// <summary>The running player's document.</summary>
    public UserModel? User { get; set; }
}
