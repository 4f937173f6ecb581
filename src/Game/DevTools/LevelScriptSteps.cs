using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may do with levels: "set robot on", and "until-level-end SECONDS", which prints how the level ended.</summary>
public static class LevelScriptSteps
{
    public static void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("robot", value => LevelRobot.Switch(value switch
        {
            "on" => true,
            "off" => false,
            _ => throw new ArgumentException($"The robot is on or off, not \"{value}\"."),
        }));
        steps.Add("until-level-end", WaitForEnd);
    }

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
