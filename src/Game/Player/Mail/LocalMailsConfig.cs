namespace orvel.game;

/// <summary>The letters that come with the game.</summary>
public sealed class LocalMailsConfig
{
    public static LocalMailsConfig Instance => World.Current.Single<LocalMailsConfig>();

    /// <summary>By id, in the table's order.</summary>
    public IReadOnlyDictionary<string, CustomJSONObject?> MailsData { get; private set; } = new JSONMap();

    public void Init() => MailsData = ConfigSheet.Read("localMails", "LocalMailsConfig::Init: Config") ?? [];

    public CustomJSONObject? GetLocalMailData(string id) => MailsData.GetValueOrDefault(id);
}
