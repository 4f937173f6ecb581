namespace orvel.game;

/// <summary>Fades a canvas group when it is told to.</summary>
public sealed class CanvasGroupFade : AlphaFade
{
    /// <summary>The object's own where none is given; added where it has none.</summary>
    public CanvasGroup? canvasGroup { get; set; }

    protected override bool HasTarget => canvasGroup.Exists();

    protected override float Alpha
    {
        get => canvasGroup!.Alpha;
        set => canvasGroup!.Alpha = value;
    }

    /// <summary>Fades in from nothing. While it already does so nothing happens, and the call never comes.</summary>
    public void FadeInAnim(Action? callBack)
    {
        if (!HasTarget || IsFadingIn) return;
        Alpha = 0;
        ActionAnim(AlpValue, callBack);
    }

    public void FadeOutAnim(Action? callBack)
    {
        if (HasTarget && !IsFadingOut) ActionAnim(0, callBack);
    }

    public void ResetAlpha()
    {
        if (HasTarget) Alpha = AlpValue;
    }

    protected override void OnCreated()
    {
        canvasGroup ??= Object.GetOrAddComponent<CanvasGroup>();
        RememberAlpha();
    }
}
