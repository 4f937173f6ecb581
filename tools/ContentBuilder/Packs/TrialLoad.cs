/*
 * Writes the fresh packs into a temporary folder, loads them with the game's own code once for
 * each configuration group, and collects what goes wrong. Load gathers the errors that the game
 * logs and adds those of Contradictions, which compares tables with each other. Lessons are tried
 * only when all groups load without complaint. Located turns each complaint, which is mere text,
 * into a fault at the likeliest file and row of the sources.
 */
using ContentBuilder.Building;
using orvel.game;
using OrvelCore;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>Loads fresh packs as the game does and turns what it complains about into faults of the build.</summary>
internal static class TrialLoad
{
    /// <param name="code">Stands for the code that plays the levels.</param>
    public static void Check(StepResults results, SourceTree sources, string code)
    {
        var faults = new Faults();
        var folder = Directory.CreateTempSubdirectory("kestrand-packs-").FullName;
        try
        {
            // Only the folder itself exists, so the paths of the results have to be plain file
            // names.
            foreach (var (path, bytes) in results.Files) File.WriteAllBytes(Path.Combine(folder, path), bytes);
            foreach (var group in Enumerable.Range(0, GameConfig.CONF_VERSIONS.Count))
            {
                foreach (var complaint in Load(folder, group)) faults.Add(Located(complaint, sources));
            }

            // Stops here when a table is at fault, so that the lesson trial never starts from
            // packs that the game already complained about.
            faults.ThrowIfAny();
            foreach (var complaint in LessonTrial.Faults(folder, results.Cache, code)) faults.Add(Located(complaint, sources));
            faults.ThrowIfAny();
        }
        finally
        {
            // Runs after a throw as well, so a failed build leaves no folder behind.
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The game speaks of tables and rows; whoever mends them needs the file and the line.</summary>
    private static ContentException Located(string complaint, SourceTree sources)
    {
        // The table is guessed from its name in the complaint. One table's name may be contained
        // in another's, so the longest match wins.
        var file = sources.Below("tables").Where(table =>
            complaint.Contains(Path.GetFileName(table.Name), StringComparison.Ordinal))
            .MaxBy(table => table.Name.Length);
        // A complaint that names no table still becomes a fault, at the first line of the tables
        // folder.
        if (file == null) return new("tables", 1, complaint);
        var root = DataNode.Parse(file.Read(), file.FullPath);
        var rows = root["rows"] ?? root["settings"] ?? root["record"];
        // Compares whole words, so that a row called 1 isn't found in a complaint about row 12.
        var words = complaint.Split(' ', ',', ':', '.', '"', ';');
        // Where several rows are named, the last one in the file is taken. Without any, or when
        // the record is no object, the fault falls on the root of the table.
        var row = rows?.IsObject == true ? rows.Members.LastOrDefault(row => IsNamed(row.Key, row.Value)).Value : null;
        return (row ?? root).Error(complaint);

        // The game knows the steps of lessons by their numbers.
        bool IsNamed(string id, DataNode row) =>
            words.Contains(id) || (row.IsObject && row["tutoIndex"] is { } step && words.Contains($"{step.Number}"));
    }

    private static List<string> Load(string folder, int group)
    {
        using var world = new World();
        var complaints = new List<string>();
        // Must be attached before LoadNow, or the errors of loading would be lost. Folder and
        // group are set before it as well, since they decide what is loaded.
        world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) complaints.Add(text);
        };
        world.Folders.Content = folder;
        GameConfig.WriteLocalGroupId(group);
        GameConfig.Instance.LoadNow();
        // Contradictions is an iterator, and the spread runs it to its end while the world still
        // exists. An error logged meanwhile lands in the same list, so the list mustn't be in the
        // midst of AddRange then.
        complaints.AddRange([.. Contradictions()]);
        return complaints;
    }

