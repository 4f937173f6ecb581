namespace orvel.game;

/// <summary>The levels that open with a moving picture of a new piece.</summary>
public sealed class LevelVideoTutorialConfig() : RowTables("LevelVideoTutorial")
{
    public static LevelVideoTutorialConfig Current => World.Current.Single<LevelVideoTutorialConfig>();
}
