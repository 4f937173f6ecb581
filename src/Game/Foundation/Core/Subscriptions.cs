namespace orvel.game;

/// <summary>Listens to events for as long as an object lives, also while it is switched off.</summary>
public sealed class Subscriptions : Component
{
    private Action? _leave;

    /// <summary>To be called while the object is being created.</summary>
    public static Subscriptions Of(Component listener) => listener.Object.GetOrAddComponent<Subscriptions>();

    public Subscriptions On(string name, Action handler)
    {
        EventManager.RegisterEvent(name, handler);
        return Until(() => EventManager.UnregisterEvent(name, handler));
    }

    public Subscriptions On<T>(string name, Action<T> handler)
    {
        EventManager.RegisterEvent(name, handler);
        return Until(() => EventManager.UnregisterEvent(name, handler));
    }

    public Subscriptions On<T, U>(string name, Action<T, U> handler)
    {
        EventManager.RegisterEvent(name, handler);
        return Until(() => EventManager.UnregisterEvent(name, handler));
    }

    public Subscriptions On<T, U, V>(string name, Action<T, U, V> handler)
    {
        EventManager.RegisterEvent(name, handler);
        return Until(() => EventManager.UnregisterEvent(name, handler));
    }

    public Subscriptions On(ModelPropKey key, Action handler)
    {
        ModelBinder.BindProp(key.ToString(), Changed);
        return Until(() => ModelBinder.UnbindProp(key.ToString(), Changed));

        void Changed(object? value) => handler();
    }

    /// <summary>Adds what is to be done when the object goes.</summary>
    public Subscriptions Until(Action leave)
    {
        _leave += leave;
        return this;
    }

    protected override void OnDestroyed() => _leave?.Invoke();

    protected override void OnCopied() => _leave = null;
}
