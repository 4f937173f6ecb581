/*
 * Queues files, loads them one at a time in a routine that runs across frames, and keeps what they
 * became until a getter is told to remove it. LoadResources only fills the queue; OnUpdate starts
 * LoadAll, which passes the bytes to Store, and the typed getters look up the results through
 * Take. A getter gives null until then, so callers wait for an event or ask IsResourceLoaded
 * first.
 */
using System.Text;
using Velkit.Net;

namespace orvel.game;

/// <summary>Loads files by their addresses, one after the other, and keeps them by name and type.</summary>
public sealed class ResourceManagerSingleton : Singleton<ResourceManagerSingleton>
{
    private const int MostBytes = 32 << 20;

    /// <summary>
    /// The type is part of the key, so one name can hold a text and a picture side by side, and
    /// each getter's cast fits its entry.
    /// </summary>
    private readonly Dictionary<(string Name, ResourceType Type), object?> _results = [];
    private readonly Queue<ResourceItem> _waitingItems = [];
    private bool _isLoading;

    /// <summary>Also raised for one that could not be loaded.</summary>
    public event Action<ResourceItem>? ItemLoadComplete;

    public event Action? AllLoadComplete;

    public string streamingAssetsURL => World.Folders.Content + "/";

    public void LoadResources(IEnumerable<ResourceItem> resources)
    {
        foreach (var item in resources) _waitingItems.Enqueue(item);
    }

    /// <summary>Asks for encrypted files of the player's configuration group.</summary>
    public void LoadConfigs(IEnumerable<string> names)
    {
        // Group 3 reads from "config3", group 0 from plain "config".
        var folder = GameConfig.Instance.groupID is not 0 and var group ? $"config{group}" : "config";
        LoadResources(
            names.Select(name => new ResourceItem(name, ResourceType.Json, $"{streamingAssetsURL}{folder}/{name}.conf", true)));
    }

    public bool IsResourceLoaded(string name, ResourceType type) => _results.ContainsKey((name, type));

    public bool IsConfigLoaded(string name) => IsResourceLoaded(name, ResourceType.Json);

    public string? GetText(string name, bool remove) => (string?)Take(name, ResourceType.Text, remove);

    public CustomJSONObject? GetJson(string name, bool remove) => (CustomJSONObject?)Take(name, ResourceType.Json, remove);

    public CustomJSONObject? GetConfig(string name, bool remove) => GetJson(name, remove);

    public byte[]? GetBytes(string name, bool remove) => (byte[]?)Take(name, ResourceType.Bin, remove);

    public Texture? GetTexture(string name, bool remove) => (Texture?)Take(name, ResourceType.Texture, remove);

    protected override void OnUpdate(float delta)
    {
        if (!_isLoading && _waitingItems.Count > 0) StartRoutine(LoadAll());
    }

    private IEnumerator<Wait?> LoadAll()
    {
        // Files queued meanwhile, even by a handler of ItemLoadComplete, are taken in the same
        // run.
        for (_isLoading = true; _waitingItems.TryDequeue(out var item);)
        {
            var fromWeb = item.url.StartsWith("http", StringComparison.OrdinalIgnoreCase)
                ? new WebAnswer(item.url, MostBytes)
                : null;
            yield return fromWeb;
            if ((fromWeb != null ? fromWeb.Bytes : FileUtil.ReadAllBytes(item.url)) is { } bytes) Store(item, bytes);
            ItemLoadComplete?.Invoke(item);
        }

        // Cleared before the event, or a handler that throws would leave the flag set and no later
        // file would load.
        _isLoading = false;
        AllLoadComplete?.Invoke();
    }

    private void Store(ResourceItem item, byte[] file)
    {
        if (item.type >= ResourceType.Prefab) return;
        // Pictures are taken as they are even where the item is marked encrypted. A null from
        // Decrypt stores nothing, so the file does not count as loaded.
        if ((item.isEncrypted && item.type != ResourceType.Texture ? Crypter.Decrypt(file, BuildKeys.Config) : file)
            is not { } bytes)
        {
            return;
        }

        object? result = item.type switch
        {
            ResourceType.Text => Encoding.UTF8.GetString(bytes),
            ResourceType.Json => StringUtil.DeserializeFromStringToQKJson(Encoding.UTF8.GetString(bytes)),
            ResourceType.Texture => World.TryGetSingle<IPictureReader>(out var reader) ? reader.Read(item.name, bytes) : null,
            _ => bytes,
        };
        // The first result under a key stays until it is taken with remove. A null result, as for
        // a picture without a reader, is kept too and counts as loaded.
        if (!_results.TryAdd((item.name, item.type), result))
        {
            GameDebug.LogError($"A {item.type} called {item.name} is loaded already.");
        }
    }

    private object? Take(string name, ResourceType type, bool remove)
    {
        if (_results.TryGetValue((name, type), out var result) && remove) _results.Remove((name, type));
        return result;
    }
}
