/*
 * Asks the server for player flags, mail, live events and link awards, and hands it ratings and
 * mail replies. AskOwn drops an answer that names another player, while Ask checks only for
 * success; with both, a failure is silent and the callback isn't called. GetDeepLinkAward uses
 * Send instead, so that its caller hears of failures as well. Ratings and mail replies go through
 * the offline queue.
 */
using System.Globalization;
using static orvel.game.GameServerRequestCmd;

namespace orvel.game;

/// <content>Mail, live events, links, feedback and what the server knows about the player's purchases.</content>
public sealed partial class GameServerHelper
{
    public void GetFrequentlyUpdateData() => AskOwn(getFrequentlyUpdateData, Body(), res =>
    {
        // A paid flag that is missing from the answer keeps its present value, while a missing
        // got1stFbConnGift counts as NotGot.
        User.adsPaid = res.GetBool("adsPaid", User.adsPaid);
        User.adsPaid1 = res.GetBool("adsPaid1", User.adsPaid1);
        User.got1stConnGiftServer =
            res.GetBool("got1stFbConnGift", false) ? UserModel.Got1stConnGiftState.Got : UserModel.Got1stConnGiftState.NotGot;
    });

    public void GetIfSrUser(string devID)
    {
        // A stored 0 or 1 decides without the server: 1 gives true, 0 gives false. Any other
        // value, such as the default -1, leads on to the request.
        if (Preferences.Current.GetInt(ScientificRevenueManager.CheatPreference, -1) is (0 or 1) and var chosen)
        {
            ScientificRevenueManager.SetIfSrUser(chosen == 1);
            return;
        }

        var body = Body(
            ("DeviceId", devID), ("DevicePlatform", UserModel.Platform), ("SrVersion", ScientificRevenueManager.srVersion));
        Ask(getIfSrUsesr, body, res => ScientificRevenueManager.SetIfSrUser(res.GetBool("isSrUser", false)));
    }

    public void Rating(int level, int ratingStars, string content, string lastCompleteTask) => Queue(uploadFeedback, Body(
        ("maxLevel", level.ToString(CultureInfo.InvariantCulture)),
        ("ratingStars", ratingStars.ToString(CultureInfo.InvariantCulture)),
        ("content", content),
        ("lastCompleteTask", lastCompleteTask),
        ("time", (int)TimeUtil.GetUTCTimestamp())));

    public void GetMailList(long lastTime, Action<CustomJSONObject> answered) =>
        Ask(getMailList, Body(("lastSendTime", lastTime), ("langCode", LangConfig.Current.CurLangCode)), answered);

    public void ReplyMail(bool accept, IEnumerable<string> mailId) =>
        Queue(accept ? acceptMail : refuseMail, Body(("mailIdList", JsonSets.Write(mailId))));

    public void GetVaildActivityIDs(CustomJSONObject clientActivityIDs, Action<List<CustomJSONObject?>> answered) => AskOwn(
        getVaildActivityIDs,
        Body(("timeZone", TimeUtil.GetLocalTimeZone()), ("level", User.CurrMaxLevel), ("clientActivityIDs", clientActivityIDs)),
        res => answered(res.Get("activityIDs")?.list ?? []));

    /// <summary>Answers with the events' definitions and the server's time.</summary>
    public void GetActivityInfo(CustomJSONObject idList, Action<List<CustomJSONObject?>, long> answered) => AskOwn(
        getActivityInfo,
        Body(("timeZone", TimeUtil.GetLocalTimeZone()), ("activityIDs", idList)),
        res => answered(res.Get("activities")?.list ?? [], res.GetLong("serverTime", 0)));

    public void GetEventCRobotsInfo(int robotsCount, Action<List<CustomJSONObject?>> answered) =>
        AskOwn(getEventCRobotsInfo, Body(("num", robotsCount)), res => answered(res.Get("users")?.list ?? []));

    /// <summary>Answers with the server's status, or -1 for a failure; rewards come with status 0 only.</summary>
    public void GetDeepLinkAward(string awardKey, Action<int, SystemAwardItem[]?> callback) =>
        Send(exchangeDeepLink, Body(("hash", awardKey)), (ret, _, res) =>
        {
            var status = ret == 0 ? res?.GetInt("status", -1) ?? -1 : -1;
            // Status 0 can only come from a res that isn't null, which is why res! holds here.
            var awards = status == 0 ? SystemAwardItem.ReadList(res!.Get("reward"), TrackGotSource.DeepLink) : null;
            // Changes the objects in the array itself, so 5 minutes reach the callback as 300. An
            // integer overflow throws, and GameServerRequestItem.Answer then calls this handler
            // again with -1, which gives the callback -1 and null.
            foreach (var award in awards ?? [])
            {
                // A link gives minutes.
                if (award.type == SysteItemType.UnlimitEnergy) award.num = checked(award.num * 60);
            }

            callback(status, awards);
        });
}
