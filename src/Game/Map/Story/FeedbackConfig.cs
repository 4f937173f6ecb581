/*
 * Init reads the sheets into tables that lead from a scene's name or a count to the scenes that
 * may follow, and into the list of tasks that forbid them. The two getters look up a row and let
 * Pick draw one of its scenes at random. They don't ask CanPlayFeedback themselves, so that is
 * left to the caller. Before Init the tables are empty and both getters give an empty name.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>The little scenes that may follow another, an arrival at home, or a level.</summary>
public sealed class FeedbackConfig
{
    private Dictionary<ulong, string[]> _enterMapCutsceneIds = [], _levelWinCutsceneIds = [], _levelFailedCutsceneIds = [];
    private Dictionary<string, string[]> _cutsceneFinishCutsceneIds = [];
    private string[] _buildTaskLimit = [];

    public static FeedbackConfig Current => World.Current.Single<FeedbackConfig>();

    public void Init()
    {
        var limits = ConfigSheet.Rows("FeedbackLimit", "FeedbackConfig::ReadLimitData: Config");
        _buildTaskLimit =
            [.. limits.Where(row => row.Id == "TaskBuild").SelectMany(row => JsonSets.Texts(row.Row.Get("stringKeys")))];
        // Ids must be unique here, as ToDictionary throws on a second one; the tables by count log
        // it and keep the first.
        _cutsceneFinishCutsceneIds = ConfigSheet.Rows(
            "CutsceneFinishFeedbackConfig", "FeedbackConfig::ReadStringData: Config", " confName = CutsceneFinishFeedbackConfig")
            .ToDictionary(row => row.Id, row => ScenesOf(row.Row));
        _levelWinCutsceneIds = ReadUlongData("LevelWinFeedbackConfig");
        _levelFailedCutsceneIds = ReadUlongData("LevelFailedFeedbackConfig");
        _enterMapCutsceneIds = ReadUlongData("EnterMapFeedbackConfig");
    }

    /// <summary>False while builders are at a task that keeps everybody busy.</summary>
    public bool CanPlayFeedback() =>
        !Array.Exists(_buildTaskLimit, task => GameManager.Instance.User?.GetTaskInfo(task).Status == TaskStatus.Build);

    /// <summary>Empty where nothing follows that scene.</summary>
    public string GetCutsceneFinishMapCutsceneId(string name) => Pick(_cutsceneFinishCutsceneIds.GetValueOrDefault(name));

    /// <summary>
    /// By how often the last result has come again, or else by the number of arrivals. Row 0 stands in for a missing one.
    /// </summary>
    public string GetEnterMapCutsceneId()
    {
        var game = GameManager.Instance;
        var (table, count) = game.GameResult switch
        {
            GameResult.Pass => (_levelWinCutsceneIds, game.GameResultCount),
            GameResult.Fail => (_levelFailedCutsceneIds, game.GameResultCount),
            _ => (_enterMapCutsceneIds, game.intoMapCount),
        };
        // With a count of 3 and no row 3, row 0 is used; without that too, the result is empty. A
        // row that exists but names no scenes does not fall back to row 0.
        return Pick(table.GetValueOrDefault(count) ?? table.GetValueOrDefault(0UL));
    }

    /// <summary>
    /// An empty name is a valid answer: CutsceneManager.Play plays nothing for it.
    /// </summary>
    private static string Pick(string[]? scenes) => StringUtil.GetRandomValue(scenes ?? []) ?? "";

    private static string[] ScenesOf(CustomJSONObject row) => [.. JsonSets.Texts(row.Get("cutscene"))];

    private static Dictionary<ulong, string[]> ReadUlongData(string table)
    {
        const string Subject = "FeedbackConfig::ReadUlongData: Config";
        var scenes = new Dictionary<ulong, string[]>();
        foreach (var (id, row) in ConfigSheet.Rows(table, Subject, " confName = " + table))
        {
            // NumberStyles.None takes digits only: "3" is read, "-1" or " 3" is logged and left
            // out. "03" and "3" are the same key.
            if (!ulong.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var count))
            {
                GameDebug.LogError($"{table}: \"{id}\" is no count.");
            }
            else if (!scenes.TryAdd(count, ScenesOf(row)))
            {
                GameDebug.LogError($"{Subject} should has same key = {count}, confName = {table}");
            }
        }

        return scenes;
    }
}
