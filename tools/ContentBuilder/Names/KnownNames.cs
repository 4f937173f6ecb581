/*
 * Gathers the names that content sources may use, kind by kind, from tables, the home, skeletons,
 * sounds, texts and the game's code, and words the complaint about a name that isn't among them.
 * The constructor only registers how a kind is gathered; its set is filled at the first question
 * and then kept, so later changes of the sources need a new object. CheckHome and FaultsOf find
 * the kind by key or field and pass it to FaultOf, which asks Has and lets HelpWith add advice.
 * Names that depend on one screen or skeleton go through _parts instead.
 */
using System.Globalization;
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Home;
using ContentBuilder.Packs;
using ContentBuilder.Sound;
using orvel.game;
using OrvelCore;
using Stage;

namespace ContentBuilder.Names;

/// <summary>
/// What sources may name, kind by kind. A column of a table says its kind itself; two lists say it for the keys of the home and
/// the fields of scenes. A new kind is a line in the constructor, with the place below content/ where its names
/// stand; without one, a complaint lists them all.
/// </summary>
internal sealed class KnownNames
{
    /// <summary>
    /// The most changes between a wrong name and the one HelpWith suggests; names under four
    /// letters get fewer.
    /// </summary>
    private const int SlipsOfATypo = 2;
    /// <summary>
    /// Up to this many names are listed in full, even where there is a folder to point to.
    /// </summary>
    private const int NamesOfAShortList = 12;
    private const string Home = HomePlan.Folder + "/";
    private const string People = "people/";

    private static readonly char[] Digits = [.. "0123456789"];

    /// <summary>
    /// Kinds that the constructor doesn't register, such as flag and whole, are not lists of names:
    /// CheckHome hands their values to PlainValues. A key missing here isn't checked itself, but
    /// what stands below it is.
    /// </summary>
    private static readonly Dictionary<string, string> HomeKeys = new()
    {
        ["opens"] = "task", ["greyUntil"] = "task", ["built"] = "task", ["show"] = "task", ["hide"] = "task",
        ["active"] = "task", ["unactive"] = "task", ["bossStart"] = "task", ["bossEnd"] = "task",
        ["skinId"] = "thing", ["on"] = "thing", ["wears"] = "thing", ["kind"] = "kind of thing", ["type"] = "type of find",
        ["clickPoint"] = "point", ["mutexPoints"] = "point", ["cutscene"] = "scene", ["answers"] = "scene",
        ["sAction"] = "movement", ["mActions"] = "movement", ["clickSound"] = "sound at home", ["activeActivity"] = "event",
        ["clickAnim"] = "movement of a thing", ["skinAnim"] = "movement of a thing",
        ["behind"] = "scenery", ["before"] = "scenery",
        ["startsOn"] = "flag", ["mail"] = "flag", ["sandy"] = "flag",
        ["autoOff"] = "number 0-", ["order"] = "whole", ["mMaxCount"] = "whole 1-",
    };

    /// <summary>
    /// A key is the name of the item's type, a dot and the field, just as FaultsOf builds it. Each
    /// kind must be registered in the constructor, or the lookup in FaultOf throws. A field missing
    /// here takes any text, unless MostInScenes limits it.
    /// </summary>
    private static readonly Dictionary<string, string> SceneFields = new()
    {
        ["CameraMoveToTarget.Target"] = "thing, person or place",
        ["ClickableImageEvent.image"] = "clue",
        ["Cutscene.mapPointIds"] = "point",
        ["DialogueEvent.dialogueID"] = "spoken line",
        ["EffectEvent.effect"] = "effect",
        ["HuntVisitorEvent.template"] = "template",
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
        ["SkinCustomizePanelEvent.skinID"] = "thing with styles",
        ["SoundManagerPlaySound.name"] = "sound at home",
        ["SpeechBubbleEvent.contents"] = "text key",
        ["TaskChangesEvent.except"] = "thing",
        ["TaskChangesEvent.only"] = "thing",
        ["TaskChangesEvent.taskId"] = "task",
        ["TurnEvent.to"] = "person or facing",
        ["VoiceOver.Voice_Over"] = "text key",
    };

