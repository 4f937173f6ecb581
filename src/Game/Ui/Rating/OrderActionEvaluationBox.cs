namespace orvel.game;

/// <summary>Asks for a rating when that is due, at most once for each arrival at home.</summary>
public sealed class OrderActionEvaluationBox : IOrderAction
{
    private readonly EvaluationBoxAutoShowChecker _evalueBoxChecker = EvaluationBoxAutoShowChecker.Current;

    public IOrderActionType CurrOrderActionType() => IOrderActionType.EvaluationBox;

    public bool Execute()
    {
        if (GameManager.Instance.isMapScene && BrumeEnvController.Current?.Status != BrumeEnvStatus.Normal) return false;
        if (!_evalueBoxChecker.ShouldPopupBox()) return false;
        OrderActionManager.UnRegisterAction(this);
        return true;
    }
}
