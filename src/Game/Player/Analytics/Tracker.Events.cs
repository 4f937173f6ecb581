/*
 * Turns each step of a live event into one record: an event name and its values in a fixed order.
 * The methods keep no state and hand everything on to Record or Track. Track is given a level by
 * the caller, which the beach party uses to tell the main level from its own; Record is given
 * none. Values are known by their place alone, so one put in the middle shifts the meaning of
 * those after it.
 */
namespace orvel.game;

/// <content>Live events.</content>
public sealed partial class Tracker
{
    public void TrackOpenEaster() => Record("openEaster");

    public void TrackEasterPanel(string actionType, string openType) => Record("EasterPanel", actionType, openType);

    /// <summary>
    /// Both values are fixed, so every claim is recorded alike.
    /// </summary>
    public void TrackGetEasterRewards() => Record("getEasterRewards", 4, "UnlimitEnergy");

    public void TrackGetEasterEgg(string type) => Record("getEasterEgg", 1, type);

    public void TrackOpenIceTruck(string activityId) => Record("openIceTruck", activityId);

    /// <summary>
    /// The activity's id comes first as a parameter but last in the record. As all three are
    /// strings, a mix-up would still compile.
    /// </summary>
    public void TrackIceTruckPanel(string activityId, string actionType, string openType) =>
        Record("IceTruckPanel", actionType, openType, activityId);

    /// <summary>
    /// Packs all awards into one value, their system ids joined by semicolons, so that the id after
    /// it keeps its place however many there are. No awards give an empty string there.
    /// </summary>
    public void TrackGetIceRewards(string activityId, string awardsId, IEnumerable<SystemAwardItem> awards) =>
        Record("getIceRewards", awardsId,
            string.Join(';', awards.Select(award => UserModel.GetSystemId(award.type, award.subType))), activityId);

    public void TrackOpenPiggyBank() => Record("openPiggyBank");

    public void TrackPiggyBankPanel(string action, string openType) => Record("piggyBankPanel", action, openType);

    /// <summary>
    /// The caller supplies both the coins of this time and the sum; nothing is added up here.
    /// </summary>
    public void TrackGotPiggyCoin(int money, int total) => Record("gotPiggyCoin", money, total);

    public void TrackPiggyClick(string action, string buttonType, string panelType) =>
        Record("piggyClick", action, buttonType, panelType);

    public void TrackOpenBalloon(string userGroup, string baseAwardsGroup, string activityID) =>
        Record("openBalloon", userGroup, baseAwardsGroup, activityID);

    /// <summary>
    /// Rank and seconds come as text, so the caller formats them and can pass an empty string where
    /// there is none.
    /// </summary>
    public void TrackBalloonPanel(string panelType, string popupType, string latestRank, string secLeft, string activityID) =>
        Record("balloonPanel", panelType, popupType, latestRank, secLeft, activityID);

    public void TrackGotBalloonRewards(string userGroup, string period, string awardsType, string activityID) =>
        Record("gotBalloonRewards", userGroup, period, awardsType, activityID);

    /// <summary>
    /// Holds the bombs of this time and of all times side by side, both counted by the caller.
    /// </summary>
    public void TrackGotBalloonBomb(string userGroup, string countThisTime, string countAll, string activityID) =>
        Record("gotBalloonBomb", userGroup, countThisTime, countAll, activityID);

    public void TrackBalloonKeepPlay(string action, string activityID) => Record("balloonKeepPlay", action, activityID);

    public void TrackOpenLS(string activityID) => Record("openLS", activityID);

    public void TrackLSPanel(string action, string source, string activityID) => Record("LSPanel", action, source, activityID);

    public void TrackGotLSRewards(string id, string activityID) => Record("gotLSRewards", id, activityID);

    /// <summary>
    /// From here on the party's methods use Track. Those about its panels and rewards are filed
    /// under the player's main level, not under a level of the party.
    /// </summary>
    public void TrackOpenBeachParty() => Track("openBeachParty", UserMainLevel);

    public void TrackBeachPartyPanel(string action) => Track("beachPartyPanel", UserMainLevel, action);

