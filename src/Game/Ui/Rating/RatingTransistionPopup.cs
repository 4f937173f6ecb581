namespace orvel.game;

/// <summary>
/// Asks a player who does not like the game to say why: to the support where it speaks the language, else in a note.
/// </summary>
[Box("Popup/RatingTransistionPopup", PopupPanelType.RatingTransistionPopup)]
public sealed class RatingTransistionPopup : PopupPanel
{
    private bool _showsSupportAfterClose;

    public void OnOK()
    {
        if (IsHiding()) return;
        _showsSupportAfterClose = CustomerSupport.IsCanContactUs();
        if (!_showsSupportAfterClose) PopupPanelManager.Current?.ShowRatingGameFeedbackBox();
        OnClose();
    }

    public void OnClose() => PopupPanelManager.Current?.HideRatingTransistionPopup(this);

    protected override void OnEscape() => OnClose();

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        if (_showsSupportAfterClose) CustomerSupport.Instance.ShowConversation();
    }
}
