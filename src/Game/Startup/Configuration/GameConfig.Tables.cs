/*
 * Pairs each table name with the call that fills the class using that table. `LoadConfig` walks
 * the array from first to last, runs one entry between two yields and sets `LoadProgress` to the
 * share done. `InitTable` catches whatever an entry throws and logs it, so the next entry still
 * runs. The name serves only that message and the pack file shown in it; the action alone decides
 * what is read. `PreparePacks` has to finish first, because shipped tables are found through the
 * places it records.
 */
namespace orvel.game;

// The table classes in the order in which they are initialised. Each belongs to the subsystem that uses it.
public sealed partial class GameConfig
{
    /// <summary>
    /// The lambdas put off each `Current` and `Instance` until the entry runs, so building this
    /// array creates none of the table objects. Progress depends on the length: with 39 entries it
    /// stands at 3 / 39, about 0.08, after `levels`.
    /// </summary>
    private static readonly (string Name, Action Init)[] Tables =
    [
        ("CommonConf", () => CommonConfig.Instance.Init()),
        ("LevelSetConf", () => LevelSetConfig.Current.Init()),
        ("levels", () => Instance.ParseLevels(Instance.GetConfig("levels"))),
        ("IAP", () => IAPConfig.Current.Init()),
        ("DiamondPay", () => DiamondPayConfig.Current.Init()),
        ("SRIAP", () => SrDataConfig.Instance.Init()),
        ("langConf", () => LangConfig.Current.Init()),
        ("PropConf", () => PropConfig.Current.Init()),
        ("DailyBonus", () => BrumeDailyBonusConfig.Current.Init()),
        ("TaskConfig", () => TaskConfig.Current.Init()),
        ("TalkConfig", () => TalkConfig.Current.Init()),
        ("SkinConfig", () => SkinConfig.Current.Init()),
        ("MapPointConfig", () => MapPointConfig.Current.Init()),
        ("ClickFeedbackConfig", () => ClickFeedbackConfig.Current.Init()),
        ("Closeup", () => CloseupConfig.Current.Init()),
        ("CharactorConfig", () => CharactorConfig.Current.Init()),
        ("CharactorMoveAnimConfig", () => CharactorMoveAnimConfig.Current.Init()),
        ("ObjectConfig", () => MapObjectConfig.Current.Init()),
        ("EventConfig", () => EventConfig.Current.Init()),
        ("ArrivalConfig", () => ArrivalConfig.Current.Init()),
        ("LevelSupply", () => LevelSupplyConfig.Current.Init()),
        ("ObjectNameConfig", () => ObjectNameConfig.Current.Init()),
        ("WishingTreeConf", () => HouseWishTreeConfig.Current.Init()),
        ("IslandWishingTreeConf", () => IslandWishTreeConfig.Current.Init()),
        ("Feedback", () => FeedbackConfig.Current.Init()),
        ("VideoAdsConfig", () => VideoAdsConfig.Init()),
        ("AreaConfig", () => AreaConfig.Current.Init()),
        ("localMails", () => LocalMailsConfig.Instance.Init()),
        ("AddMoves", () => AddMovesConfig.Instance.Init()),
        ("CharacterInfo", () => CharacterInfoConfig.Current.Init()),
        ("LevelEndBonus", () => BonusDataManager.Instance.Init()),
        ("SwearWords", () => SwearWordsConfig.Current.Init()),
        ("AnimSoundConfig", () => AnimSoundConfig.Instance.Init()),
        ("BalloonActivity", () => BalloonActivityConfig.Current.Init()),
        ("LevelVideoTutorial", () => LevelVideoTutorialConfig.Current.Init()),
        ("BeachActivity", () => BeachActivityConfig.Current.Init()),
        ("ToyCarActivity", () => ToyCarActivityConfig.Current.Init()),
        ("EventCalendar", () => EventCalendar.Current.Init()),
        ("MapConfig", () => MapConfig.Current.Init()),
    ];
}
