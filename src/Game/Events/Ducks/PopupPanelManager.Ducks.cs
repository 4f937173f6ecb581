/*
 * Opens the duck event's boxes by their type; the gift box also passes on the answer of
 * ShowSaleBox to its caller.
 */
namespace orvel.game;

/// <content>The boxes of the ducks.</content>
public sealed partial class PopupPanelManager
{
    public void ShowFindDucksActivityMainUI(bool isAutoShow) => Show<FindDucksActivityMainUI>(isAutoShow);

    public void ShowFindDucksActivityMapEnegyUI() => Show<FindDucksActivityMapEnergyUI>();

    public bool ShowFindDucksGiftBox(DiamondPayItem? payItem, string source, bool auto) =>
        ShowSaleBox<FindDucksGiftBox>(payItem, source, auto);
}
