namespace orvel.game;

/// <summary>Asks whether the player really wants to leave the game.</summary>
[Box("Popup/GameQuitComfirmBox", PopupPanelType.GameQuitComfirmBox)]
public sealed class GameQuitComfirmBox : PopupPanel
{
    private const double DoubleClick = 1;

    private bool _tellsPrice;
    private bool _tellsOfFailure;

    public required Label Price { get; init; }

    /// <summary>
    /// The window is being closed in the middle of a level: the question comes first, over lessons too. Who closes the window
    /// once more means it, or can't see the question. A double click is one.
    /// </summary>
    public static bool AsksForPrice()
    {
        const double QuestionStands = 60;
        if (LevelController.Current is not { } level || PopupPanelManager.Current is not { } boxes) return false;
        var world = World.Current;

        // A minimized window shows no question.
        if (world.IsPaused || level.TellPriceOfClosing().Length == 0) return false;
        var question = world.Single<Question>();
        var age = world.Clock.Unscaled - question.AskedAt;
        var isOpen = world.Scenes.FindComponent<GameQuitComfirmBox>()?.IsHiding() == false;
        if (isOpen || age < QuestionStands) return age < DoubleClick;
        question.AskedAt = world.Clock.Unscaled;
        boxes.ShowQuitGameConfirmBox(
            static box => box.Object.AddComponent(new Canvas { StandsAlone = true, Order = UIOrder.Notices }));
        return true;
    }

    public void OnContinueClick()
    {
        World.Single<Question>().AskedAt = double.NegativeInfinity;
        PopupPanelManager.Current?.HideQuitGameConfirmBox(this, PopupPanelCloseType.Close);
    }

    public void OnQuitClick()
    {
        // However fast it comes, this is an answer.
        World.Single<Question>().AskedAt -= DoubleClick;

        // The next start has nothing to tell that the player hasn't agreed to.
        if (_tellsPrice) GameManager.ForgetNewsOfLostLife();
        if (_tellsOfFailure)
        {
            GameManager.Instance.SaveData();
            GameManager.QuitAtOnce();
        }
        else
        {
            GameManager.QuitGame();
        }
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        TellPrice();
    }

    /// <summary>The last move goes on behind the question: it may win, or add to what would be lost.</summary>
    protected override void OnUpdate(float delta)
    {
        if (_tellsPrice) TellPrice();
    }

    protected override void OnEscape() => OnContinueClick();

    private void TellPrice()
    {
        var price = LevelController.Current?.TellPriceOfClosing();
        _tellsPrice = price is { Length: > 0 };
        _tellsOfFailure = !_tellsPrice && UserDataFile.Instance.IsFailing;
        var key = _tellsOfFailure ? "common.quitUnsaved" : "quit.saved";
        Price.Text = _tellsPrice ? price! : LangConfig.Current.GetLangByKey(key);
    }

    private sealed class Question
    {
        public double AskedAt { get; set; } = double.NegativeInfinity;
    }
}
