/*
 * Extends Alert with an icon and an amount, taken from the same data once the base has set the
 * message.
 */
namespace orvel.game;

/// <summary>Asks for a yes, and shows what it is about.</summary>
[Box("Popup/ConfirmBox", PopupPanelType.ConfirmBox)]
public sealed class ConfirmBox : Alert
{
    public Label _num { get; set; } = null!;

    public Image _icon { get; set; } = null!;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var info = AnimInfo?.data as ConfirmBoxInfo;
        var hasAmount = info is { num: > 0, icon: not null };
        // A plain AlertInfo, an amount of 0 or a missing icon hides the number's parent.
        _num.Object.Parent!.SetActive(hasAmount);
        if (!hasAmount) return;
        _num.Text = StringUtil.FormatNum(info!.num);
        _icon.Sprite = info.icon;
    }
}
