namespace orvel.game;

/// <summary>What the daily sale of coins remembers. Until there is a sale, only the spent coins are counted.</summary>
public sealed class PromotionDaily() : KeptRecord(
    """{"DiamondGift_NextGiftTime":0,"DiamondGift_CostCoin":0,"DiamondGift_lastGiftTime":0}""")
{
    private const string CostKey = "DiamondGift_CostCoin";

    /// <summary>Coins spent since the last offer began.</summary>
    public int CostCoins { get; set; }

    /// <summary>The offer that is open now; the coin shop shows it before its packs.</summary>
    public DiamondPayItem? CurrentGift { get; set; }

    public bool CanShow => CurrentGift != null;

    public override CustomJSONObject? SerializeToJson(UserDataSerializeType type)
    {
        if (type != UserDataSerializeType.Local) return null;
        var json = base.SerializeToJson(type)!;
        json.Set(CostKey, CostCoins);
        return json;
    }

    public override void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (type != UserDataDeserializeType.Local || json is not { isDict: true }) return;
        base.DeserializeFromJson(json, type);
        CostCoins = json.GetInt(CostKey, 0);
    }

    public override void Reset()
    {
        base.Reset();
        CostCoins = 0;
    }
}
