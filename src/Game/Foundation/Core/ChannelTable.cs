/*
 * Keeps callbacks in two separate tables, one for keys of type TKey and one for plain numbers, so
 * a callback is found only through the kind of key it was bound with. Binding the same callback
 * twice makes it run twice.
 */
namespace Velkit;

/// <summary>The callbacks of one kind of notice, by key and by number.</summary>
internal sealed class ChannelTable<TKey, TCallback> where TKey : notnull where TCallback : Delegate
{
    private readonly HandlerTable<TKey> _listeners = new();
    private readonly HandlerTable<int> _enumListeners = new();

    public static ChannelTable<TKey, TCallback> Current => World.Current.Single<ChannelTable<TKey, TCallback>>();

    public void Bind(TKey key, TCallback callback) => _listeners.Add(Checked(key), callback);

    public void Bind(int key, TCallback callback) => _enumListeners.Add(key, callback);

    public void Unbind(TKey key, TCallback callback) => _listeners.Remove(Checked(key), callback);

    public void Unbind(int key, TCallback callback) => _enumListeners.Remove(key, callback);

    public TCallback? Find(TKey key) => _listeners.GetDelegate<TCallback>(Checked(key));

    public TCallback? Find(int key) => _enumListeners.GetDelegate<TCallback>(key);

    /// <summary>
    /// An enumeration key is only reported: the operation still goes on in the TKey table, where a
    /// lookup by number won't find it.
    /// </summary>
    private static TKey Checked(TKey key)
    {
        EnumChecker<TKey>.LogErrorIfIsEnum(key);
        return key;
    }
}
