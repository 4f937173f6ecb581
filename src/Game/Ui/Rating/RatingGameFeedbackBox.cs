/*
 * Takes the player's text, passes it to GameServerHelper and confirms this once the box is gone.
 * OnConfirm sends and closes, and leaves _tellUserSendSucc for OnHideEffectDone, which shows the
 * alert only if there was something to send. The back key goes straight to OnClose and sends
 * nothing.
 */
namespace orvel.game;

/// <summary>A note about what is wrong with the game. It waits among the requests for a server.</summary>
[Box("Popup/RatingGameFeedbackBox", PopupPanelType.RatingGameFeedbackBox, Art = [Closeup.Portraits + "/c4", Closeup.Faces])]
public sealed class RatingGameFeedbackBox : PopupPanel
{
    /// <summary>Only who has said no comes here.</summary>
    private const int Stars = 1;

    private bool _tellUserSendSucc;

    public required InputField input { get; init; }

    /// <summary>Slides up to its holder's place.</summary>
    public required SceneObject inputContent { get; init; }

    public required SceneObject endHolder { get; init; }

    public void OnConfirm()
    {
        // A second press while the box is closing would send the note twice.
        if (IsHiding()) return;
        var user = GameManager.Instance.User!;
        // An empty note closes the box without sending, while spaces alone count as text.
        _tellUserSendSucc = input.Text.Length > 0;
        if (_tellUserSendSucc)
        {
            GameServerHelper.Instance.Rating(
                user.CurrMaxLevel, Stars, input.Text, user.GetTasks(TaskStatus.Finish).LastOrDefault(""));
        }

        OnClose();
    }

    public void OnClose() => PopupPanelManager.Current?.HideRatingGameFeedbackBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        // The target is endHolder's local position, so both objects need the same parent.
        inputContent.RunAction(new KKMoveTo(0.3f, endHolder.LocalPosition));
        base.OnShowEffectStart();
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        input.Focus();
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        if (!_tellUserSendSucc) return;
        PopupPanelManager.Current?.ShowAlert(
            PopupPanelType.Alert_RatingSendSucc,
            new() { content = LangConfig.Current.GetLangByKey("Rating.ratingsendSucc"), escapeEvent = static () => { } },
            AlertType.OK);
    }
}
