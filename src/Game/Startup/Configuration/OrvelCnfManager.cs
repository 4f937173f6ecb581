/*
 * Turns one configuration record into typed lists of shop offers, awards and chapter levels. The
 * getters go through `mConfigData`, which reads the record at the first access and keeps the
 * result, so a later change to the record isn't seen.
 */
namespace OrvelCore;

/// <summary>Reads what the level select offers, at its first use.</summary>
public sealed class OrvelCnfManager : Singleton<OrvelCnfManager>
{
    public const string DataFileName = "OrvelCnfData";

    private OrvelCnfData? _data;

    public OrvelCnfData mConfigData => _data ??= Read();

    public IReadOnlyList<ShopCnf> getShopGoldData() => mConfigData.cnfShop;

    public IReadOnlyList<LevelAward> getLevelAwards() => mConfigData.cnfLevelAwards;

    public IReadOnlyList<int> getLevelChapter() => mConfigData.cnfLevelChapter;

    private static OrvelCnfData Read()
    {
        // Without a record all three lists come out empty, not null, and that result is kept as
        // well. The packs should therefore be open before the first access.
        var record = GameConfig.Instance.GetConfig(DataFileName) ?? CustomJSONObject.CreateDict();
        IEnumerable<CustomJSONObject> List(string name) => record.Get(name)?.list?.OfType<CustomJSONObject>() ?? [];
        var offers = List("cnfShop").Select(row =>
            new ShopCnf(row.GetInt("count", 0), row.GetFloat("cost", 0), row.GetInt("off", 0)));
        var awards = List("cnfLevelAwards").Select(row => new LevelAward(
            row.GetInt("level", 0), row.GetInt("type", 0), row.GetInt("propCount", 0), row.GetInt("coinCount", 0)));
        return new([.. offers], [.. awards], [.. List("cnfLevelChapter").Select(level => level.i)]);
    }
}
