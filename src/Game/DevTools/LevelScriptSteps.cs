/*
 * Registers the script steps that drive a level: switching the robot, setting the moves left,
 * playing moves and waiting for something to come. AddTo only stores lambdas, so the open level is
 * looked up when a step runs, and Play throws if there is none. The two waiting steps share
 * WaitFor, which asks a condition again after each yield until it holds or the world's clock
 * passes the limit. Wrong words and missed limits end in an ArgumentException.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may do with levels. "./play --help" explains each step.</summary>
public static class LevelScriptSteps
{
    private static LevelController Play => LevelController.Current ?? throw new ArgumentException("No level is open.");

    public static void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("robot", value => LevelRobot.Switch(IsOn(value)));
        steps.AddSwitch("robot-panel", value => LevelRobot.ShowPanel(IsOn(value)));
        steps.AddSwitch("moves", value => SetMoves(int.Parse(value, CultureInfo.InvariantCulture)));
        steps.Add("move", words => words is ["drag" or "taps"]
            ? new MousePlayer(Play).Move(words[0] == "drag")
            : throw new ArgumentException("A move is made by drag or by taps."));
        steps.Add("play-out", _ => new MousePlayer(Play).PlayOut());
        steps.Add("until-move", words => WaitFor(words, IsPlayersTurn, "It was not the player's turn"));
        steps.Add("until-level-end", words => WaitFor(words, TellEnd, "No level ended"));
    }

    private static bool IsOn(string value) => value switch
    {
        "on" => true,
        "off" => false,
        _ => throw new ArgumentException($"It is on or off, not \"{value}\"."),
    };

    private static void SetMoves(int moves)
    {
        // The panel holds its own number, so it must be told too, or until-move would compare with
        // the old one.
        Play.level.moves = moves;
        Play.topBar?.movesPanel.SetMoves(Play.level.moves);
    }

    /// <summary>The words are the seconds that it may take, and perhaps what is expected to come.</summary>
    private static IEnumerator<Wait?> WaitFor(IReadOnlyList<string> words, Func<string?, bool> hasCome, string failure)
    {
        if (words.Count is not (1 or 2) || !double.TryParse(words[0], CultureInfo.InvariantCulture, out var seconds))
            throw new ArgumentException("It needs to know how many seconds it may take.");
        var clock = World.Current.Clock;
        // The condition is asked before the clock, so something that has already come passes even
        // with 0 seconds.
        for (var end = clock.Now + seconds; !hasCome(words.ElementAtOrDefault(1));)
        {
            if (clock.Now > end) throw new ArgumentException($"{failure} within {seconds} s.");
            yield return null;
        }
    }

    private static bool IsPlayersTurn(string? moves) =>
        LevelController.Current is { } play && play.IsOperatable(true)
            && (moves == null || moves == $"{play.topBar?.movesPanel.currentMoves}");

    private static bool TellEnd(string? expected)
    {
        // Next hands out an ended level, so one with the wrong beginning throws at once instead of
        // waiting for another.
        if (LevelEnds.Instance.Next() is not { } told) return false;
        Console.WriteLine(told);
        return expected == null || told.StartsWith(expected, StringComparison.Ordinal)
            ? true
            : throw new ArgumentException($"It was {told}.");
    }
}
