/*
 * Takes one skeleton through "out", an idle and "in", over and over, moving it to one of
 * movePoints before each round; the end of "in" starts the next.
 */
namespace orvel.game;

/// <summary>A crab that digs itself out of the sand, looks about, digs in, and turns up somewhere else.</summary>
public sealed class MapCrab : MapSortingOrderItem
{
    private static readonly string[] Idles = ["stillA", "stillB", "stillC", "stillC"];

    /// <summary>
    /// -1 until the first round has picked a point.
    /// </summary>
    private int _lastStillIndex = -1;

    public required SkeletonRenderer crabAnim { get; init; }

    public required IReadOnlyList<Vector3> movePoints { get; init; }

    public override Vector3 CheckPositon() => crabAnim.Object.Position;

    protected override void OnFirstFrame()
    {
        crabAnim.Completed += OnAnimComplete;
        PlayAnim();
    }

    private void PlayAnim()
    {
        crabAnim.Object.Position = movePoints[_lastStillIndex = World.Chance.IndexOtherThan(movePoints.Count, _lastStillIndex)];
        UpdateOrder();
        crabAnim.Play("out");
        crabAnim.Queue(Idles[KKRandom.GetRandomInt(0, 3)]);
        crabAnim.Queue("in");
    }

    private void OnAnimComplete(SkeletonPlay play)
    {
        // The other two animations report their end here too; starting over on those would move
        // the crab before it has dug in.
        if (play.Animation == "in") PlayAnim();
    }
}
