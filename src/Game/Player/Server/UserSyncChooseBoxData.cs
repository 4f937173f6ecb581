namespace orvel.game;

/// <summary>The server's copy of the player, and who wants to know whether it was chosen.</summary>
public sealed record UserSyncChooseBoxData(CustomJSONObject serverJS, Action<bool>? action)
{
    public void TiggerAction(bool chooseServer) => action?.Invoke(chooseServer);
}
