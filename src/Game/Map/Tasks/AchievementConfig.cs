/*
 * Reads from a config sheet which tasks each achievement needs, and reports the achievements whose
 * tasks are all done to the platform. Init has to run first, or there is nothing to report.
 */
namespace orvel.game;

/// <summary>The achievements that are earned by finishing tasks.</summary>
public sealed class AchievementConfig
{
    public static AchievementConfig Current => World.Current.Single<AchievementConfig>();

    /// <summary>The tasks that each one needs.</summary>
    public OrderedDictionary<string, string[]> taskConditionAchievementIds { get; } = [];

    public void Init(string confName)
    {
        taskConditionAchievementIds.Clear();
        foreach (var (id, row) in ConfigSheet.Rows(confName, "AchievementConfig::LoadConfig: Config", " confName = " + confName))
            taskConditionAchievementIds[id] = [.. JsonSets.Texts(row.Get("taskId"))];
    }

    public void TryGotAchievementIds(UserModel user)
    {
        foreach (var (id, tasks) in taskConditionAchievementIds)
        {
            // Nothing is remembered here: each call reports every earned achievement again. One
            // without tasks counts as earned.
            if (tasks.All(user.IsActive)) PlatformSocial.Instance.AddCompletedAchievementId(id);
        }
    }
}
