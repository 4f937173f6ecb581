using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <summary>Checks the scenes of the home and passes them on.</summary>
public sealed class SceneKind : SourceKind
{
    /// <summary>Other languages take up to half as many again, and still have to fit.</summary>
    private const int MostLetters = 120;

    /// <summary>Visitors of the events stop at the edge of the map.</summary>
    private const float WayOut = 10;

    public override string Folder => SceneScript.Folder;

    public override string Code => CodeOf(GetType(), typeof(DataNode), typeof(SceneScript));

    public static List<(SourceFile File, SceneScript Script)> Read(SourceTree sources)
    {
        var plan = HomeKind.Read(sources);
        return [.. sources.Below(SceneScript.Folder).Select(file => (file, new SceneScript(file.FullPath, file.Read(), plan)))];
    }

    public override IEnumerable<BuildStep> Plan(SourceTree sources) =>
    [
        new(Folder, [.. KnownNames.Sources(sources)], results =>
        {
            Check(sources);
            results.Write(
                SourceBundle.PathOf(Folder), SourceBundle.Write(sources.Below(Folder).Select(file => (file.Name, file.Read()))));
        })
        {
            Depends = KnownNames.OthersIn(sources),
        },
    ];

    private static IEnumerable<KeyValuePair<string, DataNode>> Rows(SourceTree sources, string table) =>
        sources.Files.Where(file => file.Path == $"tables/{table}.json")
            .SelectMany(file => DataNode.Parse(file.Read(), file.FullPath)["rows"]!.Members);

    private static bool Makes(PlanThing thing, string task) =>
        ((string[])["built", "show", "hide"]).Any(key => thing.Tasks(key).Contains(task));

    private static void CheckLines(SourceFile file, SceneScript script, KnownNames names, Faults faults)
    {
        foreach (var line in script.Lines)
        {
            void Refuse(string problem) => faults.Add(new(file.FullPath, line.Line, problem));
            var scene = script.Scenes.FindLast(scene => scene.Line < line.Line)!;
            foreach (var (who, mood) in ((string, string)[])[(line.Speaker, line.Mood), (line.Listener, line.ListenerMood)])
            {
                if (who is "" or CloseupItem.Ghost) continue;
                if (!names.Has("mood", $"{who}_{mood}")) Refuse($"{who} has no mood \"{mood}\". {names.MoodsOf(who)}");
                else if (!scene.Items.Exists(item => item.Line < line.Line && Names(item, who)))
                    Refuse($"Nobody knows where {who} is. Write \"{who} stands x,z,facing\" above this line.");
            }

            if (line.English.Length > MostLetters)
                Refuse($"These are {line.English.Length} letters, and a bubble holds {MostLetters}. Make two lines of it.");
        }
    }

    private static bool IsWay(SceneScript.Item item) =>
        item.Type == typeof(SetDestinationEvent) || item.Type == typeof(JumpEvent);

    /// <summary>Whoever jumps may land on a couch.</summary>
    private static bool EndsOnFoot(SceneScript.Item item) =>
        item.Type == typeof(SetDestinationEvent) || item.Type == typeof(SetPositionEvent);

    private static bool Names(SceneScript.Item item, string who) =>
        item.Actor == who || item.Fields.Any(field => field.Text.Split(',').Contains(who));

    /// <summary>Where somebody goes or something is put.</summary>
    private static Vector2? PlaceOf(SceneScript.Item item)
    {
        if (!item.Fields.Any(field => field.Name == nameof(SetDestinationEvent.at))) return null;
        var filled = Activator.CreateInstance(item.Type)!;
        item.Fill(filled);
        return item.Type.GetProperty(nameof(SetDestinationEvent.at))!.GetValue(filled) switch
        {
            Stance stance => stance.Place,
            Spot spot => spot.Place,
            _ => null,
        };
    }

