/*
 * Keeps the dialogue lines by id in one dictionary, empty until Init has read the sheet.
 */
namespace orvel.game;

/// <summary>All lines of all dialogues.</summary>
public sealed class CloseupConfig
{
    public static CloseupConfig Current => World.Current.Single<CloseupConfig>();

    public IReadOnlyDictionary<string, CloseupItem> items { get; private set; } = new Dictionary<string, CloseupItem>();

    /// <summary>
    /// An id that comes twice makes ToDictionary throw.
    /// </summary>
    public void Init() =>
        items = ConfigSheet.Rows("Closeup", "[CloseupConfig] Init Config")
            .ToDictionary(row => row.Id, row => new CloseupItem(row.Id, row.Row));

    /// <summary>
    /// Null for an unknown id.
    /// </summary>
    public CloseupItem? GetItem(string key) => items.GetValueOrDefault(key);
}
