/*
 * Compares the running player's document with the server's copy and moves the newer one across.
 * SyncCurrUserData sends the check, and OnSyncChecked picks what follows: a notice of a low
 * version, a download or an upload. IsSyncing covers the whole chain: each answer clears it, and
 * it is set again before a further request. An answer that can't be read reaches its handler once
 * more with -1, which clears the flag too.
 */
namespace orvel.game;

/// <content>Keeping the running player's document and the server's copy of it in step, one exchange at a time.</content>
public sealed partial class GameServerHelper
{
    public bool IsSyncing { get; set; }

    public static GameServerRequestBaseItem CreateSyncCheckUserDataRequest(UserModel userModel) =>
        new(GameServerRequestCmd.userSyncCheck, CreateUserBaseMessage(userModel).ToString());

    public static GameServerRequestBaseItem CreateDownloadUserDataRequest(UserModel userModel) =>
        new(GameServerRequestCmd.user, CreateUserBaseMessage(userModel).ToString());

    public static GameServerRequestBaseItem CreateUploadUserDataRequest(UserModel userModel, UserDataSerializeType type) =>
        new(GameServerRequestCmd.save, userModel.SerializeToJson(type).ToString());

    /// <summary>False while an earlier exchange runs.</summary>
    public bool SyncCurrUserData()
    {
        if (IsSyncing) return false;
        IsSyncing = true;
        Send(CreateSyncCheckUserDataRequest(User), OnSyncChecked);
        return true;
    }

    private static bool IsAhead(CustomJSONObject server, UserModel user)
    {
        if (!server.TryGet("levelStatus", out var status)) return false;
        // With CurrMaxLevel 9, a server level of 11 gives 1 and is ahead; 10 gives 0, so the
        // higher syncNum decides; 9 gives -1 and isn't ahead.
        var lead = status.GetInt("level", 0) - (user.CurrMaxLevel + 1);
        return lead > 0 || (lead == 0 && server.GetInt("syncNum", 0) > user.SyncNum);
    }

    private void Upload(UserModel user, ItemRequestResult handler)
    {
        // Cleared before sending, so a change made during the upload can set it again: OnUploaded
        // leaves it alone on success and sets it on failure.
        user.SyncIsDirty = false;
        Send(CreateUploadUserDataRequest(user, UserDataSerializeType.ServerFull), handler);
    }

    private void OnSyncChecked(int ret, GameServerRequestItem request, CustomJSONObject? res)
    {
        IsSyncing = false;
        if (ret != 0) return;
        // An answer for another player is ruled out before its numbers are compared, and versions
        // come before levels. Config versions compare by whole hundreds: 399 is too low for 400,
        // but 401 passes for 499.
        if (res == null || !IsCurrUserRequest(res))
        {
            GameManager.Instance.MarkSyncUserData();
        }
        else if (User.ConfigVersion / 100 < res.GetInt("configVersion", 0) / 100
            || UserModel.dataVersion < res.GetInt("dataVersion", 0))
        {
            GameManager.Instance.ShowVersionLow();
        }
        else if (IsAhead(res, User))
        {
            var level = res.Get("levelStatus")!.GetInt("level", 0);
            IsSyncing = UserSyncChooseBox.CheckCanSync(level, res.GetInt("cash", 0), res.GetInt("star", 0));
            if (IsSyncing) Send(CreateDownloadUserDataRequest(User), OnDownloaded);
        }
        else
        {
            UserSyncChooseBox.UpdateCacheServerJS(null);
            IsSyncing = User.SyncIsDirty;
            if (IsSyncing) Upload(User, OnUploaded);
        }
    }

    private void OnDownloaded(int ret, GameServerRequestItem request, CustomJSONObject? res)
    {
        IsSyncing = false;
        if (ret != 0 || !IsCurrUserRequest(res)) return;

        // A copy that can't be read must fail here, and not halfway through overwriting the player.
        UserModel.Create(false, res!.Clone(), UserDataDeserializeType.ServerOverride);
        // Reached only if the trial read didn't throw; that read worked on a clone, so it can't
        // have altered what is cached here.
        UserSyncChooseBox.UpdateCacheServerJS(res);
    }

    private void OnUploaded(int ret, GameServerRequestItem request, CustomJSONObject? res)
    {
        IsSyncing = false;
        if (ret != 0) User.SyncIsDirty = true;
        else if (IsCurrUserRequest(res)) User.SyncNum = res!.GetInt("syncNum", User.SyncNum);
    }
}
