namespace OrvelCore;

/// <summary>Shows how far the next scene is loaded and makes way for it.</summary>
public sealed class Window_Loading : UI_WindowBase
{
    public ProgressBar PB_LoadingProgress { get; set; } = null!;

    public override void Init() => StartRoutine(SceneLoading.Run(SetProgress));

    protected override void OnDestroyed()
    {
        GameManager.Instance?.OnProgressSceneFinish();
        base.OnDestroyed();
    }

    /// <summary>Behind the closed curtain, the bar on it is the one to be seen.</summary>
    public void SetProgress(float value)
    {
        PB_LoadingProgress.SetValueTween(value);
        if (LoadingTips.IsLoading) LoadingTips.Instance.SetProgress(value);
    }
}
