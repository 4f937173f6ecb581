namespace Velkit;

/// <summary>
/// Announces by name that something happened. Handlers run in the order they were registered; a list never changes while
/// it is being called. A name is fired and heard with exactly the same argument types, otherwise nobody is called.
/// A handler that is registered twice is called once.
/// </summary>
public static partial class EventManager
{
    private static HandlerTable<string> Global => World.Current.Single<Tables>().Global;

    public static void RegisterEvent(string eventName, Action handler) => Global.AddOnce(eventName, handler);

    public static void RegisterEvent<T>(string eventName, Action<T> handler) => Global.AddOnce(eventName, handler);

    public static void RegisterEvent<T, U>(string eventName, Action<T, U> handler) => Global.AddOnce(eventName, handler);

    public static void RegisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => Global.AddOnce(eventName, handler);

    public static void RegisterEvent<T, U, V, W>(string eventName, Action<T, U, V, W> handler) =>
        Global.AddOnce(eventName, handler);

    public static void UnregisterEvent(string eventName, Action handler) => Global.Remove(eventName, handler);

    public static void UnregisterEvent<T>(string eventName, Action<T> handler) => Global.Remove(eventName, handler);

    public static void UnregisterEvent<T, U>(string eventName, Action<T, U> handler) => Global.Remove(eventName, handler);

    public static void UnregisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => Global.Remove(eventName, handler);

    public static void UnregisterEvent<T, U, V, W>(string eventName, Action<T, U, V, W> handler) =>
        Global.Remove(eventName, handler);

    public static void ExecuteEvent(string eventName) => Global.GetDelegate<Action>(eventName)?.Invoke();

    public static void ExecuteEvent<T>(string eventName, T arg1) => Global.GetDelegate<Action<T>>(eventName)?.Invoke(arg1);

    public static void ExecuteEvent<T, U>(string eventName, T arg1, U arg2) =>
        Global.GetDelegate<Action<T, U>>(eventName)?.Invoke(arg1, arg2);

    public static void ExecuteEvent<T, U, V>(string eventName, T arg1, U arg2, V arg3) =>
        Global.GetDelegate<Action<T, U, V>>(eventName)?.Invoke(arg1, arg2, arg3);

    public static void ExecuteEvent<T, U, V, W>(string eventName, T arg1, U arg2, V arg3, W arg4) =>
        Global.GetDelegate<Action<T, U, V, W>>(eventName)?.Invoke(arg1, arg2, arg3, arg4);

    private sealed class Tables
    {
        public HandlerTable<string> Global { get; } = new();

        public Dictionary<object, HandlerTable<string>> Owned { get; } = new(ReferenceEqualityComparer.Instance);
    }
}