    // What no single column can tell, and the game would only notice at play.
    private static IEnumerable<string> Contradictions()
    {
        var lengths = CommonConfig.buildTimeLength ?? [];
        var costs = CommonConfig.buildTimeCost ?? [];
        // Two missing lists count as empty and pass. Equal neighbours fail, as Ascends is strict.
        if (lengths.Count != costs.Count || !Ascends(lengths))
            yield return "CommonConf: buildTimeLength needs ascending times, and buildTimeCost a price for each.";

        // Looks only at the first id, so an empty list passes.
        if (GameConfig.Instance.levelIdList is [> 1, ..]) yield return "There is no level 1. Write levels/001.json.";

        var shell = OrvelCnfManager.Instance;
        if (!Ascends(shell.getLevelChapter())) yield return "OrvelCnfData: the ends in cnfLevelChapter must ascend.";
        if (!Ascends([.. shell.getLevelAwards().Select(award => award.level)]))
            yield return "OrvelCnfData: the levels in cnfLevelAwards must ascend.";

        var lessons = TutorSteps.Read();
        foreach (var step in lessons.All)
        {
            // 0 stands for no step, both in the tables and as the result when nothing is missing.
            // The next step of one that ends the run is ignored. If both targets are missing, only
            // the next step is reported.
            var missing = new[] { step.EndsRun ? 0 : step.nextIndex, step.resetIndex }
                .FirstOrDefault(other => other != 0 && lessons.Find(other) == null);
            if (missing != 0) yield return $"tutoConf: step {step.tutoIndex} leads to step {missing}, which isn't there.";
        }

        var tasks = TaskConfig.Current;
        foreach (var task in tasks.items.Values.Where(task => task.groupIndex > 0))
        {
            // groupIndex counts from 1, so a task with 2 must wait for the second entry of its
            // group, at position 1.
            if (!task.activeTaskArr.Contains(tasks.GetGroups(task.groupHead)![task.groupIndex - 1]))
                yield return $"TaskConfig: {task.id} doesn't wait for its \"groupPre\". Write that into \"active\", too.";
        }

        // Two boosters may share an id if their types differ; the pair has to be unique. Only the
        // first duplicate is reported.
        if (PropConfig.Current.items.GroupBy(item => (item.type, item.id)).FirstOrDefault(same => same.Count() > 1) is { } twice)
            yield return $"PropConf: booster {twice.Key.id} of type {twice.Key.type} stands there twice, so one is missing.";

        foreach (var offer in DiamondPayConfig.Current.diamondPayItems)
        {
            // Coins may be split over several awards: 100 and 20 match an offer of 120. Awards of
            // other types don't count.
            var coins = offer.awardItems.Where(award => award.type == SysteItemType.Diamond).Sum(award => award.num);
            if (coins != offer.num)
                yield return $"DiamondPay: row {offer.order} promises {offer.num} coins, and its product brings {coins}.";
        }

        var album = CharacterInfoConfig.Current;
        // The same check serves both albums; they differ in the pairs they hand over and in the
        // list of a task that is searched.
        foreach (var fault in UnlockedAmiss("FunFacts", album.funfacts.Values.Select(fact => (fact.funFactId, fact.taskId)),
            task => task.UnlockFunFacts)) yield return fault;
        foreach (var fault in UnlockedAmiss("CharacterInfo", album.characterList.Select(card => (card.characterId, card.taskId)),
            task => task.UnLockCharactors)) yield return fault;

        foreach (var days in (string[])["DailyBonusFixed", "DailyBonusCycle"])
        {
            var rows = ConfigSheet.Read(days, days)?.Values.OfType<CustomJSONObject>().ToList() ?? [];
            // A reward that is absent, no list or an empty list counts as nothing. Only the first
            // such day of a table is named.
            if (rows.Find(row => row.Get("Reward")?.list is not [_, ..]) is { } empty)
                yield return $"{days}: day {empty.GetInt("DayIndex", 0)} brings nothing. Write something into its \"Reward\".";
            var there = rows.Select(row => row.GetInt("DayIndex", 0)).ToHashSet();
            // Days 1, 2 and 4 give a highest day of 4 and a gap at 3. For a table without rows,
            // DefaultIfEmpty supplies 0, so the range is empty and nothing is reported.
            if (Enumerable.Range(1, there.DefaultIfEmpty().Max()).FirstOrDefault(day => !there.Contains(day)) is > 0 and var gap)
                yield return $"{days}: there is no day {gap}, so nobody gets anything then.";
        }
    }

    /// <summary>The album says by which task each thing in it is unlocked, and the task says it, too.</summary>
    private static IEnumerable<string> UnlockedAmiss(
        string table, IEnumerable<(string Id, string Task)> things, Func<TaskItem, IReadOnlyList<string>> unlockedBy)
    {
        foreach (var (id, task) in things)
        {
            // Searches from the side of the tasks, which shows both a thing that its own task
            // doesn't name and one that a different task names.
            var tasks = TaskConfig.Current.items.Values.Where(other => unlockedBy(other).Contains(id)).ToList();
            if (!tasks.Exists(other => other.id == task))
                yield return $"{table}: {id} is never unlocked. Its task must name it, too.";
            if (tasks.Find(other => other.id != task) is { } second)
                yield return $"TaskConfig: {second.id} unlocks {id}, which another task does already. Take it out of one.";
        }
    }

    /// <summary>
    /// Compares each number with its successor: 3, 5, 5 fails at the second pair. A list of one or
    /// none has no pairs and passes.
    /// </summary>
    private static bool Ascends(IReadOnlyList<int> numbers) => numbers.Zip(numbers.Skip(1)).All(pair => pair.First < pair.Second);
}
