/*
 * Leads the found ducklings along the path that their mother took. OnUpdate records her positions
 * in a trail of fixed length, newest first, and sends each duckling to a point further back in it.
 * If she jumps, LayTrail starts a new trail.
 */
namespace orvel.game;

/// <summary>The ducklings that were found today walk behind their mother.</summary>
public sealed class DucklingParade : Component
{
    /// <summary>World units between two of them, and from their mother to the first.</summary>
    private const float Gap = 0.5f, FirstGap = 0.85f;

    /// <summary>
    /// The least distance between two points of the trail, in world units.
    /// </summary>
    private const float Step = 0.1f;

    private readonly List<Vector3> _trail = [];

    public required DuckMomAnimal mother { get; init; }

    /// <summary>The first comes right behind her.</summary>
    public required SkeletonRenderer[] ducklings { get; init; }

    /// <summary>
    /// None walk while the mother is hidden or there is no manager.
    /// </summary>
    private int Found => mother.duckObj.IsActive ? FindDucksActivityMapDucksManager.instance?.FoundCount ?? 0 : 0;

    protected override void OnUpdate(float delta)
    {
        var head = mother.duckObj.Position;
        if (_trail.Count == 0 || Vector3.Distance(_trail[0], head) > Gap * 2) LayTrail(head);
        // While she stands still no point is added, so the ducklings keep their places.
        var moves = Vector3.Distance(_trail[0], head) >= Step;
        if (moves)
        {
            _trail.Insert(0, head);
            _trail.RemoveAt(_trail.Count - 1);
        }

        var found = Found;
        foreach (var (i, duckling) in ducklings.Index())
        {
            duckling.Object.SetActive(i < found);
            // Ducklings 0, 1 and 2 aim at points 8, 13 and 18, as 0.85, 1.35 and 1.85 are divided
            // by 0.1 and cut off.
            if (i < found) Follow(duckling, _trail[(int)((FirstGap + (Gap * i)) / Step)], delta);
        }
    }

    /// <summary>Where she suddenly is, they already stand in a row.</summary>
    private void LayTrail(Vector3 head)
    {
        _trail.Clear();
        // Counts one Gap more than the last duckling needs, so its index stays inside the list.
        var length = (int)((FirstGap + (Gap * ducklings.Length)) / Step) + 1;
        for (var i = 0; i < length; i++) _trail.Add(head - new Vector3(i * Step, 0, 0));
        // They start on her own spot, and Follow draws them out to their points.
        foreach (var duckling in ducklings) duckling.Object.Position = head;
    }

    private static void Follow(SkeletonRenderer duckling, Vector3 place, float delta)
    {
        var way = place - duckling.Object.Position;
        var isWalking = way.Length() > Step / 4;
        // Nearly vertical moves keep the old facing, so it doesn't flicker.
        if (isWalking && MathF.Abs(way.X) > Step / 10) duckling.FlipX = way.X < 0;
        // Covers a share of the way, 16% at a delta of 0.02; the cap at 1 prevents overshooting
        // after a long frame.
        duckling.Object.Position += way * Math.Min(1, 8 * delta);
        var animation = isWalking ? "run" : "still";
        if (duckling.CurrentAnimation != animation) duckling.Play(animation, true);
    }
}
