namespace orvel.game;

/// <summary>One language to choose, under its own name.</summary>
public sealed class LanguageSettingBoxItem : Component
{
    public LanguageSettingBox containerBox { get; set; } = null!;

    /// <summary>A language that has a picture of its name shows that in place of the text.</summary>
    public string langKeyCode
    {
        get;
        set
        {
            field = name.langKeyTail = value;
            var picture = AssetUtility.FindSprite($"MultiLanguage/{value}/ui/LangName_{value}");
            if (picture != null) ImageUtil.SetImageWithSpriteNativeSize(_langNameImg, picture);
            _langNameImg.Object.SetActive(picture != null);
            name.Object.SetActive(picture == null);
        }
    } = "";

    public UITextLanguage name { get; set; } = null!;

    public Image _langNameImg { get; set; } = null!;

    public Button button { get; set; } = null!;

    public SceneObject checkMarkObj { get; set; } = null!;

    /// <summary>The present language wears a tick and can't be chosen again.</summary>
    public void Mark(bool isCurrent)
    {
        checkMarkObj.SetActive(isCurrent);
        button.IsInteractable = !isCurrent;
    }

    public void OnClick() => containerBox.OnLangSelect(this);
}
