using System.Globalization;

namespace orvel.game;

/// <summary>Steps for scripts that belong together. Write a subclass; the program and its help find it by themselves.</summary>
public abstract class ScriptStepBook
{
    /// <summary>What "./play --help" says about the steps of all books.</summary>
    public static string HelpOfAll => string.Join('\n', All().Select(book => book.Help));

    /// <summary>A line for each step.</summary>
    protected abstract string Help { get; }

    public static void AddAll(ScriptSteps steps)
    {
        foreach (var book in All()) book.AddTo(steps);
    }

    protected abstract void AddTo(ScriptSteps steps);

    protected static bool IsOn(string value) => value switch
    {
        "on" => true,
        "off" => false,
        _ => throw new ArgumentException($"It is on or off, not \"{value}\"."),
    };

    protected static int Number(string value) => int.TryParse(value, CultureInfo.InvariantCulture, out var number) && number >= 0
        ? number
        : throw new ArgumentException($"\"{value}\" is no number from 0 up.");

    protected static string Only(IReadOnlyList<string> words) =>
        words is [var word] ? word : throw new ArgumentException("It needs one word behind its name.");

    private static IEnumerable<ScriptStepBook> All() =>
        ReflectionUtils.OneOfEach<ScriptStepBook>(typeof(ScriptStepBook).Assembly).OrderBy(book => book.GetType().Name);
}
