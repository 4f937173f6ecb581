namespace orvel.game;

/// <summary>How what the player has must stand to what is asked.</summary>
public enum CompareType
{
    Equal,
    NotEqual,
    Less,
    LessEqual,
    Greater,
    GreaterEqual,
}
