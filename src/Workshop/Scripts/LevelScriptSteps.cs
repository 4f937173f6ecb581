/*
 * Lets a script play levels, set their moves and wait for what happens in them. Moves are left to
 * MousePlayer, made anew for each step around the running level. Both waiting steps share WaitFor,
 * which asks a condition once per frame: IsPlayersTurn looks at the board, while TellEnd takes the
 * next entry from the queue in LevelEnds and so uses it up.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may do with levels.</summary>
public sealed class LevelScriptSteps : ScriptStepBook
{
    protected override string Help => """
          set robot on|off         let the robot play levels
          set moves N              leave so many moves in the running level
          move drag|taps           make a good move with the mouse, and wait until the board rests
          play-out                 go on so, by drags and by taps in turn, while there is a move to make
          until-move SECONDS [N]   wait until the player can make a move, with N on the counter
          until-level-end SECONDS [won|lost]  print how the level ended, and fail where it ended otherwise
        """;

    /// <summary>The running level; none while one that can't be played is being left again.</summary>
    private static LevelController? Running => LevelController.Current is { level: { } } play ? play : null;

    /// <summary>
    /// For steps that make no sense without a level. IsPlayersTurn uses Running instead, since it
    /// may be asked before a level has opened.
    /// </summary>
    private static LevelController Play => Running ?? throw new ArgumentException("No level is open.");

    protected override void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("robot", value => LevelRobot.Switch(IsOn(value)));
        steps.AddSwitch("robot-panel", value => LevelRobot.ShowPanel(IsOn(value)));
        steps.AddSwitch("moves", value => SetMoves(Number(value)));
        // Play is read when the step is created, so a missing level fails there and not in the
        // middle of a move.
        steps.Add("move", words => words is ["drag" or "taps"]
            ? new MousePlayer(Play).Move(words[0] == "drag")
            : throw new ArgumentException("A move is made by drag or by taps."));
        steps.Add("play-out", _ => new MousePlayer(Play).PlayOut());
        steps.Add("until-move", words => WaitFor(words, IsPlayersTurn, "It was not the player's turn"));
        steps.Add("until-level-end", words => WaitFor(words, TellEnd, "No level ended"));
    }

    private static void SetMoves(int moves)
    {
        // The model and the counter on the screen are set separately. Both are needed, as
        // until-move compares with the counter.
        Play.level.moves = moves;
        Play.topBar?.movesPanel.SetMoves(Play.level.moves);
    }

    /// <summary>The words are the seconds that it may take, and perhaps what is expected to come.</summary>
    private static IEnumerator<Wait?> WaitFor(IReadOnlyList<string> words, Func<string?, bool> hasCome, string failure)
    {
        if (words.Count is not (1 or 2) || !double.TryParse(words[0], CultureInfo.InvariantCulture, out var seconds))
            throw new ArgumentException("It needs to know how many seconds it may take.");
        var clock = World.Current.Clock;
        // The condition is asked before the time is checked, so something that has already come
        // succeeds without waiting a frame, even with 0 seconds.
        for (var end = clock.Now + seconds; !hasCome(words.ElementAtOrDefault(1));)
        {
            if (clock.Now > end) throw new ArgumentException($"{failure} within {seconds} s.");
            yield return null;
        }
    }

    /// <summary>
    /// The number is compared as text with what the panel shows, so "25" matches only a counter at
    /// 25. Without a number, any turn of the player will do.
    /// </summary>
    private static bool IsPlayersTurn(string? moves) =>
        Running is { } play && play.IsOperatable(true)
            && (moves == null || moves == $"{play.topBar?.movesPanel.currentMoves}");

    private static bool TellEnd(string? expected)
    {
        // An end that came before this step still counts if no step has taken it yet.
        if (LevelEnds.Instance.Next() is not { } told) return false;
        Console.WriteLine(told);
        // Only the beginning is compared, so "won" fits "won, 7 moves left, 120 coins". Another
        // end throws at once instead of waiting for a later one.
        return expected == null || told.StartsWith(expected, StringComparison.Ordinal)
            ? true
            : throw new ArgumentException($"It was {told}.");
    }
}
