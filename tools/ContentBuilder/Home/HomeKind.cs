using ContentBuilder.Art;
using ContentBuilder.Building;
using orvel.game;
using Stage;

namespace ContentBuilder.Home;

/// <summary>Checks the plan of the home against its pictures and tasks, and passes it on.</summary>
public sealed class HomeKind : SourceKind
{
    private const int StylesOffered = 3;

    public override string Folder => HomePlan.Folder;

    public override string Code => CodeOf(GetType(), typeof(DataNode), typeof(HomePlan));

    public static HomePlan Read(SourceTree sources) =>
        new(sources.Below(HomePlan.Folder).Select(file => (file.Name, DataNode.Parse(file.Read(), file.FullPath))));

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var pictures = ArtKind.SpriteNames(sources);
        pictures.UnionWith(sources.Below("skeletons").Select(file => file.Name));
        var taskTable = sources.Files.Where(file => file.Path == "tables/TaskConfig.json").ToList();
        yield return new(Folder, [.. sources.Below(Folder), .. taskTable], results =>
        {
            var tasks = taskTable.SelectMany(file => DataNode.Parse(file.Read(), file.FullPath)["rows"]!.Members).ToDictionary();
            var plan = Read(sources);
            foreach (var area in plan.Areas) Check(plan, area, pictures, tasks);
            foreach (var animals in plan.Animals.Where(animals => animals.Task.Length > 0 && !tasks.ContainsKey(animals.Task)))
                throw animals.Root.Error($"There is no task {animals.Task}.");
            results.Write(SourceBundle.PathOf(Folder), SourceBundle.Write(sources.Below(Folder).Select(file => (file.Name, file.Read()))));
        })
        {
            Depends = string.Join(' ', pictures.Order()),
        };
    }

    private static void Check(HomePlan plan, AreaPlan area, HashSet<string> pictures, Dictionary<string, DataNode> tasks)
    {
        foreach (var thing in area.Things)
        {
            if (thing.Prices.Count > 0 && (thing.Prices.Count < StylesOffered || thing.Id.Contains('_')))
                throw thing.Node.Error($"{thing.Id} needs at least three styles, and a name without an underscore.");

            // Before its task a thing need not be there at all.
            foreach (var look in plan.IndexesOf(thing).Where(index => index >= 0).Select(index => HomePlan.LookOf(area, thing, index)))
            {
                if (!pictures.Contains(look)) throw thing.Node.Error($"There is no picture art/{look}.svg.");
            }

            foreach (var task in ((string[])["built", "show", "hide"]).SelectMany(thing.Tasks))
            {
                if (task.Length > 0 && !tasks.ContainsKey(task)) throw thing.Node.Error($"There is no task {task}.");
            }
        }

        foreach (var (id, task) in tasks.Where(task => task.Value["areaId"]?.Text == area.Id))
        {
            if (task["buildTime"]?.Number >= 1 && area.Root["markers"]?[id] == null) throw task.Error($"{id} takes time, and needs a marker in its area.");
            if (!pictures.Contains($"tasks/{area.Id}/{task["icon"]?.Text}")) throw task.Error($"{id} has no icon in art/tasks/{area.Id}.");
        }
    }
}
