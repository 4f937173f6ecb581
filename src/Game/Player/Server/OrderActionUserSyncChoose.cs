namespace orvel.game;

/// <summary>Asks which game to keep, where the server has another one.</summary>
public sealed class OrderActionUserSyncChoose : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => IOrderActionType.UserData;

    public bool Execute() => UserSyncChooseBox.CanShowUserSyncChooseBox(ChooseFinishAction);

    /// <summary>The home is entered anew, so that it shows the other game.</summary>
    private static void ChooseFinishAction(bool chooseServer)
    {
        if (chooseServer && GameManager.Instance is { isMapScene: true, User.CurrentMap: not MapType.BeachParty } game)
        {
            game.GotoMapScene();
        }
    }
}
