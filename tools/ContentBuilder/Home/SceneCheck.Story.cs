/*
 * Checks the spoken lines and holds the task, event and talk tables against the scenes and text
 * keys. Run calls these methods, and they only add to the shared _faults, so one slip doesn't hide
 * the next. TasksOfScenes also returns which task plays which scene path, and CheckChoices needs
 * that map. CheckEventsApart takes the TaskOrder that Run builds from the task table.
 */
using System.Text.RegularExpressions;
using ContentBuilder.Building;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <content>What scenes say, and which tasks, events and talks need them.</content>
internal sealed partial class SceneCheck
{
    /// <summary>Other languages take up to half as many again, and still have to fit.</summary>
    private const int MostLetters = 120;

    /// <summary>
    /// True if any of the three task lists of the thing holds this task.
    /// </summary>
    private static bool Makes(PlanThing thing, string task) =>
        ((string[])["built", "show", "hide"]).Any(key => thing.Tasks(key).Contains(task));

    private void CheckLines(SourceFile file, SceneScript script)
    {
        foreach (var line in script.Lines)
        {
            // A line belongs to the last scene that starts above it. This counts on the scenes
            // being listed from top to bottom and on no line standing before the first one.
            var scene = script.Scenes.FindLast(scene => scene.Line < line.Line)!;
            foreach (var (who, mood) in ((string, string)[])[(line.Speaker, line.Mood), (line.Listener, line.ListenerMood)])
            {
                // An empty name or the ghost needs neither a mood nor a place.
                if (who is "" or CloseupItem.Ghost) continue;
                // An unknown mood is told first, and the place is only looked at when the mood is
                // known. The place counts as known if an item of the same scene, higher up, names
                // the person as actor or within a field.
                if (!_names.Has("mood", $"{who}_{mood}"))
                    Refuse(file, line.Line, $"{who} has no mood \"{mood}\". {_names.MoodsOf(who)}");
                else if (!scene.Items.Exists(item => item.Line < line.Line && Names(item, who)))
                    Refuse(file, line.Line,
                        $"Nobody knows where {who} is. Write \"{who} stands x,z,facing\" above this line.");
            }

            // Exactly 120 letters still pass; 121 are refused.
            if (line.English.Length > MostLetters)
                Refuse(file, line.Line,
                    $"These are {line.English.Length} letters, and a bubble holds {MostLetters}. Make two lines of it.");
        }
    }

    /// <summary>The task that plays each scene.</summary>
    private Dictionary<string, string> TasksOfScenes()
    {
        var tasks = new Dictionary<string, string>();
        foreach (var (id, task) in _sources.Rows("TaskConfig"))
        {
            // A task may leave out either column, since OfType drops the missing ones.
            foreach (var name in ((string[])["sBuildCSID", "eBuildCSID"]).Select(column => task[column]).OfType<DataNode>())
            {
                var folder = TaskScenes + task["areaId"]?.Text;
                Expect(name, folder, name.Text);
                // The first task keeps the scene and a later one gets the fault, so each path
                // leads to one task. A task that names the same scene in both columns is refused
                // as well.
                if (!tasks.TryAdd($"{folder}/{name.Text}", id))
                    _faults.Add(name.Error($"{id} plays the scene of {tasks[$"{folder}/{name.Text}"]}. Write its own."));
            }
        }

        return tasks;
    }

    /// <summary>
    /// The fault lands on the row that asks for the scene, not in a scene file, because the scene
    /// is what is missing.
    /// </summary>
    private void Expect(DataNode asks, string folder, string name)
    {
        if (!_paths.Contains($"{folder}/{name}"))
            _faults.Add(asks.Error($"There is no scene {folder}/{name}. Write it into cutscenes, below \"in {folder}\"."));
    }

    private void CheckTasks()
    {
        // Gathers the ids of all tasks that any scene announces as changed, so that each task
        // below needs just one lookup.
        var changed = _scenes.SelectMany(each => each.Scene.Items)
            .Where(item => item.Type == typeof(TaskChangesEvent)).SelectMany(item => item.Fields)
            .Where(field => field.Name == nameof(TaskChangesEvent.taskId)).Select(field => field.Text).ToHashSet();
        // The two checks don't depend on each other, so one task can get both faults.
        foreach (var (id, task) in _sources.Rows("TaskConfig"))
        {
            if (!_things.Exists(thing => Makes(thing, id)))
                _faults.Add(task.Error(
                    $"{id} makes nothing new. Name it under \"built\", \"show\" or \"hide\" of a thing in home."));
            if (!changed.Contains(id))
                _faults.Add(task.Error(
                    $"No scene shows what {id} makes new. Write \"changes {id} for 1\" into its scene."));
        }
    }

