namespace orvel.game;

/// <summary>The levels that open with a moving picture of a new piece.</summary>
public sealed class LevelVideoTutorialConfig
{
    private const string Subject = "LevelVideoTutorialConfig::Init: Config";

    private readonly Dictionary<int, Item> _items = [];

    public static LevelVideoTutorialConfig Current => World.Current.Single<LevelVideoTutorialConfig>();

    public void Init() => Load(ConfigSheet.Read("LevelVideoTutorial", Subject)?.Values.AsEnumerable() ?? []);

    public void Load(IEnumerable<CustomJSONObject?> rows)
    {
        _items.Clear();
        foreach (var (id, row) in rows.OfType<CustomJSONObject>().Index())
        {
            var item = new Item(
                id, row.GetString("ObstacleVideoPath", "").ToLowerInvariant(), row.GetInt("MainUnlockLevel", 0),
                row.GetString("DescriptionKey", ""), row.GetFloat("ForceShowTime", 0));
            var level = row.GetInt("LevelId", 0);
            if (!_items.TryAdd(level, item)) GameDebug.LogError($"{Subject} has level {level} twice. The first is kept.");
        }
    }

    public Item? GetItem(int level) => _items.GetValueOrDefault(level);

    /// <param name="videoPath">The name of a recorded move.</param>
    /// <param name="mainUnlockLevel">Who has passed this level knows the piece already.</param>
    /// <param name="videoForceShowTime">Seconds of watching before the player may go on.</param>
    public sealed record Item(int id, string videoPath, int mainUnlockLevel, string descriptionKey, float videoForceShowTime);
}
