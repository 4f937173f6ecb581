/*
 * Parses one script file in the constructor, line by line, into scenes and spoken lines. A heading
 * sets the path and area for the scenes below it, a scene line opens a scene, and Read puts what
 * follows into that scene, as speech or, through Add, as timed items. Filler converts the
 * field=value words at once, so that a mistake is reported with its line, but returns a delegate
 * that sets them later. Scene.Build runs these delegates when it makes the objects.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace orvel.game;

/// <summary>One file of scenes, as content/cutscenes/FORMAT.md describes it.</summary>
public sealed partial class SceneScript
{
    public const string Folder = "cutscenes";

    /// <summary>The key of a spoken line is this and its id.</summary>
    public const string TextKey = "closeup.";

    /// <summary>Seconds left empty before what can't be skipped: a skip lands there, and must not play what stood before.</summary>
    private const float RoomForSkip = 0.15f;

    /// <summary>What waits takes no time of its own, and is kept apart from the next line by so many seconds.</summary>
    private const float Breath = 0.01f;

    /// <summary>Short names for items, with the field that the first word behind them fills.</summary>
    private static readonly Dictionary<string, (string Item, string Field)> Verbs = new()
    {
        ["walks"] = (nameof(SetDestinationEvent), "at"),
        ["stands"] = (nameof(SetPositionEvent), "at"),
        ["plays"] = (nameof(MapCharactorPlayAnimationEvent), "StateName"),
        ["feels"] = (nameof(FloatingEmojiEventPlay), "emojiType"),
        ["says"] = (nameof(SpeechBubbleEvent), "contents"),
        ["camera"] = (nameof(CameraMoveToTarget), "Target"),
        ["sound"] = (nameof(SoundManagerPlaySound), "name"),
        ["changes"] = (nameof(TaskChangesEvent), "taskId"),
        ["choose"] = (nameof(SkinCustomizePanelEvent), "skinID"),
    };

    private readonly string _file;
    /// <summary>
    /// Set by the last heading and kept for the scenes after it. Null before the first heading,
    /// when places count from zero.
    /// </summary>
    private AreaPlan? _area;
    private string _path = "";
    private int _lineNumber;

    public SceneScript(string file, byte[] bytes, HomePlan plan)
    {
        _file = file;
        foreach (var line in Encoding.UTF8.GetString(bytes).Split('\n').Select(line => line.Trim()))
        {
            // Counted before blank lines and # comments are passed over, so that errors give the
            // line's true place in the file.
            _lineNumber++;
            if (line.Length == 0 || line[0] == '#') continue;
            if (Heading().Match(line) is { Success: true } heading)
            {
                _path = heading.Groups[1].Value;
                _area = plan.Areas.FirstOrDefault(area => area.Id == heading.Groups[2].Value) ?? throw Error("There is no such area.");
            }
            else if (line.StartsWith("scene ", StringComparison.Ordinal))
            {
                var words = Words(line);
                Scenes.Add(new($"{_path}/{words[1]}", words[1], Filler(typeof(Cutscene), words.Skip(2))) { Map = _area?.Map ?? "" });
            }
            else
            {
                Read(Scenes.LastOrDefault() ?? throw Error("A line belongs to a scene."), line);
            }
        }
    }

    public List<Scene> Scenes { get; } = [];

    public List<SpokenLine> Lines { get; } = [];

    [GeneratedRegex(@"^in (\S+), area (\w+)$")]
    private static partial Regex Heading();

    /// <summary>
    /// "Cook glad, Maid shy (a1): Hello." gives the speaker Cook, glad, the listener Maid, shy, the
    /// id a1 and the text. Mood and listener may be left out.
    /// </summary>
    [GeneratedRegex(@"^(\w+) ?(\w*)(?:, (\w+) (\w+))? \((\w+)\): (.+)$")]
    private static partial Regex Spoken();

    /// <summary>
    /// A word ends at a space outside quotes. Words then drops the quotes, so contents="a b" is the
    /// single word contents=a b.
    /// </summary>
    [GeneratedRegex("(?:[^\\s\"]|\"[^\"]*\")+")]
    private static partial Regex Word();

    private static List<string> Words(string line) => [.. Word().Matches(line).Select(word => word.Value.Replace("\"", ""))];

    /// <summary>
    /// Null for a name that is no concrete TimelineItem, by which Add tells actors from items.
    /// </summary>
    private static Type? ItemCalled(string name) =>
        typeof(SceneScript).Assembly.GetType("orvel.game." + name) is { IsAbstract: false } type && type.IsSubclassOf(typeof(TimelineItem)) ? type : null;

    private ContentException Error(string message) => new(_file, _lineNumber, message);

    private float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw Error($"\"{word}\" is no number.");

    private void Read(Scene scene, string line)
    {
        if (Spoken().Match(line) is { Success: true, Groups: var said })
        {
            var spoken = new SpokenLine($"{scene.Name}.{said[5]}", said[1].Value, said[2].Value, said[3].Value, said[4].Value, said[6].Value);
            // Spoken lines in a row are linked by Next, and only the first gets a DialogueEvent.
            if (scene.LastSpoken != null) scene.LastSpoken.Next = spoken.Id;
            else Add(scene, [nameof(DialogueEvent), "dialogueID=" + spoken.Id, "replayable=false"]);
            Lines.Add(scene.LastSpoken = spoken);
            return;
        }

        // An item ends the chain, so speech after it gets a DialogueEvent of its own.
        scene.LastSpoken = null;
        Add(scene, Words(line));
    }

    /// <summary>
    /// Reads length, prefixes, actors, item and fields. In a scene of 2 seconds so far, a plain
    /// line with "for 1.5" starts at 2.01 and stretches the scene to 3.51; a "+0.5" line after it
    /// starts at 2.51.
    /// </summary>
    private void Add(Scene scene, List<string> words)
    {
        var start = scene.Duration + Breath;
        var duration = 0f;
        if (words is [.., "for", var seconds])
        {
            duration = Number(seconds);
            words = words[..^2];
        }

        // Prefixes work from left to right. Since & and +n set the start afresh from the line
        // before, ! has to stand behind them to keep its 0.15 seconds. The pattern asks for a word
        // after the prefix, so the list can't run empty here.
        for (; words is ["&" or "!" or "once" or ['+', ..], _, ..]; words.RemoveAt(0))
        {
            if (words[0] == "&") start = scene.LastStart;
            else if (words[0] == "once") words.Add("replayable=false");
            else if (words[0] == "!") words.Add("skippable=false");
            else start = scene.LastStart + Number(words[0]);
            if (words[0] == "!") start += RoomForSkip;
        }

        // What stands before the first verb or item is an actor. A misspelt verb counts as one
        // too, and shows up as an error when no item is left.
        var actors = words.TakeWhile(word => !Verbs.ContainsKey(word) && ItemCalled(word) == null).ToList();
        words = words[actors.Count..];
        if (words.Count == 0) throw Error($"The line names no item. Short ones are: {string.Join(", ", Verbs.Keys)}.");
        // "sound Bell" becomes SoundManagerPlaySound name=Bell. Without a word behind the verb,
        // the field's text is empty.
        if (Verbs.TryGetValue(words[0], out var verb)) words = [verb.Item, $"{verb.Field}={words.ElementAtOrDefault(1)}", .. words.Skip(2)];
        var type = ItemCalled(words[0])!;
        var fill = Filler(type, words.Skip(1));
        // Each actor gets an item with the same times and fields; a line without actors makes one
        // with an empty name.
        foreach (var actor in actors.DefaultIfEmpty("")) scene.Items.Add(new(type, actor, start, duration, fill, _lineNumber));
        (scene.LastStart, scene.Duration) = (start, Math.Max(scene.Duration, start + duration));
    }

    /// <summary>Checks words of the form field=value, and returns what fills them in.</summary>
    private Action<object> Filler(Type type, IEnumerable<string> words)
    {
        Action<object> fill = static _ => { };
        foreach (var parts in words.Select(word => word.Split('=', 2)))
        {
            if (parts is not [var name, var text] || type.GetProperty(name) is not { CanWrite: true } field) throw Error($"{type.Name} has no field \"{parts[0]}\".");
            // Converted now, while _area and _lineNumber still belong to this line. Items of
            // several actors share the value, even when it is an array.
            var value = Value(field.PropertyType, text);
            fill += item => field.SetValue(item, value);
        }

        return fill;
    }

    /// <summary>
    /// Picks the conversion by the field's type. A wrong number of parts, or a type not listed,
    /// falls through to the error at the end.
    /// </summary>
    private object Value(Type type, string text)
    {
        var list = text.Split(',');
        if (type == typeof(string)) return text;
        if (type == typeof(string[])) return list;
        if (type == typeof(float)) return Number(text);
        if (type == typeof(int)) return (int)Number(text);
        if (type == typeof(bool) && bool.TryParse(text, out var flag)) return flag;
        if (type == typeof(Vector2) && list is [var x, var y]) return new Vector2(Number(x), Number(y));
        // Places count from the area's corner: 3,4,90 with the corner at 10,20 is the place 13,24,
        // facing 90.
        if (type == typeof(Stance) && list is [var across, var along, var facing]) return new Stance((_area?.Corner ?? default) + new Vector2(Number(across), Number(along)), Number(facing));
        return type.IsEnum && Enum.TryParse(type, text, out var member) ? member : throw Error($"\"{text}\" is no {type.Name}.");
    }

    public sealed record Item(Type Type, string Actor, float Start, float Duration, Action<object> Fill, int Line);

    public sealed record SpokenLine(string Id, string Speaker, string Mood, string Listener, string ListenerMood, string English)
    {
        /// <summary>
        /// Id of the line that is spoken next, empty at the end of a chain.
        /// </summary>
        public string Next { get; set; } = "";
    }

    public sealed record Scene(string Path, string Name, Action<object> Fill)
    {
        /// <summary>The map on which it plays.</summary>
        public string Map { get; init; } = "";

        public List<Item> Items { get; } = [];

        public float Duration { get; set; }

        internal float LastStart { get; set; }

        internal SpokenLine? LastSpoken { get; set; }

        public void Build(SceneObject root)
        {
            Fill(root.AddComponent(new Cutscene { Duration = Duration + Breath }));
            foreach (var (type, actor, start, duration, fill, _) in Items)
            {
                var item = (TimelineItem)Activator.CreateInstance(type)!;
                (item.ActorName, item.FireTime, item.Duration) = (actor, start, duration);
                // Comes after the assignments above, so a field given in the line wins over them,
                // and before the item joins the tree.
                fill(item);
                new SceneObject(type.Name, root).AddComponent(item);
            }
        }
    }
}
