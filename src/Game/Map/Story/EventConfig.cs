/*
 * Init makes one item of each row of the sheet; before that, or when Read gives null, Items is
 * empty and lookups find nothing.
 */
namespace orvel.game;

/// <summary>The events of the story.</summary>
public sealed class EventConfig
{
    public static EventConfig Current => World.Current.Single<EventConfig>();

    public IReadOnlyList<EventConfigItem> Items { get; private set; } = [];

    public void Init() =>
        Items =
            [.. (ConfigSheet.Read("EventConfig", "[EventConfig] Init Config") ?? [])
                .Select(row => new EventConfigItem(row.Key, row.Value))];

    public EventConfigItem? GetConfigItem(string id) => Items.FirstOrDefault(item => item.id == id);

    /// <summary>
    /// One matching condition is enough here; EventCutsceneTrigger checks the rest.
    /// </summary>
    public IEnumerable<EventConfigItem> GetAllEventsMayTriggerdBy(string task) =>
        Items.Where(item => item.conditions.Contains(task));
}
