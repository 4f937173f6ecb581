/*
 * Builds a complete small game state for the tests that derive from it: a world, a temporary
 * content folder with config packs, and a new user. The constructor's order matters, since tables
 * are collected first, then packed to disk, then loaded, and only then can the user take its
 * starting amounts from them. Derived tests rely on the numbers in these tables.
 */
namespace Game.Tests.Player;

/// <summary>A world with small tables, whose running player is new.</summary>
public abstract class UserTestBase : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("kestrand-tables-").FullName;

    protected UserTestBase()
    {
        World = new() { Log = { Rethrows = true } };
        World.Folders.Content = _content;
        // A fixed offset of 8 hours without daylight saving keeps local days the same on every
        // machine.
        World.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), "east", "east");
        Table("CommonConf", """{"initCash": {"value": 40}, "recoverInterval": {"value": 1800}}""");
        // Row a is the start booster Stripe, of which a new player has 2, and row b is the booster
        // Spoon, with 3. Kinds without a row start at 0.
        Table("PropConf", """
            {"a": {"id": 1, "type": 1, "num": 3, "price": 90, "unlockLv": 6, "initNum": 2},
             "b": {"id": 1, "type": 2, "num": 3, "price": 90, "unlockLv": 1, "initNum": 3}}
            """);
        Table("TaskConfig", """
            {"T_Sweep": {"active": [], "star": 1},
             "T_Paint": {"active": ["T_Sweep"], "star": 2, "buildTime": 60, "groupPre": "T_Sweep"},
             "T_Roof": {"active": ["T_Paint"], "star": 4, "groupPre": "T_Paint"}, "T_Old": {"active": ["Obsolete"]}}
            """);
        Table("SkinConfig", """
            {"1": {"id": "couch", "index": 0}, "2": {"id": "couch", "index": 1}, "3": {"id": "lamp", "index": 0},
             "4": {"id": "rug", "index": 1}, "5": {"id": "rug", "index": 2}}
            """);
        Table("SkinGroupConfig", """{"cosy": {"skinIds": ["rug"], "index": [1, 2, 3, 4], "mutex": [[1, 2]]}}""");
        foreach (var table in (string[])["VideoAdsConfig", "VideoAdsConfig_a", "VideoAdsConfig_b"])
        {
            Table(table, """{"unlockDays": {"Value": 7}}""");
        }

        // The tables go into Data0 only. The packs of groups 1 and 2 are empty, so lookups there
        // fall back to Data0.
        for (var group = 0; group < 3; group++)
            File.WriteAllBytes(Path.Combine(_content, $"Data{group}.dat"), ConfigPack.Write(group == 0 ? Tables : []));
        GameConfig.Instance.LoadNow();
        User = GameManager.Instance.User = UserModel.Create(true);
    }

    protected World World { get; }

    protected UserModel User { get; }

    private Dictionary<string, string> Tables { get; } = [];

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(_content, true);
        GC.SuppressFinalize(this);
    }

    protected static CustomJSONObject Json(string text) => CustomJSON.Deserialize(text, false)!;

    /// <summary>
    /// The list stays bound and grows with each later change. The value held at the time of binding
    /// is not added.
    /// </summary>
    protected List<object?> Hear(ModelPropKey key)
    {
        var heard = new List<object?>();
        ModelBinder.BindProp(key.ToString(), heard.Add);
        return heard;
    }

    private void Table(string name, string rows) => Tables[name] = "{\"sheet\": " + rows + "}";
}
