namespace orvel.game;

/// <summary>One head of the album. Somebody who has not been met is a shadow without a name.</summary>
public sealed class CharacterInfoHeadIcon : Component
{
    private string _characterId = "";

    public required CharacterPortrait head { get; init; }

    public required UITextLanguage name { get; init; }

    public required SceneObject notiIcon { get; init; }

    public void Display(CharacterInfoItem item, bool highLight, bool hide)
    {
        (_characterId, Object.Name) = (hide ? "" : item.characterId, "head" + item.characterId);
        notiIcon.SetActive(highLight);
        name.langKey = hide ? "album.unknown" : item.name;
        name.Refresh(false);
        head.Show(item.characterId, hide);
    }

    public void OnClick()
    {
        if (_characterId.Length == 0) return;
        if (CharacterInfoUserModel.Current.GetCharacterById(_characterId) is { } met)
        {
            met.NewInfoToCheck = false;
            notiIcon.SetActive(false);
        }

        PopupPanelManager.Current?.ShowCharacterInfoBox(new(_characterId, notiIcon.ActiveSelf));
    }
}
