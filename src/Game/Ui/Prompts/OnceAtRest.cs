namespace orvel.game;

/// <summary>An action that waits until the map is in its normal mode, and is then asked once.</summary>
public abstract class OnceAtRest(IOrderActionType type) : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => type;

    public bool Execute()
    {
        if (GameManager.Instance.isMapScene && BrumeEnvController.Current?.Status != BrumeEnvStatus.Normal) return false;
        OrderActionManager.UnRegisterAction(this);
        return Show();
    }

    protected abstract bool Show();
}
