namespace orvel.game;

/// <content>The running player's document.</content>
public sealed partial class GameManager
{
    private const string MissingFiles = "common.startFailed";

    /// <summary>This start of the game is the player's first.</summary>
    public bool NewInstallUser { get; private set; }

    /// <summary>The server should be told about the player. Whoever tells it clears this.</summary>
    public bool UserDataSyncIsDirty { get; set; }

    /// <summary>The key of the text that tells the player why the start has failed.</summary>
    public string StartProblem { get; private set; } = MissingFiles;

    public void MarkSyncUserData() => UserDataSyncIsDirty = true;

    /// <summary>The document has changed since the server last heard of it.</summary>
    public void MarkUserDataSyncIsDirty()
    {
        MarkSyncUserData();
        User?.SyncIsDirty = true;
    }

    /// <summary>Reads the player's document, and tells the player where it was damaged.</summary>
    public SaveState InitUser()
    {
        User = UserDataFile.Instance.Load(out var state);
        NewInstallUser = state == SaveState.New;
        if (NewInstallUser)
        {
            User.videoAdsModel.InitUnlockLimit();
            User.videoAdsModel.RandomAdsConfigIndex();
            User.videoAdsModel.Reset();
            MailManager.current.GameVersion = CommonConfig.GameVersion;
        }

        User.ForgetFuture();
        User.OnUserLogin(true);
        SaveWarnings.Instance.Tell(state);
        return state;
    }

    /// <summary>Writes the player's document, beside the running game. What a designer's trial costs is never written.</summary>
    public void SaveData()
    {
        if (User != null && !IsTryingLevel) UserDataFile.Instance.Save(User);
    }

    /// <summary>
    /// A save or preferences that can't be opened may be perfectly good: the start stops, and no new game takes its place.
    /// </summary>
    private void StartUnlessSaveIsShut(Action? start, Action<string>? failed)
    {
        if (User != null || (Preferences.Current.WhyShut() ?? UserDataFile.Instance.WhyNotLoadable()) is not { } reason)
        {
            start?.Invoke();
            return;
        }

        GameDebug.LogError($"The saved game can't be opened: {reason}");
        StartProblem = "common.saveShut";
        failed?.Invoke(reason);
    }
}
