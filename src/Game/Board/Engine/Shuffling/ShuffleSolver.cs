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

    private readonly Chance _chance;
    private readonly GridModel _grid;
    private readonly SimpleGraph _graph;
    private readonly List<Node> _free = [];
    private readonly Dictionary<ElementColor, List<ElementModel>> _keyElements = [];
    private readonly int[] _left = new int[(int)ElementColor.Popcorn + 1];
    private int _steps;

    public ShuffleSolver(GridModel grid, Chance chance)
    {
        _grid = grid;
        _chance = chance;
        _graph = new SimpleGraph(grid, new int[(int)ElementColor.Popcorn + 1]);
        foreach (var node in _graph.All)
        {
            if (grid.IsActiveCell(node.Cell) && node.Cell.CanShuffle && node.color != ElementColor.None) _free.Add(node);
        }

        foreach (var node in _free) _left[(int)node.color]++;
        SettleForcedCells();
        foreach (var node in _free)
        {
            if (!_keyElements.TryGetValue(node.color, out var pieces)) _keyElements[node.color] = pieces = [];
            pieces.Add(node.Cell.element!);
        }
    }

    /// <summary>Moves the pieces and gives the cells that took part; none where the board stays as it is.</summary>
    public List<CellModel> Solve()
    {
        if (_keyElements.Count < 2) return [];
        for (var i = 0; i < MaxTries; i++)
        {
            // A narrow board may have no room for all the swaps: later tries make do with fewer.
            if (!Try(Matcher.MAX_SHUFFLE_MATCH_CHECK - (i * Matcher.MAX_SHUFFLE_MATCH_CHECK / MaxTries))) continue;
            foreach (var pieces in _keyElements.Values) _chance.Shuffle(pieces);
            foreach (var node in _free)
            {
                var pieces = _keyElements[node.color];
                Engine.ReplaceCellElement(node.Cell, pieces[^1]);
                pieces.RemoveAt(pieces.Count - 1);
            }

            return _free.ConvertAll(node => node.Cell);
        }

        return [];
    }

    /// <summary>A cell that can hold one colour only, whatever happens to the others, keeps its piece.</summary>
    private void SettleForcedCells()
    {
        var colors = _free.ConvertAll(node => node.color);
        foreach (var node in _free) node.color = ElementColor.None;
        for (var i = _free.Count - 1; i >= 0; i--)
        {
            if (_left.Count(count => count > 0) < 2 || CountChoices(_free[i]) != 1) continue;
            _free[i].color = colors[i];
            _left[(int)colors[i]]--;
            _free.RemoveAt(i);
            colors.RemoveAt(i);
            i = _free.Count;
        }

        for (var i = 0; i < _free.Count; i++) _free[i].color = colors[i];
    }

    private bool Try(int swaps)
    {
        foreach (var node in _free) node.color = ElementColor.None;
        foreach (var (color, pieces) in _keyElements) _left[(int)color] = pieces.Count;

        var planter = new ForceSwapPair(_grid, _graph, _chance, Give);
        var planted = 0;
        for (; planted < swaps; planted++)
        {
            // The colour with the most pieces left is the hardest to place apart later.
            List<ElementColor> colors = [.. _keyElements.Keys.OrderByDescending(color => _left[(int)color])];
            if (!planter.TryMakeThreeMatch(_grid.activeRange, colors)) break;
        }

        _steps = 0;
        return planted > 0 && UnmatchCellsIntoGrid(_free.FindAll(node => node.color == ElementColor.None));
    }

    private bool Give(Node[] pieces, ElementColor color)
    {
        var open = Array.FindAll(pieces, piece => piece.color == ElementColor.None && _free.Contains(piece));
        if (open.Length == 0 || open.Length > _left[(int)color]) return false;
        if (Array.Exists(pieces, piece => piece.color != color && !open.Contains(piece))) return false;

        foreach (var piece in open) piece.color = color;
        if (Array.Exists(pieces, piece => piece.WouldMatch(color)))
        {
            foreach (var piece in open) piece.color = ElementColor.None;
            return false;
        }

        _left[(int)color] -= open.Length;
        return true;
    }

    /// <summary>Fills the cell with the fewest choices first and goes back where one has none left.</summary>
    private bool UnmatchCellsIntoGrid(List<Node> open)
    {
        if (open.Count == 0) return true;
        if (++_steps > MaxStepsATry) return false;

        var at = 0;
        var fewest = int.MaxValue;
        for (var i = 0; i < open.Count && fewest > 0; i++)
        {
            var choices = CountChoices(open[i]);
            if (choices < fewest)
            {
                at = i;
                fewest = choices;
            }
        }

        if (fewest == 0) return false;
        var node = open[at];
        open.RemoveAt(at);
        var colors = _keyElements.Keys.Where(color => CanTake(node, color))
            .OrderByDescending(color => _left[(int)color] * _chance.Value);
        foreach (var color in colors.ToList())
        {
            node.color = color;
            _left[(int)color]--;
            if (UnmatchCellsIntoGrid(open)) return true;
            _left[(int)color]++;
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

    private bool CanTake(Node node, ElementColor color) => _left[(int)color] > 0 && !node.WouldMatch(color);
}
