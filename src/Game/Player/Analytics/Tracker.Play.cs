/*
 * Records levels, currencies, items, purchases, ads, cutscenes, tasks and skins as events whose
 * values are read by their place. Callers pass what has just happened, and some methods add what
 * they look up themselves, such as the running level, the network or the user's tasks. Record and
 * Track do the recording, but TrackPay returns a finished message for its caller to send. Related
 * numbers are often packed into one value, and flags go through Bit.
 */
namespace orvel.game;

/// <content>Levels, the home, and all that is gained and spent.</content>
public sealed partial class Tracker
{
    /// <summary>
    /// Goes first in each "ads" record.
    /// </summary>
    private const string AdProvider = "Publisher";

    public void TrackShowPlay(int action) => Record("play", action);

    /// <summary>
    /// Reads resources and items at the time of the call, so call it before the level changes them.
    /// Without a popup manager the reason falls back to otherReason, and modes other than the three
    /// named count as 0.
    /// </summary>
    public void TrackLevelStart(LevelModeType mode, int seedId) => Record(
        "levelStart",
        Resources,
        GetPropsInfo(),
        (int)(PopupPanelManager.Current?.GetShowStartBoxReason() ?? ShowStartBoxReason.otherReason),
        mode switch { LevelModeType.FindMice => 3, LevelModeType.FindAntique => 2, LevelModeType.FindEnvelope => 1, _ => 0 },
        seedId);

    /// <summary>
    /// Filed under the level in the log, so that the record stays right even if the player's level
    /// has moved on. Items used shrink to a flag, and each Dotted group fills a single place.
    /// </summary>
    public void TrackLevelEnd(LevelLog log) => Track(
        "levelEnd",
        log.level,
        Resources,
        GetPropsInfo(),
        Bit(log.numProps > 0),
        (int)log.result,
        Dotted(log.challengeCount, log.coinObtained),
        log.targetInfo,
        Dotted(log.moveStepLeft, log.addFiveStep, log.initMoves),
        log.seedId);

    /// <summary>
    /// A companion to the levelEnd record with the same seed. The run of eliminations becomes one
    /// value of any length: 4, 2 and 1 give "4.2.1".
    /// </summary>
    public void TrackLevelDetail(LevelLog log) => Record(
        "levelDetail", log.timePassed, Dotted(log.bombCreated, log.bombRound, log.shuffleCount, log.failedOperation),
        string.Join('.', log.continuousElim), log.seedId);

    public void TrackAddFiveDetail(TrackAddFiveDetailActionType type, int stepBeforeAction, int remainStep) =>
        Record("TrackAddFiveDetail", type, stepBeforeAction, remainStep);

    public void TrackTutor(int tutorId, int on_off, int match3_map) => Record("newguide", tutorId, on_off, match3_map);

    public void TrackGetEnergy(int num, TrackGotSource source) => Record("gotEnergy", num, source);

    public void TrackGotUnlimitedEnergy(int timeSeconds, TrackGotSource source) =>
        Record("gotUnlimitedEnergy", timeSeconds, source);

    /// <summary>
    /// The balance is taken as the caller gives it, so it has to be read after the gain has been
    /// booked.
    /// </summary>
    public void TrackGotCash(int num, TrackGotSource source, int numLeft) => Record("gotCash", num, source, numLeft);

    public void TrackUseCash(int num, string sourceType, string detail, int numLeft) =>
        Record("useCash", num, sourceType, detail, numLeft);

    public void TrackGotStar(int num, TrackGotSource source, int numLeft) => Record("gotStar", num, source, numLeft);

    public void TrackUseStar(int num, string type, int numLeft) => Record("useStar", num, type, numLeft);

    public void TrackGotProp(string id, int num, TrackGotSource source, int numLeft) =>
        Record("gotItem", id, num, source, numLeft);

    /// <summary>
    /// The moves are -1 where no level is running, which keeps such a use apart from one at 0
    /// moves.
    /// </summary>
    public void TrackUseProp(string id, int numLeft) =>
        Record("useItem", id, LevelController.Current?.level?.moves ?? -1, numLeft);

    /// <summary>Is not queued: the message would travel with the receipt.</summary>
    public CustomJSONObject TrackPay(
        int diamondNum, int diamondNumLeft, int cost, string currency, string sourceVia, string iapName, string iapKey) =>
            BuildTrackMessage([BuildTrackItem(
                "pay", UserLevel, true,
                [diamondNum, diamondNumLeft, Dotted(cost, currency), sourceVia, iapName, Bit(!Game.isLevelScene), iapKey])])!;

