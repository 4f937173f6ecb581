/*
 * Maps names to actions that open a server box on the manager they are given, with fixed arguments
 * in place of a server's answer.
 */
namespace orvel.game;

/// <summary>The boxes about the server, with made-up answers.</summary>
public sealed class ServerShelf : BoxShelf
{
    protected override Dictionary<string, Action<PopupPanelManager>> Boxes => new()
    {
        ["server/none"] = static boxes => boxes.ShowNetworkDisconnectivityBox(),
        ["server/linkUnknown"] = static boxes => boxes.ShowDeepLinkAwardErrorBox("1"),
        ["server/linkUsed"] = static boxes => boxes.ShowDeepLinkAwardErrorBox("2"),
        ["server/twoGames"] = static boxes =>
        {
            // A user must be set by now. Its JSON, with level 42, 7 stars and 12500 cash written
            // into it, becomes the other game to choose.
            var copy = GameManager.Instance.User!.SerializeToJson(UserDataSerializeType.ServerFull);
            copy.Get("levelStatus")!.Set("level", 42);
            copy.Get("starInfo")!.Set("base", 7);
            copy.Set("cash", 12500);
            boxes.ShowUserSyncChooseBox(new(copy, null));
        },
    };
}
