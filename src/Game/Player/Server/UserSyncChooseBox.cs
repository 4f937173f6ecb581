/*
 * Lets the player choose between his own game and the server's copy. UpdateCacheServerJS lays a
 * copy by, CanShowUserSyncChooseBox takes it and opens the box, OnServer or OnLocal notes the
 * choice and opens the confirm box, and that one calls ConfirmChoose to carry it out. The waiting
 * copy and the last state seen are shared through one Offer in the world; the preferences learn of
 * a state only when the player has answered.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>The server has come further than this machine: the player must say which game goes on.</summary>
[Box("Popup/UserSyncChooseBox", PopupPanelType.UserSyncChooseBox)]
public sealed class UserSyncChooseBox : PopupPanel
{
    private const string LevelKey = "UserSyncChooseBox_ServerLevel";
    private const string GoldKey = "UserSyncChooseBox_ServerGold";
    private const string StarKey = "UserSyncChooseBox_ServerStar";

    /// <summary>
    /// Set when the box starts to show; ConfirmChoose relies on it.
    /// </summary>
    private UserSyncChooseBoxData _data = null!;
    private bool _chooseServer;

    public required Label serverLevelNum { get; init; }

    public required Label serverGoldNum { get; init; }

    public required Label serverStarNum { get; init; }

    public required Label localLevelNum { get; init; }

    public required Label localGoldNum { get; init; }

    public required Label localStarNum { get; init; }

    private static Offer Kept => World.Current.Single<Offer>();

    /// <summary>True once for each state of the server: what was answered is not offered again.</summary>
    public static bool CheckCanSync(int newLevel, int newGold, int newStar)
    {
        var stored = Preferences.Current;
        // This run's state goes before the stored one. With neither, the last state is -1 three
        // times, so a first call with 12, 500, 3 returns true and a second with the same numbers
        // false. A state left unanswered is not stored, so it counts as new after a restart.
        var last = Kept.State ?? (stored.GetInt(LevelKey, -1), stored.GetInt(GoldKey, -1), stored.GetInt(StarKey, -1));
        Kept.State = (newLevel, newGold, newStar);
        return last != Kept.State;
    }

    /// <summary>
    /// Replaces a copy that still waits; null withdraws it.
    /// </summary>
    public static void UpdateCacheServerJS(CustomJSONObject? js) => Kept.Copy = js;

    /// <summary>Opens the box if a copy waits.</summary>
    public static bool CanShowUserSyncChooseBox(Action<bool>? action)
    {
        if (Kept.Copy is not { } copy || PopupPanelManager.Current is not { } boxes) return false;
        // Taken out before the box opens, so that one copy opens one box. Without a popup manager
        // the method has already returned, and the copy waits for a later call.
        Kept.Copy = null;
        boxes.ShowUserSyncChooseBox(new(copy, action));
        return true;
    }

    public static void ResetData()
    {
        // This drops the waiting copy along with the state. Both memory and preferences must be
        // cleared, or CheckCanSync would still compare with the old numbers.
        World.Current.RemoveSingle<Offer>();
        Remember((-1, -1, -1));
    }

    public void OnServer() => Choose(true);

    public void OnLocal() => Choose(false);

    public string SyncConfirmLevel() => (_chooseServer ? serverLevelNum : localLevelNum).Text;

    public void ConfirmChoose()
    {
        GameDebug.Log("SyncConfirmLeve...Start!!!");
        // Stored whichever game was chosen, so a refused state isn't offered again after a restart
        // either.
        if (Kept.State is { } answered) Remember(answered);
        Tracker.Instance?.TrackSyncChoose(
            _chooseServer, $"{localLevelNum.Text}.{localGoldNum.Text}.{localStarNum.Text}",
            $"{serverLevelNum.Text}.{serverGoldNum.Text}.{serverStarNum.Text}");
        if (_chooseServer)
        {
            GameDebug.Log("SyncConfirmLeve...Mid!!!");
            TakeOver(_data.serverJS);
            GameManager.Instance.SaveData();
        }

        // Comes after the takeover and the save, since the listener may enter the home anew and
        // has to find the chosen game there.
        _data.TiggerAction(_chooseServer);
        GameDebug.Log("SyncConfirmLeve...Before End!!!");
        PopupPanelManager.Current?.HideUserSyncChooseBox(this);
    }

    protected override void OnShowEffectStart()
    {
        _data = (UserSyncChooseBoxData)AnimInfo!.data!;
        var server = _data.serverJS;
        var user = GameManager.Instance.User!;
        // Runs before the figures are read, and on the same object that TakeOver reads later.
        UserModel.UpdateJson(server);
        Write(serverLevelNum, server.Get("levelStatus")?.GetInt("level", 0) ?? 0);
        Write(serverGoldNum, server.GetInt("cash", 0));
        Write(serverStarNum, server.Get("starInfo")?.GetInt("base", 0) ?? 0);
        Write(localLevelNum, user.CurrMaxLevel + 1);
        Write(localGoldNum, user.Cash);
        Write(localStarNum, user.StarInfo.Star);
        base.OnShowEffectStart();

        static void Write(Label label, int number) => label.Text = StringUtil.FormatNum(number);
    }

    /// <summary>Where the server's game turns out to be damaged halfway, the player keeps the one that he had.</summary>
    private static void TakeOver(CustomJSONObject server)
    {
        var user = GameManager.Instance.User!;
        // Written out before the attempt, since reading may fail when part of the player is
        // already overwritten. Only errors that count as unreadable lead back to it; others pass
        // through to the caller.
        var own = user.SerializeToJson(UserDataSerializeType.Local);
        try
        {
            user.DeserializeFromJson(server, UserDataDeserializeType.ServerOverride);
        }
        catch (Exception error) when (GameServerRequestItem.IsUnreadable(error))
        {
            GameDebug.LogError($"The server's game can't be read: {error.Message}");

            // His mail is untouched, and read anew it would lack what a server has sent.
            own.Remove("mailData");
            user.DeserializeFromJson(own, UserDataDeserializeType.Local);
        }
    }

    private static void Remember((int Level, int Gold, int Star) state)
    {
        Preferences.Current.SetInt(LevelKey, state.Level);
        Preferences.Current.SetInt(GoldKey, state.Gold);
        Preferences.Current.SetInt(StarKey, state.Star);
    }

    private void Choose(bool server)
    {
        // A click while the box is closing must not open the confirm box.
        if (IsHiding()) return;
        _chooseServer = server;
        PopupPanelManager.Current?.ShowUserSyncConfirmBox(this);
    }

    private sealed class Offer
    {
        public CustomJSONObject? Copy { get; set; }

        /// <summary>
        /// Null until CheckCanSync has run, and then ConfirmChoose stores nothing.
        /// </summary>
        public (int, int, int)? State { get; set; }
    }
}
