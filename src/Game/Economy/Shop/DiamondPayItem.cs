/*
 * Holds one offer of coins, built from a table row, from a product of the dynamic prices, or empty
 * and then filled by DeserializeFromJson. The catalogue or the product supplies the store id and
 * the rewards. Crossed-out prices are fetched from the purchase manager on first use and
 * remembered. KeepFields lists the saved fields once for writing, reading and ToString, while the
 * rewards are saved separately.
 */
namespace orvel.game;

/// <summary>An offer of coins: a pack of the shop, or a gift of a sale.</summary>
public sealed class DiamondPayItem
{
    public const int GradedGift = 1;

    private double _originalPriceDouble;

    public DiamondPayItem()
    {
    }

    public DiamondPayItem(CustomJSONObject row)
    {
        order = row.GetInt("order", 0);
        iapKey = row.GetString("iapKey", "");
        icon = row.GetString("icon", "");
        special = row.GetInt("special", 0);
        DurationTime = row.GetInt("DurationTime", 0);
        num = row.GetInt("num", 0);
        // The column is called DiscountRate, but its value is used as a product id when the
        // original price is asked for.
        originalPriceIapId = row.GetString("DiscountRate", "");
        var priceLevel = row.GetFloat("PriceLevel", 0);
        // The whole part of PriceLevel is the grade and its first decimal, less one, the level:
        // 3.2 gives grade 3 and level 1.
        Grade = (int)MathF.Floor(priceLevel);
        // For other kinds of sale these values stay 0, whatever the row says.
        if (row.GetInt("SaleType", 0) == GradedGift)
        {
            ComeOutCoins = row.GetInt("ComeOutCoins", 0);
            SetIntervalTime(row.GetString("IntervalTime", ""));
            GradeLevel = ((int)MathF.Floor(priceLevel * 10) % 10) - 1;
        }

        // A key that the catalogue lacks leaves the id and the rewards empty, yet the offer still
        // exists.
        if (IAPConfig.Current.GetIAPItemByKey(iapKey) is { } product)
        {
            iapId = product.iapID;
            awardItems = product.awardItems;
        }
    }

    /// <summary>An offer of the dynamic prices, for one of their placements.</summary>
    public DiamondPayItem(string adKey, SRIAP product)
    {
        order = product.Position;
        iapKey = product.iapKey;
        iapId = product.iapID;
        icon = product.icon;
        special = product.Badge;
        // Given as a finished text, so GetOriginalPriceString asks the store only if it is empty.
        originalPriceStr = product.OriginalPrice;
        DurationTime = SRIAP.DurationTime;
        srAdKey = adKey;
        // Minus one marks an offer that belongs to no grade of the table.
        Grade = -1;
        GradeLevel = -1;
        SetIntervalTime(product.IntervalTime);
        awardItems = product.awardItems;
        // Takes the first coin reward, not the sum, and 0 if there is none.
        num = awardItems.FirstOrDefault(award => award.type == SysteItemType.Diamond)?.num ?? 0;
    }

    public string iapKey { get; private set; } = "";

    public string iapId { get; private set; } = "";

    public string srAdKey { get; private set; } = "";

    public IReadOnlyList<SystemAwardItem> awardItems { get; private set; } = [];

    public int order { get; private set; }

    /// <summary>The coins that it shows.</summary>
    public int num { get; }

    public string icon { get; private set; } = "";

    /// <summary>1 is hot, 2 the best value.</summary>
    public int special { get; private set; }

    /// <summary>The product whose price is crossed out.</summary>
    public string originalPriceIapId { get; private set; } = "";

    public string originalPriceStr { get; private set; } = "";

    /// <summary>The daily sale offers it to players with fewer coins.</summary>
    public int ComeOutCoins { get; }

    public int Grade { get; private set; }

    /// <summary>Which of the two gifts of its grade it is.</summary>
    public int GradeLevel { get; private set; }

