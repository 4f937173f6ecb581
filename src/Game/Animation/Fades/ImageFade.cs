namespace orvel.game;

/// <summary>Fades an interface image. It fades in whenever it is switched on.</summary>
public sealed class ImageFade : AlphaFade
{
    /// <summary>The object's own image where none is given.</summary>
    public Image? image { get; set; }

    protected override bool HasTarget => image.Exists();

    protected override float Alpha
    {
        get => image!.Tint.A;
        set => image!.Tint = image.Tint.WithAlpha(value);
    }

    /// <summary>Fades in, from nothing if asked. While it already does so nothing happens, and the call never comes.</summary>
    public void FadeInAnim(Action? callBack, bool reset)
    {
        if (!HasTarget || IsShowing) return;
        RememberAlpha();
        if (reset) Alpha = 0;
        ActionAnim(AlpValue, callBack);
    }

    /// <summary>False where it can't or already does.</summary>
    public bool FadeOutAnim(Action? callBack)
    {
        if (!HasTarget || IsFadingOut) return false;
        RememberAlpha();
        ActionAnim(0, callBack);
        return true;
    }

    protected override void OnCreated() => image ??= GetComponent<Image>();

    protected override void OnEnabled() => FadeInAnim(null, true);
}
