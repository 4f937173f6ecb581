/*
 * Indexes the rows of its sheet by person and animation name, so that a playing animation leads
 * straight to its speeds. Init must run before the lookups and may be repeated.
 */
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
            var id = row.GetString("id", "");
            var item = new CharactorMoveAnimConfigItem(row);
            // One item is entered under each name it has: a row with only a walk and a run gets
            // two keys.
            foreach (var anim in (string[])[item.walkAnim, item.runAnim, item.DecenStairsAnim, item.ClimbStairsAnim])
            {
                // Empty names are skipped. Where a key is taken, the earlier item stays and the
                // clash is logged.
                if (anim.Length > 0 && !_items.TryAdd((id, anim), item))
                {
                    GameDebug.LogError($"[CharactorMoveAnimConfig] {id} has \"{anim}\" in two rows.");
                }
            }
        }
    }

    public bool IsMove(string id, string state) => _items.ContainsKey((id, state));

    public CharactorMoveAnimConfigItem? GetAnimItem(string id, string key) => _items.GetValueOrDefault((id, key));

    /// <summary>
    /// Goes through the keys of all persons and builds a new array on each call.
    /// </summary>
    public string[] MoveAnimsOf(string id) => [.. _items.Keys.Where(key => key.Id == id).Select(key => key.Anim)];
}
