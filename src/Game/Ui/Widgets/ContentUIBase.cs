namespace orvel.game;

/// <summary>A panel of which every scene has at most one, shown and hidden as a whole.</summary>
/// <typeparam name="T">The panel itself.</typeparam>
public abstract class ContentUIBase<T> : Component
    where T : ContentUIBase<T>
{
    /// <summary>The scene's panel; none where it has none.</summary>
    public static T? Current => SingleObject.Get<T>();

    public event Action<T, EventArgs>? Showed;

    public event Action<T, EventArgs>? Hided;

    /// <summary>What is switched on and off.</summary>
    public SceneObject content { get; set; } = null!;

    public bool IsShow => content.ActiveSelf;

    public virtual void Show()
    {
        if (IsShow) return;
        content.SetActive(true);
        Showed?.Invoke((T)this, EventArgs.Empty);
    }

    public virtual void Hide()
    {
        if (!IsShow) return;
        content.SetActive(false);
        Hided?.Invoke((T)this, EventArgs.Empty);
    }
}
