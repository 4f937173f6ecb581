namespace orvel.game;

/// <summary>Finds a short way over a map, by rows and columns, in which 0 blocks.</summary>
public static class PathFind
{
    private static readonly (int Row, int Col)[] Sides = [(0, 1), (0, -1), (-1, 0), (1, 0)];

    /// <summary>The cells from the start, which may be blocked, to the end. Of equal ways the first found holds.</summary>
    public static List<GridPosition>? AStarSearch(int[,] map, GridPosition start, GridPosition end)
    {
        if (!IsOpen(end)) return null;
        Dictionary<GridPosition, (GridPosition Father, int Steps)> reached = new() { [start] = (start, 0) };
        List<GridPosition> open = [start];
        while (open.Count > 0)
        {
            var at = open.MinBy(place => reached[place].Steps + place.DistanceTo(end.row, end.col));
            if (at == end) return WayBack();
            open.Remove(at);
            foreach (var (dRow, dCol) in Sides)
            {
                var next = at.Add(dRow, dCol);
                if (IsOpen(next) && reached.TryAdd(next, (at, reached[at].Steps + 1))) open.Add(next);
            }
        }

        return null;

        bool IsOpen(GridPosition place) =>
            (uint)place.row < map.GetLength(0) && (uint)place.col < map.GetLength(1) && map[place.row, place.col] != 0;

        List<GridPosition> WayBack()
        {
            List<GridPosition> way = [end];
            while (way[0] != start) way.Insert(0, reached[way[0]].Father);
            return way;
        }
    }
}
