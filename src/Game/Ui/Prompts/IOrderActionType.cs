namespace orvel.game;

/// <summary>What may ask for the player's attention on arriving at home. Lower numbers go first.</summary>
public enum IOrderActionType
{
    Start = -1,
    UserData,
    Purchase,
    FacebookConnectAward,
    VersionUpdateMail,
    TaskUpdatePanel,
    UnlockProp,
    DeepLinkAward,
    EvaluationBox,
    BonusLevel,
    Activity,
    Promotion,
    BuildingCutscne,
    DailyBonus,
    End,
}
