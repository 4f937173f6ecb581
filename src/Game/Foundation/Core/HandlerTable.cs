namespace Velkit;

/// <summary>Lists of handlers by key. Each change makes a new list, so a list that is being called stays as it is.</summary>
internal sealed class HandlerTable<TKey> where TKey : notnull
{
    private readonly Dictionary<TKey, Delegate> _lists = [];

    /// <summary>Null unless the types are the same: a list for objects must not hear an announcement with a text.</summary>
    public T? GetDelegate<T>(TKey key) where T : Delegate =>
        _lists.TryGetValue(key, out var list) && list.GetType() == typeof(T) ? (T)list : null;

    public void Add(TKey key, Delegate handler)
    {
        if (_lists.TryGetValue(key, out var list) && list.GetType() != handler.GetType())
            throw new ArgumentException($"\"{key}\" is heard by {list.GetType()}, not by {handler.GetType()}.", nameof(handler));
        _lists[key] = Delegate.Combine(list, handler);
    }

    public void AddOnce(TKey key, Delegate handler)
    {
        if (!_lists.TryGetValue(key, out var list) || !list.GetInvocationList().Contains(handler)) Add(key, handler);
    }

    /// <summary>Removes the last occurrence, if there is one.</summary>
    public void Remove(TKey key, Delegate handler)
    {
        if (!_lists.TryGetValue(key, out var list) || list.GetType() != handler.GetType()) return;
        if (Delegate.Remove(list, handler) is { } rest) _lists[key] = rest;
        else _lists.Remove(key);
    }
}
