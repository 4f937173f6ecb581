namespace orvel.game;

/// <summary>The one short notice that appears over everything and goes by itself.</summary>
public sealed class PromptInfo : Component, UICacheInfo
{
    /// <summary>How long a notice is usually read.</summary>
    public const float Seconds = 1.5f;

    private const float FadeSeconds = 0.2f;

    private Routine? _pendingHide;

    public static PromptInfo? Current => UIManager.Instance.GetCacheGameObject<PromptInfo>();

    public Label proText { get; set; } = null!;

    public UIElementEffect effect { get; set; } = null!;

    public bool prompting { get; private set; }

    public UIHolderType HolderType => UIHolderType.Info;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    /// <summary>Shows a text in place of the one before. Without a time it stays until the next one.</summary>
    public void ShowPrompt(string notice, float time = Seconds)
    {
        _pendingHide?.Stop();
        SetPrompting(true);
        proText.Text = notice;
        effect.effectView.setOpacity(1);
        effect.ShowAnim();
        if (time > 0) _pendingHide = StartRoutine(HideAfter(time));
    }

    public void SetPrompting(bool pro)
    {
        prompting = pro;
        Object.SetActive(pro);
    }

    public void PromptFinished() => SetPrompting(false);

    private IEnumerator<Wait?> HideAfter(float time)
    {
        yield return Wait.Seconds(Math.Max(0, time - FadeSeconds));
        effect.HideAnim();
        yield return Wait.Seconds(Math.Min(time, FadeSeconds));
        PromptFinished();
    }

    protected override void OnCreated()
    {
        if (UIManager.Instance.AddCacheGameObject(this)) SetPrompting(false);
    }
}
