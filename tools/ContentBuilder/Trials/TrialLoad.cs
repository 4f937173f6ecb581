using System.Text;
using ContentBuilder.Building;
using ContentBuilder.Packs;
using orvel.game;
using OrvelCore;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Trials;

/// <summary>Loads fresh packs as the game does and turns what it complains about into faults of the build.</summary>
internal static class TrialLoad
{
    /// <param name="records">What the packs hold.</param>
    /// <param name="code">Stands for the code that plays the levels.</param>
    public static void Check(StepResults results, SourceTree sources, IEnumerable<PackRecord> records, string code)
    {
        var faults = new Faults();
        var folder = Directory.CreateTempSubdirectory("kestrand-packs-").FullName;
        try
        {
            foreach (var (path, bytes) in results.Files) File.WriteAllBytes(Path.Combine(folder, path), bytes);
            foreach (var group in Enumerable.Range(0, GameConfig.CONF_VERSIONS.Count))
            {
                foreach (var complaint in Load(folder, group)) faults.Add(Located(complaint, sources));
            }

            faults.ThrowIfAny();
            var unwon = "";
            List<string> lessons = [];
            Parallel.Invoke(
                () => lessons = LessonTrial.Faults(folder, results.Cache, code),
                () => unwon = LevelTrial.Warnings(folder, records, sources, results.Cache, code));
            foreach (var complaint in lessons) faults.Add(Located(complaint, sources));
            faults.ThrowIfAny();
            if (unwon.Length > 0) results.Write($"levels.{ContentBuild.WarningsFile}", Encoding.UTF8.GetBytes(unwon));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The game speaks of tables and rows; whoever mends them needs the file and the line.</summary>
    private static ContentException Located(string complaint, SourceTree sources)
    {
        var file = sources.Below("tables").Where(table =>
            complaint.Contains(Path.GetFileName(table.Name), StringComparison.Ordinal))
            .MaxBy(table => table.Name.Length);
        if (file == null) return new("tables", 1, complaint);
        var root = file.Parse();
        var rows = root["rows"] ?? root["settings"] ?? root["record"];
        var words = complaint.Split(' ', ',', ':', '.', '"', ';');
        var row = rows?.IsObject == true
            ? rows.Members.OrderBy(PlaceOf).FirstOrDefault(row => PlaceOf(row) >= 0).Value
            : null;
        return (row ?? root).Error(complaint);

        // A complaint begins with what it is about; a number that follows may look like another row. The game knows the steps of
        // lessons by their numbers.
        int PlaceOf(KeyValuePair<string, DataNode> row) => Array.FindIndex(words, word =>
            word == row.Key || (row.Value.IsObject && row.Value["tutoIndex"] is { } step && word == $"{step.Number}"));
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
        complaints.AddRange([.. Contradictions.All()]);
        return complaints;
    }
}
