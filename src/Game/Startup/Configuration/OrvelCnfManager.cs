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
        var record = GameConfig.Instance.GetConfig(DataFileName) ?? CustomJSONObject.CreateDict();
        IEnumerable<CustomJSONObject> List(string name) => record.Get(name)?.list?.OfType<CustomJSONObject>() ?? [];
        return new OrvelCnfData(
            List("cnfShop").Select(offer => new ShopCnf(offer.GetInt("count", 0), offer.GetFloat("cost", 0), offer.GetInt("off", 0))).ToList(),
            List("cnfLevelAwards").Select(award => new LevelAward(
                award.GetInt("level", 0), award.GetInt("type", 0), award.GetInt("propCount", 0), award.GetInt("coinCount", 0))).ToList(),
            List("cnfLevelChapter").Select(level => level.i).ToList());
    }
}
