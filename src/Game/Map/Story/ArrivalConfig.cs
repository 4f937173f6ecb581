namespace orvel.game;

/// <summary>Scenes that belong to no task, and wait until the player arrives on a map. Each comes once.</summary>
public sealed class ArrivalConfig
{
    public static ArrivalConfig Current => World.Current.Single<ArrivalConfig>();

    public IReadOnlyList<ArrivalItem> Items { get; private set; } = [];

    public void Init() =>
        Items =
            [.. ConfigSheet.Rows("ArrivalConfig", "[ArrivalConfig] Init Config").Select(row => new ArrivalItem(row.Id, row.Row))];

    public ArrivalItem? GetItem(string id) => Items.FirstOrDefault(item => item.id == id);

    /// <summary>One at each arrival: the first of the table.</summary>
    public ArrivalItem? GetDue(UserModel user) => Items.FirstOrDefault(item => item.IsDue(user));
}
