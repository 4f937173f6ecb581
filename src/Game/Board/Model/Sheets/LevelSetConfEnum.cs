namespace orvel.game;

/// <summary>The rows of the "LevelSetConf" table, spelled as there.</summary>
public enum LevelSetConfEnum
{
    PassLevelReward,
    BombReward,
    hintInterval,
    OpenTutor,
    maxOpenedLevel,
    IsColorBombTirggerByBomb,
}
