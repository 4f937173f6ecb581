/*
 * Asks the server for mail and merges the reply into the list that the rest of the class keeps. A
 * whole list first removes what it no longer names; then unknown mails are added and the ids of
 * read ones gathered anew.
 */
namespace orvel.game;

/// <content>The mail that a server keeps.</content>
public sealed partial class MailManager
{
    public void RequestMailList(bool questAll) =>
        GameServerHelper.Instance.GetMailList(questAll ? -1 : lastServerMailTime, reply => RequestCallBack(questAll, reply));

    public void ClearServerMails()
    {
        // Drop takes mails out of _mails, so the loop runs over a copy.
        foreach (var mail in _mails.Where(mail => !mail.IsLocalMail).Reverse().ToList()) Drop(mail);
        Changed();
    }

    public void DelFriendsMail(string uid) => RemoveWhere(mail => mail.FromUid == uid, RemoveMailType.DelFriend);

    /// <param name="questAll">What this very request asked: only a whole list tells which mails are gone.</param>
    private void RequestCallBack(bool questAll, CustomJSONObject reply)
    {
        var told = ReadMails(reply, MailData.CreateMailFromServer);
        if (questAll)
        {
            RemoveWhere(mail => !mail.IsLocalMail && !told.Exists(other => other.ID == mail.ID), RemoveMailType.OverTime);
            // An answered mark is needed only while the server still names that mail.
            _answeredMails.IntersectWith(told.Select(mail => mail.IdAndTime));
        }

        var kept = told.Where(mail => !HasMail(mail.ID) && !_answeredMails.Contains(mail.IdAndTime))
            .DistinctBy(mail => mail.ID).ToList();
        // Must come before UpdateHasMailIDList, which rebuilds the read ids from isNew.
        foreach (var mail in kept) mail.isNew = !_hasReadMailIds.Contains(mail.ID);
        AddMails(kept);
        Tracker.Instance?.TrackReceivedMail(kept);
        UpdateHasMailIDList();
    }

    private void RemoveWhere(Predicate<MailData> goes, RemoveMailType reason)
    {
        foreach (var mail in _mails.FindAll(goes)) RemoveMail(mail.ID, reason);
    }
}
