namespace orvel.game;

/// <summary>How the player is logged in.</summary>
public enum PlatformType
{
    None,
    Facebook,
}
