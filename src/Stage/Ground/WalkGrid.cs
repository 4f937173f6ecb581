using System.Numerics;

namespace Stage;

/// <summary>Finds ways round rectangles on a floor. All places are metres of the floor plan.</summary>
public sealed class WalkGrid
{
    public const float Cell = 0.25f;

    /// <summary>So many cells are searched all round for a free one.</summary>
    private const int Reach = 8;

    /// <summary>The detour, in cells, that is worth sparing somebody one step through his place.</summary>
    private const float Rudeness = 6;

    /// <summary>Above 1 the search hurries towards its goal, and may find a way that is a little longer than the best.</summary>
    private const float Haste = 1.2f;

    private static readonly (int X, int Z)[] Around = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    private readonly Rect _bounds;
    private readonly int _width;
    private readonly int _depth;

    /// <summary>0 for what is blocked; cells that can be reached from each other have the same number.</summary>
    private readonly int[] _region;
    private readonly bool[] _taken;
    private readonly bool[] _closed;
    private readonly float[] _cost;
    private readonly int[] _cameFrom;
    private readonly PriorityQueue<int, float> _open = new();

    public WalkGrid(Rect bounds)
    {
        _bounds = bounds;
        _width = (int)MathF.Ceiling(bounds.Width / Cell);
        _depth = (int)MathF.Ceiling(bounds.Height / Cell);
        var cells = _width * _depth;
        _region = new int[cells];
        _taken = new bool[cells];
        _closed = new bool[cells];
        _cost = new float[cells];
        _cameFrom = new int[cells];
        Array.Fill(_region, 1);
    }

    /// <summary>Changes whenever an obstacle does, so that walkers can look for their way again.</summary>
    public int Version { get; private set; }

    public Stairs[] Stairs { get; set; } = [];

    /// <summary>Replaces what is in the way. Walkers keep a cell's distance from each.</summary>
    public void SetObstacles(IEnumerable<Rect> obstacles)
    {
        const int Unnumbered = -1;
        Version++;
        Array.Fill(_region, Unnumbered);
        foreach (var thing in obstacles)
        {
            var low = CellOf(new(thing.X - (Cell / 2), thing.Y - (Cell / 2)));
            var high = CellOf(new Vector2(thing.X, thing.Y) + thing.Size + new Vector2(Cell / 2));
            for (var z = low / _width; z <= high / _width; z++)
            {
                Array.Fill(_region, 0, (z * _width) + (low % _width), (high % _width) - (low % _width) + 1);
            }
        }

        var waiting = new Stack<int>();
        for (var first = 0; first < _region.Length; first++)
        {
            if (_region[first] != Unnumbered) continue;
            _region[first] = first + 1;
            for (waiting.Push(first); waiting.TryPop(out var at);)
            {
                foreach (var (dx, dz) in Around.AsSpan(0, 4))
                {
                    var next = at + dx + (dz * _width);
                    if (RegionAt((at % _width) + dx, (at / _width) + dz) != Unnumbered) continue;
                    _region[next] = first + 1;
                    waiting.Push(next);
                }
            }
        }
    }

    public bool IsFree(Vector2 place) => _region[CellOf(place)] != 0;

    /// <summary>Degrees by which the way of somebody with this facing rises; stairs are as high as they are long.</summary>
    public float SlopeAt(Vector2 place, float facing)
    {
        foreach (var stairs in Stairs)
        {
            if (stairs.Place.Contains(place))
            {
                return float.RadiansToDegrees(MathF.Atan(MathF.Cos(float.DegreesToRadians(facing - stairs.Upwards))));
            }
        }

        return 0;
    }

    public bool IsInSight(Vector2 from, Vector2 to)
    {
        var steps = (int)(Vector2.Distance(from, to) / (Cell / 4)) + 1;
        for (var i = 1; i <= steps; i++)
        {
            var cell = CellOf(Vector2.Lerp(from, to, i / (float)steps));
            if (_region[cell] == 0 || _taken[cell]) return false;
        }

        return true;
    }