    private static void Check(SourceTree sources)
    {
        var scripts = Read(sources);
        var plan = HomeKind.Read(sources);
        var areas = plan.Areas;
        var actors = areas.SelectMany(area => area.Things).Select(thing => thing.Id)
            .Concat(Rows(sources, "CharactorConfig").Concat(areas.SelectMany(area => area.Root["points"]?.Members ?? []))
                .Select(row => row.Key)).Append("").ToHashSet();
        var paths = new HashSet<string>();
        var names = new KnownNames(sources);
        var faults = new Faults();
        foreach (var (file, script) in scripts)
        {
            CheckLines(file, script, names, faults);

            void CheckFields(Type type, int line, IEnumerable<(string Name, string Text)> fields, string actor = "") =>
                fields.SelectMany(field => names.FaultsOf(type, field.Name, field.Text, actor)).ToList()
                    .ForEach(fault => faults.Add(new(file.FullPath, line, fault)));

            script.Scenes.ForEach(scene => CheckFields(typeof(Cutscene), scene.Line, scene.Fields));
            foreach (var item in script.Scenes.SelectMany(scene => scene.Items))
                CheckFields(item.Type, item.Line, item.Fields, item.Actor);

            foreach (var scene in script.Scenes)
            {
                bool IsLost(SceneScript.Item item) =>
                    IsWay(item) && PlaceOf(item) is { } goal && !HomeKind.IsNearAnArea(plan, scene.Map, goal, WayOut);
                if (scene.Items.Find(IsLost) is { } lost)
                    throw new ContentException(file.FullPath, lost.Line,
                        $"{lost.Actor} can't get there: this is far from every area. x and z count from the near corner of"
                            + $" {scene.Area}.");
                if (!paths.Add(scene.Path))
                    throw new ContentException(
                        file.FullPath, scene.Line, $"There are two scenes {scene.Path}. Give one of them another name.");
                if (scene.Items.Find(item => !actors.Contains(item.Actor) && !item.Actor.Contains('/')) is { } stray)
                    throw new ContentException(file.FullPath, stray.Line,
                        $"\"{stray.Actor}\" is nobody, no thing, no event. {KnownNames.HelpWith(stray.Actor, actors, "home")}");
            }
        }

        faults.ThrowIfAny();
        void Expect(DataNode name, string path)
        {
            var folder = path[..path.LastIndexOf('/')];
            if (!paths.Contains(path))
                throw name.Error($"There is no scene {path}. Write it into cutscenes, below \"in {folder}\".");
        }

        var changed = scripts.SelectMany(each => each.Script.Scenes).SelectMany(scene => scene.Items)
            .Where(item => item.Type == typeof(TaskChangesEvent)).SelectMany(item => item.Fields)
            .Where(field => field.Name == nameof(TaskChangesEvent.taskId)).Select(field => field.Text).ToHashSet();
        var tasksOf = new Dictionary<string, string>();
        foreach (var (id, task) in Rows(sources, "TaskConfig"))
        {
            foreach (var name in ((string[])["sBuildCSID", "eBuildCSID"]).Select(column => task[column]).OfType<DataNode>())
            {
                var path = $"Other/Addon/Cutscence/{task["areaId"]?.Text}/{name.Text}";
                Expect(name, path);
                if (!tasksOf.TryAdd(path, id)) throw name.Error($"{id} plays the scene of {tasksOf[path]}. Write its own.");
            }

            if (!areas.SelectMany(area => area.Things).Any(thing => Makes(thing, id)))
                throw task.Error($"{id} makes nothing new. Name it under \"built\", \"show\" or \"hide\" of a thing in home.");
            if (!changed.Contains(id))
                throw task.Error($"No scene shows what {id} makes new. Write \"changes {id} for 1\" into its scene.");
        }

        var order = new TaskOrder(Rows(sources, "TaskConfig"));
        var furniture = new Furniture(plan, names, order);
        foreach (var (file, scene) in scripts.SelectMany(each => each.Script.Scenes.Select(scene => (each.File, scene))))
        {
            var ofTask = tasksOf.GetValueOrDefault(scene.Path, "");
            foreach (var item in scene.Items.Where(EndsOnFoot))
            {
                if (PlaceOf(item) is { } place && furniture.At(scene.Map, ofTask, place) is { } thing)
                    faults.Add(new(
                        file.FullPath, item.Line, $"{item.Actor} would stand in the middle of {thing.Id}. Go beside it."));
            }

            if (!tasksOf.TryGetValue(scene.Path, out var task)) continue;
            foreach (var item in scene.Items.Where(item => item.Type == typeof(SkinCustomizePanelEvent)))
            {
                var chosen = areas.SelectMany(area => area.Things).First(thing => Names(item, thing.Id));
                if (!Makes(chosen, task))
                    faults.Add(new(file.FullPath, item.Line, $"{task} doesn't make {chosen.Id}. Offer what it makes."));
            }
        }

        faults.ThrowIfAny();
        foreach (var (id, row) in Rows(sources, "EventConfig").Concat(Rows(sources, "ArrivalConfig")))
        {
            if (!paths.Contains("Cutscenes/" + id))
                throw row.Error($"There is no scene {id}. Write it into cutscenes, below \"in Cutscenes\".");
        }

        foreach (var (id, row) in Rows(sources, "TalkConfig").Where(talk => talk.Value["image"] == null))
        {
            if (names.FaultOf("text key", "sb.default." + id) is { } fault) throw row.Error(fault);
        }

        CheckEventsApart(sources, order);
    }

    /// <summary>Where one task makes two events of the story due, neither is played.</summary>
    private static void CheckEventsApart(SourceTree sources, TaskOrder order)
    {
        var eventOf = new Dictionary<string, string>();
        foreach (var (id, row) in Rows(sources, "EventConfig"))
        {
            List<string> conditions = [.. (row["conditions"]?.Items ?? []).Select(task => task.Text)];
            var earlier = conditions.SelectMany(order.Before);
            if (conditions.Except(earlier).FirstOrDefault(last => !eventOf.TryAdd(last, id)) is { } shared)
                throw row.Error(
                    $"{id} and {eventOf[shared]} can both fall due with {shared}, and then neither plays. Let"
                        + " one wait for another task.");
        }
    }
}
