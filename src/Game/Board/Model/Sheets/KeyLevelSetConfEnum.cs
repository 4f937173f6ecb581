namespace orvel.game;

/// <summary>The columns of the "LevelSetConf" table.</summary>
public enum KeyLevelSetConfEnum
{
    Value,
}
