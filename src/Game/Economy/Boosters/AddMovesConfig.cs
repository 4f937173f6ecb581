namespace orvel.game;

/// <summary>The offers of more moves at the end of a level.</summary>
public sealed class AddMovesConfig
{
    public static AddMovesConfig Instance => World.Current.Single<AddMovesConfig>();

    public List<AddMovesData> data { get; private set; } = [];

    public void Init()
    {
        if (ConfigSheet.Read(AddMovesEnums.fileNames[0], "AddMovesConfig::Init: Config") is { } rows)
        {
            data = rows.Values.OfType<CustomJSONObject>().Select(Read).ToList();
        }
    }

    /// <summary>The offer for so many failures in one attempt: the last one below that number is repeated.</summary>
    public AddMovesData? GetAddMovesData(int times) =>
        data.Find(offer => offer.Id == times) ?? data.Where(offer => offer.Id < times).MaxBy(offer => offer.Id);

    private static AddMovesData Read(CustomJSONObject row) => new(
        row.GetInt("Id", 0),
        row.GetInt("Cost", 0),
        row.GetInt("AddMove", 0),
        SystemAwardItem.ReadList(row.Get("AddBooster"), TrackGotSource.AddMoves));
}
