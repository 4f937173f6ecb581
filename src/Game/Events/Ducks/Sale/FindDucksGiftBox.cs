/*
 * Fills the sale box with the contents of the duckling's or the mother's pack. The offer's icon
 * decides which of the two views is shown.
 */
namespace orvel.game;

/// <summary>The duckling's pack, or the mother's.</summary>
[Box(DuckSaleTemplates.Box, PopupPanelType.FindDucksGiftBox)]
public sealed class FindDucksGiftBox : SaleBox
{
    public required SceneObject _babyView { get; init; }
    public required SceneObject _mamaView { get; init; }

    protected override void ShowRewards(IAPItem item)
    {
        var view = PromotionFindDucks.IsMothers(payItem) ? _mamaView : _babyView;
        _babyView.SetActive(view == _babyView);
        _mamaView.SetActive(view == _mamaView);
        var slots = 0;
        foreach (var award in item.awardItems)
        {
            // Diamonds go to GoldInfo and take no number. Prop, diamonds, prop thus fill
            // PropItem1, GoldInfo and PropItem2; an award without a matching place is skipped.
            var place = view.Find(award.type == SysteItemType.Diamond ? "GoldInfo" : $"PropItem{++slots}");
            place?.Find("Num")!.GetComponent<Label>()!.Text = award.numToString();
            if (award.type != SysteItemType.Diamond)
            {
                place?.Find("Icon")!.GetComponent<Image>()!.Sprite = AssetUtility.CreateSystemItem(award.type, award.subType);
            }
        }
    }
}
