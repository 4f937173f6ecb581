/*
 * Gives each owner its own table of handlers, found by reference and not by equality. Registering
 * makes the table when it is first needed; unregistering and firing only look it up, and do
 * nothing for an unknown owner. A null owner throws, since it can't be a dictionary key.
 */
namespace Velkit;

// Events of one owner, which only those hear who name the same object. Here a handler is called as often as it was registered.
public static partial class EventManager
{
    /// <summary>
    /// The first handler fixes the argument types of a name for this owner; a later one with other
    /// types makes Add throw.
    /// </summary>
    public static void RegisterEvent(object obj, string eventName, Action handler) => OfOrNew(obj).Add(eventName, handler);

    public static void RegisterEvent<T>(object obj, string eventName, Action<T> handler) => OfOrNew(obj).Add(eventName, handler);

    public static void RegisterEvent<T, U>(object obj, string eventName, Action<T, U> handler) =>
        OfOrNew(obj).Add(eventName, handler);

    public static void RegisterEvent<T, U, V>(object obj, string eventName, Action<T, U, V> handler) =>
        OfOrNew(obj).Add(eventName, handler);

    public static void RegisterEvent<T, U, V, W>(object obj, string eventName, Action<T, U, V, W> handler) =>
        OfOrNew(obj).Add(eventName, handler);

    /// <summary>
    /// Takes away one registration, so a handler registered twice is still called once after this.
    /// </summary>
    public static void UnregisterEvent(object obj, string eventName, Action handler) => Of(obj)?.Remove(eventName, handler);

    public static void UnregisterEvent<T>(object obj, string eventName, Action<T> handler) => Of(obj)?.Remove(eventName, handler);

    public static void UnregisterEvent<T, U>(object obj, string eventName, Action<T, U> handler) =>
        Of(obj)?.Remove(eventName, handler);

    public static void UnregisterEvent<T, U, V>(object obj, string eventName, Action<T, U, V> handler) =>
        Of(obj)?.Remove(eventName, handler);

    public static void UnregisterEvent<T, U, V, W>(object obj, string eventName, Action<T, U, V, W> handler) =>
        Of(obj)?.Remove(eventName, handler);

    /// <summary>
    /// An owner whose static type is string selects the global overload, which takes the first
    /// string as the event's name.
    /// </summary>
    public static void ExecuteEvent(object obj, string eventName) => Of(obj)?.GetDelegate<Action>(eventName)?.Invoke();

    /// <summary>
    /// T is normally inferred from the argument's declared type: a text held in an object variable
    /// looks for Action&lt;object&gt; and misses an Action&lt;string&gt;.
    /// </summary>
    public static void ExecuteEvent<T>(object obj, string eventName, T arg1) =>
        Of(obj)?.GetDelegate<Action<T>>(eventName)?.Invoke(arg1);

    public static void ExecuteEvent<T, U>(object obj, string eventName, T arg1, U arg2) =>
        Of(obj)?.GetDelegate<Action<T, U>>(eventName)?.Invoke(arg1, arg2);

    public static void ExecuteEvent<T, U, V>(object obj, string eventName, T arg1, U arg2, V arg3) =>
        Of(obj)?.GetDelegate<Action<T, U, V>>(eventName)?.Invoke(arg1, arg2, arg3);

    public static void ExecuteEvent<T, U, V, W>(object obj, string eventName, T arg1, U arg2, V arg3, W arg4) =>
        Of(obj)?.GetDelegate<Action<T, U, V, W>>(eventName)?.Invoke(arg1, arg2, arg3, arg4);

    private static HandlerTable<string>? Of(object owner) => World.Current.Single<Tables>().Owned.GetValueOrDefault(owner);

    /// <summary>
    /// The assignment yields the new table itself, so the first registration goes straight into it.
    /// </summary>
    private static HandlerTable<string> OfOrNew(object owner) =>
        Of(owner) ?? (World.Current.Single<Tables>().Owned[owner] = new());
}
