namespace orvel.game;

/// <summary>The boosters: packs, prices, unlock levels and first stock.</summary>
public sealed class PropConfig
{
    public static PropConfig Current => World.Current.Single<PropConfig>();

    /// <summary>In the order of the table.</summary>
    public List<PropItem> items { get; private set; } = [];

    public void Init()
    {
        if (ConfigSheet.Read(PropConfEnums.fileNames[0], "PropConfig::Init: Config") is not { } rows) return;
        if (rows.Count == 0)
        {
            GameDebug.LogError("PropConfig::Init: Config has no items.");
            return;
        }

        items = rows.Values.OfType<CustomJSONObject>().Select(row => new PropItem(
            row.GetInt("id", 0), row.GetInt("type", 0), row.GetInt("num", 0), row.GetInt("price", 0),
            row.GetInt("unlockLv", 0), row.GetInt("initNum", 0))).ToList();
    }

    public PropItem? GetPropPayItem(int id, int type) => items.Find(item => item.id == id && item.type == type);

    /// <summary>The booster that a value of its enumeration stands for.</summary>
    public PropItem? GetPropItemByEnum(Enum boosterType) => boosterType switch
    {
        StartPropType start => GetPropPayItem((int)start, (int)SysteItemType.StartProp),
        PropsType prop => GetPropPayItem((int)prop, (int)SysteItemType.Prop),
        _ => null,
    };

    /// <summary>Whether a player who has passed this level has the booster.</summary>
    public bool IsPropUnlock(Enum boosterType, int lv) =>
        GetPropItemByEnum(boosterType) is { UnlockLevel: > 0 } item && lv + 1 >= item.UnlockLevel;

    public int GetPropInitNum(Enum boosterType) => GetPropItemByEnum(boosterType)?.InitNum ?? 0;
}
