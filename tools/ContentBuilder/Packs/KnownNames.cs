/*
 * Keeps a set of names for each kind and tells what is wrong with a name that isn't in it, with
 * the nearest known one as a hint. ColumnRules asks with the kind that a table's column states,
 * CheckHome finds the kind by the key in a home file, and FaultsOf by the type and field of a
 * scene's item. The constructor just registers how each set is made; the sources are read when a
 * kind is first looked up. A null fault means that the name is fine.
 */
using ContentBuilder.Art;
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
    /// <summary>
    /// Two swapped letters count as two changes, so castel still brings up castle, while names
    /// further off get no hint.
    /// </summary>
    private const int SlipsOfATypo = 2;
    private const string Home = HomePlan.Folder + "/";

    private static readonly char[] Digits = [.. "0123456789"];

    /// <summary>
    /// Each kind on the right must be registered in the constructor, or the lookup throws as soon
    /// as a text stands under that key. Keys that aren't listed here are not checked.
    /// </summary>
    private static readonly Dictionary<string, string> HomeKeys = new()
    {
        ["opens"] = "task", ["greyUntil"] = "task", ["built"] = "task", ["show"] = "task", ["hide"] = "task",
        ["active"] = "task", ["unactive"] = "task", ["bossStart"] = "task", ["bossEnd"] = "task",
        ["skinId"] = "thing", ["on"] = "thing", ["wears"] = "thing", ["kind"] = "kind of thing", ["type"] = "type of find",
        ["clickPoint"] = "point", ["mutexPoints"] = "point", ["cutscene"] = "scene", ["answers"] = "scene",
        ["sAction"] = "movement", ["mActions"] = "movement", ["clickSound"] = "sound", ["activeActivity"] = "event",
        ["clickAnim"] = "movement of a thing", ["skinAnim"] = "movement of a thing",
        ["behind"] = "scenery", ["before"] = "scenery",
        ["autoOff"] = "whole number", ["order"] = "whole number", ["mMaxCount"] = "whole number",
    };

    /// <summary>
    /// The keys are the name of the item's type, a dot and the field, just as FaultsOf puts them
    /// together. Renaming such a type without its line here silently ends the check.
    /// </summary>
    private static readonly Dictionary<string, string> SceneFields = new()
    {
        ["CameraMoveToTarget.Target"] = "thing, person or place",
        ["ClickableImageEvent.image"] = "clue",
        ["Cutscene.mapPointIds"] = "point",
        ["DialogueEvent.dialogueID"] = "spoken line",
        ["EffectEvent.effect"] = "effect",
        ["ImageBubbleEvent.contents"] = "picture",
        ["InputNamePanelEvent._objectName"] = "thing with a name",
        ["MapCharactorPlayAnimationEvent.StateName"] = "movement",
        ["NewLocalMailEvent.localMailID"] = "letter",
        ["PropEvent.on"] = "person or thing",
        ["PropEvent.part"] = "part of a person",
        ["PropEvent.picture"] = "prop",
        ["PropEvent.styleOf"] = "thing",
        ["RoomCompleteShare.areaNameKey"] = "text key",
        ["SetDestinationAutomaticallyEvent.moveAnim"] = "movement",
        ["SetDestinationEvent._animatorStateName"] = "movement",
        ["SetDestinationEvent.moveAnim"] = "movement",
        ["SkinCustomizePanelEvent.skinID"] = "thing",
        ["SoundManagerPlaySound.name"] = "sound",
        ["SpeechBubbleEvent.contents"] = "text key",
        ["TaskChangesEvent.except"] = "thing",
        ["TaskChangesEvent.taskId"] = "task",
        ["TurnEvent.to"] = "person or facing",
        ["VoiceOver.Voice_Over"] = "text key",
    };

    /// <summary>
    /// A kind that reads the contents of a further folder needs that folder here, or steps that
    /// check names won't run again when it changes.
    /// </summary>
    private static readonly string[] Folders =
    [
        "tables", "home", "cutscenes", "sounds", "skeletons/people", "skeletons/portraits", "skeletons/home",
        $"texts/{LangConfig.DefaultLangCode}",
    ];

    private static readonly string[] NamedFolders = ["art", "particles", "skeletons"];

    /// <summary>
    /// Lazy sets let a kind build on others and spare the reading of sources for kinds that nobody
    /// asks about.
    /// </summary>
    private readonly Dictionary<string, Lazy<HashSet<string>>> _names = [];

    /// <summary>
    /// The order of the lines doesn't matter, since AddAny and AddBehind look up their kinds when
    /// the names are needed. For the same reason a misspelt kind shows up no earlier than that.
    /// Kinds must not build on each other in a ring.
    /// </summary>
    public KnownNames(SourceTree sources)
    {
        // Shared by the kinds from map to animals, so the home is read once for them all.
        var plan = new Lazy<HomePlan>(() => HomeKind.Read(sources));
        DataNode Parse(SourceFile file) => DataNode.Parse(file.Read(), file.FullPath);
        IEnumerable<string> KeysIn(IEnumerable<SourceFile> files, string member) =>
            files.SelectMany(file => Parse(file)[member]?.Members ?? []).Select(each => each.Key);
        IEnumerable<string> KeysOf(string folder, string member) => KeysIn(sources.Below(folder), member);
        // A table that doesn't exist gives an empty set rather than an error here, and then any
        // name looked up in it is a fault.
        IEnumerable<string> Rows(string table) =>
            KeysIn(sources.Files.Where(file => file.Path == $"tables/{table}.json"), "rows");
        void Add(string kind, Func<IEnumerable<string>> names) => _names[kind] = new(() => [.. names()]);
        void AddAny(string kind, params string[] kinds) => Add(kind, () => kinds.SelectMany(each => _names[each].Value));
        // Keeps the names with this beginning and cuts it off: with clues/, the picture clues/key
        // becomes key.
        void AddBehind(string kind, string beginning, string all) => Add(kind, () => _names[all].Value
            .Where(name => name.StartsWith(beginning, StringComparison.Ordinal)).Select(name => name[beginning.Length..]));

        Add("task", () => Rows("TaskConfig"));
        Add("person", () => Rows("CharactorConfig"));
        Add("letter", () => Rows("localMails"));
        Add("recorded move", () => KeysIn(sources.Files.Where(file => file.Path == "tables/RecordedMoves.json"), "record"));
        Add("thing with a name", () => Rows("ObjectNameConfig"));
        Add("map", () => plan.Value.Maps.Keys);
        Add("place", () => plan.Value.Maps.Values.SelectMany(map => map["places"]?.Members ?? []).Select(place => place.Key));
        Add("area", () => plan.Value.Areas.Select(area => area.Id));
        Add("point", () => plan.Value.Areas.SelectMany(area => area.Root["points"]?.Members ?? []).Select(point => point.Key));
        Add("thing", () => plan.Value.Areas.SelectMany(area => area.Things).Select(thing => thing.Id));
        // Styles count from 1, one for each price: a bench with three prices has bench_1, bench_2
        // and bench_3.
        Add("style", () => plan.Value.Areas.SelectMany(area => area.Things)
            .SelectMany(thing => thing.Prices.Select((_, index) => $"{thing.Id}_{index + 1}")));
        Add("animals", () => plan.Value.Animals.Select(animals => $"Animals/{animals.Id}"));
        Add("kind of thing", () => ["switch", "door", "doors", "tree", "castle", "sign"]);
        Add("key of a point", () =>
        [
            "active", "unactive", "activeActivity", "bossStart", "bossEnd", "order", "type", "mutexPoints", "cutscene",
            "sAction", "mActions", "mMaxCount",
        ]);
        Add("part of a person", () => ["hand", "head"]);
        // The last two pass for every thing, whether or not a skeleton has such an animation.
        Add("movement of a thing", () => KeysOf("skeletons/home", "animations").Concat(["shake", "change"]));
        // Empty on purpose: a text under such a key is a fault whatever it says, as in "order":
        // "3". Values that aren't texts don't come this far, because TextsIn leaves them out.
        Add("whole number", () => []);
        Add("event", () => Enum.GetNames<ActivityType>());
        Add("bird", () => Enum.GetNames<BirdType>());
        Add("sound", () => KeysOf("sounds", "clips"));
        Add("movement", () => KeysOf("skeletons/people", "animations"));
        Add("mood", () => KeysOf("skeletons/portraits", "skins"));
        Add("effect", () => sources.Below("particles").Select(file => file.Name));
        Add("text key", () => TextKind.Keys(sources));
        // Scenes with another path can't be named by their bare name, so they are left out.
        Add("scene", () => SceneKind.Read(sources).SelectMany(file => file.Script.Scenes)
            .Where(scene => scene.Path == $"Cutscenes/{scene.Name}").Select(scene => scene.Name));

        // A style's number may end a picture's name: scenes choose it as the player did.
        Add("picture", () => ArtKind.SpriteNames(sources)
            .SelectMany(name => (string[])[name, name.TrimEnd(Digits).TrimEnd('_')]));
        // Whole degrees from -180 to -180 + 541 - 1 = 360. They are compared as texts, so 90 is
        // known and 090 is not.
        Add("facing", () => Enumerable.Range(-180, 541).Select(degrees => $"{degrees}"));
        AddAny("person or facing", "person", "facing");
        AddAny("person or thing", "person", "thing");
        AddAny("thing, person or place", "thing", "person", "place");
        // Each name counts in two spellings. Below the home's folder, outside/oak may be called
        // outside/oak or just oak. For kitchen/sink the replacement finds nothing, so the second
        // spelling is the full name with the folder in front.
        Add("scenery", () => ArtKind.SpriteNames(sources).Concat(sources.Below("skeletons").Select(file => file.Name))
            .Where(name => name.StartsWith(Home, StringComparison.Ordinal))
            .SelectMany(name => (string[])[name[Home.Length..], name.Replace(Home + "outside/", "")]));
        Add("picture in the shop", () => ["Coins1", "Coins2", "Coins3", "Coins4", "Coins5", "Coins6", "Gift", "duck1", "duck2",
            "treasurechest1", "treasurechest2", "treasurechest3"]);
        Add("fun fact", () => Rows("FunFacts"));
        // Pictures also count without their closing number, so clues/map_2 gives the clues map_2
        // and map.
        AddBehind("clue", "clues/", "picture");
        AddBehind("prop", "props/", "picture");
        AddBehind("photo", "LocalMailPhotos/", "picture");
        AddBehind("spoken line", SceneScript.TextKey, "text key");
        AddBehind("type of find", "furnitureType.name.", "text key");
    }

    /// <summary>Whatever the names come from: a step that checks names is done again when one of these changes.</summary>
    public static IEnumerable<SourceFile> Sources(SourceTree sources) => Folders.SelectMany(sources.Below);

    /// <summary>The names that are those of files. A step that checks names depends on them, too.</summary>
    public static string FileNames(SourceTree sources) =>
        string.Join(' ', NamedFolders.SelectMany(sources.Below).Select(file => file.Path).Order());

    /// <summary>
    /// Ask this before Has or FaultOf when the kind comes from a source: those throw on a kind that
    /// isn't registered. It builds no set.
    /// </summary>
    public bool IsKind(string kind) => _names.ContainsKey(kind);

    /// <summary>An empty text names nothing.</summary>
    public bool Has(string kind, string name) => name.Length == 0 || _names[kind].Value.Contains(name);

    /// <summary>What is wrong with the words "field=text" behind an item of a scene, or behind the scene's own name.</summary>
    public IEnumerable<string> FaultsOf(Type item, string field, string text) =>
        text.Split(',').Select(name => FaultOf(SceneFields, $"{item.Name}.{field}", name)).OfType<string>();

    /// <summary>Looks at all keys of a file of the home, however deep they stand.</summary>
    public void CheckHome(DataNode node, Faults faults)
    {
        // Items of a list are visited for the keys inside them. A text among them has neither
        // items nor members, which ends the descent.
        foreach (var item in node.IsList ? node.Items : []) CheckHome(item, faults);
        foreach (var (key, value) in node.IsObject ? node.Members : [])
        {
            // Texts in a list, even a nested one, are held to the key above it: "hide" with two
            // tasks checks both.
            foreach (var text in TextsIn(value))
            {
                if (FaultOf(HomeKeys, key, text.Text) is { } fault) faults.Add(text.Error(fault));
            }

            CheckHome(value, faults);
        }
    }

    /// <summary>What is wrong with a name, and which one was perhaps meant; nothing where it is known.</summary>
    public string? FaultOf(string kind, string name)
    {
        if (Has(kind, name)) return null;
        // MinBy gives null where a kind has no names at all; the empty text then leaves out the
        // hint.
        var nearest = _names[kind].Value.MinBy(known => Slips(known, name)) ?? "";
        var help = nearest.Length > 0 && Slips(nearest, name) <= SlipsOfATypo ? $" Do you mean {nearest}?" : "";
        return $"There is no {kind} {name}.{help}";
    }

    /// <summary>
    /// A key without a kind is free, so its texts are no fault.
    /// </summary>
    private string? FaultOf(Dictionary<string, string> kinds, string key, string name) =>
        kinds.TryGetValue(key, out var kind) ? FaultOf(kind, name) : null;

    /// <summary>How many letters must be put in, taken out or changed to make one name of the other.</summary>
    private static int Slips(string one, string other)
    {
        // After each letter of one, row[j] holds the changes between the part read so far and the
        // first j letters of other. It starts with 0, 1, 2 and so on, since an empty text needs
        // every letter put in. For ab and b the result is 1.
        var row = Enumerable.Range(0, other.Length + 1).ToArray();
        for (var i = 0; i < one.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i + 1;
            for (var j = 0; j < other.Length; j++)
            {
                var changed = diagonal + (one[i] == other[j] ? 0 : 1);
                // The old value must be saved before the next line overwrites it. It serves there
                // as the cell above, and in the next turn as the diagonal one.
                diagonal = row[j + 1];
                row[j + 1] = Math.Min(changed, 1 + Math.Min(row[j], diagonal));
            }
        }

        return row[^1];
    }

    private static IEnumerable<DataNode> TextsIn(DataNode value)
    {
        if (value.IsList) return value.Items.SelectMany(TextsIn);
        return value.IsText ? [value] : [];
    }
}
