using System.Text;
using ContentBuilder.Building;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Trials;

/// <summary>Does what each lesson shows, on the board of its level, and again whenever one of the two has changed.</summary>
internal static class LessonTrial
{
    /// <param name="packs">The folder with the fresh packs.</param>
    /// <param name="cache">Remembers how earlier trials went.</param>
    /// <param name="code">Stands for the code that plays the levels.</param>
    public static List<string> Faults(string packs, ResultCache cache, string code)
    {
        var faults = new List<string>();
        var lessons = new List<(LevelConfig Level, List<(string Name, CustomJSONObject Row)> Rows)>();
        using (var world = new World())
        {
            world.Folders.Content = packs;
            GameConfig.Instance.LoadNow();
            var rows = ConfigSheet.Read("tutoConf", "tutoConf")?.Select(row => (row.Key, Row: row.Value!)) ?? [];
            foreach (var lesson in rows.GroupBy(row => new TutorStep(row.Row).Level))
            {
                if (GameConfig.Instance.GetLevelWithSeeds(lesson.Key) is { } level) lessons.Add((level, [.. lesson]));
                else faults.AddRange(lesson.Select(row => $"tutoConf: {row.Key} is for level {lesson.Key}, which isn't there."));
            }
        }

        var lost = lessons.AsParallel().AsOrdered().SelectMany(lesson =>
        {
            var steps = lesson.Rows.Select(row => row.Name + row.Row);
            var key = ResultCache.Key([code, "lesson", lesson.Level.GetJsonData(isWriteSeeds: true), .. steps]);
            var names = cache.GetOrMake(
                key, () => Encoding.UTF8.GetBytes(string.Join('\n', LessonCheck.LostSteps(lesson.Level, lesson.Rows, packs))));
            return Encoding.UTF8.GetString(names).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        });
        return [.. faults, .. lost.Select(name =>
            $"tutoConf: {name} shows something that the board of its level doesn't allow. Mend its cells, or the board.")];
    }
}
