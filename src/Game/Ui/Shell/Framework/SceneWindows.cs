namespace OrvelCore;

/// <summary>Which windows open with which scene.</summary>
public static class SceneWindows
{
    private static readonly Dictionary<string, (string Layer, string Window)[]> _byScene = new()
    {
        [nameof(SceneType.MenuScene)] = [(WindowLayer.Scene, "Window_MainMenu")],
        [nameof(SceneType.Orvel_Loading)] = [(WindowLayer.Scene, "Window_Loading")],
        [nameof(SceneType.Orvel_LevelSelect)] = [(WindowLayer.Scene, Window_LevelSelect.NAME)],
        [nameof(SceneType.PlayScene)] = [(WindowLayer.Scene, Window_Playing.NAME)],
    };

    /// <summary>In the order in which they open; none for a scene that lists none.</summary>
    public static IReadOnlyList<(string Layer, string Window)> Of(string scene) => _byScene.GetValueOrDefault(scene) ?? [];
}