    /// <summary>Twice what scenes ask for. With more nobody sees what it is about.</summary>
    private static readonly Dictionary<string, float> MostInScenes = new()
    {
        ["CameraMoveToTarget.Offset"] = 6, ["CameraMoveToTarget.Size"] = 20,
        ["JumpEvent.height"] = 3, ["PropEvent.bow"] = 4, ["SetDestinationEvent.moveSpeed"] = 12,
    };

    /// <summary>
    /// Files below these count with all they contain, while OthersIn covers folders of which only
    /// the names matter.
    /// </summary>
    private static readonly string[] Folders =
    [
        "tables", "home", "cutscenes", "skeletons/people", "skeletons/portraits", "skeletons/home",
    ];

    private static readonly string EnglishTexts = $"texts/{LangConfig.DefaultLangCode}";

    /// <summary>
    /// Only the paths of these files go into OthersIn, so a repainted picture changes nothing
    /// there, but a renamed one does.
    /// </summary>
    private static readonly string[] NamedFolders = ["art", "particles", "skeletons"];

    /// <summary>What screens and skeletons have, by the name of each.</summary>
    private readonly Dictionary<string, Func<string, IReadOnlyCollection<string>>> _parts;

    /// <summary>
    /// Place is where a complaint sends its reader, empty where there is no such place. Being lazy,
    /// a set may be built from other kinds, and one nobody asks for costs nothing.
    /// </summary>
    private readonly Dictionary<string, (string Place, Lazy<HashSet<string>> All)> _names = [];
    /// <summary>
    /// Filled by FaultOfMovement for each person asked about, since collecting movements means
    /// parsing the skeleton and those it inherits from.
    /// </summary>
    private readonly Dictionary<string, IReadOnlyCollection<string>> _movementsOf = [];

