namespace Velkit;

/// <summary>The callbacks of one kind of notice, by key and by number.</summary>
internal sealed class ChannelTable<TKey, TCallback> where TKey : notnull where TCallback : Delegate
{
    public Callbacks<TKey> ByKey { get; } = new();

    public Callbacks<int> ByNumber { get; } = new();

    internal sealed class Callbacks<T> where T : notnull
    {
        private readonly Dictionary<T, TCallback> lists = [];

        public TCallback? Find(T key) => lists.GetValueOrDefault(key);

        public void Bind(T key, TCallback callback) => lists[key] = (TCallback)Delegate.Combine(Find(key), callback);

        public void Unbind(T key, TCallback callback)
        {
            if (Delegate.Remove(Find(key), callback) is TCallback rest) lists[key] = rest;
            else lists.Remove(key);
        }
    }
}
