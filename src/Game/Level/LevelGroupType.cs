namespace orvel.game;

/// <summary>The rows of levels that are counted on their own.</summary>
public enum LevelGroupType
{
    Main,
    Bonus,
    BeachActivity,
    Other,
}
