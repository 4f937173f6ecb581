using ContentBuilder.Building;
using ContentBuilder.Home;
using orvel.game;
using Stage;

namespace ContentBuilder.Packs;

/// <summary>
/// What sources may name, kind by kind. A column of a table says its kind itself; two lists say it for the keys of the home and
/// the fields of scenes. A new kind is a line in the constructor.
/// </summary>
internal sealed class KnownNames
{
    private static readonly Dictionary<string, string> HomeKeys = new()
    {
        ["opens"] = "task", ["greyUntil"] = "task", ["built"] = "task", ["show"] = "task", ["hide"] = "task", ["active"] = "task",
        ["unactive"] = "task", ["bossStart"] = "task", ["bossEnd"] = "task", ["skinId"] = "thing", ["on"] = "thing",
        ["kind"] = "kind of thing", ["type"] = "type of find", ["clickSound"] = "sound", ["sAction"] = "movement",
        ["mActions"] = "movement",
    };

    private static readonly Dictionary<string, string> SceneFields = new()
    {
        ["taskId"] = "task", ["skinID"] = "thing", ["on"] = "person or thing", ["name"] = "sound", ["StateName"] = "movement",
        ["moveAnim"] = "movement", ["localMailID"] = "letter",
    };

    private const string TypeOfFind = "furnitureType.name.";

    private static readonly string[] Folders =
        ["tables", "home", "cutscenes", "sounds", "skeletons/people",
            "skeletons/portraits", $"texts/{LangConfig.DefaultLangCode}"];

    private readonly Dictionary<string, Lazy<HashSet<string>>> _names = [];

    public KnownNames(SourceTree sources)
    {
        DataNode Parse(SourceFile file) => DataNode.Parse(file.Read(), file.FullPath);
        IEnumerable<string> KeysIn(IEnumerable<SourceFile> files, string member) =>
            files.SelectMany(file => Parse(file)[member]?.Members ?? []).Select(each => each.Key);
        IEnumerable<string> KeysOf(string folder, string member) => KeysIn(sources.Below(folder), member);
        IEnumerable<string> Rows(string table) =>
            KeysIn(sources.Files.Where(file => file.Path == $"tables/{table}.json"), "rows");
        void Add(string kind, Func<IEnumerable<string>> names) => _names[kind] = new(() => [.. names()]);

        Add("task", () => Rows("TaskConfig"));
        Add("person", () => Rows("CharactorConfig"));
        Add("letter", () => Rows("localMails"));
        Add("area", () => HomeKind.Read(sources).Areas.Select(area => area.Id));
        Add("thing", () => HomeKind.Read(sources).Areas.SelectMany(area => area.Things).Select(thing => thing.Id));
        Add("person or thing", () => _names["person"].Value.Concat(_names["thing"].Value));
        Add("kind of thing", () => ["switch", "door", "doors", "tree", "castle", "sign"]);
        Add("sound", () => KeysOf("sounds", "clips"));
        Add("movement", () => KeysOf("skeletons/people", "animations"));
        Add("mood", () => KeysOf("skeletons/portraits", "skins"));
        Add("text", () => TextKind.Keys(sources));
        Add("type of find", () => _names["text"].Value.Where(key => key.StartsWith(TypeOfFind, StringComparison.Ordinal))
            .Select(key => key[TypeOfFind.Length..]));
    }

    /// <summary>Whatever the names come from: a step that checks names is done again when one of these changes.</summary>
    public static IEnumerable<SourceFile> Sources(SourceTree sources) => Folders.SelectMany(sources.Below);

    public bool IsKind(string kind) => _names.ContainsKey(kind);

    /// <summary>An empty text names nothing.</summary>
    public bool Has(string kind, string name) => name.Length == 0 || _names[kind].Value.Contains(name);

    /// <summary>What is wrong with a field of a scene; nothing where all is well.</summary>
    public string? FaultOfField(string field, string text) => FaultOf(SceneFields, field, text);

    /// <summary>Looks at all keys of a file of the home, however deep they stand.</summary>
    public void CheckHome(DataNode node, Faults faults)
    {
        foreach (var item in node.IsList ? node.Items : []) CheckHome(item, faults);
        foreach (var (key, value) in node.IsObject ? node.Members : [])
        {
            foreach (var text in TextsIn(value))
            {
                if (FaultOf(HomeKeys, key, text.Text) is { } fault) faults.Add(text.Error(fault));
            }

            CheckHome(value, faults);
        }
    }

    private string? FaultOf(Dictionary<string, string> kinds, string key, string name) =>
        kinds.TryGetValue(key, out var kind) && !Has(kind, name) ? $"There is no {kind} {name}." : null;

    private static IEnumerable<DataNode> TextsIn(DataNode value) =>
        value.IsList ? value.Items.SelectMany(TextsIn) : value.IsText ? [value] : [];
}
