namespace orvel.game;

/// <summary>Lets at most one thing a frame come before the player, in a fixed order. It holds one action of each type.</summary>
public static class OrderActionManager
{
    private static Dictionary<IOrderActionType, IOrderAction> Actions => World.Current.Single<Table>().Actions;

    public static void RegisterAction(IOrderAction? action)
    {
        if (action != null) Actions[action.CurrOrderActionType()] = action;
    }

    /// <summary>One that was replaced leaves the newer one where it is.</summary>
    public static void UnRegisterAction(IOrderAction action)
    {
        if (HasRegister(action)) Actions.Remove(action.CurrOrderActionType());
    }

    public static bool HasRegister(IOrderAction? action) =>
        action != null && GetRegisterAction(action.CurrOrderActionType()) == action;

    public static IOrderAction? GetRegisterAction(IOrderActionType type) => Actions.GetValueOrDefault(type);

    public static void ClearActions() => Actions.Clear();

    public static void ExecuteActions()
    {
        for (var type = IOrderActionType.Start; type < IOrderActionType.End; type++)
        {
            if (GetRegisterAction(type)?.Execute() == true) return;
        }
    }

    private sealed class Table
    {
        public Dictionary<IOrderActionType, IOrderAction> Actions { get; } = [];
    }
}
