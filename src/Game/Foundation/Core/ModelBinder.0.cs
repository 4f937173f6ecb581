namespace Velkit;

/// <summary>Notices without arguments under keys of one type. Keys of an enumeration are given as numbers.</summary>
public sealed class ModelBinder<KeyType> : EnumChecker<KeyType> where KeyType : notnull
{
    private static ChannelTable<KeyType, Action> Channels => World.Current.Single<ChannelTable<KeyType, Action>>();

    public static void Bind(KeyType key, Action callback)
    {
        LogErrorIfIsEnum(key);
        Channels.ByKey.Bind(key, callback);
    }

    public static void Bind(int key, Action callback) => Channels.ByNumber.Bind(key, callback);

    public static void Unbind(KeyType key, Action callback)
    {
        LogErrorIfIsEnum(key);
        Channels.ByKey.Unbind(key, callback);
    }

    public static void Unbind(int key, Action callback) => Channels.ByNumber.Unbind(key, callback);

    public static void Invoke(KeyType key)
    {
        LogErrorIfIsEnum(key);
        Channels.ByKey.Find(key)?.Invoke();
    }

    public static void Invoke(int key) => Channels.ByNumber.Find(key)?.Invoke();
}