    private void CheckChoices(Dictionary<string, string> tasks)
    {
        foreach (var (file, scene) in _scenes)
        {
            // Scenes that no task plays may offer anything, as far as this check goes.
            if (!tasks.TryGetValue(scene.Path, out var task)) continue;
            foreach (var item in scene.Items.Where(item => item.Type == typeof(SkinCustomizePanelEvent)))
            {
                // Only the first thing that the panel names is looked at; a panel that names none
                // passes here.
                if (_things.Find(thing => Names(item, thing.Id)) is { } chosen && !Makes(chosen, task))
                    Refuse(file, item.Line, $"{task} doesn't make {chosen.Id}. Offer what it makes.");
            }
        }
    }

    private void CheckEvents()
    {
        // The key of the row is the name of the scene: an event "visit" needs the scene
        // Cutscenes/visit.
        foreach (var (id, row) in ((string[])["EventConfig", "ArrivalConfig"]).SelectMany(_sources.Rows))
            Expect(row, "Cutscenes", id);
    }

    private void CheckTalks()
    {
        // A talk with an image needs no text key.
        foreach (var (id, row) in _sources.Rows("TalkConfig").Where(talk => talk.Value["image"] == null))
        {
            if (_names.FaultOf("text key", "sb.default." + id) is { } fault) _faults.Add(row.Error(fault));
        }

        foreach (var (id, row) in _sources.Rows("GooglePlay"))
        {
            if (_names.FaultOf("text key", "achievement." + id) is { } fault) _faults.Add(row.Error(fault));
        }

        // What somebody says and how he answers begins with his name.
        foreach (var talks in _sources.Rows("TalkConfig").Concat(_sources.Rows("ClickFeedbackConfig"))
            .Where(talk => _names.Has("person", talk.Value["obj"]!.Text)).GroupBy(talk => FirstWord().Match(talk.Key).Value))
        {
            // The person whom most rows of the group name is taken as the right one, and the other
            // rows are refused. With Anna in three rows and Ben in one, the row of Ben gets the
            // fault.
            var usual = talks.CountBy(talk => talk.Value["obj"]!.Text).MaxBy(who => who.Value).Key;
            foreach (var (id, row) in talks.Where(talk => talk.Value["obj"]!.Text != usual))
                _faults.Add(row.Error($"{id} is given to {row["obj"]!.Text}, and {talks.Key} is {usual}. Mend one of them."));
        }
    }

    /// <summary>
    /// Takes the capital at the start and the small letters after it: "AnnaHello" gives "Anna".
    /// Keys that begin otherwise give an empty text and so share one group.
    /// </summary>
    [GeneratedRegex("^[A-Z][a-z]*")]
    private static partial Regex FirstWord();

    /// <summary>Where one task makes two events of the story due, neither is played.</summary>
    private void CheckEventsApart(TaskOrder order)
    {
        // Leads from a task to the first event that falls due with it.
        var eventOf = new Dictionary<string, string>();
        foreach (var (id, row) in _sources.Rows("EventConfig"))
        {
            List<string> conditions = [.. (row["conditions"]?.Items ?? []).Select(task => task.Text)];
            // Conditions that are surely done before another condition can't be the last to be
            // met, so they are taken away. If b needs a, an event with the conditions a and b
            // falls due with b alone.
            var earlier = conditions.SelectMany(order.Before);
            // TryAdd claims each remaining task for this event while it searches, and the search
            // ends at the first one another event already holds. Except drops repeats, so an event
            // that lists a task twice doesn't clash with itself.
            if (conditions.Except(earlier).FirstOrDefault(last => !eventOf.TryAdd(last, id)) is { } shared)
                _faults.Add(row.Error(
                    $"{id} and {eventOf[shared]} can both fall due with {shared}, and then neither plays. Let"
                        + " one wait for another task."));
        }
    }
}
