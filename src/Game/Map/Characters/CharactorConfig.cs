namespace orvel.game;

/// <summary>Who lives on the maps, and how each walks at this point of the story.</summary>
public sealed class CharactorConfig
{
    private Dictionary<string, CustomJSONObject> _rows = [];

    public static CharactorConfig Current => World.Current.Single<CharactorConfig>();

    public void Init() => _rows = ConfigSheet.Rows("CharactorConfig", "[CharactorConfig] Init ObjectConfig").ToDictionary();

    public bool ContainsId(string id) => _rows.ContainsKey(id);

    /// <summary>The walk of the first stretch of tasks that is open, or the usual one.</summary>
    public string GetWalkAnim(string id, UserModel user)
    {
        if (!_rows.TryGetValue(id, out var row))
        {
            GameDebug.LogError("[CharactorConfig] CharactorConfigItem not found id = " + id);
            return "";
        }

        string[] Texts(string column) => [.. JsonSets.Texts(row.Get(column))];
        return Texts("walks").ElementAtOrDefault(user.GetActiveIndex(Texts("walkStartTasks"), Texts("walkEndTasks"))) ?? row.GetString("defaultWalk", "");
    }
}
