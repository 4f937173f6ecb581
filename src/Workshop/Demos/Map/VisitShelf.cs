/*
 * Two demos on a finished home, one with the social tab and one with a visit, both set up with
 * made-up data before they open.
 */
namespace orvel.game;

/// <summary>The neighbours' tab with made-up friends, and a neighbour's home.</summary>
public sealed class VisitShelf : DemoShelf
{
    private const string Neighbours = "map/neighbours";

    public override IEnumerable<string> Names => [Neighbours, "map/visit"];

    /// <summary>
    /// Any name but Neighbours leads to the visit.
    /// </summary>
    public override Demo Create(string name) => new HomeDemo(true, name == Neighbours ? ShowNeighbours : Visit);

    private static void ShowNeighbours()
    {
        var user = GameManager.Instance.User!;
        user.currentVisitCount = 12;
        user.lastVisitCount = 9;
        MapUISocial.SetFakeFriendsCount(8);
        // The tab opens last, when the counts of 12 and 9 visits and the eight friends are in
        // place.
        BrumeEnvController.Current!.Status = BrumeEnvStatus.Social;
    }

    /// <summary>Without the wait for a server.</summary>
    private static void Visit()
    {
        BrumeEnvController.Current!.SetFakeSkinKey("EntranceArmchair_4");
        BrumeEnvController.Current.StartVisit("");
        // Reports the visit as finished by hand, with null for the answer, so it has to follow
        // StartVisit.
        GameServerHelper.Instance.CurrUserVisitFinished(null);
    }
}
