/*
 * Keeps two queues, one of requests and one of players' documents as JSON text, each with its own
 * file. RunQueues is called on each update: Step yields an item to try, and Finish is told how the
 * try ended. A request is sent as it stands, while a document first passes through Reconcile,
 * which compares it with the server's copy.
 */
namespace orvel.game;

/// <content>What must not get lost: requests, and the documents of earlier logins.</content>
public sealed partial class GameServerHelper
{
    public const string offlineFile = "/3.dat", offlineUserFile = "/4.dat";

    private readonly OfflineQueue<GameServerRequestBaseItem> _offlineQueue = new(offlineFile, WriteRecord, ReadRecord);
    private readonly OfflineQueue<string> _offlineUsersQueue = new(offlineUserFile, copy => copy, json => json.o as string);

    public IReadOnlyList<GameServerRequestBaseItem> OfflineRequests => _offlineQueue.Items;

    public IReadOnlyList<string> OfflineUsers => _offlineUsersQueue.Items;

    public void AddOfflineRequest(GameServerRequestBaseItem item) => _offlineQueue.Add(item);

    public void AddOfflineSyncUser(UserModel user)
    {
        if (user.LoginPlatform == PlatformType.None) return;
        // The document becomes text here, so later changes to the user don't reach the queued
        // copy.
        _offlineUsersQueue.Add(user.SerializeToJson(UserDataSerializeType.Local).ToString());
    }

    /// <summary>Returns once both files are written.</summary>
    public void SaveQueues()
    {
        _offlineQueue.Save();
        _offlineUsersQueue.Save();
    }

    /// <summary>
    /// The command is stored as its number. Renumbering GameServerRequestCmd would turn records in
    /// existing files into other commands, or into numbers that ReadRecord answers with null.
    /// </summary>
    private static CustomJSONObject WriteRecord(GameServerRequestBaseItem record) =>
        With(CustomJSONObject.CreateDict(), ("cmd", (int)record.cmd), ("message", record.message));

    private static GameServerRequestBaseItem? ReadRecord(CustomJSONObject json) =>
        json.isDict && int.TryParse(json.GetString("cmd", ""), out var cmd) && Enum.IsDefined((GameServerRequestCmd)cmd)
        && json.Get("message")?.o is string message ? new((GameServerRequestCmd)cmd, message) : null;

    private static UserModel? ReadCopy(string text)
    {
        try
        {
            if (CustomJSON.Deserialize(text, true) is { isDict: true } json) return UserModel.Create(false, json);
        }
        catch (Exception error) when (GameServerRequestItem.IsUnreadable(error))
        {
            Log.Warning(error.Message);
        }

        GameDebug.LogError("A queued copy of a player is damaged and is dropped.");
        return null;
    }

    /// <summary>
    /// With 305 as the server's configVersion, a copy of 305, or of 405 and above, can pass; 304
    /// and 350 can't.
    /// </summary>
    private static bool IsWorthUploading(UserModel copy, CustomJSONObject server) =>
        copy.ConfigVersion - server.GetInt("configVersion", 0) is 0 or > 99
        && UserModel.dataVersion >= server.GetInt("dataVersion", 0) && !IsAhead(server, copy) && copy.SyncIsDirty;

    private void Queue(GameServerRequestCmd cmd, CustomJSONObject body) => AddOfflineRequest(new(cmd, body.ToString()));

    private void RunQueues()
    {
        if (_offlineQueue.Step() is { } record) Send(record, OfflineRequestResult);
        if (_offlineUsersQueue.Step() is { } copy) Reconcile(copy);
    }

    /// <summary>
    /// Codes 0, -1 and -2 remove the record; with any other, such as 5, it stays for another try.
    /// </summary>
    private void OfflineRequestResult(int ret, GameServerRequestItem requstItem, CustomJSONObject? res) =>
        _offlineQueue.Finish(requstItem.baseItem, ret == 0, remove: ret is 0 or -1 or -2);

    /// <summary>Uploads a stored copy unless the server knows better. Nobody is asked.</summary>
    private void Reconcile(string text)
    {
        if (ReadCopy(text) is not { } copy)
        {
            Finish(true);
            return;
        }

        Send(CreateDownloadUserDataRequest(copy), (ret, _, res) =>
        {
            // A failed download or upload keeps the text in the queue. Upload clears SyncIsDirty
            // on the parsed copy only, so the text can be reconciled afresh. A copy that isn't
            // worth uploading is removed.
            if (ret != 0 || res == null) Finish(false);
            else if (!IsWorthUploading(copy, res)) Finish(true);
            else Upload(copy, (saved, _, _) => Finish(saved == 0));
        });

        void Finish(bool isDone) => _offlineUsersQueue.Finish(text, isDone, remove: isDone);
    }
}
