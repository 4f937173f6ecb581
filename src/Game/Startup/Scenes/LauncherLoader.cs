/*
 * Prepares asset folders, waits a moment and loads the menu scene in the background, while a panel
 * can ask the player for a permission without holding up that start. CheckPermission decides
 * whether the panel shows and with which texts, and OnAsk sends the request or opens the settings
 * page. Each return from a pause checks the pending permission again, so one granted outside the
 * game closes the panel.
 */
namespace orvel.game;

/// <summary>Leads from the first scene to the title. Its panel can ask for a permission, though the start needs none.</summary>
public sealed class LauncherLoader : Component
{
    public const string READ_EXTERNAL_STORAGE = "android.permission.READ_EXTERNAL_STORAGE";
    public const string WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";

    /// <summary>Later systems let a program read its own files unasked.</summary>
    private const int LastSystemThatAsks = 23;

    /// <summary>
    /// Has length zero while nothing is asked for. Set it through SetAskingPermission, which
    /// switches the panel in the same step.
    /// </summary>
    private string _askPermission = "";

    /// <summary>The panel.</summary>
    public required SceneObject ask { get; init; }

    public required UITextLocalLanguage notice { get; init; }

    public required UITextLocalLanguage askText { get; init; }

    public required UITextLocalLanguage quitText { get; init; }

    private IPermissions? Platform => World.TryGetSingle<IPermissions>(out var platform) ? platform : null;

    /// <summary>It was asked for once, and refused.</summary>
    public static bool HasAskPermission(string permission) => Preferences.Current.GetInt($"AskPermission_{permission}") == 1;

    public static void SetHasAskPermission(string permission, int value) =>
        Preferences.Current.SetInt($"AskPermission_{permission}", value);

    public void CheckPermission(string permission)
    {
        if (permission.Length == 0) return;
        // Without a platform service there is nobody to ask, so the panel closes as if the
        // permission were granted. Reading is asked for up to system 23; at 24 neither branch runs
        // and the panel stays as it is.
        if (Platform is not { } platform || platform.IsGranted(permission))
        {
            SetAskingPermission("");
        }
        else if (permission != READ_EXTERNAL_STORAGE || platform.SystemVersion <= LastSystemThatAsks)
        {
            // The ending follows the same stored flag as OnAsk, so the text fits what the button
            // will do.
            var tail = HasAskPermission(permission) ? "" : ".first";
            notice.Refresh("READ_EXTERNAL_STORAGE" + tail);
            askText.Refresh("button" + tail);
            SetAskingPermission(permission);
        }
    }

    public void SetAskingPermission(string permission) => ask.SetActive((_askPermission = permission).Length > 0);

    /// <summary>What was refused once can only be granted on the system's own page.</summary>
    public void OnAsk()
    {
        if (HasAskPermission(_askPermission))
        {
            Platform?.OpenSettings();
            return;
        }

        Platform?.Request(_askPermission, isGranted =>
        {
            // After a refusal the panel stays open, and the next OnAsk leads to the settings page.
            if (isGranted) SetAskingPermission("");
            else SetHasAskPermission(_askPermission, 1);
        });
    }

    protected override void OnCreated()
    {
        foreach (var folder in (string[])["curtain", "title", "ui", "pieces", "effects"]) AssetStore.Current.Prepare(folder);
        quitText.Refresh("quit.game");
        World.PauseChanged += OnPauseChanged;
    }

    protected override void OnDestroyed() => World.PauseChanged -= OnPauseChanged;

    protected override void OnFirstFrame() => StartRoutine(Launch());

    private void OnPauseChanged(bool isPaused)
    {
        if (!isPaused) CheckPermission(_askPermission);
    }

    private IEnumerator<Wait?> Launch()
    {
        yield return Wait.Seconds(0.1);
        yield return null;
        World.Scenes.LoadInBackground(nameof(SceneType.MenuScene));
    }
}
