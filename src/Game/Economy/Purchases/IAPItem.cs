namespace orvel.game;

/// <summary>A product that is sold for real money.</summary>
public class IAPItem
{
    private readonly IReadOnlyList<SystemAwardItem> _awardItems = [];

    /// <summary>A product that brings nothing by itself.</summary>
    public IAPItem(string key, string id, float cents)
    {
        iapKey = key;
        iapID = id;
        defaultPrice = cents;
    }

    /// <param name="key">The game's own key of the product.</param>
    /// <param name="row">Its row in a table of products.</param>
    /// <param name="awardsColumn">The column that lists what it brings.</param>
    public IAPItem(string key, CustomJSONObject row, string awardsColumn = "awards")
        : this(key, row.GetString("GooglePlayIapId", ""), row.GetInt("value", 0))
    {
        type = row.GetInt("type", 0);
        icon = row.GetString("icon", "");
        _awardItems = SystemAwardItem.ReadList(row.Get(awardsColumn));
    }

    public string iapKey { get; }

    /// <summary>The store's id.</summary>
    public string iapID { get; }

    /// <summary>A number of <see cref="VaxoIPurchasePlatformItemType"/>.</summary>
    public int type { get; }

    /// <summary>In cents.</summary>
    public float defaultPrice { get; }

    public string icon { get; } = "";

    /// <summary>What one purchase brings. The saving pot brings what is in it.</summary>
    public IReadOnlyList<SystemAwardItem> awardItems =>
        iapKey == SaveMoneyActivityController.IAP_KEY ? SaveMoneyActivityController.AwardItems : _awardItems;
}
