/*
 * Passes a notice with three arguments from whoever invokes a key to the callbacks bound under it.
 * The static methods forward to one ChannelTable picked by key type and delegate type, so both
 * sides must name the same type arguments in the same order.
 */
namespace Velkit;

/// <summary>Notices with three arguments under keys of one type. Keys of an enumeration are given as numbers.</summary>
public sealed class ModelBinder<KeyType, Msg1, Msg2, Msg3> : EnumChecker<KeyType> where KeyType : notnull
{
    private static ChannelTable<KeyType, Action<Msg1, Msg2, Msg3>> Channels =>
        ChannelTable<KeyType, Action<Msg1, Msg2, Msg3>>.Current;

    public static void Bind(KeyType key, Action<Msg1, Msg2, Msg3> callback) => Channels.Bind(key, callback);

    public static void Bind(int key, Action<Msg1, Msg2, Msg3> callback) => Channels.Bind(key, callback);

    public static void Unbind(KeyType key, Action<Msg1, Msg2, Msg3> callback) => Channels.Unbind(key, callback);

    public static void Unbind(int key, Action<Msg1, Msg2, Msg3> callback) => Channels.Unbind(key, callback);

    /// <summary>
    /// Where Find gives null for the key, the notice is dropped without an error.
    /// </summary>
    public static void Invoke(KeyType key, Msg1 msg1, Msg2 msg2, Msg3 msg3) => Channels.Find(key)?.Invoke(msg1, msg2, msg3);

    public static void Invoke(int key, Msg1 msg1, Msg2 msg2, Msg3 msg3) => Channels.Find(key)?.Invoke(msg1, msg2, msg3);
}