    /// <summary>
    /// Fills a list with the corners of a way, without its start. It begins and ends with a straight step to the nearest free
    /// cell, so that it can lead to a seat. Where there is no way the list leads straight there, and the answer is false.
    /// </summary>
    /// <param name="from">Where it starts.</param>
    /// <param name="to">Where it ends.</param>
    /// <param name="corners">Emptied first.</param>
    /// <param name="people">Discs that it goes round, unless that is much longer or can't be done.</param>
    public bool FindWay(Vector2 from, Vector2 to, List<Vector2> corners, List<(Vector2 Place, float Radius)>? people = null)
    {
        corners.Clear();

        // The nearest free cell may lie in a pocket behind the furniture. Then the other end says where to look.
        var start = NearestFree(from, -1);
        var goal = NearestFree(to, -1);
        if (start >= 0 && goal >= 0 && _region[start] != _region[goal])
        {
            var otherStart = NearestFree(from, _region[goal]);
            var otherGoal = NearestFree(to, _region[start]);
            if (Gap(from, otherStart) + Gap(to, goal) < Gap(from, start) + Gap(to, otherGoal)) start = otherStart;
            else goal = otherGoal;
        }

        var isFound = start >= 0 && goal >= 0;
        if (isFound)
        {
            Mark(people, true);
            Search(goal, start);
            var seenFrom = CellOf(from) == start ? from : MiddleOf(start);
            if (seenFrom != from) corners.Add(seenFrom);
            for (var at = start; at != goal; at = _cameFrom[at])
            {
                if (at != start && !IsInSight(seenFrom, MiddleOf(_cameFrom[at]))) corners.Add(seenFrom = MiddleOf(at));
            }

            if (!IsInSight(seenFrom, to) && CellOf(seenFrom) != goal && (CellOf(to) != goal || !_taken[goal]))
            {
                corners.Add(MiddleOf(goal));
            }
            Mark(people, false);
        }

        corners.Add(to);
        return isFound;
    }

    private int CellOf(Vector2 place) =>
        (Math.Clamp((int)MathF.Floor((place.Y - _bounds.Y) / Cell), 0, _depth - 1) * _width)
        + Math.Clamp((int)MathF.Floor((place.X - _bounds.X) / Cell), 0, _width - 1);

    private Vector2 MiddleOf(int cell) =>
        new(_bounds.X + (((cell % _width) + 0.5f) * Cell), _bounds.Y + (((cell / _width) + 0.5f) * Cell));

    private float Gap(Vector2 place, int cell) => cell < 0 ? float.PositiveInfinity : Vector2.Distance(place, MiddleOf(cell));

    private int RegionAt(int x, int z) => x >= 0 && z >= 0 && x < _width && z < _depth ? _region[(z * _width) + x] : 0;

    private void Mark(List<(Vector2 Place, float Radius)>? people, bool isTaken)
    {
        for (var i = 0; i < people?.Count; i++)
        {
            var (place, radius) = people[i];
            var low = CellOf(place - new Vector2(radius));
            var high = CellOf(place + new Vector2(radius));
            for (var z = low / _width; z <= high / _width; z++)
            {
                for (var cell = (z * _width) + (low % _width); cell <= (z * _width) + (high % _width); cell++)
                {
                    if (Vector2.Distance(MiddleOf(cell), place) < radius + (Cell / 4)) _taken[cell] = isTaken;
                }
            }
        }
    }

    /// <summary>Within a region, or with -1 within any. Returns -1 where none is near.</summary>
    private int NearestFree(Vector2 place, int region)
    {
        var (middleZ, middleX) = Math.DivRem(CellOf(place), _width);
        var nearest = -1;
        var least = float.MaxValue;
        for (var z = middleZ - Reach; z <= middleZ + Reach; z++)
        {
            for (var x = middleX - Reach; x <= middleX + Reach; x++)
            {
                if (RegionAt(x, z) is var found && (found == 0 || (region >= 0 && found != region))) continue;
                var distance = Vector2.DistanceSquared(MiddleOf((z * _width) + x), place);
                if (distance < least)
                {
                    nearest = (z * _width) + x;
                    least = distance;
                }
            }
        }

        return nearest;
    }

    /// <summary>Leaves for every cell on the way the neighbour that leads back to the first. Both lie in one region.</summary>
    private void Search(int first, int last)
    {
        const float Slant = 1.41421356f;
        Array.Fill(_cost, float.MaxValue);
        Array.Clear(_closed);
        _open.Clear();
        _cost[first] = 0;
        _open.Enqueue(first, 0);
        var (lastZ, lastX) = Math.DivRem(last, _width);
        while (_open.TryDequeue(out var at, out _) && at != last)
        {
            if (_closed[at]) continue;
            _closed[at] = true;
            var (z, x) = Math.DivRem(at, _width);
            foreach (var (dx, dz) in Around)
            {
                var next = at + dx + (dz * _width);
                var isSlanted = dx != 0 && dz != 0;
                if (RegionAt(x + dx, z + dz) == 0
                    || _closed[next]
                    || (isSlanted && (_region[at + dx] == 0 || _region[next - dx] == 0)))
                {
                    continue;
                }
                var cost = _cost[at] + (isSlanted ? Slant : 1) + (_taken[next] ? Rudeness : 0);
                if (cost >= _cost[next]) continue;
                _cost[next] = cost;
                _cameFrom[next] = at;
                int across = Math.Abs(x + dx - lastX), along = Math.Abs(z + dz - lastZ);
                _open.Enqueue(next, cost + (Haste * (Math.Max(across, along) + ((Slant - 1) * Math.Min(across, along)))));
            }
        }
    }
}
