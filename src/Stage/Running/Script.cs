using System.Globalization;
using System.IO.Enumeration;

namespace Stage;

/// <summary>
/// Plays a running world from a text, as a player would: one step a line, "#" begins a remark. Targets are those of
/// <see cref="WorldDriver"/>; names with blanks stand in quotes.
/// </summary>
public sealed class Script
{
    /// <summary>The steps that need no game, a line each: how to write it, and what it does.</summary>
    public const string Help = """
          wait SECONDS             let the game run
          tap TARGET               click it
          drag FROM TO             pull from one target to another
          key NAME                 Escape, Enter, Left and so on, or a single letter
          until TARGET [SECONDS]   wait until it can be clicked, for at most so long (10)
          shot FILE.png            save a picture
          text TARGET              print what is written there
          expect TARGET [TEXT]     fail unless it shows, and says so, within 10 s; * stands for anything
          set NAME VALUE           change one of the things that are listed with "set"
          clock                    print how many seconds the game has run
          until-quit               fail unless the game ends by itself
          quit                     end
        """;

    private const double LongestWait = 10;

    private readonly string _name;
    private readonly string[] _lines;
    private readonly WorldDriver _driver;
    private readonly ScriptSteps _steps;
    private IEnumerator<Wait?>? _running;
    private Wait? _waitsFor;
    private int _line;

    public Script(World world, string name, string text)
    {
        _name = name;
        _lines = text.Split('\n');
        _driver = new(world);
        world.MakeCurrent();
        _steps = ScriptSteps.Current;
        world.Quitting += FailIfCutShort;
    }

    /// <summary>Receives what "text" and "clock" find.</summary>
    public event Action<string>? Printed;

    /// <summary>Saves what is seen now under this name. Unset, "shot" fails.</summary>
    public Action<string>? TakePicture { get; set; }

    /// <summary>Which line failed, and why.</summary>
    public string? Failure { get; private set; }

    public bool IsOver => Failure != null || _line == _lines.Length;

    /// <summary>Goes on until a step needs another frame. To be called after every frame.</summary>
    public void Step()
    {
        _driver.World.MakeCurrent();
        try
        {
            while (!IsOver && _waitsFor is null or { IsOver: true } && !_driver.World.IsQuitting)
            {
                _waitsFor = null;
                _running ??= Begin(_lines[_line]);
                if (_running.MoveNext())
                {
                    _waitsFor = _running.Current;
                    if (_waitsFor == null) return;
                }
                else
                {
                    _running = null;
                    _line++;
                }
            }
        }
        catch (Exception error) when (error is ArgumentException or FormatException or InvalidOperationException or IOException)
        {
            Failure = $"{_name}, line {_line + 1}: {_lines[_line].Trim()}: {error.Message}";
        }
    }

    /// <summary>Plays it to its end, stepping the world frame by frame.</summary>
    public void Run()
    {
        for (Step(); !IsOver && !_driver.World.IsQuitting; Step()) _driver.World.Step(1 / 60.0);
    }

    private static string? FormOf(string step) =>
        Help.Split('\n').Select(static line => line.Trim().Split("  ")[0]).FirstOrDefault(form => form.Split(' ')[0] == step);

