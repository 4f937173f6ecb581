/*
 * Turns game events into notices for the pricing service and its offers into items for the shop.
 * Notices pass through Service?.Tell, so without a session they vanish silently. Offers take the
 * path from GetPayMentList to GetSolts, which first looks for the placement key in the cached
 * walls, and then through GetPayMent, which matches each slot with a product. The session half of
 * the class sets Service and replaces the walls when the service reports new ones.
 */
namespace orvel.game;

/// <summary>
/// Lets the pricing service choose the offers of the players in its segment, and keeps it informed. For everybody else the
/// session never starts: nothing is told, and every answer is empty.
/// </summary>
public static partial class ScientificRevenueManager
{
    public const string DEFAULT_ADKEY = "Coins";
    public const string NEWNEIGHBOR_ADKEY = "NewNeighborDeal";
    public const string PROMO_ADKEY = "DailyPromo";
    public const string TAG_FACEBOOK = "FB_ENABLED";
    public const string TAG_PURCHASELASTINTERVAL = "PurchaseLastInterval";
    public const string KV_TASKCOMPLETEDCOUNT = "TasksCompleted";
    public const string KV_GAMEVERSION = "GameVersion";
    public const string KV_FRIENDCOUNT = "FriendCount";
    public const string KV_VISITCOUNT = "KestrandsVisited";
    public const string KV_Level = "Level";
    public const string KV_DAILYBOUNS = "DailyChest";
    public const string KV_ADVIEWS = "Ad_Views";
    public const string referenceCodeCoins = "Coins";
    /// <summary>
    /// The same spelling that EnergyStatus gives the WalletLedger, so balance, gains and losses
    /// name one currency.
    /// </summary>
    public const string referenceCodeEnergy = "Energys";
    public const string referenceCodeStar = "Stars";

    public static string srVersion => CommonConfig.SRVersion ?? "";

    /// <summary>
    /// With LocalPricing, level 12 is recorded as "Attribute Level 12".
    /// </summary>
    public static void SendKVPMsg(string key, object value) => Service?.Tell("Attribute", key, value);

    /// <summary>Sends all that the service knows of a player.</summary>
    public static void InitDate()
    {
        if (Service == null || GameManager.Instance.User is not { } user) return;
        SendFriends(user);
        SendTasks("");
        SendKVPMsg(KV_VISITCOUNT, user.visitOtherCount);
        SendKVPMsg(KV_Level, user.CurrMaxLevel);
        // Sent one lower than the index: 1 goes out as 0.
        SendKVPMsg(KV_DAILYBOUNS, user.dailybonus.dayIndexInCycle - 1);
        SendKVPMsg(KV_ADVIEWS, user.Ad_viewCount);
        NotifyBalance(referenceCodeCoins, user.Cash);
        // While unlimited time runs this is the maximum, not the stored lives.
        NotifyBalance(referenceCodeEnergy, user.EnergyStatus.Energy);
        NotifyBalance(referenceCodeStar, user.StarInfo.Star);
        // Sends four kinds of Prop and three of StartProp, both counted from 1. A new kind needs a
        // higher limit here to be in the first balances.
        for (var kind = 1; kind <= 4; kind++) SendBooster(UserModel.GetSystemId(SysteItemType.Prop, kind));
        for (var kind = 1; kind <= 3; kind++) SendBooster(UserModel.GetSystemId(SysteItemType.StartProp, kind));

        void SendBooster(string id) => NotifyBalance(id, user.GetProp(id));
    }

    public static void makeAPurchase(string? adkey, string? sku)
    {
        // Without a product nothing is told; a missing placement key is sent as empty text.
        if (sku != null) Service?.Tell("Purchase", adkey ?? "", sku);
    }

    public static void receivePurchaseSuccess(string sku) => Service?.Tell("PurchaseSuccess", sku, "USD", 0, "Data", "Signature");

    public static void receivePurchaseAbort(string sku) => Service?.Tell("PurchaseAbort", sku);

    public static void NotifyBalance(string referenceCode, int num) => Service?.Tell("Balance", referenceCode, num);

    /// <summary>What was bought the service knows from the purchase.</summary>
    /// <param name="source">The name of a <see cref="TrackGotSource"/>.</param>
    public static void NotifyIncrease(string referenceCode, int num, string source)
    {
        // Gains from IAP are left out, LevelReward goes as WIN, and the other sources, such as
        // OnLine, go as GIFT.
        if (source != nameof(TrackGotSource.IAP))
            Service?.Tell("Increase", referenceCode, num, source == nameof(TrackGotSource.LevelReward) ? "WIN" : "GIFT");
    }

    /// <summary>
    /// The reason is sent as it comes; for stars OnSpent has already replaced it with TaskUpdate.
    /// </summary>
    public static void NotifyReduce(string referenceCode, int num, string source) =>
        Service?.Tell("Decrease", referenceCode, num, "SPEND", source);

    public static void NotifyPaymentWallViewed(string adKey, string context) => Service?.Tell("WallViewed", adKey, context);

    public static void NotifyPaymentWallClosed() => Service?.Tell("WallClosed");

    public static void AddUserTag(string tag) => Service?.Tell("AddTag", tag);

    public static void RemoveUserTag(string tag) => Service?.Tell("RemoveTag", tag);

    /// <summary>The placement keys for which the service has offers.</summary>
    public static IReadOnlyList<string> GetPaymentWallAdList()
    {
        if (Service == null) return [];
        // Walls are fetched once and kept as soon as there are some. An empty or null answer isn't
        // held on to, so the next call asks again.
        return State.Walls.Count > 0 ? State.Walls : State.Walls = Service.GetWalls() ?? [];
    }

    /// <summary>
    /// A key can only be found while a session runs, because the list is empty without Service;
    /// that is why Service! holds here. An unknown key gives no slots.
    /// </summary>
    public static IReadOnlyList<PaymentWallSlot> GetSolts(string adKey) =>
        GetPaymentWallAdList().Contains(adKey) ? Service!.GetSlots(adKey) : [];

    /// <summary>None for a product that the game does not know.</summary>
    public static DiamondPayItem? GetPayMent(PaymentWallSlot slot, string adKey) =>
        SrDataConfig.Instance.GetIap(slot) is { } product ? new(adKey, product) : null;

    /// <summary>
    /// OfType drops the nulls of unknown products. Offers are sorted by their order, and those with
    /// the same order keep the sequence of the service.
    /// </summary>
    public static List<DiamondPayItem> GetPayMentList(string adKey) =>
        [.. GetSolts(adKey).Select(slot => GetPayMent(slot, adKey)).OfType<DiamondPayItem>().OrderBy(offer => offer.order)];

    /// <summary>
    /// Matches the bare language code exactly: "pt" gives pt-BR, but "pt-BR" itself, null or an
    /// unlisted language falls to en-US.
    /// </summary>
    public static string GetSrLangCode(string? code) => code switch
    {
        "fr" => "fr-FR",
        "es" => "es-ES",
        "ja" => "ja-JP",
        "ko" => "ko-KR",
        "pt" => "pt-BR",
        "ru" => "ru-RU",
        "de" => "de-DE",
        "it" => "it-IT",
        "zh" => "zh-TW",
        _ => "en-US",
    };
}
