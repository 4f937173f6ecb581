namespace orvel.game;

/// <summary>How far the reward panel of a level is.</summary>
public enum UIRewardState
{
    ScreenIn,
    ScreenStill,
    ScreenOut,
    ScreenInBonus,
    ScreenStillBonus,
    ScreenOutBonus,
    ScreenInEasterDay,
    ScreenStillEasterDay,
    ScreenInFindDuck,
    ScreenStillFindDuck,
    ScreenOutFindDuck,
}