    public KnownNames(SourceTree sources)
    {
        // Shared by all kinds of the home, so the plan is read once at most.
        var plan = new Lazy<HomePlan>(() => HomeKind.Read(sources));
        // A file without the member adds no names.
        IEnumerable<string> KeysIn(IEnumerable<SourceFile> files, string member) =>
            files.SelectMany(file => file.Parse()[member]?.Members ?? []).Select(each => each.Key);
        IEnumerable<string> KeysOf(string folder, string member) => KeysIn(sources.Below(folder), member);
        IEnumerable<string> Rows(string table) => sources.Rows(table).Select(row => row.Key);
        // The set drops repeated names and tells capitals from small letters, so "Door" isn't
        // "door".
        void Add(string kind, string place, Func<IEnumerable<string>> names) => _names[kind] = (place, new(() => [.. names()]));
        // The first kind's place is read at once, so that kind must be registered before this
        // call; the names themselves are read later. Complaints point only to that first place:
        // "person or facing" sends its reader to the table of persons.
        void AddAny(string kind, params string[] kinds) => Add(kind,
            _names[kinds[0]].Place,
            () => kinds.SelectMany(each => _names[each].All.Value));
        // Keeps the names with this beginning and cuts it off: with "clues/", the picture
        // "clues/key" gives the clue "key", and "props/cup" is left out.
        void AddBehind(string kind, string place, string beginning, string all) => Add(kind, place, () => _names[all].All.Value
            .Where(name => name.StartsWith(beginning, StringComparison.Ordinal)).Select(name => name[beginning.Length..]));

        // A skeleton's own parts come first, then those of the one it inherits from, and so on up
        // the chain. That ends at a skeleton without "inherits" or at a name without a file, which
        // has no parts.
        List<string> PartsOf(string skeleton, string member)
        {
            if (sources.Below("skeletons").FirstOrDefault(file => file.Name == skeleton) is not { } file) return [];
            var root = file.Parse();
            List<string> own = [.. (root[member]?.Members ?? []).Select(part => part.Key)];
            return root["inherits"] is { } other ? [.. own, .. PartsOf(other.Text, member)] : own;
        }

        // Each takes the screen, skeleton or person in question and runs only when called, so
        // "text" may use _names although that is filled further down. There the name must be a
        // whole piece between dots: for "cat", the key "talk.cat.1" counts and "talk.cats.1"
        // doesn't.
        _parts = new()
        {
            ["control"] = ScreenNames.ControlsOf,
            ["part"] = LessonScreens.PartsOf,
            ["skin"] = skeleton => PartsOf(skeleton, "skins"),
            ["animation"] = skeleton => PartsOf(skeleton, "animations"),
            ["text"] = who => [.. _names["text key"].All.Value.Where(key => key.Split('.').Contains(who))],
        };

        Add("skeleton", "skeletons", () => sources.Below("skeletons").Select(file => file.Name));
        Add("task", "tables/TaskConfig.json", () => Rows("TaskConfig"));
        Add("person", "tables/CharactorConfig.json", () => Rows("CharactorConfig"));
        Add("letter", "tables/localMails.json", () => Rows("localMails"));
        Add("recorded move", "tables/RecordedMoves.json",
            () => KeysIn(sources.Files.Where(file => file.Path == "tables/RecordedMoves.json"), "record"));
        Add("thing with a name", "tables/ObjectNameConfig.json", () => Rows("ObjectNameConfig"));
        // Zeros in front are dropped, so a file named 0012 is known as level 12.
        Add("level", "levels", () => sources.Below("levels").Select(file => file.Name.TrimStart('0')));
        Add("main level", "levels",
            () => _names["level"].All.Value.Where(level => int.TryParse(level, out var id) && GameConfig.IsMainLevel(id)));
        Add("map", "home", () => plan.Value.Maps.Keys);
        Add("place", "home",
            () => plan.Value.Maps.Values.SelectMany(map => map["places"]?.Members ?? []).Select(place => place.Key));
        // Maps without such a position give null, which OfType leaves out.
        Add("place of an event", "", () =>
        [
            .. sources.Rows("MapConfig").Select(map => map.Value["CarRacingMapPos"]?.Text).OfType<string>(),
            BalloonActivityController.Place, HuntVisitorEvent.Place, IcecreamCar.foodTruckPos, IcecreamCar.foodTruckSpinPos,
            LuckyStreakCarriage.Place,
        ]);
        Add("area", "home", () => plan.Value.Areas.Select(area => area.Id));
        Add("point", "home",
            () => plan.Value.Areas.SelectMany(area => area.Root["points"]?.Members ?? []).Select(point => point.Key));
        Add("thing", "home", () => plan.Value.Areas.SelectMany(area => area.Things).Select(thing => thing.Id));
        Add("thing with styles", "home", () => plan.Value.Areas.SelectMany(area => area.Things)
            .Where(thing => thing.Prices.Count > 0).Select(thing => thing.Id));
        // Styles are numbered from 1, one for each price: a bench with two prices gives bench_1
        // and bench_2.
        Add("style", "home", () => plan.Value.Areas.SelectMany(area => area.Things)
            .SelectMany(thing => thing.Prices.Select((_, index) => $"{thing.Id}_{index + 1}")));
        Add("animals", "home/animals", () => plan.Value.Animals.Select(animals => $"Animals/{animals.Id}"));
        Add("kind of thing", "", () => ["switch", "door", "doors", "tree", "castle", "sign", "keepsake"]);
        Add("key of a point", "", () =>
        [
            "active", "unactive", "activeActivity", "bossStart", "bossEnd", "order", "type", "mutexPoints", "cutscene",
            "sAction", "mActions", "mMaxCount",
        ]);
        Add("part of a person", "", () => ["hand", "head"]);
        // The two words at the end are allowed in addition to what the skeletons contain.
        Add("movement of a thing", "skeletons/home", () => KeysOf("skeletons/home", "animations").Concat(["shake", "change"]));
        Add("event", "", () => Enum.GetNames<ActivityType>());
        Add("bird", "", () => Enum.GetNames<BirdType>());
        Add("sound", "sounds", () => KeysOf("sounds", "clips"));
        Add("sound at home", "sounds/map", () => KeysOf("sounds/map", "clips").Concat(KeysOf("sounds/common", "clips")));
        Add("movement", "skeletons/people", () => KeysOf("skeletons/people", "animations"));
        Add("mood", "skeletons/portraits", () => KeysOf("skeletons/portraits", "skins"));
        Add("effect", "particles", () => sources.Below("particles").Select(file => file.Name));
        Add("text key", "texts/en", () => TextKind.Keys(sources));
        // Only a scene whose path is "Cutscenes/" and its own name can be named; those with
        // another path are left out.
        Add("scene", "cutscenes", () => SceneKind.Read(sources).SelectMany(file => file.Script.Scenes)
            .Where(scene => scene.Path == $"Cutscenes/{scene.Name}").Select(scene => scene.Name));

        // A style's number may end a picture's name: scenes choose it as the player did.
        Add("picture", "art", () => ArtKind.SpriteNames(sources)
            .SelectMany(name => (string[])[name, name.TrimEnd(Digits).TrimEnd('_')]));
        // 541 whole numbers from -180 to 360, so the same direction may be written as 270 or as
        // -90.
        Add("facing", "", () => Enumerable.Range(-180, 541).Select(degrees => $"{degrees}"));
        AddAny("person or facing", "person", "facing");
        AddAny("person or thing", "person", "thing");
        AddAny("thing, person or place", "thing", "person", "place");
        // Each name is entered in two forms. What lies in "outside/" is known as "outside/fence"
        // and as plain "fence"; anything else in the home's folder is known without that folder
        // and, as Replace finds nothing there, by its full name.
        Add("scenery", "art/home/outside", () => ArtKind.SpriteNames(sources)
            .Concat(sources.Below("skeletons").Select(file => file.Name))
            .Where(name => name.StartsWith(Home, StringComparison.Ordinal))
            .SelectMany(name => (string[])[name[Home.Length..], name.Replace(Home + "outside/", "")]));
        Add("picture in the shop", "", () =>
            PurchaseTemplates.IconNames.Concat(CoinSaleTemplates.Chests).Concat(PromotionFindDucks.Icons));
        Add("screen of a lesson", "", () => [LevelController.TUTOR_LEVEL_NAME, LevelStart.TUTOR_START_NAME]);
        Add("step of a tour", "", () => ["start", "wait", "touch", "end"]);
        Add("window", "", () => ScreenNames.Windows);
        Add("layer of windows", "", () => [WindowLayer.Scene, WindowLayer.PopUp]);
        Add("template", "", () => ScreenNames.Templates);
        Add("sequence", "", () => GameActionLibrary.All().Select(sequence => sequence.m_Name));
        Add("picture of a lesson", "", () => TutorTemplates.PictureNames);
        Add("fun fact", "tables/FunFacts.json", () => Rows("FunFacts"));
        AddBehind("clue", "art/clues", "clues/", "picture");
        AddBehind("prop", "art/props", "props/", "picture");
        AddBehind("photo", "art/LocalMailPhotos", "LocalMailPhotos/", "picture");
        AddBehind("spoken line", "cutscenes", SceneScript.TextKey, "text key");
        AddBehind("type of find", "texts/en", "furnitureType.name.", "text key");
    }

