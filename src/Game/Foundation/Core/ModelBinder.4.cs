/*
 * Carries a notice with four arguments to the callbacks bound under its key. No state is held
 * here: the methods look up the current ChannelTable for this key type and this delegate type at
 * each call, so notices whose type arguments differ, or stand in another order, go through another
 * table.
 */
namespace Velkit;

/// <summary>Notices with four arguments under keys of one type. Keys of an enumeration are given as numbers.</summary>
public sealed class ModelBinder<KeyType, Msg1, Msg2, Msg3, Msg4> : EnumChecker<KeyType> where KeyType : notnull
{
    private static ChannelTable<KeyType, Action<Msg1, Msg2, Msg3, Msg4>> Channels =>
        ChannelTable<KeyType, Action<Msg1, Msg2, Msg3, Msg4>>.Current;

    public static void Bind(KeyType key, Action<Msg1, Msg2, Msg3, Msg4> callback) => Channels.Bind(key, callback);

    public static void Bind(int key, Action<Msg1, Msg2, Msg3, Msg4> callback) => Channels.Bind(key, callback);

    public static void Unbind(KeyType key, Action<Msg1, Msg2, Msg3, Msg4> callback) => Channels.Unbind(key, callback);

    public static void Unbind(int key, Action<Msg1, Msg2, Msg3, Msg4> callback) => Channels.Unbind(key, callback);

    /// <summary>
    /// Nothing happens when Find gives null, so a notice may be sent before anybody listens.
    /// </summary>
    public static void Invoke(KeyType key, Msg1 msg1, Msg2 msg2, Msg3 msg3, Msg4 msg4) =>
        Channels.Find(key)?.Invoke(msg1, msg2, msg3, msg4);

    public static void Invoke(int key, Msg1 msg1, Msg2 msg2, Msg3 msg3, Msg4 msg4) =>
        Channels.Find(key)?.Invoke(msg1, msg2, msg3, msg4);
}
