/*
 * Holds the rows of the "CharactorConfig" sheet by id. Init fills them and has to run before any
 * lookup; it clears them first, so it can be repeated.
 */
namespace orvel.game;

/// <summary>Who lives on the maps, and how each walks at this point of the story.</summary>
public sealed class CharactorConfig
{
    public static CharactorConfig Current => World.Current.Single<CharactorConfig>();

    public Dictionary<string, CharactorConfigItem> Items { get; } = [];

    public void Init()
    {
        Items.Clear();
        foreach (var (id, row) in ConfigSheet.Rows("CharactorConfig", "[CharactorConfig] Init ObjectConfig"))
        {
            var item = Items[id] = new(id, row);
            // One index serves all three lists, so their lengths must agree. A row that breaks
            // this is reported but stays in Items.
            if (item.walkStartTasks.Count == item.walkEndTasks.Count && item.walkStartTasks.Count == item.walks.Count) continue;
            GameDebug.LogError(
                "[CharactorConfig] Init item.walkStartTasks.Count != item.walkEndTasks.Count || item.walkStartTasks.Count != "
                    + "item.walks.Count. item = " + item);
        }
    }

    public bool ContainsId(string id) => Items.ContainsKey(id);

    public CharactorConfigItem? GetItem(string id)
    {
        // On a miss the item is null, which is returned after the error is logged. ContainsId asks
        // without logging.
        if (!Items.TryGetValue(id, out var item))
        {
            GameDebug.LogError("[CharactorConfig] CharactorConfigItem not found id = " + id);
        }

        return item;
    }
}
