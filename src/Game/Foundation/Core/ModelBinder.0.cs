namespace Velkit;

/// <summary>Notices without arguments under keys of one type. Keys of an enumeration are given as numbers.</summary>
public sealed class ModelBinder<KeyType> : EnumChecker<KeyType> where KeyType : notnull
{
    private static ChannelTable<KeyType, Action> Channels => ChannelTable<KeyType, Action>.Current;

    public static void Bind(KeyType key, Action callback) => Channels.Bind(key, callback);

    public static void Bind(int key, Action callback) => Channels.Bind(key, callback);

    public static void Unbind(KeyType key, Action callback) => Channels.Unbind(key, callback);

    public static void Unbind(int key, Action callback) => Channels.Unbind(key, callback);

    public static void Invoke(KeyType key) => Channels.Find(key)?.Invoke();

    public static void Invoke(int key) => Channels.Find(key)?.Invoke();
}
