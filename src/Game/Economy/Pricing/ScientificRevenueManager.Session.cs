/*
 * Decides whether the player is in the segment and runs the pricing session. SetIfSrUser has to
 * come before Init, which fixes the answer, finds or creates the service, starts it, sends the
 * present state and then subscribes to later changes. The handlers further down turn those events
 * into notices. All state lives in one Session object held by the World.
 */
namespace orvel.game;

/// <content>Who is in the segment, and the session of those who are.</content>
public static partial class ScientificRevenueManager
{
    /// <summary>The preference by which a developer overrules the server: 1 is in the segment, 0 is not.</summary>
    public const string CheatPreference = "cheat_sr_isSrUser";

    private const string SegmentPreference = "sr_isSrUser";

    public static bool IsInited => State.IsInited;

    public static bool isSrUser
    {
        get
        {
            // While the segment is unknown the preference is read on each call; a 0 from there
            // counts as not in the segment.
            if (State.Segment == 0) State.Segment = Preferences.Current.GetInt(SegmentPreference);
            return State.Segment == 1;
        }
    }

    private static Session State => World.Current.Single<Session>();

    /// <summary>
    /// Null until Init has started a session and again after the stop; notices are dropped
    /// meanwhile.
    /// </summary>
    private static IPricingService? Service => State.Service;

    /// <summary>After <see cref="Init"/> it no longer changes who the player is in this run.</summary>
    public static void SetIfSrUser(bool srUser)
    {
        // A no is -1, because 0 means not known yet.
        var value = srUser ? 1 : -1;
        if (!IsInited) State.Segment = value;
        if (Preferences.Current.GetInt(SegmentPreference) == State.Segment) return;
        Preferences.Current.SetInt(SegmentPreference, value);
        Preferences.Current.Save();
    }

    /// <summary>Starts the session of a player in the segment; once.</summary>
    public static void Init()
    {
        if (IsInited) return;
        // Has to run before IsInited is set, since SetIfSrUser leaves the segment alone after
        // that.
        if (Preferences.Current.HasKey(CheatPreference)) SetIfSrUser(Preferences.Current.GetInt(CheatPreference) == 1);
        // Set before the check below, so a run that begins without a user or outside the segment
        // doesn't try again.
        State.IsInited = true;
        if (!isSrUser || GameManager.Instance.User is not { } user) return;

        if (!World.Current.TryGetSingle<IPricingService>(out var service))
        {
            service = new LocalPricing();
            World.Current.SetSingle(service);
        }

        // Needed before InitDate, whose notices go through Service.
        State.Service = service;
        // The purchase sum is divided by 100: 1250 is told as 12.5. A player who has not passed
        // level 0 counts as new.
        service.Start(new(
            RIZavozidu.Md5Sum(user.devId), user.CurrMaxLevel < 1, GetSrLangCode(LangConfig.Current.CurLangCode),
            user.GetPurchaseRMCount(0, int.MaxValue) / 100f));
        SendKVPMsg(KV_GAMEVERSION, srVersion);
        // The balances go out before the ledger is subscribed, so later gains and losses build on
        // them.
        InitDate();
        WalletLedger.Current.Gained += NotifyIncrease;
        WalletLedger.Current.Spent += OnSpent;
        EventManager.RegisterEvent<UserModel>(UserModel.FRIEND_LIST_CHANGE_EVENT, SendFriends);
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, SendTasks);
        ModelBinder.BindProp(nameof(ModelPropKey.FacebookLoginLogout), SendLogin);
        service.WallsChanged += AdListener;
    }

    public static void stopScientificRevenueSession()
    {
        if (Service is not { } service) return;
        // Comes before EndSession, in which LocalPricing raises WallsChanged with an empty list.
        // The other handlers stay subscribed, but without a Service their notices go nowhere.
        service.WallsChanged -= AdListener;
        service.EndSession();
        State.Service = null;
    }

    /// <summary>For developers: "Y" is in the segment, "N" is not, "A" lets the server decide again.</summary>
    public static void CheatIsSrUser(string args)
    {
        // Only the first letter counts, in either case: "yes" is Y. An empty text becomes a blank
        // and brings up the help.
        var choice = args.Length > 0 ? char.ToUpperInvariant(args[0]) : ' ';
        if (choice is not ('A' or 'Y' or 'N'))
        {
            const string Help = "\n<size=70>Please Input Parameter</size>:\n<color=#05701C>Y</color> : is sr user        \t\n"
                + "<color=#05701C>N</color> : not sr user       \t\n<color=#05701C>A</color> : automatic judgment";
            PopupPanelManager.Current?.ShowAlert(PopupPanelType.Default, new() { content = Help }, AlertType.OK);
            return;
        }

        if (choice == 'A') Preferences.Current.DeleteKey(CheatPreference);
        else Preferences.Current.SetInt(CheatPreference, choice == 'Y' ? 1 : 0);
        Preferences.Current.Save();
        var now = choice switch { 'A' => "clear cheat", 'Y' => "sr user", _ => "<color=#ff601C>NOT</color> sr user" };
        // Init reads the preference only once in a run, so the choice needs a new start.
        GameManager.QuitGameWithAlert(PopupPanelType.Default, $"you are {now} now \n game will reboot");
    }

    /// <summary>
    /// Keeps a copy, so the service may reuse its list. An empty one makes GetPaymentWallAdList ask
    /// the service again.
    /// </summary>
    private static void AdListener(IReadOnlyList<string> walls) => State.Walls = [.. walls];

    private static void SendFriends(UserModel user)
    {
        if (user.CurrUser) SendKVPMsg(KV_FRIENDCOUNT, user.FriendCount);
    }

    private static void SendTasks(string finished)
    {
        // Sends the total of finished tasks, whichever was finished, so InitDate can pass an empty
        // name.
        if (GameManager.Instance.User is { } user) SendKVPMsg(KV_TASKCOMPLETEDCOUNT, user.GetTasks(TaskStatus.Finish).Count);
    }

    private static void SendLogin(object? isLoggedIn)
    {
        // Only a true value adds the tag; null or anything else removes it.
        if (isLoggedIn is true) AddUserTag(TAG_FACEBOOK);
        else RemoveUserTag(TAG_FACEBOOK);
    }

    private sealed class Session
    {
        /// <summary>1 in the segment, -1 not in it, 0 not known yet.</summary>
        public int Segment { get; set; }

        public bool IsInited { get; set; }

        public IPricingService? Service { get; set; }

        public IReadOnlyList<string> Walls { get; set; } = [];
    }

    /// <summary>The service knows only one reason for spending stars.</summary>
    private static void OnSpent(string item, int num, string reason) =>
        NotifyReduce(item, num, item == "Stars" ? nameof(TrackGotSource.TaskUpdate) : reason);
}
