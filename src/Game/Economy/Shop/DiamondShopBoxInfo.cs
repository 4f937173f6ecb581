namespace orvel.game;

/// <summary>Why the shop opens, and where the player goes from it.</summary>
/// <param name="data">Handed to the box that comes back.</param>
/// <param name="backType">The class of that box, if there is one.</param>
/// <param name="adKey">The placement, for the dynamic prices.</param>
public sealed record DiamondShopBoxInfo(
    PaySourceVia paySourceVia, object? data = null, Type? backType = null, string adKey = ScientificRevenueManager.DEFAULT_ADKEY)
{
    /// <summary>The player's own offers where there are as many of them as the shop has packs.</summary>
    public IReadOnlyList<DiamondPayItem> shopItemList { get; init; } =
        ScientificRevenueManager.GetPayMentList(adKey) is var own && own.Count == DiamondPayConfig.Current.diamondPayItems.Count
            ? own
            : DiamondPayConfig.Current.diamondPayItems;
}
