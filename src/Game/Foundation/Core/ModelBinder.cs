namespace Velkit;

/// <summary>
/// Carries changes of observed values from the model that owns them to the views that show them, at once or after some
/// seconds of game time. Keys are the names of <c>ModelPropKey</c> values and a few of the board's own.
/// </summary>
public sealed class ModelBinder : Singleton<ModelBinder>
{
    private readonly HandlerTable<string> _listeners = new();
    private readonly List<ModelPropChangedData> _delayedEvents = [];

    public static void BindProp(string propKey, PropChangedListener l) => Instance?._listeners.Add(propKey, l);

    public static void UnbindProp(string propKey, PropChangedListener l) => Instance?._listeners.Remove(propKey, l);

    /// <summary>Announces a new value, now or after the delay in scaled seconds.</summary>
    public static void OnPropChanged(string propKey, object? changeValue = null, float delay = 0)
    {
        if (Instance is not { } binder) return;
        if (delay > 0) binder._delayedEvents.Add(new ModelPropChangedData(propKey, changeValue, delay));
        else binder.InvokeListeners(propKey, changeValue);
    }

    public static void OnPropChanged(ModelPropChangedData changedData)
    {
        if (Instance is not { } binder) return;
        if (changedData.delay > 0) binder._delayedEvents.Add(changedData);
        else binder.InvokeListeners(changedData.propKey, changedData.changeValue);
    }

    // From the last to the first, so that what listeners queue meanwhile starts counting in the next frame.
    protected override void OnUpdate(float delta)
    {
        for (var i = _delayedEvents.Count - 1; i >= 0; i--)
        {
            var data = _delayedEvents[i];
            data.delay -= delta;
            if (data.delay > 0) continue;
            _delayedEvents.RemoveAt(i);
            InvokeListeners(data.propKey, data.changeValue);
        }
    }

    private void InvokeListeners(string propKey, object? changeValue) =>
        _listeners.GetDelegate<PropChangedListener>(propKey)?.Invoke(changeValue);
}
