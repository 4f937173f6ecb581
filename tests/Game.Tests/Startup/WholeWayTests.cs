/*
 * Plays one unbroken way through the game, from the title through the menus into a level, one swap
 * there, and back to the level selection. Each Press waits for its button before tapping it, so a
 * step that fails to arrive stops the test by name. Errors logged on the way are gathered and must
 * be none at the end.
 */
namespace Game.Tests.Startup;

public sealed class WholeWayTests : IDisposable
{
    private readonly World world = new() { Log = { Rethrows = true } };
    private readonly WorldDriver driver;

    public WholeWayTests() => driver = new(world);

    public void Dispose() => world.Dispose();

    [Fact]
    public void From_the_title_into_a_level_a_swap_and_back()
    {
        var complaints = new List<string>();
        world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) complaints.Add(text);
        };
        GameStart.Run(world, FileAssetStore.Find());

        // Three different buttons on three screens; the spelling of the names tells them apart.
        Press("Btn_Play");
        Press("BTN_Play");
        Press("buttonPlay");
        // While there is no level yet, the comparison yields null == true, which is false, so the
        // wait simply goes on.
        Assert.True(driver.Until(() => LevelController.Current?.IsOperatable(true) == true, 30), "The level does not begin.");
        Assert.Equal(SceneType.PlayScene, GameManager.Instance.CurrSceneType);

        var level = LevelController.Current!;
        // Read before the drag, because the swap must cost exactly one move: 25 would become 24.
        var moves = level.level.moves;
        var swap = Engine.Instance.GetAllSwapablePairs(level.level.currentGrid!.activeRange)![0];
        driver.Drag(Place(swap.activeCell), Place(swap.passiveCell));
        Assert.True(driver.Until(() => level.IsOperatable(true), 30), "The board does not come to rest.");
        Assert.Equal(moves - 1, level.level.moves);

        Press("CB_Setting");
        Press("BTN_Home");
        Press("btnExit");
        Assert.True(driver.Until("BTN_Play", 20), "The way back does not end.");
        Assert.Equal(SceneType.Orvel_LevelSelect, GameManager.Instance.CurrSceneType);
        Assert.False(GameManager.Instance.HasProgressScene);
        Assert.Empty(complaints);
    }

    private void Press(string target)
    {
        Assert.True(driver.Until(target, 20), $"{target} does not come.");
        driver.Tap(target);
        driver.Wait(0.6);
    }

    /// <summary>Where a cell is seen, as a target.</summary>
    private string Place(CellModel cell)
    {
        var point = LevelController.Current!.board!.currGridView.Object.LocalToWorld(new(cell.col, cell.row, 0));
        var design = world.Screen.ToDesign(Camera.Main!.WorldToScreen(point));
        // The driver's targets count height from the other end, so y is flipped: 300 of 1080
        // becomes 780. The invariant format keeps decimal commas out, as the comma separates x
        // from y.
        return FormattableString.Invariant($"{design.X},{Screen.Design.Y - design.Y}");
    }
}