    /// <summary>Seconds that it stays open.</summary>
    public int DurationTime { get; private set; }

    public int IntervalTimeStart { get; private set; }

    public int IntervalTimeEnd { get; private set; }

    /// <summary>Takes seconds such as "3600" or "3600~7200". What is no number changes nothing.</summary>
    public void SetIntervalTime(string text)
    {
        // More than one "~" is ignored as a whole.
        if (text.Split('~') is not { Length: 1 or 2 } bounds) return;
        if (int.TryParse(bounds[0], out var start)) IntervalTimeStart = start;
        // With a single number the last part is also the first, so "3600" sets both bounds and
        // GetIntervalTime returns it without a draw.
        if (int.TryParse(bounds[^1], out var end)) IntervalTimeEnd = end;
    }

    /// <summary>Draws the seconds until the next offer.</summary>
    public int GetIntervalTime() =>
        IntervalTimeEnd > IntervalTimeStart ? World.Current.Chance.Int(IntervalTimeStart, IntervalTimeEnd) : IntervalTimeStart;

    public string GetOriginalPriceString()
    {
        if (originalPriceStr.Length == 0)
        {
            // An empty answer, as before the store is ready, is not final: the next call asks
            // again. Once a text has come it is kept and also saved.
            originalPriceStr = VaxoPurchaseManager.Instance?.PriceStringOfItem(originalPriceIapId) ?? "";
        }

        return originalPriceStr;
    }

    public double GetOriginalPriceDouble()
    {
        // Zero stands for not yet known, so the store is asked again until it names a price.
        // Unlike the text, this number is not saved.
        if (_originalPriceDouble == 0)
        {
            _originalPriceDouble = VaxoPurchaseManager.Instance?.PriceDoubleOfItem(originalPriceIapId) ?? 0;
        }

        return _originalPriceDouble;
    }

    public int GetAwardNum(SysteItemType type, object? subType = null) => SystemAwardItem.GetAwardNum(awardItems, type, subType);

    public CustomJSONObject SerializeToJson()
    {
        var json = SavedFields.Write(KeepFields);
        // Added apart from KeepFields, because the rewards are a list with a format of their own.
        json.Add(nameof(awardItems), awardItems.WriteList(award => award.SerializeToJson()));
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject json)
    {
        KeepFields(new(json, false));
        // Rewards that can't be read are logged and dropped; the others remain.
        awardItems = SystemAwardItem.ReadList(json.Get(nameof(awardItems)));
    }

    public override string ToString() =>
        string.Join(", ", SavedFields.Write(KeepFields).dict!.Select(member => $"{member.Key}:{member.Value}"));

    /// <summary>
    /// Each line both hands over the present value and takes back the result, so one list serves
    /// both directions and a new saved field needs only one more line. The property names are the
    /// saved names: renaming a property means that older saves no longer match it.
    /// </summary>
    private void KeepFields(SavedFields saved)
    {
        order = saved.Keep(nameof(order), order);
        iapKey = saved.Keep(nameof(iapKey), iapKey);
        iapId = saved.Keep(nameof(iapId), iapId);
        icon = saved.Keep(nameof(icon), icon);
        special = saved.Keep(nameof(special), special);
        originalPriceIapId = saved.Keep(nameof(originalPriceIapId), originalPriceIapId);
        originalPriceStr = saved.Keep(nameof(originalPriceStr), originalPriceStr);
        DurationTime = saved.Keep(nameof(DurationTime), DurationTime);
        IntervalTimeStart = saved.Keep(nameof(IntervalTimeStart), IntervalTimeStart);
        IntervalTimeEnd = saved.Keep(nameof(IntervalTimeEnd), IntervalTimeEnd);
        Grade = saved.Keep(nameof(Grade), Grade);
        GradeLevel = saved.Keep(nameof(GradeLevel), GradeLevel);
        srAdKey = saved.Keep(nameof(srAdKey), srAdKey);
    }
}
