using System.Globalization;

namespace orvel.game;

/// <summary>
/// What scripts may do with levels: "set robot on", "set robot-panel on", "until-move SECONDS", which waits until the player can
/// make a move, and "until-level-end SECONDS", which prints how the level ended.
/// </summary>
public static class LevelScriptSteps
{
    public static void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("robot", value => LevelRobot.Switch(IsOn(value)));
        steps.AddSwitch("robot-panel", value => LevelRobot.ShowPanel(IsOn(value)));
        steps.Add("until-move", words => WaitFor(words, IsPlayersTurn, "The player could not move"));
        steps.Add("until-level-end", words => WaitFor(words, TellEnd, "No level ended"));
    }

    private static bool IsOn(string value) => value switch
    {
        "on" => true,
        "off" => false,
        _ => throw new ArgumentException($"It is on or off, not \"{value}\"."),
    };

    private static IEnumerator<Wait?> WaitFor(IReadOnlyList<string> words, Func<bool> hasCome, string failure)
    {
        if (words is not [var text] || !double.TryParse(text, CultureInfo.InvariantCulture, out var seconds))
            throw new ArgumentException("It needs to know how many seconds it may take.");
        var clock = World.Current.Clock;
        for (var end = clock.Now + seconds; !hasCome();)
        {
            if (clock.Now > end) throw new ArgumentException($"{failure} within {seconds} s.");
            yield return null;
        }
    }

    private static bool IsPlayersTurn() => LevelController.Current is { } play && play.IsOperatable(true);

    private static bool TellEnd()
    {
        if (LevelEnds.Instance.Next() is not { } told) return false;
        Console.WriteLine(told);
        return true;
    }
}
