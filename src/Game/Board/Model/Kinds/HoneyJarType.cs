namespace orvel.game;

/// <summary>The way a honey jar splashes.</summary>
public enum HoneyJarType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
}
