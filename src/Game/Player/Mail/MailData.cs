namespace orvel.game;

/// <summary>A letter, or a note from a friend.</summary>
public sealed class MailData
{
    private string _title = "";

    private MailData()
    {
    }

    public enum EMailType
    {
        LocalMail = -1,

        /// <summary>A letter from the server.</summary>
        QkMail,
        FriendRequest,
        ReceiveLive,
        AskForLive,
    }

    public string ID { get; private set; } = "";

    public EMailType mailType { get; private set; }

    /// <summary>A reward such as "Prop-Spoon-3"; empty for none.</summary>
    public string Attachment { get; private set; } = "";

    public int AvatarId { get; private set; }

    public string FromUid { get; private set; } = "";

    public string FromFbId { get; private set; } = "";

    public string FromName { get; private set; } = "";

    public int SendTime { get; private set; }

    public int receiveTime { get; private set; }

    /// <summary>Photos: web addresses, or names of those that come with the game.</summary>
    public IReadOnlyList<string> urlList { get; private set; } = [];

    public bool isNew { get; set; } = true;

    /// <summary>The key of a local letter's text; of any other the text itself.</summary>
    public string contentLangKey { get; private set; } = "";

    /// <summary>A server may use an id again, say for the next life from the same friend.</summary>
    public string IdAndTime => $"{ID} {SendTime}";

    public bool IsLocalMail => mailType == EMailType.LocalMail;

    public bool HaveContent => mailType is EMailType.LocalMail or EMailType.QkMail;

    public string title => mailType switch
    {
        EMailType.LocalMail => WithSender(_title),
        EMailType.FriendRequest => WithSender("Letter.FriendRequest"),
        EMailType.ReceiveLive => WithSender("Letter.GiveLife"),
        EMailType.AskForLive => WithSender("Letter.AskforLife"),
        _ => _title,
    };

    /// <summary>The text, or salutation, text and signature with bars between them.</summary>
    public string content => IsLocalMail ? LangConfig.Current.GetLangByKey(contentLangKey) : contentLangKey;

    /// <summary>The content without its bars. A name may hold one, so names come in last.</summary>
    public string[] Pieces => IsLocalMail
        ? Array.ConvertAll(
            LangConfig.Current.GetDefaultLangByKey(contentLangKey).Split('|'), static piece => GameConfig.FormateString(piece))
        : contentLangKey.Split('|');

    public SystemAwardItem? systemAwardItem => mailType switch
    {
        EMailType.ReceiveLive => new(SysteItemType.Energy, 0, 1) { trackSource = TrackGotSource.MailSend },
        _ when !HaveContent || Attachment.Length == 0 => null,
        _ => SystemAwardItem.TryRead(Attachment, IsLocalMail ? TrackGotSource.MailLocal : TrackGotSource.MailQk),
    };

    public static MailData? CreateMailFromConfig(string id)
    {
        if (LocalMailsConfig.Instance.GetLocalMailData(id) is not { } row) return null;
        var keys = row.GetString("Content", "").Split('|');
        return new()
        {
            ID = id,
            mailType = EMailType.LocalMail,
            _title = keys[0],
            contentLangKey = Closeup.WordingOf(keys.ElementAtOrDefault(1) ?? keys[0], GameManager.Instance.User!.TimesSeen(id)),
            Attachment = row.GetString("Attachment", ""),
            urlList = [.. JsonSets.Texts(row.Get("Photo"))],
            SendTime = MailManager.localTime,
            receiveTime = MailManager.localTime,
        };
    }

    /// <summary>The server writes "title|first paragraph||next paragraph".</summary>
    public static MailData CreateMailFromServer(CustomJSONObject json)
    {
        // Its claim would never be told to the server, which would then send it again and again.
        if (json.GetInt("type", 0) == (int)EMailType.LocalMail) throw new FormatException("A server has no local letters.");
        var paragraphs = json.GetString("newContent", "").Replace("|||", "#||").Split("||");
        var head = paragraphs[0].Split(paragraphs[0].Contains('#') ? '#' : '|');
        paragraphs[0] = head.ElementAtOrDefault(1) ?? head[0];
        var text = string.Join('|', paragraphs.Select(piece => piece.EndsWith('\n') ? piece[..^1] : piece));

        // From here on it is a letter like those that are saved.
        json.Set("title", GameConfig.FormateString(head.Length > 1 ? head[0] : ""));
        json.Set("content", GameConfig.FormateString(text));
        json.Set("receiveTime", MailManager.localTime);
        json.Set("isNew", true);
        return CreateMailFromJson(json);
    }

    public static MailData CreateMailFromJson(CustomJSONObject json)
    {
        var mail = new MailData();
        mail.KeepFields(new(json, false));
        return mail;
    }

    public static MailData CreateMailForCheat(EMailType type, string title, string content) => new()
    {
        ID = $"CheatMail_{World.Current.Single<CheatNumbers>().Next++}",
        mailType = type,
        _title = "[CheatMail] " + title,
        contentLangKey = content.Replace("\\n", "\n"),
        urlList = ["", ""],
        SendTime = MailManager.localTime,
        receiveTime = MailManager.localTime,
    };

    public CustomJSONObject SerializeToJson() => SavedFields.Write(KeepFields);

    private void KeepFields(SavedFields saved)
    {
        ID = saved.Keep("id", ID);
        FromUid = saved.Keep("fromUid", FromUid);
        FromFbId = saved.Keep("fromfbId", FromFbId);
        FromName = saved.Keep("name", FromName);
        SendTime = saved.Keep("sendTime", SendTime);
        mailType = (EMailType)saved.Keep("type", (int)mailType);
        _title = saved.Keep("title", _title);
        contentLangKey = saved.Keep("content", contentLangKey);
        Attachment = saved.Keep("attachment", Attachment);
        AvatarId = saved.Keep("avatarId", AvatarId);
        isNew = saved.KeepOrLeave("isNew", isNew);
        urlList = saved.Keep("urlList", urlList);
        receiveTime = saved.Keep("receiveTime", receiveTime);
    }

    private string WithSender(string key)
    {
        // These scripts break a line anywhere, and a name should stay in one piece.
        var name = LangConfig.Current.CurLangCode is "cn" or "zh" or "ja" ? FromName.Replace(' ', '\u00a0') : FromName;
        return LangConfig.Current.GetLangByKey(key).Replace("{0}", SwearWordsConfig.Current.SwearWordsFilter(name));
    }

    private sealed class CheatNumbers
    {
        public int Next { get; set; } = 1000;
    }
}
