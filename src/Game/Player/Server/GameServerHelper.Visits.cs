/*
 * Runs one visit to another home at a time and fetches what the server counts of visits received.
 * _waitServerVisitDataTimeLeft is both the countdown and the sign that a visit is open. The answer
 * and the end of the countdown both lead to CurrUserVisitFinished; the first one closes the visit,
 * after which the guard there turns the other away.
 */
using static orvel.game.GameServerRequestCmd;

namespace orvel.game;

/// <content>Visits to other homes, and the count of those received.</content>
public sealed partial class GameServerHelper
{
    /// <summary>Comes with the other player's document, or with null where none came in time.</summary>
    public const string VisitFinishedEvent = "GameServerHelperVisitFinishedEvent";

    private float _waitServerVisitDataTimeLeft;

    public bool IsCurrUserVisiting => _waitServerVisitDataTimeLeft > 0;

    public void CurrUserVisit(string vid)
    {
        if (IsCurrUserVisiting) return;
        _waitServerVisitDataTimeLeft = GameConfig.VISIT_WAIT_SERVER_TIME_LENGTH;
        Send(visit, Body(("vid", vid)), (_, _, res) => CurrUserVisitFinished(res));
    }

    public void CurrUserVisitFinished(CustomJSONObject? json)
    {
        if (!IsCurrUserVisiting) return;
        ScientificRevenueManager.SendKVPMsg(ScientificRevenueManager.KV_VISITCOUNT, ++User.visitOtherCount);
        try
        {
            EventManager.ExecuteEvent(VisitFinishedEvent, json);
        }
        finally
        {
            // Runs even if a listener throws. Until then the visit counts as open, so a
            // CurrUserVisit called by a listener does nothing.
            _waitServerVisitDataTimeLeft = 0;
        }
    }

    /// <param name="vid">The player who is being visited.</param>
    public void TapWishingTree(string vid) => Queue(tapTree, Body(("vid", vid)));

    public void GetVisitCount() => Ask(getVisits, Body(), res =>
    {
        User.currentVisitCount = res.GetInt("visits", User.currentVisitCount);
        PlatformSocial.Instance.TryVisitorAchievement(User.currentVisitCount);
    });

    public void GetVisitInfo()
    {
        var tree = WishingTreeModel.GetCurrentTreeType();
        if (tree == WishingTreeModel.WishTreeType.InVaild || !WishingTreeModel.IsUnlock(tree)) return;
        Ask(getVisitsInfo, Body(("type", (int)tree)), res => User.GetDataModel<WishingTreeModel>()?.GetVisitsInfoResult(res));
    }

    private void CountVisitDown()
    {
        // Also runs while no visit is open, when CurrUserVisitFinished returns at once. With 0.02
        // left and a frame of 0.03, the visit ends now.
        if (_waitServerVisitDataTimeLeft <= World.Clock.UnscaledDelta) CurrUserVisitFinished(null);
        else _waitServerVisitDataTimeLeft -= World.Clock.UnscaledDelta;
    }
}
