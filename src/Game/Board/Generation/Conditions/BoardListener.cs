namespace orvel.game;

/// <summary>Hears what the board announces until it is destroyed. Without a running world nobody announces anything.</summary>
public abstract class BoardListener
{
    private Action? _stop;

    public void OnDestroy()
    {
        _stop?.Invoke();
        _stop = null;
    }

    protected void Listen(string propKey, PropChangedListener listener)
    {
        if (World.CurrentOrNull == null) return;
        ModelBinder.BindProp(propKey, listener);
        _stop += () => ModelBinder.UnbindProp(propKey, listener);
    }

    protected void ListenToEvent(string name, Action handler)
    {
        if (World.CurrentOrNull == null) return;
        EventManager.RegisterEvent(name, handler);
        _stop += () => EventManager.UnregisterEvent(name, handler);
    }
}
