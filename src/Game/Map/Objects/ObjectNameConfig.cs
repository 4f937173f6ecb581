namespace orvel.game;

/// <summary>Whom the player may give a name, and after which task.</summary>
public sealed class ObjectNameConfig
{
    private Dictionary<string, string> _items = [];

    public static ObjectNameConfig Current => World.Current.Single<ObjectNameConfig>();

    public void Init() => _items = ConfigSheet.Rows("ObjectNameConfig", "[ObjectNameConfig] Init ObjectConfig")
        .ToDictionary(row => row.Id, row => row.Row.GetString("active", ""));

    public bool IsUnlocked(string key, UserModel model) => _items.TryGetValue(key, out var task) && model.IsActive(task);
}
