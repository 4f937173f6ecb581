/*
 * Makes one step of the whole home: it checks everything together, since areas, things, tasks and
 * pictures refer to each other, and then bundles the files as they are. Checks that get the list
 * of faults add to it and go on; those that throw are wrapped in Catch, so each map, thing or task
 * tells its first fault only. Maps come first, then each area with its things, tasks and pictures,
 * then the animals and the order of tasks. Times are checked last, and only if all else held. The
 * bundle is written after the checks, so a faulty plan leaves no result.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Names;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <summary>Checks the plan of the home against its pictures and tasks, and passes it on.</summary>
public sealed partial class HomeKind : SourceKind
{
    /// <summary>
    /// A thing with any price needs at least this many, and only styles beyond this number can be
    /// prizes.
    /// </summary>
    private const int StylesOffered = 3;
    /// <summary>
    /// How far outside a plot, to each side, people and clocks may still be.
    /// </summary>
    private const float RoomAtTheDoor = 3;

    /// <summary>What hangs high up is written where the ground behind it is seen.</summary>
    private const float HeightOfATower = 10;

    /// <summary>Twice what the dearest style costs. More is a slip.</summary>
    private const int MostCoins = 1000;

    public override string Folder => HomePlan.Folder;

    /// <summary>
    /// The layout of the plan and the names of looks come from the assembly of HomePlan, so a
    /// change there must run the checks again.
    /// </summary>
    public override string Code => CodeOf(GetType(), typeof(DataNode), typeof(HomePlan));

    /// <summary>
    /// Reads and parses the files anew at each call. Each goes by its name without folder and
    /// ending, so home/yard.json is handed over as "yard".
    /// </summary>
    public static HomePlan Read(SourceTree sources) =>
        new(sources.Below(HomePlan.Folder).Select(file => (file.Name, file.Parse())));

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        // Sprites and skeletons share one set. A skeleton goes in without its first folder:
        // skeletons/animals/rabbit.json becomes "animals/rabbit", which is what CheckAnimals looks
        // for.
        var pictures = ArtKind.SpriteNames(sources);
        pictures.UnionWith(sources.Below("skeletons").Select(file => file.Name));
        // The key of the step is made from these inputs and from Depends. Whatever Check reads
        // must be covered by one of them, or a change to it would leave the old verdict standing.
        yield return new(Folder, [.. KnownNames.Sources(sources)], results =>
        {
            Check(sources, pictures);
            results.Write(
                SourceBundle.PathOf(Folder), SourceBundle.Write(sources.Below(Folder).Select(file => (file.Name, file.Read()))));
        })
        {
            Depends = KnownNames.OthersIn(sources),
        };
    }

    /// <summary>
    /// Throws all that was found, or returns when the plan may be written.
    /// </summary>
    private static void Check(SourceTree sources, HashSet<string> pictures)
    {
        var tasks = sources.Rows("TaskConfig").ToDictionary();
        var plan = Read(sources);
        var names = new KnownNames(sources);
        var faults = new Faults();
        foreach (var map in plan.Maps.Values)
        {
            names.CheckHome(map, faults);
            faults.Catch(() => CheckMap(map, names));
        }

        foreach (var area in plan.Areas)
        {
            names.CheckHome(area.Root, faults);
            if (!IsInView(plan.Maps[area.Map], area.Plot.Center))
                faults.Add(area.Root.Error($"Nobody finds {area.Id} here: the camera never shows its \"plot\"."));
            CheckPoints(plan, area, names, faults);
            CheckMarkers(plan, area, names, faults);
            foreach (var thing in area.Things) faults.Catch(() => CheckThing(plan, area, thing, pictures, names));
            foreach (var (id, task) in tasks.Where(task => task.Value["areaId"]?.Text == area.Id))
                faults.Catch(() => CheckTask(area, id, task, pictures, names));
            CheckPictures(sources, plan, area, faults);
        }

        CheckAnimals(plan, pictures, names, faults);
        CheckOrder(tasks, faults);
        faults.ThrowIfAny();
        // Has its own round, because it compares tasks by what comes before them. By now
        // CheckOrder has made sure that no tasks wait for each other.
        CheckTimes(plan, tasks, faults);
        faults.ThrowIfAny();
    }

    /// <summary>
    /// Throws at the first fault of the map.
    /// </summary>
    private static void CheckMap(DataNode map, KnownNames names)
    {
        map.Only("ground", "view", "zoom", "behind", "before", "hiding", "eggs", "places");
        // A map may lack either list; OfType drops the one that isn't there.
        foreach (var spots in new[] { map["hiding"], map["eggs"] }.OfType<DataNode>())
        {
            foreach (var spot in spots.Only("easy", "hard").Members.SelectMany(ease => ease.Value.Items))
            {
                if (spot.Items is not [var x, var z]) throw spot.Error("Write a hiding place as [x, z].");
                if (!IsInView(map, new(x.Number, z.Number)))
                    throw spot.Error("Nobody finds what hides here: the camera never shows it. See \"view\".");
            }
        }

        foreach (var (name, place) in map["places"]?.Members ?? [])
        {
            if (names.FaultOf("place of an event", name) is { } fault) throw place.Error(fault);
            if (place.Items is not [var x, var z] || !IsInView(map, new(x.Number, z.Number)))
                throw place.Error($"Nobody finds what comes to {name}: the camera never shows it. See \"view\".");
        }

        // Events come to every map with things to find, and stay away from it without a word.
        if (map["hiding"] == null) return;
        // A map without "hiding" has returned by now. Places that it names all the same were still
        // checked above.
        var missing = names.PlacesOfEvents.Where(name => map["places"]?[name] == null).ToList();
        if (missing.Count > 0)
        {
            // Points at "places" if it is there, otherwise at the map itself.
            throw (map["places"] ?? map).Error(
                $"Events have no place here. Write into \"places\": {string.Join(", ", missing)}.");
        }
    }

    /// <summary>
    /// Turns a spot of the plan into world coordinates before comparing, since "view" is written in
    /// those: left, low, right, high. The edges count as seen. A "view" of any other length than
    /// four shows nothing, so every spot on that map is refused.
    /// </summary>
    private static bool IsInView(DataNode map, Vector2 spot)
    {
        var place = HomePlan.ToWorld(spot);
        return map["view"]!.Items.Select(side => side.Number).ToArray() is [var left, var low, var right, var high]
            && place.X >= left && place.Y >= low && place.X <= right && place.Y <= high;
    }

    private static void CheckPoints(HomePlan plan, AreaPlan area, KnownNames names, Faults faults)
    {
        foreach (var (_, point) in area.Root["points"]?.Members ?? [])
        {
            // It says under each person's id where he stands.
            foreach (var (key, value) in point.Members)
            {
                // A list that starts with a number is somebody's place, and its key a person: [3,
                // 2, 270]. Anything else, an empty list too, is a setting of the point, and its
                // key must be a known one.
                var isPlace = value.IsList && value.Items is [{ IsNumber: true }, ..];
                if (names.FaultOf(isPlace ? "person" : "key of a point", key) is { } fault) faults.Add(value.Error(fault));
                if (!isPlace) continue;
                // Each place gets one complaint at most from here on, as the later tests need
                // three numbers to work with. Facing may be anything from -360 to 360. The area
                // nearby may be any on the same map, not just the one that the point belongs to.
                if (value.Items.Count != 3 || MathF.Abs(value.Items[2].Number) > 360)
                    faults.Add(value.Error($"Say where {key} stands as [x, z, facing], such as [3, 2, 270]."));
                else if (!IsNearAnArea(plan, area.Map, area.PlaceOf(value), RoomAtTheDoor))
                    faults.Add(value.Error(
                        $"{key} can't get there: this is far from every area. x and z count from the near corner of {area.Id}."));
                else if (ThingInTheWay(plan, area.Map, point, area.PlaceOf(value)) is { } thing)
                    faults.Add(value.Error($"{key} would stand in the middle of {thing.Id}. Move one of them."));
            }

            CheckMovements(point, names, faults);
        }
    }

    private static void CheckMovements(DataNode point, KnownNames names, Faults faults)
    {
        foreach (var movement in (point["sAction"]?.Items ?? []).Concat(point["mActions"]?.Items ?? []))
        {
            // Each movement is tried with every key of the point, and the first complaint is kept.
            // So a slip is told once, however many people stand there.
            var fault = point.Members.Select(member => names.FaultOfMovement(member.Key, movement.Text)).OfType<string>();
            if (fault.FirstOrDefault() is { } strange) faults.Add(movement.Error(strange));
        }
    }

    private static void CheckMarkers(HomePlan plan, AreaPlan area, KnownNames names, Faults faults)
    {
        foreach (var (task, place) in area.Root["markers"]?.Members ?? [])
        {
            if (names.FaultOf("task", task) is { } fault) faults.Add(place.Error(fault));
            else if (!IsNearAnArea(plan, area.Map, area.PlaceOf(place), RoomAtTheDoor))
                faults.Add(place.Error($"Nobody finds the clock of {task} here: this is far from every area."));
        }
    }

    private static void CheckAnimals(HomePlan plan, HashSet<string> pictures, KnownNames names, Faults faults)
    {
        foreach (var animals in plan.Animals.Where(animals => !names.Has("task", animals.Task)))
            faults.Add(animals.Root.Error($"There is no task {animals.Task}."));
        foreach (var (kind, places) in plan.Animals.SelectMany(animals => animals.Root.Members))
        {
            // Only these four kinds need a skeleton. Their names lose a final s, so "crabs" looks
            // for animals/crab, while "fish" stays as it is.
            if (kind is "hedgehog" or "rabbit" or "fish" or "crabs" && !pictures.Contains($"animals/{kind.TrimEnd('s')}"))
                faults.Add(places.Error($"Nobody has drawn these: skeletons/animals/{kind.TrimEnd('s')}.json is gone."));
        }
    }

    /// <summary>People may wait before a house, but not in the wilderness.</summary>
    public static bool IsNearAnArea(HomePlan plan, string map, Vector2 place, float within)
    {
        // A square, not a circle: with 3 around (10, 4) it reaches from (7, 1) to (13, 7). It is
        // enough that some plot on the map overlaps it.
        var around = new Rect(place.X - within, place.Y - within, 2 * within, 2 * within);
        return plan.Areas.Any(area => area.Map == map && AreaPlan.Overlap(area.Plot, around));
    }

    // Whoever sits does so at the edge.
    private static PlanThing? ThingInTheWay(HomePlan plan, string map, DataNode point, Vector2 place) =>
        plan.Areas.Where(area => area.Map == map).SelectMany(area => area.Things).FirstOrDefault(thing =>
            thing is { Footprint: { } foot, IsDoor: false } && foot.Contains(place) && IsThereWith(thing, point));

    /// <summary>What comes or goes with a task may not be there at the same time as the point.</summary>
    private static bool IsThereWith(PlanThing thing, DataNode point)
    {
        bool Says(params string[] keys) => keys.Any(key => point[key]?.Items.Any(KnownNames.NamesAny) == true);
        // In doubt the thing counts as absent, so nobody is blamed for standing in it. One that
        // only appears is doubted if the point names something under "unactive", "bossEnd" or
        // "activeActivity"; one that only goes, under the keys of the next line. With both, it is
        // always doubted. The case of neither must come first, because the second would match it
        // too.
        return (thing.Tasks("show").Count, thing.Tasks("hide").Count) switch
        {
            (0, 0) => true,
            (_, 0) => !Says("unactive", "bossEnd", "activeActivity"),
            (0, _) => !Says("active", "bossStart", "activeActivity"),
            _ => false,
        };
    }

    /// <summary>What the story would never come to, or find shut.</summary>
    private static void CheckTimes(HomePlan plan, Dictionary<string, DataNode> tasks, Faults faults)
    {
        var order = new TaskOrder(tasks);
        // One area may do without "opens": the first by "order". One that has no "order" sorts
        // before all others.
        foreach (var area in plan.Areas.Where(area => area.Root["opens"] == null)
            .OrderBy(area => area.Root["order"]?.Number).Skip(1))
            faults.Add(area.Root.Error($"{area.Id} has no \"opens\". Name its first task, or \"\" if it is always open."));

        foreach (var area in plan.Areas.Where(area => area.Root["opens"] != null))
        {
            var opening = area.Root["opens"]!;
            // A task is early if something that must precede the opening need not precede it. If
            // the area opens with c, which follows a and b, a task that follows only a is early.
            // The opening task itself passes, since the two sets are equal.
            var early = tasks.Where(task => task.Value["areaId"]?.Text == area.Id).Select(task => task.Key)
                .FirstOrDefault(task => !order.Before(opening.Text).IsSubsetOf(order.Before(task)));
            if (early != null)
                faults.Add(opening.Error($"{area.Id} is still shut when {early} is offered there. Name an earlier task."));
        }

        foreach (var thing in plan.Areas.SelectMany(area => area.Things))
        {
            var hidden = thing.Tasks("hide");
            if (TaskUnseen(thing, hidden, order) is { } unseen)
                faults.Add(thing.Node.Error(
                    $"Nobody sees what {unseen} makes of {thing.Id}: {hidden[^1]} has taken it away by then. Hide it later."));
            // The first "show" belongs to the first "hide", and so on; what is left over in the
            // longer list has no partner and isn't compared. An empty name stands for no task and
            // is passed over.
            foreach (var (show, hide) in thing.Tasks("show").Zip(hidden))
            {
                if (show.Length > 0 && hide.Length > 0 && (show == hide || order.Before(show).Contains(hide)))
                    faults.Add(thing.Node.Error($"Nobody ever sees {thing.Id}: {hide} takes it away before {show} brings it."));
            }
        }
    }

    /// <summary>A task that builds a thing which is gone by then, and doesn't come back.</summary>
    private static string? TaskUnseen(PlanThing thing, IReadOnlyList<string> hidden, TaskOrder order)
    {
        // The thing is still there, or returns, if nothing hides it, if a "hide" is empty, or if
        // there are fewer of them than of "show". Shown by a and c but hidden only by b, it is
        // back from c on. The caller may take the last "hide" because an empty list ends here.
        if (hidden.Count == 0 || hidden.Contains("") || hidden.Count < thing.Tasks("show").Count) return null;
        return thing.Tasks("built").FirstOrDefault(task =>
            hidden.All(earlier => earlier == task || order.Before(task).Contains(earlier)));
    }

    /// <summary>Whoever waits for a task that waits for him never gets on.</summary>
    private static void CheckOrder(Dictionary<string, DataNode> tasks, Faults faults)
    {
        // One task with an empty "active" may start the story; each further one is told.
        foreach (var (id, task) in tasks.Where(task => task.Value["active"] is { Items.Count: 0 }).Skip(1))
            faults.Add(task.Error($"{id} waits for no task, so it is offered at once. Name the one before it in \"active\"."));
        var waiting = tasks.Keys.ToHashSet();
        // Tasks are taken out in rounds, as soon as nothing they wait for is left. If b waits for
        // a, and c and d for each other, a goes first, then b, and c and d remain. A name that
        // isn't in the table never holds anything up.
        bool IsFree(string task) => (tasks[task]["active"]?.Items ?? []).All(before => !waiting.Contains(before.Text));
        while (waiting.Where(IsFree).ToList() is { Count: > 0 } free) waiting.ExceptWith(free);
        if (waiting.Count == 0) return;
        // Those left may also just wait behind a circle without being part of it. Five are enough
        // to find it.
        var named = string.Join(", ", waiting.Take(5));
        faults.Add(tasks[waiting.First()].Error($"Nobody can ever do these tasks, since they wait for each other: {named}."));
    }

    /// <summary>A look that belongs to no thing is never seen: its name has a slip, or the thing was forgotten.</summary>
    private static void CheckPictures(SourceTree sources, HomePlan plan, AreaPlan area, Faults faults)
    {
        // Things of all areas count, since a picture in this area's folder may show one that
        // stands elsewhere.
        var things = plan.Areas.SelectMany(each => each.Things).Select(thing => thing.Id).ToHashSet();
        foreach (var picture in sources.Below($"art/{HomePlan.Folder}/{area.Id}"))
        {
            // Takes the thing's name from the last part of the path, so "bench_2" gives "bench".
            // Pictures with names of another form give an empty one and are left alone.
            var name = Look().Match(picture.Name[(picture.Name.LastIndexOf('/') + 1)..]).Groups[1].Value;
            if (name == "") continue;
            if (things.Contains(name))
            {
                CheckStyle(plan, area, name, picture, faults);
                continue;
            }

            var help = KnownNames.HelpWith(name, things, $"{HomePlan.Folder}/{area.Id}.json");
            faults.Add(new(picture.FullPath, 1, $"Nothing at home is called {name}, so nobody sees this. {help}"));
        }
    }

    /// <summary>Players only ever see the styles that have a price.</summary>
    private static void CheckStyle(HomePlan plan, AreaPlan area, string name, SourceFile picture, Faults faults)
    {
        // The caller has made sure that there is such a thing.
        var thing = plan.Areas.SelectMany(each => each.Things).First(thing => thing.Id == name);
        var shown = plan.IndexesOf(thing).Select(index => HomePlan.LookOf(area, thing, index)).ToList();
        // Layers of a look count as well: "bench_1_2" belongs to the look "bench_1".
        if (shown.Exists(look => picture.Name == look || picture.Name.StartsWith(look + "_", StringComparison.Ordinal))) return;
        faults.Add(new(picture.FullPath, 1, thing.Prices.Count > 0
            ? $"{name} has {thing.Prices.Count} \"styles\", so nobody sees this. Add its price in home/{area.Id}.json."
            : $"{name} never looks like this. Known are: {string.Join(", ", shown.Select(Path.GetFileName))}."));
    }

    /// <summary>
    /// The name is matched as short as possible, so that "bench_2_1" gives "bench" and not
    /// "bench_2". Each number has a single digit, and the first may be negative.
    /// </summary>
    [GeneratedRegex(@"^(\w+?)_-?\d(_\d)?$")]
    public static partial Regex Look();

    private static void CheckThing(HomePlan plan, AreaPlan area, PlanThing thing, HashSet<string> pictures, KnownNames names)
    {
        // Without prices neither rule applies. An underscore would mislead Look: style 1 of a
        // thing called "bench_2" would be taken for a part of "bench".
        if (thing.Prices.Count > 0 && (thing.Prices.Count < StylesOffered || thing.Id.Contains('_')))
            throw thing.Node.Error($"{thing.Id} needs at least three styles, and a name without an underscore.");
        if (!IsNearAnArea(plan, area.Map, thing.Origin, HeightOfATower))
            throw thing.Node.Error($"{thing.Id} has its \"origin\" far from every area. Count from the corner of {area.Id}.");
        // The point may belong to any area, as long as it is on the same map.
        if (thing.Node["clickPoint"] is { } called
            && !plan.Areas.Any(other => other.Map == area.Map && other.HasPoint(called.Text)))
            throw called.Error($"Nobody can come to {called.Text} from here: it lies on another map.");
        if (thing.Prices.Any(price => price is < 0 or > MostCoins))
            throw thing.Node.Error($"{thing.Id} has a style that costs less than nothing or more than {MostCoins} coins.");

        // With five prices, styles 4 and 5 can be prizes, but not 3 or 6. A thing with three
        // prices can have none.
        bool IsFurther(DataNode style) => style.Number > StylesOffered && style.Number <= thing.Prices.Count;
        if (thing.Node["prizes"]?.Items.FirstOrDefault(prize => !IsFurther(prize)) is { } stray)
            throw stray.Error($"{thing.Id} has no further style {stray.Number}.");

        // Before its task a thing need not be there at all.
        var missing = plan.IndexesOf(thing).Where(index => index >= 0).Select(index => HomePlan.LookOf(area, thing, index))
            .Where(look => !pictures.Contains(look)).Select(look => $"art/{look}.svg").ToList();
        if (missing.Count > 0) throw thing.Node.Error($"{thing.Id} lacks its picture {string.Join(", ", missing)}.");

        // Styles count from 1: three prices of "bench" need the texts skin.name.bench_1 to
        // skin.name.bench_3.
        var nameless = Enumerable.Range(1, thing.Prices.Count).Select(index => $"skin.name.{thing.Id}_{index}")
            .Where(style => !names.Has("text key", style)).ToList();
        if (nameless.Count > 0)
            throw thing.Node.Error(
                $"{thing.Id} has styles without a name. Write into texts/en/styles.json: {string.Join(", ", nameless)}.");
    }

    private static void CheckTask(AreaPlan area, string id, DataNode task, HashSet<string> pictures, KnownNames names)
    {
        // A task without "buildTime", or with less than 1, needs no clock.
        if (task["buildTime"]?.Number >= 1 && area.Root["markers"]?[id] == null)
            throw task.Error($"{id} takes time, and needs a place for its clock under \"markers\" in home/{area.Id}.json.");
        if (!names.Has("text key", "task.title." + id))
            throw task.Error($"{id} has no title. Write into texts/en/taskTitles.json: task.title.{id}.");
        // Icons are looked for in the folder of the task's own area, so one drawn for another area
        // doesn't count.
        if (!pictures.Contains($"tasks/{area.Id}/{task["icon"]?.Text}"))
            throw task.Error($"{id} has no icon. Draw art/tasks/{area.Id}/{task["icon"]?.Text}.svg.");
    }
}
