/*
 * Runs developer commands from buttons, with one text field for their argument. When the box
 * appears, OnShowEffectStart writes the facts and makes a button for each entry of Commands, and a
 * click goes through Run, which hands the panel to the command. The command can read Text, Number
 * or NumberOr and leave its answer in commonText. Show and Run both do nothing unless the game
 * allows cheats.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>
/// The developers' box: a few facts, one field for an argument, and a button for each command that fits the scene.
/// </summary>
[Box("Popup/CheatPanel", PopupPanelType.CheatPanel)]
public sealed class CheatPanel : PopupPanel
{
    private const int FileServerPort = 8888;

    /// <summary>More of anything would keep the game busy for minutes, and its sums would run over.</summary>
    private const int Most = 100_000;

    public required Button cheatButton { get; init; }

    public required SceneObject bg { get; init; }

    public required InputField inputField { get; init; }

    public required Label userId { get; init; }

    public required Label groupId { get; init; }

    public required Label seedId { get; init; }

    public required Label gameServerUrl { get; init; }

    public required Label levelInfoText { get; init; }

    /// <summary>Where a command leaves its answer.</summary>
    public required Label commonText { get; init; }

    public SimpleHTTPServer? httpServer { get; private set; }

    public string Text => inputField.Text;

    /// <summary>The argument, for commands that can't do without a number.</summary>
    public int Number => int.Parse(Text, CultureInfo.InvariantCulture);

    /// <summary>The commands of the scene that is open, in the order of their buttons.</summary>
    public static IEnumerable<CheatCommand> Commands => CommonCheats.All.Concat(Game switch
    {
        { isLevelScene: true } => LevelCheats.All,
        { isMapScene: true } => MapCheats.All,
        _ => LauncherCheats.All,
    });

    internal static GameManager Game => GameManager.Instance;

    internal static UserModel User => Game.User!;

    public static void Show()
    {
        if (!Game.IsCheat()) return;
        LevelController.Current?.PutLessonAside();
        PopupPanelManager.Current?.ShowBox(PopupPanelManager.CreateDefaultPopupPanelAnimInfo<CheatPanel>());
    }

    /// <summary>
    /// For an empty or unreadable text the caller's value comes back unclamped; 250000 becomes
    /// 100000, and a number too large for an int counts as unreadable.
    /// </summary>
    public int NumberOr(int otherwise) =>
        int.TryParse(Text, CultureInfo.InvariantCulture, out var number) ? Math.Clamp(number, -Most, Most) : otherwise;

    public void Run(CheatCommand command)
    {
        if (!Game.IsCheat()) return;
        HiddenFrames.Current.Jump();
        // The two errors caught are what int.Parse in Number throws for a bad argument, so a
        // mistyped one is logged and the panel lives on. Other errors go up to the caller.
        try
        {
            command.Run(this);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            GameDebug.LogError($"{command.Name}: {error.Message}");
        }

        UpdateLevelInfo();
    }

    public void StartFileServer()
    {
        httpServer ??= new(World.Folders.Data, FileServerPort, 1);
        commonText.Text = httpServer.Start()
            ? $"Serving on http://127.0.0.1:{FileServerPort}/"
            : $"Port {FileServerPort} is taken.";
    }

    public void UpdateSeedInfo()
    {
        seedId.Text = "";
        if (LevelController.Current is not { level: { } level } play) return;
        var playCount = Game.CurrLevelStatus?.PlayCount ?? 0;
        // Until the current play has been counted it is added here: 4 stored shows as 5.
        if (!play.IsPlayCountAdded) playCount++;
        seedId.Text = $"Seed: {level.seedId}/{play.conf.seeds?.Count}  Play Times: {playCount}";
    }

    public void OnClose()
    {
        httpServer?.Stop();
        CloseAtOnce();
    }

    protected override void OnEscape() => OnClose();

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.NONE;

    protected override void OnShowEffectStart()
    {
        static string Marked(int number, bool isUsual) => $"<color={(isUsual ? "green" : "red")}>{number}</color>";
        base.OnShowEffectStart();
        Tracker.Instance?.TrackCheatOpen();
        var config = GameConfig.Instance;
        userId.Text = $"TID:\nDevID:{User.devId}\nFBID:{User.fbId}\n";
        // Green marks the usual case: a local group id of -1, and the version that CONF_VERSIONS
        // holds for the group. A group outside that list is compared with the default instead of
        // throwing.
        groupId.Text = $"Group: {Marked(config.groupID, GameConfig.ReadLocalGroupId() == -1)}/"
            + Marked(config.confVersion, GameConfig.CONF_VERSIONS.ElementAtOrDefault(config.groupID) == config.confVersion);
        UpdateSeedInfo();
        gameServerUrl.Text = GameServerHelper.Instance.GetUrl();
        UpdateLevelInfo();
        // ToArray takes a copy, because destroying a child changes the children that are being
        // walked.
        foreach (var old in bg.Children.ToArray()) old.DestroyNow();
        foreach (var command in Commands) CreateButton(command);
    }

    protected override void OnDestroyed()
    {
        // The panel can be destroyed without OnClose, and its server should not run on after it.
        // After OnClose this is a second Stop.
        httpServer?.Stop();
        base.OnDestroyed();
    }

    private void UpdateLevelInfo() =>
        levelInfoText.Text = FormattableString.Invariant($"timeScale: {World.Clock.Scale}  level: {Game.currLevel}");

    private void CreateButton(CheatCommand command)
    {
        var button = cheatButton.Object.Copy(bg);
        // The copy is switched on by itself, so the template may stay hidden.
        button.SetActive(true);
        button.Name = command.Name;
        // The template's first child must carry the Label. It shows the text with its colour,
        // while the object's name goes without.
        button.Children[0].GetComponent<Label>()!.Text = ToolTexts.Say(command.Label);
        button.GetComponent<Button>()!.Clicked += () => Run(command);
    }
}
