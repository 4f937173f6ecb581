using System.Globalization;

namespace orvel.game;

// Who the player is, and the friends and visits that servers would tell of.
public sealed partial class UserModel
{
    private const string PlayIdKey = "PlayUID";

    private string _devId = "";
    private string _fbId = "";

    /// <summary>What a server last said about the first gift for connecting.</summary>
    public enum Got1stConnGiftState
    {
        Unknow,
        Got,
        NotGot,
    }

    /// <summary>The player's id on a game server.</summary>
    public string devId
    {
        get => _devId;
        set
        {
            _devId = value;
            if (!CurrUser) return;
            ChangeUID();
            EventManager.ExecuteEvent(DEVIDChangeEvent, value);
        }
    }

    /// <summary>The player's id on a social network.</summary>
    public string fbId
    {
        get => _fbId;
        set
        {
            _fbId = value;
            if (!CurrUser) return;
            got1stConnGiftServer = Got1stConnGiftState.Unknow;
            FbName = "";
            MarkSync();
            ChangeUID();
        }
    }

    public string FbName { get; set; } = "";

    /// <summary>From 1 to 15.</summary>
    public int AvatarId => _avatarId;

    public int avataId
    {
        get => _avatarId;
        set => _avatarId = value;
    }

    public string getFriendListLastAccectTime { get; set; } = "-1";

    public int nextTimeResetGetFriendListTime { get; set; } = -1;

    /// <summary>Visits that the player's home received.</summary>
    public int currentVisitCount { get; set; }

    /// <summary>Visits that the player made.</summary>
    public int visitOtherCount { get; set; }

    /// <summary>Received visits that were shown; -1 before the first look.</summary>
    public int lastVisitCount { get; set; } = -1;

    public int Ad_viewCount { get; set; }

    /// <summary>The first gift for connecting was taken on this machine.</summary>
    public bool got1stConnGiftClient { get; set; }

    public Got1stConnGiftState got1stConnGiftServer { get; set; }

    /// <summary>Game versions whose letter the player got.</summary>
    public List<string> VersionRewardsList { get; } = [];

    /// <summary>What ids and the server call the system that the game runs on.</summary>
    internal static string Platform
    {
        get
        {
            if (OperatingSystem.IsWindows()) return "Windows";
            return OperatingSystem.IsMacOS() ? "OSX" : "Linux";
        }
    }

    /// <summary>An id of this machine, made at the first call and kept among the preferences. It names nobody.</summary>
    public static string GetUniqueID()
    {
        if (Preferences.Current.GetString(PlayIdKey) is { Length: > 0 } known) return known;
        var seconds = (long)Math.Round(TimeUtil.GetUTCTimestamp() - TimeSpan.FromHours(8).TotalSeconds);
        var running = (long)Math.Round(World.Current.Clock.Now * 1e6) & int.MaxValue;
        var language = CultureInfo.CurrentUICulture.EnglishName.Split(' ')[0];
        var id = $"{language}-{Platform}-{seconds:X}-{running:X}-{World.Current.Chance.Int(0, 1_000_000_000):X}";
        Preferences.Current.SetString(PlayIdKey, id);
        Preferences.Current.Save();
        return id;
    }

    /// <summary>Notes an id for statistics. Returns whether it is new.</summary>
    public bool AddTrackChangeId(string id) => _changeDevIds.Add(id);

    /// <summary>What belonged to the former id is forgotten.</summary>
    public void ChangeUID()
    {
        ClearFriendModels();
        lastVisitCount = -1;
        taskLastAndNewState.Reset();
        SyncNum = -1;
        ChangeDataModelsUID();
        EventManager.ExecuteEvent(UIDChangeEvent);
    }
}
