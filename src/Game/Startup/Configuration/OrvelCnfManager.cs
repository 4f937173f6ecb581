namespace OrvelCore;

/// <summary>Reads what the level select offers, at its first use.</summary>
public sealed class OrvelCnfManager : Singleton<OrvelCnfManager>
{
    public const string DataFileName = "OrvelCnfData";

    private OrvelCnfData? data;

    public OrvelCnfData mConfigData => data ??= Read();

    public IReadOnlyList<ShopCnf> getShopGoldData() => mConfigData.cnfShop;

    public IReadOnlyList<LevelAward> getLevelAwards() => mConfigData.cnfLevelAwards;

    public IReadOnlyList<int> getLevelChapter() => mConfigData.cnfLevelChapter;

    private static OrvelCnfData Read()
    {
        var sheets = GameConfig.Instance.GetConfig(DataFileName)?.dict ?? [];
        IEnumerable<CustomJSONObject> Rows(string sheet) => sheets.GetValueOrDefault(sheet)?.dict?.Values.OfType<CustomJSONObject>() ?? [];
        return new OrvelCnfData(
            Rows("cnfShop").Select(row => new ShopCnf(row.GetInt("count", 0), row.GetFloat("cost", 0), row.GetInt("off", 0))).ToList(),
            Rows("cnfLevelAwards").Select(row => new LevelAward(
                row.GetInt("level", 0), row.GetInt("type", 0), row.GetInt("propCount", 0), row.GetInt("coinCount", 0))).ToList(),
            Rows("cnfLevelChapter").Select(row => row.GetInt("lastLevel", 0)).ToList());
    }
}
