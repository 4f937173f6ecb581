/*
 * Opens and closes the character card through the manager's generic Show and Hide, with the
 * character's id as guest.
 */
namespace orvel.game;

/// <content>The card of a character.</content>
public sealed partial class PopupPanelManager
{
    public void ShowCharacterInfoBox(CharacterInfoBoxData data) => Show<CharacterInfoPanel>(data, guest: data.cid);

    public void HideCharacterInfoBox(PopupPanel popup) => Hide<CharacterInfoPanel>(popup);
}
