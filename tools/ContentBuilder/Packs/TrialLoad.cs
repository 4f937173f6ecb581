using ContentBuilder.Building;
using orvel.game;
using OrvelCore;
using Stage;

namespace ContentBuilder.Packs;

/// <summary>Loads fresh packs as the game does and turns what it complains about into faults of the build.</summary>
internal static class TrialLoad
{
    public static void Check(StepResults results)
    {
        var folder = Directory.CreateTempSubdirectory("kestrand-packs-").FullName;
        try
        {
            foreach (var (path, bytes) in results.Files) File.WriteAllBytes(Path.Combine(folder, path), bytes);
            foreach (var group in Enumerable.Range(0, GameConfig.CONF_VERSIONS.Count))
            {
                if (Load(folder, group) is { Count: > 0 } complaints)
                    throw new ContentException(
                        "tables", 1, $"The game can't load the tables of group {group}: {string.Join("; ", complaints)}");
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static List<string> Load(string folder, int group)
    {
        using var world = new World();
        var complaints = new List<string>();
        world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) complaints.Add(text);
        };
        world.Folders.Content = folder;
        GameConfig.WriteLocalGroupId(group);
        GameConfig.Instance.LoadNow();
        _ = TutorSteps.Read();
        complaints.AddRange([.. Contradictions()]);
        return complaints;
    }

    // What no single column can tell, and the game would only notice at play.
    private static IEnumerable<string> Contradictions()
    {
        var lengths = CommonConfig.buildTimeLength ?? [];
        var costs = CommonConfig.buildTimeCost ?? [];
        if (lengths.Count != costs.Count || !Ascends(lengths))
            yield return "CommonConf needs ascending times in buildTimeLength, and a buildTimeCost for each";

        if (GameConfig.Instance.levelIdList is [> 1, ..]) yield return "There is no level 1 to begin with";

        var shell = OrvelCnfManager.Instance;
        if (!Ascends(shell.getLevelChapter())) yield return "OrvelCnfData needs ascending ends of chapters";
        if (!Ascends([.. shell.getLevelAwards().Select(award => award.level)]))
            yield return "OrvelCnfData needs ascending awards";
    }

    private static bool Ascends(IReadOnlyList<int> numbers) => numbers.Zip(numbers.Skip(1)).All(pair => pair.First < pair.Second);
}
