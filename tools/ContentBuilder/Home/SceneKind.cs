using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <summary>Checks the scenes of the home and passes them on.</summary>
public sealed class SceneKind : SourceKind
{
    /// <summary>The tables whose column "cutscene" lists scenes.</summary>
    private static readonly string[] Answers =
        ["ClickFeedbackConfig", "CutsceneFinishFeedbackConfig", "EnterMapFeedbackConfig",
            "LevelWinFeedbackConfig", "LevelFailedFeedbackConfig"];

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
        }),
    ];

    private static IEnumerable<KeyValuePair<string, DataNode>> Rows(SourceTree sources, string table) =>
        sources.Files.Where(file => file.Path == $"tables/{table}.json")
            .SelectMany(file => DataNode.Parse(file.Read(), file.FullPath)["rows"]!.Members);

    private static void Check(SourceTree sources)
    {
        var scripts = Read(sources);
        var areas = HomeKind.Read(sources).Areas;
        var actors = areas.SelectMany(area => area.Things).Select(thing => thing.Id)
            .Concat(Rows(sources, "CharactorConfig").Concat(areas.SelectMany(area => area.Root["points"]?.Members ?? []))
                .Select(row => row.Key)).Append("").ToHashSet();
        var paths = new HashSet<string>();
        var names = new KnownNames(sources);
        var faults = new Faults();
        foreach (var (file, script) in scripts)
        {
            foreach (var line in script.Lines)
            {
                foreach (var (who, mood) in ((string, string)[])[(line.Speaker, line.Mood), (line.Listener, line.ListenerMood)])
                {
                    if (who is not ("" or CloseupItem.Ghost) && !names.Has("mood", $"{who}_{mood}"))
                        faults.Add(new(file.FullPath, line.Line, $"{who} has no mood \"{mood}\" in skeletons/portraits."));
                }
            }

            foreach (var item in script.Scenes.SelectMany(scene => scene.Items))
            {
                foreach (var fault in item.Fields.Select(field => names.FaultOfField(field.Name, field.Text)).OfType<string>())
                    faults.Add(new(file.FullPath, item.Line, fault));
            }

            foreach (var scene in script.Scenes)
            {
                if (!paths.Add(scene.Path)) throw new ContentException(file.FullPath, 1, $"There are two scenes {scene.Path}.");
                if (scene.Items.Find(item => !actors.Contains(item.Actor) && !item.Actor.Contains('/')) is { } stray)
                    throw new ContentException(file.FullPath, stray.Line, $"\"{stray.Actor}\" is no item, no thing and nobody.");
            }
        }

        faults.ThrowIfAny();
        void Expect(DataNode? name, string folder)
        {
            if (name != null && !paths.Contains($"{folder}/{name.Text}"))
            {
                throw name.Error($"There is no scene {folder}/{name.Text}.");
            }
        }

        foreach (var (_, task) in Rows(sources, "TaskConfig"))
        {
            foreach (var column in (string[])["sBuildCSID", "eBuildCSID"])
            {
                Expect(task[column], $"Other/Addon/Cutscence/{task["areaId"]?.Text}");
            }
        }

        foreach (var name in Answers.SelectMany(table => Rows(sources, table))
            .SelectMany(row => row.Value["cutscene"]?.Items ?? []))
        {
            Expect(name, "Cutscenes");
        }
        foreach (var name in areas.SelectMany(area => area.Root["answers"]?.Items ?? []).Where(name => name.Text.Length > 0))
        {
            Expect(name, "Cutscenes");
        }
        foreach (var (id, row) in Rows(sources, "EventConfig").Where(row => !paths.Contains("Cutscenes/" + row.Key)))
        {
            throw row.Error($"There is no scene Cutscenes/{id}.");
        }
        CheckEventsApart(sources);
    }

    /// <summary>Where one task makes two events of the story due, neither is played.</summary>
    private static void CheckEventsApart(SourceTree sources)
    {
        var needs = Rows(sources, "TaskConfig")
            .ToDictionary(row => row.Key, row => (row.Value["active"]?.Items ?? []).Select(task => task.Text).ToList());
        var eventOf = new Dictionary<string, string>();
        foreach (var (id, row) in Rows(sources, "EventConfig"))
        {
            List<string> conditions = [.. (row["conditions"]?.Items ?? []).Select(task => task.Text)];
            var earlier = new HashSet<string>();
            void AddEarlier(string task) => needs.GetValueOrDefault(task)?.FindAll(earlier.Add).ForEach(AddEarlier);
            conditions.ForEach(AddEarlier);
            if (conditions.Except(earlier).FirstOrDefault(last => !eventOf.TryAdd(last, id)) is { } shared)
                throw row.Error($"{id} and {eventOf[shared]} can both fall due with {shared}.");
        }
    }
}