    public void TrackPayFailed(string sourceVia, string iapName, string iapKey, VaxoPurchaseResult result, string message) =>
        Record("shopFailed", sourceVia, iapName, iapKey, result, message);

    public void TrackPurchaseInitEvent(VaxoPurchaseInitEvent e, string message) => Record("purchaseInit", e, message);

    public void TrackPurchasePurchaseEvent(VaxoPurchasePurchaseEvent e, string iap, string message) =>
        Record("purchaseEvent", e, iap, message);

    /// <summary>
    /// Reads the network at the moment of the call. Any state other than Wifi and carrier data is
    /// recorded as not reachable.
    /// </summary>
    public void TrackVideoAds(
        VideoAdsTrackAction action, VideoAdsTrackSource source, string rewards, VideoAdsTrackHideEntryReason hideReason) =>
            Record("ads", AdProvider, action, source, rewards, hideReason, NetworkStatus.GetReachability() switch
            {
                NetworkStatusConnectType.Wifi => "ReachableViaLocalAreaNetwork",
                NetworkStatusConnectType.CarrierData => "ReachableViaCarrierDataNetwork",
                _ => "NotReachable",
            });

    public void TrackDailybonus(DailyBonusTrackAction action, int totalDayIndex, int cycleDayIndex, string rewards) =>
        Record("dailybonus", action, totalDayIndex, cycleDayIndex, rewards);

    public void TrackStartCutscene(string cutsceneName) => Record("startCutscene", cutsceneName);

    /// <summary>
    /// Fills three places for skip times whatever their number: skips at 2.5 and 7 give a count of
    /// 2, then 2.5, 7 and an empty string. Of five skips the count says 5, but only the first three
    /// times are kept. The cast to object is needed because float and string share no other type.
    /// </summary>
    public void TrackEndCutscene(string name, IReadOnlyList<float> skipTimes, float duration) =>
        Record("endCutscene",
            [name, skipTimes.Count, duration,
                .. Enumerable.Range(0, 3).Select(i => i < skipTimes.Count ? (object)skipTimes[i] : "")]);

    public void TrackTaskActive(string id) => Record("questsAppear", id);

    /// <summary>
    /// Counts the tasks in all three states, so it makes no difference to the number whether this
    /// one has already moved from Active to Build.
    /// </summary>
    public void TrackTaskBuild(string id) =>
        Record("questsStart", id, User.GetTasks(TaskStatus.Active, TaskStatus.Build, TaskStatus.Finish).Count);

    public void TrackTaskFinish(TaskInfo task)
    {
        // A task that the table does not know counts as having no build time.
        var buildTime = TaskConfig.Current.GetItem(task.Id)?.buildTime ?? 0;
        // The last value is the build time still left. With a build time of 300, SBuildTime at
        // 1000 and the clock at 1100 it is 200; past 1300 it falls below 0. The finished count
        // includes this task only if its state was changed before the call.
        Record("questsFinish", task.Id, User.GetTasks(TaskStatus.Finish).Count,
            buildTime, buildTime + task.SBuildTime - (long)TimeUtil.GetUTCTimestamp());
    }

    /// <summary>
    /// Recorded as "leaveMap", which differs from the method's name.
    /// </summary>
    public void TrackLevelMap(long count) => Record("leaveMap", count);

    /// <summary>
    /// The third flag is turned round: it is set when isShow is false.
    /// </summary>
    public void TrackSkinCustomize(
        string objectId, int entry, int chooseCount, int choosedSkinId,
        bool isSkinNew, bool isSkinChanged, bool isShow, string validSkins) =>
        Record("brumeCompile", objectId, entry, chooseCount, choosedSkinId,
            Bit(isSkinNew), Bit(isSkinChanged), Bit(!isShow), validSkins);

    /// <summary>
    /// The closing flag is set for one case only, the EntrancePainting at index 5; both conditions
    /// must hold.
    /// </summary>
    public void TrackUnlockSkin(TrackGotSource source, string skinId, int index) =>
        Record("unlockFurniture", source, skinId, index, Bit(skinId == "EntrancePainting" && index == 5));
}
