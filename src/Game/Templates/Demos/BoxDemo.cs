/*
 * Opens one box, or something that comes like a box, by its name. Two tables hold a delegate for
 * each name: Boxes for what the PopupPanelManager shows, Others for what needs no manager. Build
 * only puts a Starter into the scene; in its first frame that lays out the garden, loads the
 * config, replaces the player and then calls Open. A new entry in either table is listed in Names
 * and can be opened without further changes.
 */
namespace orvel.game;

/// <summary>Every box, opened over a garden as the game opens it.</summary>
internal sealed class BoxDemo(string name) : Demo
{
    /// <summary>
    /// Serves both the boxes that ask for a level and the player made in PreparePlayer, so the two
    /// fit together.
    /// </summary>
    private const int Level = 5;

    /// <summary>
    /// The keys are the full names of the demos. Texts and pictures are looked up inside the
    /// delegates, so the language in use when a box opens counts, not the one when the table was
    /// made.
    /// </summary>
    private static readonly Dictionary<string, Action<PopupPanelManager>> Boxes = new()
    {
        ["boxes/start"] = static boxes => boxes.ShowStartBox(Level, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton),
        ["boxes/retry"] = static boxes => boxes.ShowStartBox(
            Level, PopupPanelWayType.Normal, ShowStartBoxReason.fromCurrentFailedLevel),
        ["boxes/congratulation"] = static boxes => boxes.ShowBox(
            PopupPanelManager.CreateDefaultPopupPanelAnimInfo<CongratulationTip>()),
        ["boxes/levelQuit"] = static boxes => boxes.ShowQuitConfirmBox(),
        ["boxes/boosterOffer"] = static boxes => boxes.ShowMorePropBuyBox(
            new((int)StartPropType.Stripe, PropBuyInfo.Start), PopupPanelWayType.Normal),
        ["boxes/alertClose"] = static boxes => Alert(boxes, AlertType.Close, "CommingSoon.textMiddle"),
        ["boxes/alertOk"] = static boxes => Alert(boxes, AlertType.OK, "common.userDataException"),
        ["boxes/alertCloseOk"] = static boxes => Alert(boxes, AlertType.CloseOK, "common.saveFailed"),
        ["boxes/alertYesNo"] = static boxes => Alert(boxes, AlertType.YesAndNo, "settings.changeLanguage"),
        ["boxes/present"] = static boxes => boxes.ShowAlertOKItemAward(),
        ["boxes/confirm"] = static boxes => boxes.ShowConfirmBox(new()
        {
            content = LangConfig.Current.GetLangByKey("shop.notEnough"), num = 25, icon = HouseStyle.Art("icon_coin"),
        }),
        ["boxes/languages"] = static boxes => boxes.ShowLanguageSettingBox(),
        ["boxes/changeLanguage"] = static boxes => boxes.ShowLanguageSettingComfirmBox("fr"),
        ["boxes/notice"] = static boxes => boxes.ShowNotiPromptBox(new(null, null)),
        ["boxes/storage"] = static boxes => boxes.ShowNotEnoughStorageBox(),
        ["boxes/newBooster"] = static boxes => boxes.ShowPropClaimBox(PropClaimInfo.For(5)!, PopupPanelWayType.Normal),
        ["boxes/gameQuit"] = static boxes => boxes.ShowQuitGameConfirmBox(),
    };

    /// <summary>What is no box, but comes the same way.</summary>
    private static readonly Dictionary<string, Action> Others = new()
    {
        ["boxes/toast"] = static () => PromptInfo.Current!.ShowPrompt(LangConfig.Current.GetLangByKey("common.liveIsFull"), 3),
        ["boxes/error"] = static () =>
            AssetUtility.InstantiatePrefab(ErrorBox.TemplatePath)!.GetComponent<ErrorBox>()!.Show(Environment.StackTrace),
        ["boxes/connecting"] = static () => ConnectingServerCanvas.instance!.Show(),
    };

    public static IEnumerable<string> Names => [.. Boxes.Keys, .. Others.Keys];

    /// <summary>
    /// Looks in Boxes first and fetches the manager only for a name found there, so it must exist
    /// by then. A name in neither table throws from the lookup in Others.
    /// </summary>
    public static void Open(string name)
    {
        if (Boxes.TryGetValue(name, out var open)) open(PopupPanelManager.Current!);
        else Others[name]();
    }

    /// <summary>A player who has come far enough to see something.</summary>
    public static void PreparePlayer()
    {
        // Puts a new user in place of the current one for the whole game, so whatever reads
        // GameManager's user afterwards sees this player.
        var user = GameManager.Instance.User = UserModel.Create(true);
        user.LevelStatus.Reset(Level);
        user.EnergyStatus.FullEnergy();
        user.AddStartProp(StartPropType.Square, 3, TrackGotSource.none);
    }

    /// <summary>
    /// The name is handed on to the Starter, as nothing is opened while the scene is still being
    /// built.
    /// </summary>
    public override void Build() => new SceneObject("Start").AddComponent(new Starter { box = name });

    private static void Alert(PopupPanelManager boxes, AlertType type, string key) =>
        boxes.ShowAlert(
            PopupPanelType.Default,
            new()
            {
                content = LangConfig.Current.GetLangByKey(key),
                escapeEvent = type == AlertType.YesAndNo ? null : static () => { },
            },
            type);

    private sealed class Starter : Component
    {
        public required string box { get; init; }

        protected override void OnFirstFrame()
        {
            // Open comes last, so that a box finds the config loaded and the player ready.
            LevelGarden.Build(Camera.Main!.Object);
            GameConfig.Instance.LoadNow();
            PreparePlayer();
            Open(box);
        }
    }
}
