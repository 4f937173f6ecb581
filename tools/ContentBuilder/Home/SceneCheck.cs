/*
 * Checks the cutscenes against the home plan, the tables and the known names, and throws all
 * faults at once. The constructor reads the sources and flattens them into scenes, paths and
 * things, which the checks share. Run then calls the checks in turn; they only add to _faults, and
 * its last line throws. The map from scenes to tasks and the TaskOrder are built on the way,
 * before the checks that take them. Faults stay in the instance, so each run needs a new one.
 */
using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Names;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <summary>Holds the scenes against the home, the tasks and the events. All slips are told together.</summary>
internal sealed partial class SceneCheck
{
    /// <summary>Visitors of the events stop at the edge of the map.</summary>
    private const float WayOut = 10;

    /// <summary>Where the scenes of tasks are found: a folder for each area.</summary>
    private const string TaskScenes = "Other/Addon/Cutscence/";

    private readonly Faults _faults = new();
    private readonly SourceTree _sources;
    private readonly HomePlan _plan;
    private readonly KnownNames _names;
    private readonly List<(SourceFile File, SceneScript Script)> _scripts;
    /// <summary>
    /// Every scene keeps its file, because a fault has to name the file as well as the line.
    /// </summary>
    private readonly List<(SourceFile File, SceneScript.Scene Scene)> _scenes;
    /// <summary>
    /// Equal paths fall together in this set, so it answers whether a scene exists; CheckPaths
    /// looks for duplicates in _scenes instead.
    /// </summary>
    private readonly HashSet<string> _paths;
    private readonly List<PlanThing> _things;

    public SceneCheck(SourceTree sources)
    {
        _sources = sources;
        _scripts = SceneKind.Read(sources);
        _plan = HomeKind.Read(sources);
        _names = new(sources);
        _scenes = [.. _scripts.SelectMany(each => each.Script.Scenes.Select(scene => (each.File, scene)))];
        _paths = [.. _scenes.Select(each => each.Scene.Path)];
        _things = [.. _plan.Areas.SelectMany(area => area.Things)];
    }

    public void Run()
    {
        foreach (var (file, script) in _scripts) CheckLines(file, script);
        CheckFields();
        CheckPaths();
        CheckActors();
        CheckWays();
        // CheckPlaces and CheckChoices look up the task of a scene in this map, so it has to come
        // before them. Building it adds faults, too.
        var tasks = TasksOfScenes();
        CheckTasks();
        var order = new TaskOrder(_sources.Rows("TaskConfig"));
        CheckPlaces(tasks, order);
        CheckChoices(tasks);
        CheckEvents();
        CheckTalks();
        CheckEventsApart(order);
        // Only here do the faults stop the build. What a check added after this line would be
        // lost.
        _faults.ThrowIfAny();
    }

    /// <summary>
    /// Moves whose goal CheckWays measures. SetPositionEvent is not among them, so being put
    /// somewhere far away is no fault there.
    /// </summary>
    private static bool IsWay(SceneScript.Item item) =>
        item.Type == typeof(SetDestinationEvent) || item.Type == typeof(JumpEvent);

    /// <summary>Whoever jumps may land on a couch.</summary>
    private static bool EndsOnFoot(SceneScript.Item item) =>
        item.Type == typeof(SetDestinationEvent) || item.Type == typeof(SetPositionEvent);

    /// <summary>
    /// A field may hold several values with commas between them, and only a whole value counts:
    /// "anna,2,3" names anna, "annabel,2,3" doesn't. Blanks are not trimmed.
    /// </summary>
    private static bool Names(SceneScript.Item item, string who) =>
        item.Actor == who || item.Fields.Any(field => field.Text.Split(',').Contains(who));

