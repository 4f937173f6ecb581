using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may do with levels: "set robot on", "set robot-panel on", and "until-level-end SECONDS", which prints how the level ended.</summary>
public static class LevelScriptSteps
{
    public static void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("robot", value => LevelRobot.Switch(IsOn(value)));
        steps.AddSwitch("robot-panel", value => LevelRobot.ShowPanel(IsOn(value)));
        steps.Add("until-level-end", WaitForEnd);
    }

    private static bool IsOn(string value) => value switch
    {
        "on" => true,
        "off" => false,
        _ => throw new ArgumentException($"It is on or off, not \"{value}\"."),
    };

    private static IEnumerator<Wait?> WaitForEnd(IReadOnlyList<string> words)
    {
        if (words is not [var text] || !double.TryParse(text, CultureInfo.InvariantCulture, out var seconds))
            throw new ArgumentException("It needs to know how many seconds it may take.");
        var clock = World.Current.Clock;
        for (var end = clock.Now + seconds; ;)
        {
            if (LevelEnds.Instance.Next() is { } told)
            {
                Console.WriteLine(told);
                yield break;
            }

            if (clock.Now > end) throw new ArgumentException($"No level ended within {seconds} s.");
            yield return null;
        }
    }
}
