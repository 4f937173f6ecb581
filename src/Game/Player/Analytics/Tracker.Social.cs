/*
 * Gives mail, friend, gift and visit events their names and the order of their values, and hands
 * them to Record, which adds the player's level and passes them on to the queue. A value's place
 * in the call becomes its number in a batch, v1, v2 and so on, so the order of the arguments is
 * part of the format.
 */
namespace orvel.game;

/// <content>Mail, friends and visits.</content>
public sealed partial class Tracker
{
    public void TrackReceivedMail(params IEnumerable<MailData> mails)
    {
        // One event for each mail, so an empty sequence records nothing.
        foreach (var mail in mails) Record("receivedMail", mail.mailType, mail.ID, mail.Attachment);
    }

    public void TrackClickMail() => Record("clickMail");

    /// <param name="mail">Which mail.</param>
    /// <param name="act">1 for accepted, 0 for refused.</param>
    /// <param name="disTime">Seconds since it came.</param>
    public void TrackHandleMail(MailData mail, int act, int disTime) =>
        Record("handleMail", mail.mailType, mail.ID, act, disTime);

    public void TrackPastMail(MailData mail) => Record("pastMail", mail.mailType, mail.ID);

    public void TrackVisitFriends(VisitFriendType type, bool guid) => Record("visitFriends", type, Bit(guid));

    /// <summary>
    /// The order turns round here: with 3 social and 8 game friends, v1 is 8 and v2 is 3.
    /// </summary>
    public void FriendsCount(int socialFriends, int gameFriends) => Record("friends", gameFriends, socialFriends);

    public void FriendInvite(SocialTrackSource source, SocialAction action) => Record("invite", source, action);

    public void AskGift(SysteItemType type, object? subType, SocialTrackSource source, SocialAction action) =>
        Record("askGift", UserModel.GetSystemId(type, subType), source, action);

    public void SendGift(SysteItemType type, object? subType, SocialTrackSource source, SocialAction action) =>
        Record("sendGift", UserModel.GetSystemId(type, subType), source, action);

    /// <summary>
    /// The action comes before the source, unlike in the invitations and gifts above.
    /// </summary>
    public void Share(SocialTrackSource source, ShareAction action) => Record("share", action, source);

    public void ClickTree(bool isInTutorial) => Record("clickTree", Bit(isInTutorial));

    public void AddFriends(AddFriendSource source, SocialAction action) => Record("addFriends", source, action);

    public void VisitCount(int realVisitCount, int fakeVisitCount) => Record("visitCounts", realVisitCount, fakeVisitCount);

    public void TrackDeleteFriend(string uid) => Record("deleteFriend", uid);
}
