/*
 * Passes the player's data to the help desk and keeps a flag for unread answers. The Show methods
 * set the language and then go through Open, which copies name, identifier and metadata into
 * support before it shows the page. The flag hasNewMessage follows support.Unread, which is read
 * on the first frame, after each pause, and through the callback that Open hands over with the
 * page.
 */
namespace orvel.game;

/// <summary>Tells the support who the player is, opens its pages, and knows whether an answer waits there.</summary>
public sealed class CustomerSupport : Singleton<CustomerSupport>
{
    /// <summary>The pages offer to write to us once an answer was read.</summary>
    public const string AfterReading = "after_viewing_faqs";

    public HelpDesk support { get; } = new();

    public bool hasNewMessage { get; private set; }

    private static UserModel? User => GameManager.Instance.User;

    /// <summary>We answer in these languages only.</summary>
    public static bool IsCanContactUs() => LangConfig.Current.CurLangCode is "en" or "zh" or "ja" or "de" or "cn";

    public void ShowFAQs() => Open("faqs", SetFAQEnvironment());

    public void ShowSingleFAQ(string questionPublishId) => Open("faq/" + questionPublishId, SetFAQEnvironment());

    public void ShowFAQSection(string sectionPublishId) => Open("section/" + sectionPublishId, SetFAQEnvironment());

    public void ShowConversation()
    {
        UpdateSDKLang();
        // Clears only the count; hasNewMessage keeps its value until AskForUnread reads the count
        // again or one of the conversation methods resets it.
        support.Unread = 0;
        Open(HelpDesk.Conversation, "");
    }

    /// <summary>
    /// Only the two Chinese codes are translated; any other passes through unchanged, so "de" stays
    /// "de".
    /// </summary>
    public void UpdateSDKLang() => support.Language = LangConfig.Current.CurLangCode switch
    {
        "zh" => "zh_TW",
        "cn" => "zh_CN",
        var code => code,
    };

    public void SetNameAndEmail(string name, string email)
    {
        support.Name = name;
        support.Email = email;
    }

    public void SetIndentifier(string? id)
    {
        // A null or empty id leaves the identifier set earlier in place.
        if (!string.IsNullOrEmpty(id)) support.Identifier = id;
    }

    public void didReceiveUnreadMessagesCount(int count) => hasNewMessage = count > 0;

    public void conversationEnded() => hasNewMessage = false;

    public void newConversationStarted() => hasNewMessage = false;

    /// <summary>What the support sees beside a question.</summary>
    public void updateMetaData()
    {
        var isBonus = BonusDataManager.isBonus;
        // Bonus level 7 is reported as "BONUS:7", an ordinary one as "7". Without a user the
        // reported level is empty, even in a bonus level.
        var level = isBonus ? BonusDataManager.GetBonusLevel() : User?.CurrMaxLevel ?? 0;
        var levelName = isBonus ? $"BONUS:{level}" : $"{level}";
        var device = User?.devId ?? "";
        support.Metadata = new Dictionary<string, string>
        {
            ["level"] = User == null ? "" : levelName,
            ["fbid"] = User?.fbId ?? "",
            ["devid"] = device,
        };
        List<string> tags = User?.HasPurchased() == true ? ["dalao"] : [];
        support.Tags = tags;
        // Without a device id there is nothing to hash, so only the purchase tag can be set.
        if (device == "") return;

        // The same players always fall into the same groups.
        var group = Convert.FromHexString(RIZavozidu.Md5Sum(device))[0];
        // The group is one byte, 0 to 255, and the three ranges do not overlap, so a player gets
        // at most one of these tags. Group 210 gets its tag at level 101, but not at 100.
        if (group <= 12) tags.Add("paid");
        if (group >= 201 && level > 100) tags.Add("daye");
        if (group is >= 101 and <= 119 && level > 50) tags.Add("vip");
        // Drawn anew on each call, so this tag can come and go for the same player.
        if (World.Chance.Int(0, 100) > 80) tags.Add("active");
    }

    protected override void OnCreated()
    {
        EventManager.RegisterEvent<string>(UserModel.DEVIDChangeEvent, SetIndentifier);
        World.PauseChanged += OnPauseChanged;
    }

    protected override void OnFirstFrame() => AskForUnread();

    protected override void OnDestroyed()
    {
        // Undoes both subscriptions from OnCreated, so that neither event calls a destroyed
        // object.
        EventManager.UnregisterEvent<string>(UserModel.DEVIDChangeEvent, SetIndentifier);
        World.PauseChanged -= OnPauseChanged;
        base.OnDestroyed();
    }

    /// <summary>Returns when the pages offer to write to us.</summary>
    private string SetFAQEnvironment()
    {
        UpdateSDKLang();
        return IsCanContactUs() ? AfterReading : "never";
    }

    private void Open(string page, string contact)
    {
        if (User is { } user)
        {
            SetNameAndEmail(user.FbName == "" ? user.PlayerName : user.FbName, "");
            SetIndentifier(user.devId);
        }

        updateMetaData();
        support.Show(page, contact, AskForUnread);
    }

    private void OnPauseChanged(bool paused)
    {
        if (!paused) AskForUnread();
    }

    private void AskForUnread() => didReceiveUnreadMessagesCount(support.Unread);
}
