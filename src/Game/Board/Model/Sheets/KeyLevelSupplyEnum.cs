namespace orvel.game;

/// <summary>The columns of the "LevelSupply" table.</summary>
public enum KeyLevelSupplyEnum
{
    LevelId,
    ProgressIconId,
}
