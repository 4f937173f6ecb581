/*
 * Maps names to actions that fill in made-up mails or friends and then open the box that shows
 * them. Mails and friends are written as JSON and go through the same parsing as a server's answer
 * would, by way of Json and CreateMailFromServer or UpdateFriendModels. What an action adds goes
 * to the shared MailManager or to the current user, not to the box.
 */
using static orvel.game.MailData;

namespace orvel.game;

/// <summary>Mail, friends, the question for a rating and the download box, with made-up answers.</summary>
public sealed class SocialShelf : BoxShelf
{
    private const int Megabyte = 1 << 20;

    private static readonly string[] People = ["Hazel", "Juniper", "Moss", "Clover", "Rowan", "Pip", "Sorrel", "Bramble"];

    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["mail/box"] = static _ =>
        {
            // The first configured mail is skipped and the next three are taken, or fewer if the
            // config has fewer.
            foreach (var id in LocalMailsConfig.Instance.MailsData.Keys.Skip(1).Take(3)) MailManager.current.AddLocalMail(id);
            MailManager.current.AddMails([.. People.Select(Note)]);
            MailManager.ShowMailBoxUI();
        },
        ["mail/empty"] = static _ => MailManager.ShowMailBoxUI(),
        ["mail/letter"] = static _ => Read("Localmail_Barnaby"),
        ["mail/twoPhotos"] = static _ => Read("Localmail_Philippa"),
        ["mail/noPhoto"] = static _ => MailManager.current.ShowMailLetterPaper(CreateMailFromServer(
            Json("""{"id": "news", "newContent": "News|Hello!||The road to the village is open again.||The council"}"""))),
        ["friends/send"] = static boxes =>
        {
            // The friends have to be on the user before the box opens; the entry below opens it
            // without this step.
            MakeFriends();
            boxes.ShowSendMessageBox(new(null, null, FriendActionType.Send, "Energy-None"));
        },
        ["friends/none"] = static boxes => boxes.ShowSendMessageBox(new(null, null, FriendActionType.Ask, "Energy-None")),
        ["rating/question"] = static boxes => boxes.ShowEvaluationBox(),
        ["rating/why"] = static boxes => boxes.ShowRatingTransistionPopup(),
        ["rating/note"] = static boxes => boxes.ShowRatingGameFeedbackBox(),
        ["server/download"] = static _ =>
        {
            // Opened as usual it would find nothing missing, and close.
            var box = AssetUtility.InstantiatePrefab("Popup/ResourcesDownloadBox")!;
            // The box is put into its holder and given its numbers by hand: 0.6 and 10 * 1048576 =
            // 10485760.
            UIManager.Instance.AddToHolder(UIHolderType.Box, box);
            TimeManager.Instance.IsConnectActive = true;
            box.GetComponent<ResourcesDownloadBox>()!.UpdateView(0.6f, 10 * Megabyte);
        },
    };

    private static CustomJSONObject Json(string text) => CustomJSON.Deserialize(text, false)!;

    private static void Read(string id) => MailManager.current.ShowMailLetterPaper(MailManager.current.AddLocalMail(id));

    /// <summary>The first two are newer than the letters.</summary>
    private static MailData Note(string name, int i)
    {
        // Only the first note carries an id in fromfbId; the others send an empty one.
        var sender = i == 0 ? name : "";
        // The type runs 1, 2, 3, 1 and so on. The time is localTime + 2 for the first note, + 1
        // for the second, and localTime - 5 for the eighth, so the notes are in falling order.
        return CreateMailFromServer(Json($$"""
            {
              "id": "note{{i}}", "name": "{{name}}", "type": {{1 + (i % 3)}}, "fromfbId": "{{sender}}", "avatarId": 3,
              "sendTime": {{MailManager.localTime + 2 - i}}
            }
            """));
    }

    /// <summary>
    /// Needs a current user. The name doubles as the uid, so names in People must differ; levels
    /// fall by 7, from 90 to 90 - 7 * 7 = 41.
    /// </summary>
    private static void MakeFriends() => GameManager.Instance.User!.UpdateFriendModels(
        [.. People.Select(
            (name, i) =>
                Json($$"""{"uid": "{{name}}", "name": "{{name}}", "level": {{90 - (i * 7)}}, "avatarId": {{i + 1}}}"""))]);
}
