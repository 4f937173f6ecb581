using System.Collections;

namespace Stage;

/// <summary>What a script may do besides playing: a program adds its own steps and switches here.</summary>
public sealed class ScriptSteps
{
    private readonly Dictionary<string, Func<IReadOnlyList<string>, IEnumerator<Wait?>>> _steps = [];
    private readonly Dictionary<string, Action<string>> _switches = [];

    /// <summary>The steps of this thread's world.</summary>
    public static ScriptSteps Current => World.Current.Single<ScriptSteps>();

    /// <summary>
    /// Adds a step. It gets the words behind its name, may take several frames, and fails by throwing an
    /// <see cref="ArgumentException"/> that says why.
    /// </summary>
    public void Add(string name, Func<IReadOnlyList<string>, IEnumerator<Wait?>> step) => _steps.Add(name, step);

    /// <summary>Adds something that "set NAME VALUE" changes.</summary>
    public void AddSwitch(string name, Action<string> set) => _switches.Add(name, set);

    internal IEnumerator<Wait?> Begin(string name, IReadOnlyList<string> words) => _steps.TryGetValue(name, out var step)
        ? step(new WordsOfStep(words))
        : throw new ArgumentException($"There is no step \"{name}\".");

    internal void Set(string name, string value)
    {
        if (!_switches.TryGetValue(name, out var set))
            throw new ArgumentException(
                $"There is no switch \"{name}\". Known are: {string.Join(", ", _switches.Keys.Order())}.");
        set(value);
    }

    /// <summary>Steps take what they need, and whoever forgot a word is told so.</summary>
    private sealed class WordsOfStep(IReadOnlyList<string> words) : IReadOnlyList<string>
    {
        public int Count => words.Count;

        public string this[int index] => index < words.Count
            ? words[index]
            : throw new ArgumentException($"It needs {index + 1} {(index == 0 ? "word" : "words")} behind its name.");

        public IEnumerator<string> GetEnumerator() => words.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
