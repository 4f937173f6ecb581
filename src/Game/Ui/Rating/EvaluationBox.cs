namespace orvel.game;

/// <summary>The cat asks whether the player likes the game. A yes is only counted: there is no store page to go to.</summary>
[Box("Popup/MapUIRatingGame", PopupPanelType.Evaluation, Art = [Closeup.Portraits + "/c4", Closeup.Faces])]
public sealed class EvaluationBox : PopupPanel
{
    public void Like()
    {
        if (IsHiding()) return;
        OnClose();
        GameManager.Instance.User!.RateStatus.Times++;
    }

    public void DisLike()
    {
        if (IsHiding()) return;
        OnClose();
        PopupPanelManager.Current?.ShowRatingTransistionPopup();
    }

    public void OnClose() => PopupPanelManager.Current?.HideEvaluationBox(this);

    protected override void OnEscape() => OnClose();
}
