/*
 * Keeps a figure busy: in a frame where the BehaviourManager beside it has run out of steps, it
 * draws a CutscenePoint within reach and lets that queue a walk and perhaps a scene.
 */
namespace orvel.game;

/// <summary>Whenever its figure has nothing to do, it sends it to a point nearby. Without one it waits.</summary>
public sealed class CharacterAI : Component
{
    private readonly List<CutscenePoint> _nearby = [];
    private BehaviourManager _behaviours = null!;

    /// <summary>World units.</summary>
    public float ScanRadius { get; set; } = 10;

    public IReadOnlyList<CutscenePoint> GetNearbyPoints()
    {
        // The same list is refilled on each call, so an earlier result changes with it.
        _nearby.Clear();
        foreach (var point in CutscenePoint.All)
        {
            // Compares squares: with a radius of 10, a point exactly 10 away is out.
            if (Vector3.DistanceSquared(point.Object.Position, Object.Position) < ScanRadius * ScanRadius) _nearby.Add(point);
        }

        return _nearby;
    }

    public void Think()
    {
        if (GetNearbyPoints() is not [_, ..] points) return;
        var point = points[World.Chance.Int(0, points.Count)];
        point.Invite(Object, World.Chance.Int(0, point.Cutscenes.Count));
    }

    protected override void OnFirstFrame() => _behaviours = GetComponent<BehaviourManager>()!;

    protected override void OnUpdate(float delta)
    {
        if (_behaviours.IsEmpty()) Think();
    }
}
