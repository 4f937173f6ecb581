/*
 * Holds the command table of a level. Most entries are built by InLevel, which looks up the
 * running level at the click and hands it over with the panel, or by Closing, which adds the
 * closing of the panel. The plain entries, such as those for spoons, do not check for a level. The
 * methods below rely on InLevel for a level that is not null.
 */
using static orvel.game.CheatPanel;

namespace orvel.game;

/// <summary>The commands of a level.</summary>
internal static class LevelCheats
{
    public static readonly CheatCommand[] All =
    [
        new("+ Spoon", _ => User.AddProp(PropsType.Spoon, 10, TrackGotSource.Cheat)),
        new("Reset Spoon", _ => User.ReduceProp(PropsType.Spoon, User.GetProp(PropsType.Spoon), TrackGotSource.Cheat)),
        InLevel("Set Moves", SetMoves),
        InLevel("Restart Level", (_, _) => Game.GotoLevelScene(Game.currLevel)),
        Closing("Shuflle", play => play.CheatShuffle()),
        new("Set Combo", panel => DevTools.Current.comboAnim = panel.Text),
        InLevel("Notive Swap", ShowSwap),
        Closing("Show jamming win", play => play.CheatShowJammingWin()),
        Closing("win game", play => play.CheatWin()),
        Closing("Show Directions", play => play.CheatShowDirection()),
        InLevel("Show MultiDropInfo", (panel, play) => panel.commonText.Text = play.level.ItemGeneratorManager is { } manager
            ? manager.multiDropMode?.GetDebugInfo() ?? "MultiDropMode not Found !!!"
            : "Cannot find new Generator !!!"),
        InLevel("Set Play Times", SetPlayTimes),
        new("<color=#44A73CFF>LEVEL ROBOT</color>", _ => LevelRobot.Get().SwitchVisibleState()),
        InLevel("Cells Coord", (_, play) => SwitchCoordinates(play)),
        HuntCheats.AddOneEgg,
        MapCheats.UnloadBundle,
    ];

    /// <summary>
    /// The test is made when the button is pressed, not when the table is built, so the table may
    /// exist before any level does. Without a level the command does nothing.
    /// </summary>
    private static CheatCommand InLevel(string label, Action<CheatPanel, LevelController> run) => new(label, panel =>
    {
        if (LevelController.Current is { level: not null } play) run(panel, play);
    });

    /// <summary>
    /// The panel is closed first, so the action starts with the board uncovered.
    /// </summary>
    private static CheatCommand Closing(string label, Action<LevelController> run) => InLevel(label, (panel, play) =>
    {
        panel.OnClose();
        run(play);
    });

    private static void SetMoves(CheatPanel panel, LevelController play)
    {
        var moves = panel.NumberOr(1);
        // A value below 1 is dropped and the panel stays open for another try.
        if (moves < 1) return;
        play.level.moves = moves;

        // By itself the counter follows only when moves are spent.
        play.topBar?.movesPanel.SetMoves(play.level.moves);
        panel.OnClose();
    }

    private static void ShowSwap(CheatPanel panel, LevelController play)
    {
        var board = play.level.currentGrid!;
        // The panel closes only when there is a swap to show: the board must be operable and hold
        // a pair within its active range.
        if (!play.IsOperatable(true) || Engine.Instance.GetRandomSwapablePairs(board, board.activeRange) is not { } pair) return;
        play.ShowSwapHintAnim(pair);
        panel.OnClose();
    }

    private static void SetPlayTimes(CheatPanel panel, LevelController play)
    {
        // The argument counts the coming play, the status the plays before it: 5 stores 4, while
        // 0, a negative number or none stores 0. Without a status nothing is stored, yet the
        // restart below still happens.
        Game.CurrLevelStatus?.PlayCount = Math.Max(1, panel.NumberOr(0)) - 1;
        panel.UpdateSeedInfo();
        panel.OnClose();
        play.CheatRestart();
    }

    private static void SwitchCoordinates(LevelController play)
    {
        const float CanvasUnits = 100;
        // The overlay is made once and then switched on and off. The search has to include
        // inactive objects, or a hidden overlay would be missed and a second one laid over it.
        if (play.World.Scenes.FindComponent<CheatItemCoord>(true) is { } known)
        {
            known.Object.SetActive(!known.Object.ActiveSelf);
        }
        else if (play.currGridView is { model: { } board, Object: var grid }
            && play.World.Templates.Create(OverlayTemplates.Coordinates, grid) is { } made)
        {
            // As a child of the board it follows when that slides or is scaled.
            made.LocalPosition = Vector3.Zero;
            made.GetComponent<CheatItemCoord>()!.Init(CanvasUnits, CanvasUnits, board.rowSpan, board.colSpan);
        }
    }
}
