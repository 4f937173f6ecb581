/*
 * Shows one character in the album's grid and opens the card on a click. The tab calls Display
 * each time it is shown, so a head may be given another character later and every visible part is
 * set anew.
 */
namespace orvel.game;

/// <summary>One head of the album. Somebody who has not been met is a shadow without a name.</summary>
public sealed class CharacterInfoHeadIcon : Component
{
    private static readonly Color Shadow = new(0, 0, 0.1f, 0.55f);

    /// <summary>
    /// Empty while the character is hidden, which is what makes OnClick ignore a shadow.
    /// </summary>
    private string _characterId = "";

    public required Image head { get; init; }

    public required UITextLanguage name { get; init; }

    public required SceneObject notiIcon { get; init; }

    public void Display(CharacterInfoItem item, bool highLight, bool hide)
    {
        _characterId = hide ? "" : item.characterId;
        Object.Name = "head" + item.characterId;
        notiIcon.SetActive(highLight);
        name.langKey = hide ? "album.unknown" : item.name;
        name.Refresh(false);
        head.Sprite = AssetUtility.FindSprite("portraits/heads/" + item.characterId) ?? HeadIcon.AvatarOf(0);
        head.Tint = hide ? Shadow : Color.White;
    }

    public void OnClick()
    {
        if (_characterId.Length == 0) return;
        if (CharacterInfoUserModel.Current.GetCharacterById(_characterId) is { } met)
        {
            // Cleared in the user model too, or the mark would return when the tab is next shown.
            met.NewInfoToCheck = false;
            notiIcon.SetActive(false);
        }

        PopupPanelManager.Current?.ShowCharacterInfoBox(new(_characterId, notiIcon.ActiveSelf));
    }
}
