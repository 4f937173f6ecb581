namespace orvel.game;

/// <summary>The letters that come with the game.</summary>
public sealed class LocalMailsConfig() : RowTables("localMails")
{
    public static LocalMailsConfig Instance => World.Current.Single<LocalMailsConfig>();

    public IReadOnlyDictionary<string, CustomJSONObject?> MailsData => Rows();

    public CustomJSONObject? GetLocalMailData(string id) => MailsData.GetValueOrDefault(id);
}
