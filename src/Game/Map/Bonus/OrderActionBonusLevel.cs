namespace orvel.game;

/// <summary>Lets the bonus levels have their say at every arrival on a map.</summary>
public sealed class OrderActionBonusLevel() : OnceAtRest(IOrderActionType.BonusLevel)
{
    protected override bool Show()
    {
        BonusDataManager.Instance.CheckBonusState();
        return true;
    }
}
