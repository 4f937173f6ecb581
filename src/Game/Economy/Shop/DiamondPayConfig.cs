/*
 * Sorts the rows of the DiamondPay table by SaleType into shop packs, feature gifts, activity
 * gifts and graded gifts, and answers lookups by key or grade. Init hands the rows to Read, which
 * builds the items; they look up their products in IAPConfig as they are built, so that has to be
 * ready first.
 */
namespace orvel.game;

/// <summary>The offers of coins, by kind of sale.</summary>
public sealed class DiamondPayConfig
{
    private const int ShopPack = 0;
    private const int FeatureGift = 2;
    private const int ActivityGift = 3;

    public static DiamondPayConfig Current => World.Current.Single<DiamondPayConfig>();

    /// <summary>The packs of the shop, in its order.</summary>
    public IReadOnlyList<DiamondPayItem> diamondPayItems { get; private set; } = [];

    public IReadOnlyList<DiamondPayItem> featureGiftItems { get; private set; } = [];

    public IReadOnlyList<DiamondPayItem> activityGiftItems { get; private set; } = [];

    public DiamondPayItem? Grade0GiftDiamondPayItem { get; private set; }

    /// <summary>The two gifts of each other grade; one may be missing.</summary>
    public OrderedDictionary<int, DiamondPayItem?[]> GradeGiftDiamondPayItems { get; } = [];

    /// <summary>
    /// Starts at the opposite extreme, as minGrade does, so that the first graded gift sets both.
    /// </summary>
    public int maxGrade { get; private set; } = int.MinValue;

    public int minGrade { get; private set; } = int.MaxValue;

    private IEnumerable<DiamondPayItem> GradedGifts =>
        GradeGiftDiamondPayItems.Values.SelectMany(pair => pair).Prepend(Grade0GiftDiamondPayItem).OfType<DiamondPayItem>();

    public void Init()
    {
        var rows = ConfigSheet.Rows("DiamondPay", "DiamondPayConfig::Init: Config");
        // An empty table leaves the present offers as they are.
        if (rows.Count > 0) Read(rows.Select(row => row.Row));
    }

    public void Read(IEnumerable<CustomJSONObject> rows)
    {
        // Each row becomes one item; a row without SaleType counts as a shop pack, and a kind
        // without rows gives an empty list.
        var offers = rows.ToLookup(row => row.GetInt("SaleType", ShopPack), row => new DiamondPayItem(row));
        // Position matters here: CoinPayments picks a pack by its place in this list.
        diamondPayItems = [.. offers[ShopPack].OrderBy(pack => pack.order)];
        featureGiftItems = [.. offers[FeatureGift]];
        activityGiftItems = [.. offers[ActivityGift]];
        GradeGiftDiamondPayItems.Clear();
        foreach (var gift in offers[DiamondPayItem.GradedGift])
        {
            if (gift.Grade == 0)
            {
                Grade0GiftDiamondPayItem = gift;
            }
            else if (gift.GradeLevel is 0 or 1)
            {
                // The pair is made for the first gift of a grade and kept for the second. Level
                // 3.1 fills slot 0 of grade 3 and 3.2 fills slot 1, while 3.3 is logged and left
                // out.
                GradeGiftDiamondPayItems.TryAdd(gift.Grade, new DiamondPayItem?[2]);
                GradeGiftDiamondPayItems[gift.Grade][gift.GradeLevel] = gift;
                minGrade = Math.Min(minGrade, gift.Grade);
                maxGrade = Math.Max(maxGrade, gift.Grade);
            }
            else
            {
                GameDebug.LogError($"The price level of the gift {gift.iapKey} must end in .1 or .2.");
            }
        }
    }

    /// <summary>A grade beyond the table's gives its nearest; a gap in the grades gives none.</summary>
    public DiamondPayItem? GetPayGiftItemByGrace(int grade, bool highLevel)
    {
        if (grade == 0) return Grade0GiftDiamondPayItem;
        // With grades 1 to 8, grade 12 becomes 8. With no graded gifts the starting extremes give
        // int.MaxValue, which finds nothing, where Math.Clamp would throw.
        var nearest = Math.Max(Math.Min(grade, maxGrade), minGrade);
        return GradeGiftDiamondPayItems.GetValueOrDefault(nearest)?[highLevel ? 1 : 0];
    }

    /// <summary>
    /// At or above the highest grade it stays there.
    /// </summary>
    public DiamondPayItem? GetPayGiftItemNextGrace(int grade, bool highLevel) =>
        GetPayGiftItemByGrace(grade < maxGrade ? grade + 1 : maxGrade, highLevel);

    public DiamondPayItem? GetPayGiftItemPreviousGrace(int grade, bool highLevel) =>
        GetPayGiftItemByGrace(grade > minGrade ? grade - 1 : minGrade, highLevel);

    /// <summary>
    /// Shop packs are searched first, so they win if a key occurs twice.
    /// </summary>
    public DiamondPayItem? GetPayItem(string iapKey) =>
        diamondPayItems.Concat(GradedGifts).Concat(featureGiftItems)
            .Concat(activityGiftItems).FirstOrDefault(offer => offer.iapKey == iapKey);

    /// <summary>For developers: the pause after every graded gift.</summary>
    public void Cheat_ScaleColdDownTime(string coldDownTime)
    {
        if (!GameManager.Instance.IsCheat()) return;
        // A single number sets both bounds, so every pause becomes exactly that long; an empty
        // text means 99 seconds.
        foreach (var gift in GradedGifts) gift.SetIntervalTime(coldDownTime.Length > 0 ? coldDownTime : "99");
    }
}
