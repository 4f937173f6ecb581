namespace orvel.game;

// What depends on the machine and on the server in use.
public sealed partial class GameConfig
{
    private const string CheatServerKey = "GameConfigUseCheatServer";

    public static bool useCheatServer
    {
        get => Preferences.Current.GetInt(CheatServerKey) == 1;
        set
        {
            Preferences.Current.SetInt(CheatServerKey, value ? 1 : 0);
            Preferences.Current.Save();
        }
    }

    /// <summary>The folder of the asset server that this build's files lie in.</summary>
    public static string platform => "Android";

    public static bool IsChinaUser => LangConfig.Current.IsSimplifiedChinese();

    /// <summary>The path on the asset server, whose host is <see cref="AssetBundleManager.Host"/>.</summary>
    public static string ServerAssetsUrl => (useCheatServer ? "/test/" : "/production/") + platform + "/";

    /// <summary>A desktop shows pictures of any kind.</summary>
    public static bool SupportASTCFormat() => true;

    public static bool IsLowMemoryDevice() => !SupportASTCFormat();

    public static string CurrABPolicy() => IsLowMemoryDevice() ? "small" : "big";

    /// <summary>Fills the names that the player chose into a text; those of the running player unless another is given.</summary>
    public static string FormateString(string value, UserModel? user = null)
    {
        foreach (var key in LangConfig.NamedObjects)
        {
            var mark = $"<{key}>";
            if (value.Contains(mark))
                value = value.Replace(mark, Label.AsTyped(UserModel.GetObjectName(key, user ?? GameManager.Instance?.User)));
        }

        return value;
    }
}