    /// <summary>Whatever the names come from: a step that checks names is done again when one of these changes.</summary>
    public static IEnumerable<SourceFile> Sources(SourceTree sources) => Folders.SelectMany(sources.Below);

    /// <summary>
    /// The names of files, sounds and texts. A step that checks names depends on them, too, but not on how a sound is played or
    /// what a text says: whoever changes these waits for the build.
    /// </summary>
    public static string OthersIn(SourceTree sources) => string.Join(' ', NamedFolders.SelectMany(sources.Below)
        .Select(file => file.Path)
        .Concat(SoundKind.Clips(sources).Select(clip => $"{clip.Folder}/{clip.Name}"))
        .Concat(sources.Below(EnglishTexts).SelectMany(file => file.Parse().Members).Select(text => text.Key))
        .Order(StringComparer.Ordinal));

    /// <summary>Where events come to on a map. The truck may turn on its own place.</summary>
    public IEnumerable<string> PlacesOfEvents =>
        _names["place of an event"].All.Value.Where(name => name != IcecreamCar.foodTruckSpinPos);

    /// <summary>
    /// Tells CheckHome whether a kind has a list of names or describes a plain value.
    /// </summary>
    public bool IsKind(string kind) => _names.ContainsKey(kind);

    public bool IsPart(string kind) => _parts.ContainsKey(kind);

