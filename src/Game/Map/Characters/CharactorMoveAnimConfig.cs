namespace orvel.game;

/// <summary>The ways in which each person can walk, under the names of their animations.</summary>
public sealed class CharactorMoveAnimConfig
{
    private readonly Dictionary<(string Id, string Anim), CharactorMoveAnimConfigItem> _items = [];

    public static CharactorMoveAnimConfig Current => World.Current.Single<CharactorMoveAnimConfig>();

    public void Init()
    {
        _items.Clear();
        foreach (var (_, row) in ConfigSheet.Rows("CharactorMoveAnimConfig", "[CharactorMoveAnimConfig] Init ObjectConfig"))
        {
            var item = new CharactorMoveAnimConfigItem(
                row.GetString("walkAnim", ""), row.GetInt("walkSpeed", 0) / 100f, row.GetString("runAnim", ""), row.GetInt("runSpeed", 0) / 100f);
            foreach (var anim in (string[])[item.walkAnim, item.runAnim])
            {
                if (anim.Length > 0) _items[(row.GetString("id", ""), anim)] = item;
            }
        }
    }

    public CharactorMoveAnimConfigItem? GetAnimItem(string id, string key) => _items.GetValueOrDefault((id, key));

    public string[] MoveAnimsOf(string id) => [.. _items.Keys.Where(key => key.Id == id).Select(key => key.Anim)];
}
