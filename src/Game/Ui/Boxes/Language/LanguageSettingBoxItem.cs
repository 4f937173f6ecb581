namespace orvel.game;

/// <summary>One language to choose, under its own name.</summary>
public sealed class LanguageSettingBoxItem : Component
{
    public LanguageSettingBox containerBox { get; set; } = null!;

    public string langKeyCode { get; set; } = "";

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