    /// <summary>An empty text names nothing.</summary>
    public bool Has(string kind, string name) => name.Length == 0 || _names[kind].All.Value.Contains(name);

    public string MoodsOf(string who)
    {
        // The underscore is part of the beginning, so that "cat" doesn't get the moods of
        // "catfish". It is cut off with the name: "cat_happy" is listed as "happy".
        var moods = _names["mood"].All.Value.Where(mood => mood.StartsWith(who + "_", StringComparison.Ordinal)).ToList();
        return moods.Count == 0
            ? $"Nobody called {who} has a portrait in skeletons/portraits."
            : $"Known are: {string.Join(", ", moods.Select(mood => mood[(who.Length + 1)..]))}.";
    }

    /// <summary>What is wrong with the words "field=text" behind an item of a scene, or behind the scene's own name.</summary>
    public IEnumerable<string> FaultsOf(Type item, string field, string text, string actor = "") =>
        text.Split(',').Select(name => FaultOf(SceneFields, $"{item.Name}.{field}", name)
            ?? FaultOfSize($"{item.Name}.{field}", name)
            ?? (SceneFields.GetValueOrDefault($"{item.Name}.{field}") == "movement" ? FaultOfMovement(actor, name) : null))
            .OfType<string>();

    /// <summary>Nobody moves like an animal, and no animal like a person, unless his own skeleton has the movement.</summary>
    public string? FaultOfMovement(string who, string movement)
    {
        // Judges only persons of the table, so a thing or an actor left empty by the caller raises
        // no complaint here.
        if (movement.Length == 0 || !_names["person"].All.Value.Contains(who)) return null;
        // The skeleton is looked up in small letters: Cat moves as "people/cat" does. Where there
        // is no such file the list is empty, and each movement is refused.
        if (!_movementsOf.TryGetValue(who, out var known))
            _movementsOf[who] = known = _parts["animation"](People + who.ToLowerInvariant());
        return known.Contains(movement) ? null : $"{who} can't {movement}. {HelpWith(movement, known, "skeletons/people")}";
    }

    /// <summary>Looks at all keys of a file of the home, however deep they stand.</summary>
    public void CheckHome(DataNode node, Faults faults)
    {
        // Items of a list have no key of their own, so only the objects inside them are of
        // interest.
        foreach (var item in node.IsList ? node.Items : []) CheckHome(item, faults);
        foreach (var (key, value) in node.IsObject ? node.Members : [])
        {
            if (HomeKeys.TryGetValue(key, out var kind))
            {
                // PlainValues gets the whole node, and its complaint is placed at the value.
                if (!IsKind(kind) && PlainValues.FaultOf(kind, value) is { } wrong) faults.Add(value.Error(
                    $"\"{key}\": {wrong}"));
                // A key may hold one name or a list of them. Each wrong one is reported at its own
                // place in the file, and the check goes on, so that one run shows them all.
                foreach (var text in IsKind(kind) ? TextsIn(value) : [])
                {
                    if (FaultOf(kind, text.Text) is { } fault) faults.Add(text.Error(fault));
                }
            }

            // Done for checked keys as well, since their values may hold objects with further
            // keys.
            CheckHome(value, faults);
        }
    }

    /// <summary>What is wrong with a name, and which one was perhaps meant; nothing where it is known.</summary>
    public string? FaultOf(string kind, string name) =>
        Has(kind, name) ? null : $"There is no {kind} {name}. {HelpWith(name, _names[kind].All.Value, _names[kind].Place)}";

