/*
 * Opens the help popup on a given page, and closes it again.
 */
namespace orvel.game;

/// <content>Help.</content>
public sealed partial class PopupPanelManager
{
    public void ShowHelpBox(HelpPage page) => Show<HelpBox>(page);

    public void HideHelpBox(PopupPanel popup) => Hide<HelpBox>(popup);
}
