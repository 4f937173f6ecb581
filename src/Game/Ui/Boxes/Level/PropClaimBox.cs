/*
 * Fills a box from the PropClaimInfo that it was opened with, and closes it through
 * PopupPanelManager. OnShowEffectStart must run before any way out, because it sets the info that
 * Leave hands on. Claiming and closing differ only in the close type that they report.
 */
namespace orvel.game;

/// <summary>Shows a booster that has just been unlocked. The player owns it already.</summary>
[Box("Popup/PropClaimBox", PopupPanelType.PropClaimBox)]
public sealed class PropClaimBox : PopupPanel
{
    private PropClaimInfo _info = null!;

    public UITextLanguagePropName titleText { get; set; } = null!;

    public UITextLanguagePropDes desText { get; set; } = null!;

    public Label numText { get; set; } = null!;

    public UITextLanguage buttonText { get; set; } = null!;

    public Image icon { get; set; } = null!;

    public void OnClaim() => Leave(PopupPanelCloseType.OK);

    public void OnClose() => Leave(PopupPanelCloseType.Close);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = (PropClaimInfo)AnimInfo!.data!;
        // With a count above zero the number is shown and the button claims; with zero the number
        // stays empty and the button only continues.
        numText.Text = _info.num > 0 ? StringUtil.FormatXNum(_info.num) : "";
        buttonText.langKey = _info.num > 0 ? "claimbutton" : "level.continue";
        buttonText.Refresh(false);
        BoosterFace.Show(_info.id, _info.type, icon, titleText, desText);
    }

    private void Leave(PopupPanelCloseType closeType) =>
        PopupPanelManager.Current?.HidePropClaimBox(this, _info, PopupPanelWayType.Normal, closeType);
}