    /// <summary>Where somebody goes or something is put.</summary>
    private static Vector2? PlaceOf(SceneScript.Item item)
    {
        // Without this field there is no place to judge, and the callers skip an item that gives
        // null.
        if (!item.Fields.Any(field => field.Name == nameof(SetDestinationEvent.at))) return null;
        // The item fills a real event, so the text is read by the same rules as elsewhere and
        // needs no second parser here. The property is found by its name on the item's own type,
        // so each event type with such a field needs a public property of that name.
        var filled = Activator.CreateInstance(item.Type)!;
        item.Fill(filled);
        // Events hold their place as a Stance or as a Spot. A further type would give null, and
        // its items would go unchecked until it gets a case here.
        return item.Type.GetProperty(nameof(SetDestinationEvent.at))!.GetValue(filled) switch
        {
            Stance stance => stance.Place,
            Spot spot => spot.Place,
            _ => null,
        };
    }

    private void Refuse(SourceFile file, int line, string problem) => _faults.Add(new(file.FullPath, line, problem));

    private void CheckFields()
    {
        foreach (var (file, scene) in _scenes)
        {
            // The scene's own fields are checked as those of a Cutscene, without an actor; those
            // of an item go by its event type and its actor.
            Check(typeof(Cutscene), scene.Line, scene.Fields);
            foreach (var item in scene.Items) Check(item.Type, item.Line, item.Fields, item.Actor);

            void Check(Type type, int line, IEnumerable<(string Name, string Text)> fields, string actor = "")
            {
                foreach (var fault in fields.SelectMany(field => _names.FaultsOf(type, field.Name, field.Text, actor)))
                    Refuse(file, line, fault);
            }
        }
    }

    private void CheckPaths()
    {
        foreach (var twins in _scenes.GroupBy(each => each.Scene.Path))
        {
            // The first scene keeps the path and each later one is refused, even if it stands in
            // another file.
            foreach (var (file, scene) in twins.Skip(1))
                Refuse(file, scene.Line, $"There are two scenes {scene.Path}. Give one of them another name.");
        }
    }

    private void CheckActors()
    {
        var points = _plan.Areas.SelectMany(area => area.Root["points"]?.Members ?? []);
        // An actor may be a thing, a character or a point of the plan. The empty name is let in
        // for items without an actor.
        var actors = _things.Select(thing => thing.Id)
            .Concat(_sources.Rows("CharactorConfig").Concat(points).Select(row => row.Key)).Append("").ToHashSet();
        foreach (var (file, scene) in _scenes)
        {
            // Names with a slash are passed over here and not looked up.
            foreach (var stray in scene.Items.Where(item => !actors.Contains(item.Actor) && !item.Actor.Contains('/')))
                Refuse(file, stray.Line,
                    $"\"{stray.Actor}\" is nobody, no thing, no event. {KnownNames.HelpWith(stray.Actor, actors, "home")}");
        }
    }

    private void CheckWays()
    {
        foreach (var (file, scene) in _scenes)
        {
            foreach (var item in scene.Items.Where(IsWay))
            {
                // The camera stays in the room of a task.
                var room = scene.Path.StartsWith(TaskScenes, StringComparison.Ordinal) ? scene.Area : "";
                // A scene outside the folder of task scenes hands on an empty room, and the
                // message then speaks of every area. An item without a place passes.
                if (PlaceOf(item) is { } goal && !HomeKind.IsNearAnArea(_plan, scene.Map, goal, WayOut, room))
                    Refuse(file, item.Line,
                        $"{item.Actor} can't get there: this is far from {(room.Length > 0 ? "the room" : "every area")}."
                            + $" x and z count from the near corner of {scene.Area}.");
            }
        }
    }

    /// <summary>People don't walk into what stands there by then.</summary>
    private void CheckPlaces(Dictionary<string, string> tasks, TaskOrder order)
    {
        var furniture = new Furniture(_plan, _names, order);
        foreach (var (file, scene) in _scenes)
        {
            foreach (var item in scene.Items.Where(EndsOnFoot))
            {
                // The task of the scene goes along because what stands in a place depends on how
                // far the story is. A scene that no task plays hands on an empty text.
                if (PlaceOf(item) is { } place
                    && furniture.At(scene.Map, tasks.GetValueOrDefault(scene.Path, ""), place) is { } thing)
                    Refuse(file, item.Line, $"{item.Actor} would stand in the middle of {thing.Id}. Go beside it.");
            }
        }
    }
}
