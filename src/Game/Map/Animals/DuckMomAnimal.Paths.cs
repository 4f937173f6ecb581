namespace orvel.game;

/// <content>Which waypoint she heads for.</content>
public sealed partial class DuckMomAnimal
{
    /// <summary>World units within which she may change over to another path.</summary>
    private const float FoundRadius = 2;

    private IReadOnlyList<Vector3[]> _paths = [];
    private (int Path, int Point) _target;

    /// <summary>After its last point each leads to its first.</summary>
    public IReadOnlyList<Vector3[]> duckHousePaths { get; init; } = [];

    public IReadOnlyList<Vector3[]> duckIslandPaths { get; init; } = [];

    private Vector3 Target => _paths[_target.Path][_target.Point];

    /// <summary>For whoever lays her paths: logs each waypoint from which she has hardly anywhere to flee.</summary>
    public void CheckDuckPointVaild()
    {
        CheckDuckPoints(duckHousePaths, "house");
        CheckDuckPoints(duckIslandPaths, "isalnd");
    }

    private static void CheckDuckPoints(IReadOnlyList<Vector3[]> paths, string tag)
    {
        var points = paths.SelectMany((path, i) => path.Select((place, j) => (Name: $"{i}_{j}", Place: place))).ToList();
        foreach (var (index, (name, place)) in points.Index())
        {
            var near = points.Count(other => Vector3.Distance(other.Place, place) <= FoundRadius) - 1;
            if (near <= 1) GameDebug.LogError($"tag:{tag},index{index}， 点{name}周围仅有{near}个有效点");
        }
    }

    /// <summary>A way is safe where it leads more than 45 degrees away from the danger.</summary>
    private static bool IsVaildDir(Vector3 obstacleDir, Vector3 moveDir) =>
        Vector3.Dot(obstacleDir, moveDir) < obstacleDir.Length() * moveDir.Length() * MathF.Sqrt(0.5f);

    private List<(int Path, int Point)> NearbyOnOtherPaths() =>
    [
        .. _paths.SelectMany((path, i) => path.Select((_, j) => (Path: i, Point: j)))
            .Where(at => at.Path != _target.Path && Vector3.Distance(_paths[at.Path][at.Point], duckObj.Position) <= FoundRadius),
    ];

    private void ChooseNextWaypoint()
    {
        _target.Point = (_target.Point + 1) % _paths[_target.Path].Length;
        if (World.Chance.Value <= ChangePathRate && NearbyOnOtherPaths() is [_, ..] near)
        {
            _target = near[World.Chance.Int(0, near.Count)];
        }
    }

    /// <summary>
    /// The farthest safe one of her target, the waypoint before it, and those nearby. Without one she keeps her target.
    /// </summary>
    private void ChooseRefuge(Vector3 danger)
    {
        var best = 0f;
        var count = _paths[_target.Path].Length;
        foreach (var at in ((int Path, int Point)[])[
            _target, (_target.Path, (_target.Point + count - 1) % count), .. NearbyOnOtherPaths()])
        {
            var way = _paths[at.Path][at.Point] - duckObj.Position;
            if (IsVaildDir(danger, way) && way.Length() > best)
            {
                _target = at;
                best = way.Length();
            }
        }
    }
}
