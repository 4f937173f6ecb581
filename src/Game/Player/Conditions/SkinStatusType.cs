namespace orvel.game;

/// <summary>How near a style is to the player.</summary>
public enum SkinStatusType
{
    Lock,
    Unlock,
    Own,
    Current,
}
