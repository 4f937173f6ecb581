using static orvel.game.MailData.EMailType;

namespace orvel.game;

/// <summary>The running player's mail, the newest first. Only local letters are saved; a server sends its own again.</summary>
public sealed partial class MailManager
{
    public const string MailUpdateEvent = "MailUpdateEvent";
    public const string MailBoxOpenEvent = "MailBoxOpenEvent";

    /// <summary>Comes with the array of the accepted ids.</summary>
    public const string MAIL_ACCEPT_EVENT = "MAIL_ACCEPT_EVENT";

    private const string UnlockTask = "T_EntranceGreetVisitor";

    private readonly List<MailData> _mails = [];
    private List<string> _hasReadMailIds = [];

    /// <summary>What a server still sends after the player has dealt with it. It doesn't pay again.</summary>
    private HashSet<string> _answeredMails = [];

    public MailManager()
    {
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, HandleTaskFinished);
        EventManager.RegisterEvent(BrumeEnvController.InitFinishedEvent, SendMissedStyles);
    }

    public enum RemoveMailType
    {
        HandleAccept,
        HandleRemove,
        OverTime,
        DelFriend,
    }

    public static MailManager current => World.Current.Single<MailManager>();

    public static int localTime => (int)TimeUtil.GetUTCTimestamp(true);

    public IReadOnlyList<MailData> MailDatas => _mails;

    public int MailCount => _mails.Count;

    public int lastServerMailTime { get; private set; }

    public int lastOpenMailBoxTime { get; private set; }

    /// <summary>The version of the game whose letter is dealt with.</summary>
    public string? GameVersion { get; set; }

    private static UserModel User => GameManager.Instance.User!;

    public static bool IsUnLock() => GameManager.Instance?.User?.IsActive(UnlockTask) == true;

    public MailData? GetMailData(string id) => _mails.FindLast(mail => mail.ID == id);

    public bool HasMail(string id) => GetMailData(id) != null;

    public int GetAllGiftMailNum() => _mails.Count(mail => mail.mailType == ReceiveLive);

    /// <summary>Delivers a letter of the table "localMails"; null where it has none of this id.</summary>
    public MailData? AddLocalMail(string id)
    {
        var mail = MailData.CreateMailFromConfig(id);
        if (mail == null) return null;
        User.CountSeen(id);
        AddMail(mail);
        Tracker.Instance?.TrackReceivedMail(mail);
        return mail;
    }

    public void AddMail(MailData mail) => AddMails([mail]);

    public void AddMails(IReadOnlyList<MailData>? mails)
    {
        if (mails is not { Count: > 0 }) return;
        InsertMail(mails);
        foreach (var mail in mails.Where(mail => !mail.IsLocalMail))
        {
            lastServerMailTime = Math.Max(lastServerMailTime, mail.SendTime);
        }

        Changed();
    }

    /// <summary>Behind those of the same time. Returns its place.</summary>
    public int InsertMail(MailData mail)
    {
        var index = _mails.FindLastIndex(other => other.SendTime >= mail.SendTime) + 1;
        _mails.Insert(index, mail);
        return index;
    }

    public void InsertMail(IEnumerable<MailData> mails)
    {
        foreach (var mail in mails)
        {
            InsertMail(mail);
            MailBoxUI.current?.InsertMail(mail);
        }
    }

    public bool RemoveMail(string id, RemoveMailType reason)
    {
        if (GetMailData(id) is not { } mail) return false;
        Drop(mail);
        Changed();
        return true;
    }

    public void HandleTaskFinished(string task)
    {
        foreach (var id in TaskConfig.Current.GetItem(task)?.localMailWhenFinish ?? []) AddLocalMail(id);
    }

    /// <summary>
    /// For players who finished a task before its letter was written: nobody misses a style. Whoever owns it has opened the
    /// letter.
    /// </summary>
    public void SendMissedStyles()
    {
        foreach (var id in User.GetTasks(TaskStatus.Finish)
            .SelectMany(task => TaskConfig.Current.GetItem(task)!.localMailWhenFinish).Where(id => !HasMail(id)).ToList())
        {
            if (MailData.CreateMailFromConfig(id)?.systemAwardItem is { type: SysteItemType.Skin, subType: string key }
                && SkinItem.GetIdAndIndex(key, out var thing, out var style) && !User.GetSkinStatus(thing).IsOwnSkin(style))
                {
                    AddLocalMail(id);
                }
        }
    }

    /// <summary>Whether the letter of this version is due. Who has no mail box yet is not sent it later either.</summary>
    public bool CheckVersionUpdate()
    {
        var running = CommonConfig.GameVersion ?? "";
        if (!IsUnLock() || User.VersionRewardsList.Contains(running)) GameVersion = running;
        return GameVersion != running && !MailPaperIsShow;
    }

    public void UpdateHasMailIDList() =>
        _hasReadMailIds = [.. _mails.Where(mail => !mail.isNew && !mail.IsLocalMail).Select(mail => mail.ID)];

    public void UpdateLastOpenMailBoxTime() => lastOpenMailBoxTime = localTime;

    public void ForgetFuture(long now) => lastOpenMailBoxTime = (int)Math.Min(lastOpenMailBoxTime, now);

    /// <summary>The box has not been opened today.</summary>
    public bool IsNewDay() => TimeManager.Instance.IsCrossDayLocal(lastOpenMailBoxTime, false);

    public void Clear()
    {
        _mails.Clear();
        Changed();
        MailBoxUI.current?.RemoveAll();
        lastOpenMailBoxTime = 0;
        _hasReadMailIds.Clear();
        _answeredMails.Clear();
    }

    public void CheatMail(string text)
    {
        if (AddLocalMail(text) == null) CheatMail(text, text);
    }

    public void CheatMail(string title, string content) => AddMail(MailData.CreateMailForCheat(LocalMail, title, content));

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("mailList", JsonSets.Write(_mails.Where(mail => mail.IsLocalMail).Select(mail => mail.SerializeToJson())));
        json.Add("mailGameUpdate", GameVersion);
        json.Add("lastOpenMailBoxTime", lastOpenMailBoxTime);
        json.Add("hasReadMailIds", JsonSets.Write(_hasReadMailIds));
        if (_answeredMails.Count > 0) json.Add("answeredMails", JsonSets.Write(_answeredMails));
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json)
    {
        if (json is not { isDict: true }) return;
        _mails.Clear();
        GameVersion = json.TryGet("mailGameUpdate", out var version) ? version.s : null;
        AddMails(ReadMails(json, MailData.CreateMailFromJson));
        lastOpenMailBoxTime = json.GetInt("lastOpenMailBoxTime", 0);
        _hasReadMailIds = [.. JsonSets.Texts(json.Get("hasReadMailIds")).Distinct()];
        _answeredMails = [.. JsonSets.Texts(json.Get("answeredMails"))];
    }

    /// <summary>A mail that can't be read is left out, and the others arrive.</summary>
    private static List<MailData> ReadMails(CustomJSONObject json, Func<CustomJSONObject, MailData> read)
    {
        var mails = new List<MailData>();
        foreach (var item in (json.Get("mailList")?.list ?? []).OfType<CustomJSONObject>())
        {
            try
            {
                mails.Add(read(item));
            }
            catch (Exception error) when (error is FormatException or InvalidCastException
                or OverflowException or InvalidOperationException)
            {
                GameDebug.LogError($"[MailManager] A mail can't be read: {error.Message}");
            }
        }

        return mails;
    }

    private static void Changed() => EventManager.ExecuteEvent(MailUpdateEvent);

    private void Drop(MailData mail)
    {
        _mails.Remove(mail);
        MailBoxUI.current?.RemoveMail(mail);
    }
}
