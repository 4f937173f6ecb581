namespace orvel.game;

/// <summary>The document of a player.</summary>
public sealed partial class UserModel
{
    private readonly Dictionary<string, string> objectNames = [];

    /// <summary>The name that the player gave, or the language's own.</summary>
    public static string GetObjectName(string key, UserModel? user) =>
        user?.objectNames.GetValueOrDefault(key) ?? LangConfig.Current.GetDefaultLangByKey($"objName.default.{key}");

    public string GetObjectName(string key) => GetObjectName(key, this);

    public void SetObjectName(string key, string name)
    {
        objectNames[key] = name;
        EventManager.ExecuteEvent("OBJECT_NAME_CHANGED");
    }
}
