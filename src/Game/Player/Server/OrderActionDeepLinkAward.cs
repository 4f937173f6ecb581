/*
 * Takes what a link has brought from DeepLink and ends in one of three ways: false if nothing
 * waits, an error box, or awards that are granted, saved and only then shown.
 */
namespace orvel.game;

/// <summary>Hands over what a link has brought, or says why it has brought nothing.</summary>
public sealed class OrderActionDeepLinkAward : IOrderAction
{
    public IOrderActionType CurrOrderActionType() => IOrderActionType.DeepLinkAward;

    public bool Execute()
    {
        if (!DeepLink.Instance.TryGetAwards(out var status, out var awards)) return false;
        if (status != 0 || awards.Count == 0)
        {
            // Status 6 or 7 picks message 2; anything else, such as 0 with an empty list, picks
            // message 1.
            PopupPanelManager.Current?.ShowDeepLinkAwardErrorBox(status is 6 or 7 ? "2" : "1");
            return true;
        }

        GameManager.Instance.User!.GetAward(awards);
        GameManager.Instance.SaveData();
        PopupPanelManager.Current?.ShowOpenGiftView(new(awards, GiftViewTemplates.DeepLinkAward, "TextLabelCongratulation"));
        return true;
    }
}