    public void TrackEnterBeachMap(string from) => Track("enterBeachMap", UserMainLevel, from);

    public void TrackBeachPartyInfo(string awardsStatus, string from) =>
        Track("beachPartyInfo", UserMainLevel, awardsStatus, from);

    public void TrackGotBeachRewards(string period) => Track("gotBeachRewards", UserMainLevel, period);

    /// <summary>
    /// The recorded name is plain "howToPlay" and does not mention the party.
    /// </summary>
    public void TrackBeachPertyHowToPlay(string action) => Track("howToPlay", UserMainLevel, action);

    /// <summary>
    /// Filed under the party level that the caller passes, as TrackBeachChallenge is too.
    /// </summary>
    public void TrackBeachAttemptsPanel(int activityLevel, string action) => Track("beachAttemptsPanel", activityLevel, action);

    /// <summary>
    /// Energy is recorded as "gotBeachLife", so search for that name and not for the method's.
    /// </summary>
    public void TrackBeachPartyGotEnergy(string num, string from, string period) =>
        Track("gotBeachLife", UserMainLevel, num, from, period);

    /// <summary>
    /// Takes the level from BeachLevel, as TrackBeachGuide does, so the caller need not know it.
    /// </summary>
    public void TrackBeachLostPanel(string action) => Track("beachLostPanel", BeachLevel, action);

    public void TrackBeachGuide(string guideId, string action) => Track("beachGuide", BeachLevel, guideId, action);

    public void TrackBeachChallenge(int activityLevel, string period) => Track("beachChallenge", activityLevel, period);

    public void TrackOpenDuck(string activityID) => Record("openDuck", activityID);

    public void TrackDuckPanel(string action, string openType, string activityID) =>
        Record("duckPanel", action, openType, activityID);

    /// <summary>
    /// The fixed 4 stands before the id, which is therefore the second value.
    /// </summary>
    public void TrackGetDuckRewards(string activityID) => Record("getDuckRewards", 4, activityID);

    public void TrackGetDuck(string count, string from, string activityID) => Record("getDuck", count, from, activityID);

    /// <summary>
    /// One event name serves all activities, with the type as first value to tell them apart.
    /// </summary>
    public void TrackCloseActivity(string activityType, string activityID, string closeType) =>
        Record("activityClose", activityType, activityID, closeType);

    public void TrackOpenToyCar(string playerGroupID, string activityID) => Record("openToyCar", playerGroupID, activityID);

    /// <summary>
    /// Source goes before action here, while TrackLSPanel and TrackDuckPanel put the action first.
    /// </summary>
    public void TrackToyCarPanel(string source, string action, string activityID) =>
        Record("toyCarPanel", source, action, activityID);

    public void TrackToyCarSelectCar(string action, string carID, string selectCount, string activityID) =>
        Record("SelectCar", action, carID, selectCount, activityID);

    public void TrackToyCarJoinSuccess(string action, string activityID) => Record("joinSuccess", action, activityID);

    /// <summary>
    /// The activity's id stands second here and not last, with seconds and score after it.
    /// </summary>
    public void TrackToyCarMainPanel(string source, string activityID, string secLeft, string score) =>
        Record("carMainPanel", source, activityID, secLeft, score);

    public void TrackToyCarGotRedPillow(string score, string totalScore, string activityID) =>
        Record("gotRedPillow", score, totalScore, activityID);

    /// <summary>
    /// Group last, whereas TrackOpenToyCar puts it before the activity's id.
    /// </summary>
    public void TrackToyReceiveAwarding(string id, string activityID, string playerGroupID) =>
        Record("receiveAwarding", id, activityID, playerGroupID);

    /// <summary>
    /// Differs from TrackToyReceiveAwarding by the way of getting it, which stands second and moves
    /// the two ids back by one place.
    /// </summary>
    public void TrackToyCarGotAwarding(string id, string way, string activityID, string playerGroupID) =>
        Record("gotAwarding", id, way, activityID, playerGroupID);

    public void TrackToyCarGotTeamRewards(string activityID, string playerGroupID) =>
        Record("gotTeamRewards", activityID, playerGroupID);
}
