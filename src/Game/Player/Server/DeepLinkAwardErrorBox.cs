/*
 * Passes the string in AnimInfo.data to the message as its langKeyTail, so the data must be there
 * before the show effect starts; OnClose and Escape both hide the box.
 */
namespace orvel.game;

/// <summary>Says why a link brought no gift.</summary>
[Box("Popup/DeepLinkAwardErrorBox", PopupPanelType.DeepLinkAwardErrorBox)]
public sealed class DeepLinkAwardErrorBox : PopupPanel
{
    public required UITextLanguage textLangMsg { get; init; }

    public void OnClose() => PopupPanelManager.Current?.HideDeepLinkAwardErrorBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        textLangMsg.langKeyTail = (string)AnimInfo!.data!;
    }
}
