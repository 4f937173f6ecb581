namespace Game.Tests.Level;

/// <summary>A player at the whole game, unseen: finds buttons by name and swaps pieces by dragging them.</summary>
internal sealed class GamePlayer : IDisposable
{
    private readonly WorldDriver _driver;

    /// <summary>Starts the game with the files in a folder, and presses through the title to the level select.</summary>
    /// <param name="folder">Where the player's files are.</param>
    /// <param name="answer">A button that the title asks to be pressed first.</param>
    public GamePlayer(string folder, string? answer = null)
    {
        World = new() { Log = { Rethrows = true }, Folders = { Data = folder } };
        World.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) Complaints.Add(text);
        };
        World.Chance.Seed(5);
        _driver = new(World);
        WorkshopStart.Run(World, FileAssetStore.Find());
        if (answer != null) Tap(answer);
        HomeScriptSteps.PressThroughToSelect(_driver);
        Await("BTN_Play");
    }

    public World World { get; }

    public List<string> Complaints { get; } = [];

    public static LevelController Play => LevelController.Current!;

    public static UserModel User => GameManager.Instance.User!;

    public void Await(string target, double seconds = 20) =>
        Assert.True(_driver.Until(target, seconds), $"\"{target}\" never comes.");

    public void Await(Func<bool> condition, double seconds = 20) => Assert.True(_driver.Until(condition, seconds));

    /// <summary>Waits for a button and presses it.</summary>
    public void Tap(string target, double seconds = 20)
    {
        Await(target, seconds);
        _driver.Tap(target);
    }

    public void Tap(CellModel cell) => _driver.Tap(PlaceOf(cell));

    public void PressEscape()
    {
        World.Input.PressKey(Key.Escape);
        Wait(0.05);
        World.Input.ReleaseKey(Key.Escape);
        Wait(0.05);
    }

    public void Wait(double seconds) => _driver.Wait(seconds);

    /// <summary>From the level select into the next level, until the player may swap.</summary>
    public void OpenLevel()
    {
        Tap("BTN_Play");
        Tap("buttonPlay");
        Await(() => LevelController.Current?.IsOperatable(true) == true, 30);
    }

    /// <summary>
    /// Drags one piece over another, as a tutorial wants it, and waits until all has settled. Explanations are tapped away.
    /// </summary>
    public void Swap()
    {
        while (Play.IsShowTutor)
        {
            Wait(0.6);
            if (Play.IsShowTutor) _driver.Tap("960,540");
        }

        var pair = Engine.Instance.GetAllSwapablePairs(Play.level.currentGrid!.activeRange)!.Find(
            pair => TutorManager.Instance.IsAllowMove(pair.activeCell) && TutorManager.Instance.IsAllowMove(pair.passiveCell))!;
        var moves = Play.level.moves;
        Await(() => World.Pointers.Topmost(_driver.Locate(PlaceOf(pair.activeCell))) == null, 2);
        _driver.Drag(PlaceOf(pair.activeCell), PlaceOf(pair.passiveCell));
        Await(() => Play.isMoveAble() && Play.level.moves < moves, 60);
    }

    public void Dispose() => World.Dispose();

    private string PlaceOf(CellModel cell)
    {
        var place = World.Screen.ToDesign(
            Camera.Main!.WorldToScreen(Play.currGridView!.Object.LocalToWorld(new(cell.col, cell.row, 0))));
        return FormattableString.Invariant($"{place.X},{Screen.Design.Y - place.Y}");
    }
}
