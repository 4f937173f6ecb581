namespace Velkit;

/// <summary>
/// Announces by name that something happened. Handlers run in the order they were registered; a list never changes while
/// it is being called. A name is fired and heard with exactly the same argument types, otherwise nobody is called.
/// </summary>
public static class EventManager
{
    private static EventTables Tables => World.Current.Single<EventTables>();

    public static void RegisterEvent(string eventName, Action handler) => Add(eventName, handler);

    public static void RegisterEvent<T>(string eventName, Action<T> handler) => Add(eventName, handler);

    public static void RegisterEvent<T, U>(string eventName, Action<T, U> handler) => Add(eventName, handler);

    public static void RegisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => Add(eventName, handler);

    public static void RegisterEvent<T, U, V, W>(string eventName, Action<T, U, V, W> handler) => Add(eventName, handler);

    public static void RegisterEvent(object obj, string eventName, Action handler) => Add(obj, eventName, handler);

    public static void RegisterEvent<T>(object obj, string eventName, Action<T> handler) => Add(obj, eventName, handler);

    public static void RegisterEvent<T, U>(object obj, string eventName, Action<T, U> handler) => Add(obj, eventName, handler);

    public static void RegisterEvent<T, U, V>(object obj, string eventName, Action<T, U, V> handler) => Add(obj, eventName, handler);

    public static void RegisterEvent<T, U, V, W>(object obj, string eventName, Action<T, U, V, W> handler) =>
        Add(obj, eventName, handler);

    public static void UnregisterEvent(string eventName, Action handler) => Remove(Tables.Global, eventName, handler);

    public static void UnregisterEvent<T>(string eventName, Action<T> handler) => Remove(Tables.Global, eventName, handler);

    public static void UnregisterEvent<T, U>(string eventName, Action<T, U> handler) => Remove(Tables.Global, eventName, handler);

    public static void UnregisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) =>
        Remove(Tables.Global, eventName, handler);

    public static void UnregisterEvent<T, U, V, W>(string eventName, Action<T, U, V, W> handler) =>
        Remove(Tables.Global, eventName, handler);

    public static void UnregisterEvent(object obj, string eventName, Action handler) => Remove(Tables.Of(obj), eventName, handler);

    public static void UnregisterEvent<T>(object obj, string eventName, Action<T> handler) =>
        Remove(Tables.Of(obj), eventName, handler);

    public static void UnregisterEvent<T, U>(object obj, string eventName, Action<T, U> handler) =>
        Remove(Tables.Of(obj), eventName, handler);

    public static void UnregisterEvent<T, U, V>(object obj, string eventName, Action<T, U, V> handler) =>
        Remove(Tables.Of(obj), eventName, handler);

    public static void UnregisterEvent<T, U, V, W>(object obj, string eventName, Action<T, U, V, W> handler) =>
        Remove(Tables.Of(obj), eventName, handler);

    public static void ExecuteEvent(string eventName) => Handlers<Action>(Tables.Global, eventName)?.Invoke();

    public static void ExecuteEvent<T>(string eventName, T arg1) => Handlers<Action<T>>(Tables.Global, eventName)?.Invoke(arg1);

    public static void ExecuteEvent<T, U>(string eventName, T arg1, U arg2) =>
        Handlers<Action<T, U>>(Tables.Global, eventName)?.Invoke(arg1, arg2);

    public static void ExecuteEvent<T, U, V>(string eventName, T arg1, U arg2, V arg3) =>
        Handlers<Action<T, U, V>>(Tables.Global, eventName)?.Invoke(arg1, arg2, arg3);

    public static void ExecuteEvent<T, U, V, W>(string eventName, T arg1, U arg2, V arg3, W arg4) =>
        Handlers<Action<T, U, V, W>>(Tables.Global, eventName)?.Invoke(arg1, arg2, arg3, arg4);

    public static void ExecuteEvent(object obj, string eventName) => Handlers<Action>(Tables.Of(obj), eventName)?.Invoke();

    public static void ExecuteEvent<T>(object obj, string eventName, T arg1) =>
        Handlers<Action<T>>(Tables.Of(obj), eventName)?.Invoke(arg1);

    public static void ExecuteEvent<T, U>(object obj, string eventName, T arg1, U arg2) =>
        Handlers<Action<T, U>>(Tables.Of(obj), eventName)?.Invoke(arg1, arg2);

    public static void ExecuteEvent<T, U, V>(object obj, string eventName, T arg1, U arg2, V arg3) =>
        Handlers<Action<T, U, V>>(Tables.Of(obj), eventName)?.Invoke(arg1, arg2, arg3);

    public static void ExecuteEvent<T, U, V, W>(object obj, string eventName, T arg1, U arg2, V arg3, W arg4) =>
        Handlers<Action<T, U, V, W>>(Tables.Of(obj), eventName)?.Invoke(arg1, arg2, arg3, arg4);

    private static void Add(string eventName, Delegate handler)
    {
        var table = Tables.Global;
        var list = table.GetValueOrDefault(eventName);
        if (list == null || !list.GetInvocationList().Contains(handler)) table[eventName] = Append(eventName, list, handler);
    }

    private static void Add(object obj, string eventName, Delegate handler)
    {
        var table = Tables.OfOrNew(obj);
        table[eventName] = Append(eventName, table.GetValueOrDefault(eventName), handler);
    }

    private static Delegate Append(string eventName, Delegate? list, Delegate handler)
    {
        if (list != null && list.GetType() != handler.GetType())
            throw new ArgumentException($"\"{eventName}\" is heard by {list.GetType()}, so {handler.GetType()} can't be registered.", nameof(handler));
        return Delegate.Combine(list, handler);
    }

    // The name stays known with an empty list, which a handler of any signature may fill again.
    private static void Remove(Dictionary<string, Delegate?>? table, string eventName, Delegate handler)
    {
        if (table != null && table.TryGetValue(eventName, out var list)) table[eventName] = Delegate.Remove(list, handler);
    }

    // Compares types exactly: a list for objects must not hear an announcement with a text.
    private static T? Handlers<T>(Dictionary<string, Delegate?>? table, string eventName) where T : Delegate =>
        table != null && table.TryGetValue(eventName, out var list) && list?.GetType() == typeof(T) ? (T)list : null;

    private sealed class EventTables
    {
        private readonly Dictionary<object, Dictionary<string, Delegate?>> owned = new(ReferenceEqualityComparer.Instance);

        public Dictionary<string, Delegate?> Global { get; } = [];

        public Dictionary<string, Delegate?>? Of(object owner) => owned.GetValueOrDefault(owner);

        public Dictionary<string, Delegate?> OfOrNew(object owner) => Of(owner) ?? (owned[owner] = []);
    }
}
