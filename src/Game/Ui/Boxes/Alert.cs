/*
 * Shows the message of an AlertInfo and turns button presses and the back key into its actions.
 * All of them go through Answer, which runs the action and then closes the alert.
 */
namespace orvel.game;

/// <summary>A message with up to two buttons.</summary>
public class Alert : PopupPanel
{
    private AlertInfo? _alertInfo;

    public Label txtMessage { get; set; } = null!;

    public void onBtEnsure() => Answer(_alertInfo?.onEnsure);

    public void onBtCancel() => Answer(_alertInfo?.onCancel);

    public void onBtClose() => Answer(_alertInfo?.onClose);

    /// <summary>Closes it.</summary>
    public void DefalutAction() =>
        PopupPanelManager.Current?.HideAlert(this, AnimInfo?.trackV1 ?? default, PopupPanelCloseType.Close);

    public override bool CanEscape()
    {
        if (_alertInfo?.escapeEvent is not { } escape) return false;
        Answer(escape);
        return true;
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _alertInfo = AnimInfo?.data as AlertInfo;
        txtMessage.Text = _alertInfo?.content ?? "";
    }

    /// <summary>
    /// A press while the alert is hiding is ignored, so a double click runs the action once.
    /// Without an action it only closes.
    /// </summary>
    private void Answer(Action? action)
    {
        if (IsHiding()) return;
        action?.Invoke();
        DefalutAction();
    }
}
