namespace orvel.game;

/// <content>The saving pot's box.</content>
public sealed partial class PopupPanelManager
{
    public void ShowSaveMoneyActivityBox(bool isAutoShow) => Show<SaveMoneyActivityBox>(isAutoShow);
}
