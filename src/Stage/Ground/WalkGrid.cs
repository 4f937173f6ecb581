using System.Numerics;

namespace Stage;

/// <summary>Finds ways round rectangles on a floor. All places are metres of the floor plan.</summary>
public sealed class WalkGrid
{
    public const float Cell = 0.25f;

    private static readonly (int X, int Z)[] Around = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    private readonly Rect _bounds;
    private readonly int _width;
    private readonly int _depth;
    private readonly bool[] _blocked;
    private readonly float[] _cost;
    private readonly int[] _cameFrom;
    private readonly PriorityQueue<int, float> _open = new();

    public WalkGrid(Rect bounds)
    {
        _bounds = bounds;
        (_width, _depth) = ((int)MathF.Ceiling(bounds.Width / Cell), (int)MathF.Ceiling(bounds.Height / Cell));
        (_blocked, _cost, _cameFrom) = (new bool[_width * _depth], new float[_width * _depth], new int[_width * _depth]);
    }

    /// <summary>Changes whenever an obstacle does, so that walkers can look for their way again.</summary>
    public int Version { get; private set; }

    /// <summary>Replaces what is in the way. Walkers keep a cell's distance from each.</summary>
    public void SetObstacles(IEnumerable<Rect> obstacles)
    {
        Version++;
        Array.Clear(_blocked);
        foreach (var thing in obstacles)
        {
            var (low, high) = (CellOf(new(thing.X - (Cell / 2), thing.Y - (Cell / 2))), CellOf(new Vector2(thing.X, thing.Y) + thing.Size + new Vector2(Cell / 2)));
            for (var z = low / _width; z <= high / _width; z++) Array.Fill(_blocked, true, (z * _width) + (low % _width), (high % _width) - (low % _width) + 1);
        }
    }

    public bool IsFree(Vector2 place) => !_blocked[CellOf(place)];

    /// <summary>
    /// Fills a list with the corners of a way, without its start. It begins and ends with a straight step to the nearest free cell, so
    /// that it can lead to a seat. Where there is no way the list leads straight there, and the answer is false.
    /// </summary>
    public bool FindWay(Vector2 from, Vector2 to, List<Vector2> corners)
    {
        corners.Clear();
        var (start, goal) = (NearestFree(from), NearestFree(to));
        var isFound = start >= 0 && goal >= 0 && Search(goal, start);
        if (isFound)
        {
            var seenFrom = IsFree(from) ? from : MiddleOf(start);
            if (!IsFree(from)) corners.Add(seenFrom);
            for (var at = start; at != goal; at = _cameFrom[at])
            {
                if (!IsInSight(seenFrom, MiddleOf(_cameFrom[at]))) corners.Add(seenFrom = MiddleOf(at));
            }

            if (!IsInSight(seenFrom, to)) corners.Add(MiddleOf(goal));
        }

        corners.Add(to);
        return isFound;
    }

    private int CellOf(Vector2 place) =>
        (Math.Clamp((int)MathF.Floor((place.Y - _bounds.Y) / Cell), 0, _depth - 1) * _width)
        + Math.Clamp((int)MathF.Floor((place.X - _bounds.X) / Cell), 0, _width - 1);

    private Vector2 MiddleOf(int cell) => new(_bounds.X + (((cell % _width) + 0.5f) * Cell), _bounds.Y + (((cell / _width) + 0.5f) * Cell));

    private bool IsOpen(int x, int z) => x >= 0 && z >= 0 && x < _width && z < _depth && !_blocked[(z * _width) + x];

    private int NearestFree(Vector2 place)
    {
        if (IsFree(place)) return CellOf(place);
        var (nearest, least) = (-1, float.MaxValue);
        for (var cell = 0; cell < _blocked.Length; cell++)
        {
            if (!_blocked[cell] && Vector2.DistanceSquared(MiddleOf(cell), place) is var distance && distance < least) (nearest, least) = (cell, distance);
        }

        return nearest;
    }

    private bool IsInSight(Vector2 from, Vector2 to)
    {
        var steps = (int)(Vector2.Distance(from, to) / (Cell / 4)) + 1;
        for (var i = 1; i <= steps; i++)
        {
            if (!IsFree(Vector2.Lerp(from, to, i / (float)steps))) return false;
        }

        return true;
    }

    /// <summary>Leaves for every cell on the way the neighbour that leads back to the first.</summary>
    private bool Search(int first, int last)
    {
        Array.Fill(_cost, float.MaxValue);
        _open.Clear();
        _cost[first] = 0;
        _open.Enqueue(first, 0);
        while (_open.TryDequeue(out var at, out _))
        {
            if (at == last) return true;
            var (z, x) = Math.DivRem(at, _width);
            foreach (var (dx, dz) in Around)
            {
                if (!IsOpen(x + dx, z + dz) || !IsOpen(x + dx, z) || !IsOpen(x, z + dz)) continue;
                var next = at + dx + (dz * _width);
                var cost = _cost[at] + Vector2.Distance(MiddleOf(at), MiddleOf(next));
                if (cost >= _cost[next]) continue;
                (_cost[next], _cameFrom[next]) = (cost, at);
                _open.Enqueue(next, cost + Vector2.Distance(MiddleOf(next), MiddleOf(last)));
            }
        }

        return false;
    }
}
