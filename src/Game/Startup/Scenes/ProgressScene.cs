namespace orvel.game;

/// <summary>Loads the next scene behind the closed curtain and opens it when that scene is ready.</summary>
public sealed class ProgressScene : Component
{
    public const string LEVEL_SCENE_WALLPAPER_HIDED = "ProgressScene_LEVEL_SCENE_WALLPAPER_HIDED";

    /// <summary>How far the bar is when the scene is loaded, and when the map takes the bar over.</summary>
    public const float sceneInitProgress = 0.3f, mapSceneActiveProgress = 0.6f;

    protected override void OnFirstFrame()
    {
        // Only one of them may load.
        if (World.Scenes.FindComponent<ProgressScene>() != this) return;
        LoadingTips.Instance.SetProgressFinished(ProgressFinished);
        StartRoutine(SceneLoading.OnProgress(LoadingTips.Instance.SetProgress));
    }

    private static void ProgressFinished()
    {
        LoadingTips.Instance.Hide(LoadingTipsHideFinished);
        BrumeEnvController.Current?.OnLoadingFinishedBeforeAnim(false);
    }

    private static void LoadingTipsHideFinished()
    {
        LoadingTips.Instance.SetProgressFinished(null);
        GameManager.Instance.OnProgressSceneFinish();
        if (GameManager.Instance.isMapScene) BrumeEnvController.OnLoadingFinished();
        if (!GameManager.Instance.isLevelScene) return;
        GameManager.Instance.OnLevelSeen();
        EventManager.ExecuteEvent(LEVEL_SCENE_WALLPAPER_HIDED);
    }
}
