using UnMatch;

namespace orvel.game;

/// <summary>
/// Deals the plain pieces of a stuck board anew: some swaps are planted first, then the rest is filled so that nothing
/// matches yet. Each try goes deep only so far; after a number of tries the board counts as hopeless.
/// </summary>
internal sealed class ShuffleSolver
{
    private const int MaxTries = 60;
    private const int MaxStepsATry = 3000;
    private const int MaxPlanted = 4;

    private readonly Chance chance;
    private readonly GridModel grid;
    private readonly SimpleGraph graph;
    private readonly List<Node> free = [];
    private readonly Dictionary<ElementColor, List<ElementModel>> pool = [];
    private readonly int[] left = new int[(int)ElementColor.Popcorn + 1];
    private int steps;

    public ShuffleSolver(GridModel grid, Chance chance)
    {
        (this.grid, this.chance) = (grid, chance);
        graph = new SimpleGraph(grid, new int[(int)ElementColor.Popcorn + 1]);
        foreach (var node in graph.All)
        {
            if (grid.IsActiveCell(node.Cell) && node.Cell.CanShuffle && node.color != ElementColor.None) free.Add(node);
        }

        foreach (var node in free) left[(int)node.color]++;
        SettleForcedCells();
        foreach (var node in free)
        {
            if (!pool.TryGetValue(node.color, out var pieces)) pool[node.color] = pieces = [];
            pieces.Add(node.Cell.element!);
        }
    }

    /// <summary>Moves the pieces and gives the cells that took part; none where the board stays as it is.</summary>
    public List<CellModel> Solve()
    {
        if (pool.Count < 2) return [];
        for (var i = 0; i < MaxTries; i++)
        {
            if (!Try()) continue;
            foreach (var pieces in pool.Values) chance.Shuffle(pieces);
            foreach (var node in free)
            {
                var pieces = pool[node.color];
                Engine.ReplaceCellElement(node.Cell, pieces[^1]);
                pieces.RemoveAt(pieces.Count - 1);
            }

            return free.ConvertAll(node => node.Cell);
        }

        return [];
    }

    /// <summary>A cell that can hold one colour only, whatever happens to the others, keeps its piece.</summary>
    private void SettleForcedCells()
    {
        var colors = free.ConvertAll(node => node.color);
        foreach (var node in free) node.color = ElementColor.None;
        for (var i = free.Count - 1; i >= 0; i--)
        {
            if (left.Count(count => count > 0) < 2 || CountChoices(free[i]) != 1) continue;
            free[i].color = colors[i];
            left[(int)colors[i]]--;
            free.RemoveAt(i);
            colors.RemoveAt(i);
            i = free.Count;
        }

        for (var i = 0; i < free.Count; i++) free[i].color = colors[i];
    }

    private bool Try()
    {
        foreach (var node in free) node.color = ElementColor.None;
        foreach (var (color, pieces) in pool) left[(int)color] = pieces.Count;

        var planter = new SwapPlanter(grid, graph, chance, Give);
        var colors = pool.Keys.ToList();
        var planted = 0;
        for (var wanted = chance.Int(1, MaxPlanted + 1); planted < wanted; planted++)
        {
            chance.Shuffle(colors);
            if (!planter.Plant(grid.activeRange, colors)) break;
        }

        steps = 0;
        return planted > 0 && Fill(free.FindAll(node => node.color == ElementColor.None));
    }

    private bool Give(Node[] pieces, ElementColor color)
    {
        var open = Array.FindAll(pieces, piece => piece.color == ElementColor.None && free.Contains(piece));
        if (open.Length == 0 || open.Length > left[(int)color]) return false;
        if (Array.Exists(pieces, piece => piece.color != color && !open.Contains(piece))) return false;

        foreach (var piece in open) piece.color = color;
        if (Array.Exists(pieces, piece => piece.WouldMatch(color)))
        {
            foreach (var piece in open) piece.color = ElementColor.None;
            return false;
        }

        left[(int)color] -= open.Length;
        return true;
    }

    /// <summary>Fills the cell with the fewest choices first and goes back where one has none left.</summary>
    private bool Fill(List<Node> open)
    {
        if (open.Count == 0) return true;
        if (++steps > MaxStepsATry) return false;

        var (at, fewest) = (0, int.MaxValue);
        for (var i = 0; i < open.Count && fewest > 0; i++)
        {
            var choices = CountChoices(open[i]);
            if (choices < fewest) (at, fewest) = (i, choices);
        }

        if (fewest == 0) return false;
        var node = open[at];
        open.RemoveAt(at);
        var colors = pool.Keys.Where(color => CanTake(node, color)).OrderByDescending(color => left[(int)color] * chance.Value);
        foreach (var color in colors.ToList())
        {
            node.color = color;
            left[(int)color]--;
            if (Fill(open)) return true;
            left[(int)color]++;
            node.color = ElementColor.None;
        }

        open.Insert(at, node);
        return false;
    }

    private int CountChoices(Node node)
    {
        var choices = 0;
        for (var color = ElementColor.Red; color <= ElementColor.Popcorn; color++)
        {
            if (CanTake(node, color)) choices++;
        }

        return choices;
    }

    private bool CanTake(Node node, ElementColor color) => left[(int)color] > 0 && !node.WouldMatch(color);
}
