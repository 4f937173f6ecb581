namespace orvel.game;

/// <content>The boxes of the egg hunt.</content>
public sealed partial class PopupPanelManager
{
    public void ShowEasterDayActivityMainUI(bool isAutoShow) => Show<EasterDayActivityMainUI>(isAutoShow);

    public void ShowEasterDayMapEnegyUI() => Show<EasterDayActivityMapEnegyUI>();
}