    private static double Seconds(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
            ? seconds
            : throw new FormatException($"\"{text}\" is no number of seconds.");

    private static List<string> Words(string line)
    {
        var words = new List<string>();
        for (var at = 0; at < line.Length; at++)
        {
            if (char.IsWhiteSpace(line[at])) continue;
            if (line[at] == '#') break;
            var isQuoted = line[at] == '"';
            var start = isQuoted ? ++at : at;
            while (at < line.Length && (isQuoted ? line[at] != '"' : !char.IsWhiteSpace(line[at]))) at++;
            words.Add(line[start..at]);
        }

        return words;
    }

    /// <summary>A game that ends before its script must not pass for one that did all that was asked.</summary>
    private void FailIfCutShort()
    {
        if (IsOver || Words(_lines[_line]) is ["quit"]) return;
        var next = Array.FindIndex(
            _lines, _line + 1, line => Words(line) is not ([] or ["quit"] or ["until-quit"] or ["wait", _]));
        if (next >= 0) Failure = $"{_name}, line {next + 1}: {_lines[next].Trim()}: The game ended before this step.";
    }

    private IEnumerator<Wait?> Begin(string text) => Words(text) switch
    {
        [] => Nothing(),
        ["wait", var seconds] => For(Wait.UnscaledSeconds(Seconds(seconds))),
        ["tap", var target] => _driver.Tapping(_driver.Locate(target)),
        ["drag", var from, var to] => _driver.Dragging(_driver.Locate(from), _driver.Locate(to)),
        ["key", var key] => Press(key),
        ["until", var target] => Until(target, LongestWait),
        ["until", var target, var seconds] => Until(target, Seconds(seconds)),
        ["expect", var target] => Expect(target, null),
        ["expect", var target, var pattern] => Expect(target, pattern),
        ["shot", var file] => Do(() => (TakePicture ?? throw new InvalidOperationException("Nothing is drawn."))(file)),
        ["text", var target] => Do(() => Printed?.Invoke(TextOf(target))),
        ["set", var name, var value] => Set(name, value),
        ["clock"] => Do(() => Printed?.Invoke(_driver.World.Clock.Unscaled.ToString("0.00", CultureInfo.InvariantCulture))),
        ["until-quit"] => UntilQuit(),
        ["quit"] => Do(_driver.World.Quit),
        [var step, ..] when FormOf(step) is { } form =>
            throw new ArgumentException($"Write \"{form}\". Several words that belong together stand in quotes."),
        [var step, .. var words] => _steps.Begin(step, words),
    };

    private static IEnumerator<Wait?> Nothing()
    {
        yield break;
    }

    private static IEnumerator<Wait?> Do(Action action)
    {
        action();
        yield break;
    }

    /// <summary>Goes on when the device has all that the change has brought into sight.</summary>
    private IEnumerator<Wait?> Set(string name, string value)
    {
        _steps.Set(name, value);
        while (_driver.World.Drawing is { BringsInTurn: true, Expected.Count: > 0 }) yield return null;
    }

    private static IEnumerator<Wait?> For(Wait wait)
    {
        yield return wait;
    }

    /// <summary>Nobody steps a script once the game has ended.</summary>
    private static IEnumerator<Wait?> UntilQuit()
    {
        yield return Wait.UnscaledSeconds(LongestWait);
        throw new ArgumentException("The game goes on.");
    }

    /// <summary>A single sign is typed, anything else is the name of a key.</summary>
    private IEnumerator<Wait?> Press(string key)
    {
        var input = _driver.World.Input;
        if (key.Length == 1)
        {
            input.Type(key);
            yield return null;
            yield break;
        }

        if (!Enum.TryParse<Key>(key, true, out var named))
            throw new ArgumentException($"There is no key \"{key}\". Known are: {string.Join(", ", Enum.GetNames<Key>())}.");
        input.PressKey(named);
        yield return null;
        input.ReleaseKey(named);
        yield return null;
    }

    private IEnumerator<Wait?> Until(string target, double seconds)
    {
        var end = Wait.UnscaledSeconds(seconds);
        while (!_driver.CanTap(target))
        {
            if (end.IsOver) throw new ArgumentException($"It did not come within {seconds} s.");
            yield return null;
        }
    }

    /// <summary>
    /// Numbers roll and things fly in, so what is expected may take its time. In the pattern * stands for anything.
    /// </summary>
    private IEnumerator<Wait?> Expect(string target, string? pattern)
    {
        var end = Wait.UnscaledSeconds(LongestWait);
        while (!_driver.IsThere(target)
            || (pattern != null && !FileSystemName.MatchesSimpleExpression(pattern, TextOf(target), false)))
        {
            if (end.IsOver)
            {
                throw new ArgumentException(_driver.IsThere(target) ? $"It says \"{TextOf(target)}\"." : "It is not there.");
            }
            yield return null;
        }
    }

    private string TextOf(string target) => _driver.Find(target).GetComponentInChildren<Label>()?.ShownText
        ?? throw new ArgumentException("It has no text.");
}
