namespace orvel.game;

/// <summary>The game's only client of its server: builds each request and hands each answer to whom it concerns.</summary>
public sealed partial class GameServerHelper : Singleton<GameServerHelper>
{
    public string urlCommon { get; set; } = "";

    public string urlTestCommon { get; set; } = "";

    /// <summary>The version of the gateway's protocol.</summary>
    public int version { get; set; }

    /// <summary>Other players can write: the stand-in within the game knows none.</summary>
    public bool BringsMail => World.TryGetSingle<IGameServer>(out var server) && server is not LocalServer;

    private static UserModel User => GameManager.Instance.User!;

    public static CustomJSONObject CreateUserBaseMessage(UserModel userModel) =>
        With(CustomJSONObject.CreateDict(), ("devId", userModel.devId), ("fbId", userModel.fbId));

    public static CustomJSONObject CreateCurrUserBaseMessage() => CreateUserBaseMessage(User);

    public static bool IsUserRequest(UserModel? user, CustomJSONObject? json) =>
        user != null && json is { isDict: true } && json.Get("devId")?.s == user.devId && json.Get("fbId")?.s == user.fbId;

    public static bool IsCurrUserRequest(CustomJSONObject? json) => IsUserRequest(GameManager.Instance.User, json);

    public string GetUrlCommon()
    {
        if (DevTools.Current.diyGameServerURL is { Length: > 0 } typed) return typed;
        return GameConfig.useCheatServer ? urlTestCommon : urlCommon;
    }

    public string GetUrl() => GetUrlCommon() + (version < 1 ? "/gateway" : $"/gateway/v{version}");

    /// <summary>Asks what the game wants to know of a player, at the start and whenever the player's id changes.</summary>
    public void Greet()
    {
        GetVisitInfo();
        GetFrequentlyUpdateData();
    }

    protected override void OnCreated()
    {
        EventManager.RegisterEvent(UserModel.UIDChangeEvent, OnUIDChanged);
        World.Quitting += SaveQueues;
    }

    protected override void OnUpdate(float delta)
    {
        CountVisitDown();
        RunQueues();
        if (GameManager.Instance is { isLaunched: true, User: not null, UserDataSyncIsDirty: true } game && SyncCurrUserData())
            game.UserDataSyncIsDirty = false;
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent(UserModel.UIDChangeEvent, OnUIDChanged);
        World.Quitting -= SaveQueues;
        SaveQueues();
        base.OnDestroyed();
    }

    private static CustomJSONObject With(CustomJSONObject json, params ReadOnlySpan<(string Key, object? Value)> members)
    {
        foreach (var (key, value) in members) json.Add(key, value);
        return json;
    }

    /// <summary>The running player's ids, followed by the members.</summary>
    private static CustomJSONObject Body(params ReadOnlySpan<(string Key, object? Value)> members) =>
        With(CreateCurrUserBaseMessage(), members);

    private void OnUIDChanged()
    {
        UserSyncChooseBox.ResetData();
        MailManager.current.ClearServerMails();
        MailManager.current.RequestMailList(true);
        Greet();
    }

    private void Send(GameServerRequestBaseItem record, ItemRequestResult? handler)
    {
        if (!World.TryGetSingle<IGameServer>(out var server)) return;
        var request = new GameServerRequestItem(record);
        if (handler != null) request.callBack.Add(handler);
        server.Send(GetUrl(), request.GetMessage(), request.Answer);
    }

    private void Send(GameServerRequestCmd cmd, CustomJSONObject body, ItemRequestResult? handler) =>
        Send(new(cmd, body.ToString()), handler);

    /// <summary>Sends a request of which only a successful answer matters.</summary>
    private void Ask(GameServerRequestCmd cmd, CustomJSONObject body, Action<CustomJSONObject> answered) =>
        Send(cmd, body, (ret, _, res) =>
        {
            if (ret == 0 && res != null) answered(res);
        });

    /// <summary>The same, where the answer must be for the player who is running when it comes.</summary>
    private void AskOwn(GameServerRequestCmd cmd, CustomJSONObject body, Action<CustomJSONObject> answered) =>
        Ask(cmd, body, res =>
        {
            if (IsCurrUserRequest(res)) answered(res);
        });
}
