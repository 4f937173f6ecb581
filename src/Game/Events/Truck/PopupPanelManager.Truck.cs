namespace orvel.game;

/// <content>The box of the ice-cream truck.</content>
public sealed partial class PopupPanelManager
{
    public void ShowFoodTruckActivityMainUI(bool isAutoShow) => Show<FoodTruckActivityMainUI>(isAutoShow);
}
