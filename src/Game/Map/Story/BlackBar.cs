namespace orvel.game;

/// <summary>The bars above and below a scene that has the screen. The skip button comes and goes with them.</summary>
public sealed class BlackBar : Component
{
    public static BlackBar? Current => SingleObject.Get<BlackBar>();

    public required UIElementEffect[] _elementEffects { get; init; }

    public bool IsShow { get; private set; }

    public void Show()
    {
        if (!CutsceneManager.IsBlocking) return;
        SkipButton.Current?.Show();
        if (IsShow) return;
        IsShow = true;
        foreach (var effect in _elementEffects) effect.ShowAnim();
    }

    public void Hide()
    {
        SkipButton.Current?.Hide();
        if (!IsShow) return;
        IsShow = false;
        foreach (var effect in _elementEffects) effect.HideAnim();
    }
}
