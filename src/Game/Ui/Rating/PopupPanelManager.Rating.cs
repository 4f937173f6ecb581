namespace orvel.game;

/// <content>The question whether the player likes the game, and what follows a no.</content>
public sealed partial class PopupPanelManager
{
    public void ShowEvaluationBox() => Show<EvaluationBox>();

    public void HideEvaluationBox(PopupPanel popup) => Hide<EvaluationBox>(popup);

    public void ShowRatingTransistionPopup() => Show<RatingTransistionPopup>();

    public void HideRatingTransistionPopup(PopupPanel popup) => Hide<RatingTransistionPopup>(popup);

    public void ShowRatingGameFeedbackBox() => Show<RatingGameFeedbackBox>();

    public void HideRatingGameFeedbackBox(PopupPanel popup) => Hide<RatingGameFeedbackBox>(popup);
}
