namespace Velkit;

/// <summary>Notices with one argument under keys of one type. Keys of an enumeration are given as numbers.</summary>
public sealed class ModelBinder<KeyType, Msg> : EnumChecker<KeyType> where KeyType : notnull
{
    private static ChannelTable<KeyType, Action<Msg>> Channels => ChannelTable<KeyType, Action<Msg>>.Current;

    public static void Bind(KeyType key, Action<Msg> callback) => Channels.Bind(key, callback);

    public static void Bind(int key, Action<Msg> callback) => Channels.Bind(key, callback);

    public static void Unbind(KeyType key, Action<Msg> callback) => Channels.Unbind(key, callback);

    public static void Unbind(int key, Action<Msg> callback) => Channels.Unbind(key, callback);

    public static void Invoke(KeyType key, Msg msg) => Channels.Find(key)?.Invoke(msg);

    public static void Invoke(int key, Msg msg) => Channels.Find(key)?.Invoke(msg);
}
