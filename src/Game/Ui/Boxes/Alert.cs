namespace orvel.game;

/// <summary>A message with up to two buttons.</summary>
public class Alert : PopupPanel
{
    private AlertInfo? alertInfo;

    public Label txtMessage { get; set; } = null!;

    public void onBtEnsure() => Answer(alertInfo?.onEnsure);

    public void onBtCancel() => Answer(alertInfo?.onCancel);

    public void onBtClose() => Answer(alertInfo?.onClose);

    /// <summary>Closes it.</summary>
    public void DefalutAction() => PopupPanelManager.Current?.HideAlert(this, AnimInfo?.trackV1 ?? default, PopupPanelCloseType.Close);

    public override bool CanEscape()
    {
        if (alertInfo?.escapeEvent is not { } escape) return false;
        Answer(escape);
        return true;
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        alertInfo = AnimInfo?.data as AlertInfo;
        txtMessage.Text = alertInfo?.content ?? "";
    }

    private void Answer(Action? action)
    {
        if (IsHiding()) return;
        action?.Invoke();
        DefalutAction();
    }
}
