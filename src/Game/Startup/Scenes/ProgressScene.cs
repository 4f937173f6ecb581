namespace orvel.game;

/// <summary>Loads the next scene behind the closed curtain and opens it when that scene is ready.</summary>
public sealed class ProgressScene : Component
{
    public const string LEVEL_SCENE_WALLPAPER_HIDED = "ProgressScene_LEVEL_SCENE_WALLPAPER_HIDED";

    protected override void OnFirstFrame()
    {
        LoadingTips.Instance.SetProgressFinished(ProgressFinished);
        StartRoutine(SceneLoading.Run(LoadingTips.Instance.SetProgress));
    }

    private static void ProgressFinished()
    {
        LoadingTips.Instance.SetProgressFinished(null);

        // A window of the new scene may have opened the curtain already.
        if (LoadingTips.Instance.Object.ActiveSelf) LoadingTips.Instance.Hide(LoadingTipsHideFinished);
        else LoadingTipsHideFinished();
    }

    private static void LoadingTipsHideFinished()
    {
        GameManager.Instance.OnProgressSceneFinish();
        if (GameManager.Instance.isLevelScene) EventManager.ExecuteEvent(LEVEL_SCENE_WALLPAPER_HIDED);
    }
}
