/*
 * Walks the configured skins and tasks and logs an error for each icon that can't be created and
 * each cutscene path the templates don't know. Test runs both checks in turn; a failed lookup is
 * only logged, so one run reports all the missing names together.
 */
namespace orvel.game;

/// <summary>
/// Looks for every icon and scene that the tables of styles and tasks name. Content is found only by its exact name.
/// </summary>
public static class ConfigUnitTesting
{
    public static void Test()
    {
        SkinConfigTest();
        TaskConfigTest();
    }

    public static void SkinConfigTest()
    {
        foreach (var skin in SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems))
        {
            if (AssetUtility.CreateSkinImage(skin.icon) == null)
                GameDebug.LogError($"[SkinConfig] SkinIconPathError: Other/Addon/MapUI/SkinIcons/{skin.icon}.png");
        }
    }

    public static void TaskConfigTest()
    {
        // Skips a task only when "PendingEditing" is the sole entry of its array; next to another
        // entry it is still checked.
        foreach (var task in TaskConfig.Current.items.Values.Where(task => task.activeTaskArr is not ["PendingEditing"]))
        {
            if (AssetUtility.CreateTaskIcon(task.icon) == null)
                GameDebug.LogError($"[TaskConfig] TaskIconPathError: Other/Addon/MapUI/TaskIcons/{task.icon}.png");
            CheckScene(task.sBuildCutsceneId, task.GetStartBuildCutsceneIdPath());
            CheckScene(task.eBuildCutsceneId, task.GetEndBuildCutsceneIdPath());
        }
    }

    private static void CheckScene(string id, string path)
    {
        // An empty id means the task has no cutscene, so its path is not looked up.
        if (id.Length > 0 && !World.Current.Templates.Knows(path)) GameDebug.LogError("[TaskConfig] CutscenePathError: " + path);
    }
}