    /// <summary>What is wrong with the name of a part that belongs to a screen or a skeleton.</summary>
    public string? FaultOf(string kind, string whole, string name)
    {
        // Collected anew at each call. For a control, ScreenNames makes a whole world to answer,
        // so asking often takes time.
        var known = _parts[kind](whole);
        if (name.Length == 0 || known.Contains(name)) return null;
        // With an empty place HelpWith lists all the parts, unless it finds a likely typo.
        return $"There is no {kind} {name} on {whole}. {HelpWith(name, known, "")}";
    }

    /// <summary>The name that was perhaps meant, all of a few, or where they stand.</summary>
    public static string HelpWith(string name, IReadOnlyCollection<string> known, string place)
    {
        // Without known names MinBy gives null, which becomes an empty text and is never
        // suggested. Of several equally near names the first wins.
        var nearest = known.MinBy(each => Slips(each, name)) ?? "";
        // Half the length keeps short names from matching nearly anything: "dor" may have 3 / 2 =
        // 1 slip, which is enough for "door". From four letters on two are allowed, and a single
        // letter gets no suggestion.
        var isTypo = nearest.Length > 0 && Slips(nearest, name) <= Math.Min(SlipsOfATypo, name.Length / 2);
        if (isTypo) return $"Do you mean {nearest}?";
        return place.Length == 0 || known.Count <= NamesOfAShortList
            ? $"Known are: {string.Join(", ", known)}."
            : $"Look into content/{place} for those there are, or add it there.";
    }

    /// <summary>
    /// The sign doesn't count and the limit itself is allowed: where 6 is the most, 6 and -6 pass
    /// and -7 doesn't. A text that isn't a number passes, too.
    /// </summary>
    private static string? FaultOfSize(string field, string text) => MostInScenes.TryGetValue(field, out var most)
        && float.TryParse(text, CultureInfo.InvariantCulture, out var number) && Math.Abs(number) > most
            ? $"{text} is too much for {field.Split('.')[1]}: nobody would see what happens. {most} is the most."
            : null;

    /// <summary>
    /// A field without a kind gives null, which lets FaultsOf go on to its next check.
    /// </summary>
    private string? FaultOf(Dictionary<string, string> kinds, string key, string name) =>
        kinds.TryGetValue(key, out var kind) ? FaultOf(kind, name) : null;

    /// <summary>How many letters must be put in, taken out or changed to make one name of the other.</summary>
    private static int Slips(string one, string other)
    {
        // A single row of the table of distances is enough. After i letters of one, row[j] is the
        // cost of turning these into the first j letters of other; at the start, with no letters
        // used, that is j insertions.
        var row = Enumerable.Range(0, other.Length + 1).ToArray();
        for (var i = 0; i < one.Length; i++)
        {
            // Keeps the old row[0], which the first comparison needs after the next line has
            // overwritten it.
            var diagonal = row[0];
            row[0] = i + 1;
            for (var j = 0; j < other.Length; j++)
            {
                // Equal letters cost nothing beyond what the names cost without them; different
                // ones cost one change.
                var changed = diagonal + (one[i] == other[j] ? 0 : 1);
                // The old row[j + 1] has to be saved before it is overwritten: it is the cost of
                // taking a letter out here, and the diagonal for the next j.
                diagonal = row[j + 1];
                row[j + 1] = Math.Min(changed, 1 + Math.Min(row[j], diagonal));
            }
        }

        // The last entry compares both names in full: "ab" and "b" give 1. If one is empty, the
        // result is the length of the other.
        return row[^1];
    }

    /// <summary>Lists of tasks may hold an empty text for none.</summary>
    public static bool NamesAny(DataNode value) => TextsIn(value).Any(text => text.Text.Length > 0);

    /// <summary>
    /// Opens lists within lists to any depth. Values that are neither list nor text, such as
    /// objects, give nothing, so CheckHome finds no names in them and NamesAny says no.
    /// </summary>
    private static IEnumerable<DataNode> TextsIn(DataNode value)
    {
        if (value.IsList) return value.Items.SelectMany(TextsIn);
        return value.IsText ? [value] : [];
    }
}
