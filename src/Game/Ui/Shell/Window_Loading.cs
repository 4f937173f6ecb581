namespace OrvelCore;

/// <summary>Holds the curtain closed while the next scene loads, and shows how far that is.</summary>
public sealed class Window_Loading : UI_WindowBase
{
    public ProgressBar PB_LoadingProgress { get; set; } = null!;

    public SceneChangeCover Spine_SceneChange { get; set; } = null!;

    public override void Init() => StartRoutine(SceneLoading.OnProgress(SetProgress));

    public void SetProgress(float value) => PB_LoadingProgress.SetValueImmedia(value);
}
