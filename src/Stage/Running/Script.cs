using System.Globalization;

namespace Stage;

/// <summary>
/// Plays a running world from a text, as a player would: one step a line, "#" begins a remark. Targets are those of
/// <see cref="WorldDriver"/>; names with blanks stand in quotes.
/// </summary>
public sealed class Script
{
    private const double DragSeconds = 0.2;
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

    private static double Seconds(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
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

    private IEnumerator<Wait?> Begin(string text) => Words(text) switch
    {
        [] => Nothing(),
        ["wait", var seconds] => For(Wait.UnscaledSeconds(Seconds(seconds))),
        ["tap", var target] => Tap(target),
        ["drag", var from, var to] => Drag(from, to),
        ["key", var key] => Press(key),
        ["until", var target] => Until(target, LongestWait),
        ["until", var target, var seconds] => Until(target, Seconds(seconds)),
        ["shot", var file] => Do(() => (TakePicture ?? throw new InvalidOperationException("Nothing is drawn."))(file)),
        ["text", var target] => Do(() => Printed?.Invoke(TextOf(target))),
        ["set", var name, var value] => Do(() => _steps.Set(name, value)),
        ["clock"] => Do(() => Printed?.Invoke(_driver.World.Clock.Unscaled.ToString("0.00", CultureInfo.InvariantCulture))),
        ["quit"] => Do(_driver.World.Quit),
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

    private static IEnumerator<Wait?> For(Wait wait)
    {
        yield return wait;
    }

    private IEnumerator<Wait?> Tap(string target)
    {
        var place = _driver.Locate(target);
        _driver.World.Input.TouchDown(0, place);
        yield return null;
        _driver.World.Input.TouchUp(0, place);
        yield return null;
    }

    private IEnumerator<Wait?> Drag(string from, string to)
    {
        var (start, end) = (_driver.Locate(from), _driver.Locate(to));
        var (input, clock) = (_driver.World.Input, _driver.World.Clock);
        var begin = clock.Unscaled;
        input.TouchDown(0, start);
        yield return null;
        for (var share = 0f; share < 1;)
        {
            share = (float)Math.Min(1, (clock.Unscaled - begin) / DragSeconds);
            input.TouchMove(0, System.Numerics.Vector2.Lerp(start, end, share));
            yield return null;
        }

        input.TouchUp(0, end);
        yield return null;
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

    private string TextOf(string target) => _driver.Find(target).GetComponentInChildren<Label>()?.ShownText
        ?? throw new ArgumentException("It has no text.");
}
