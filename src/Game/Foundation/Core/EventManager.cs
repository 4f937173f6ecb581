namespace Velkit;

/// <summary>
/// Announces by name that something happened. Handlers run in the order they were registered; a list never changes while
/// it is being called. A name is fired and heard with exactly the same argument types, otherwise nobody is called.
/// </summary>
public static class EventManager
{
    private static Dictionary<string, Delegate> Handlers => World.Current.Single<EventTable>().Handlers;

    public static void RegisterEvent(string eventName, Action handler) => Add(eventName, handler);

    public static void RegisterEvent<T>(string eventName, Action<T> handler) => Add(eventName, handler);

    public static void RegisterEvent<T, U>(string eventName, Action<T, U> handler) => Add(eventName, handler);

    public static void RegisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => Add(eventName, handler);

    public static void UnregisterEvent(string eventName, Action handler) => Remove(eventName, handler);

    public static void UnregisterEvent<T>(string eventName, Action<T> handler) => Remove(eventName, handler);

    public static void UnregisterEvent<T, U>(string eventName, Action<T, U> handler) => Remove(eventName, handler);

    public static void UnregisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => Remove(eventName, handler);

    public static void ExecuteEvent(string eventName) => Find<Action>(eventName)?.Invoke();

    public static void ExecuteEvent<T>(string eventName, T arg1) => Find<Action<T>>(eventName)?.Invoke(arg1);

    public static void ExecuteEvent<T, U>(string eventName, T arg1, U arg2) => Find<Action<T, U>>(eventName)?.Invoke(arg1, arg2);

    public static void ExecuteEvent<T, U, V>(string eventName, T arg1, U arg2, V arg3) =>
        Find<Action<T, U, V>>(eventName)?.Invoke(arg1, arg2, arg3);

    private static void Add(string eventName, Delegate handler)
    {
        var list = Handlers.GetValueOrDefault(eventName);
        if (list != null && list.GetType() != handler.GetType())
            throw new ArgumentException($"\"{eventName}\" is heard by {list.GetType()}, so {handler.GetType()} can't be registered.", nameof(handler));
        if (list == null || !list.GetInvocationList().Contains(handler)) Handlers[eventName] = Delegate.Combine(list, handler);
    }

    private static void Remove(string eventName, Delegate handler)
    {
        if (Delegate.Remove(Handlers.GetValueOrDefault(eventName), handler) is { } rest) Handlers[eventName] = rest;
        else Handlers.Remove(eventName);
    }

    // Compares types exactly: a list for objects must not hear an announcement with a text.
    private static T? Find<T>(string eventName) where T : Delegate =>
        Handlers.TryGetValue(eventName, out var list) && list.GetType() == typeof(T) ? (T)list : null;

    private sealed class EventTable
    {
        public Dictionary<string, Delegate> Handlers { get; } = [];
    }
}
