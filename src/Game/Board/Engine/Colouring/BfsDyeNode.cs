/*
 * Gives a colour to each matchable piece that has none, avoiding matches where it can. DoBfsDye
 * repeatedly takes the open piece with the fewest choices, colours it through Choose and refreshes
 * the choices of pieces near it. The rules on weights and matches come from Node, whose neighbours
 * must be linked beforehand.
 */
namespace UnMatch;

/// <summary>Colours a board piece by piece, always the one with the fewest colours left to choose from.</summary>
internal sealed class BfsDyeNode(Engine engine, SimpleGraph graph)
{
    private const int FewLeft = 3;

    /// <summary>
    /// Pieces per colour, indexed by colour number. Nothing resets the counts, so an instance
    /// serves a single DoBfsDye run.
    /// </summary>
    private readonly int[] _used = new int[(int)ElementColor.Popcorn + 1];

    public void DoBfsDye()
    {
        // Choices is a stored copy of Node.Priority and must be refreshed when a colour nearby
        // changes, or the order goes by old counts.
        var open = new List<(Node Node, int Choices)>();
        foreach (var node in graph.All.Where(node => node.matchAble))
        {
            if (node.color != ElementColor.None) _used[(int)node.color]++;
            else open.Add((node, node.Priority));
        }

        while (open.Count > 0)
        {
            var next = open.Count - 1;
            // The strict comparison leaves ties to the piece latest in the list.
            for (var i = next - 1; i >= 0; i--)
            {
                if (open[i].Choices < open[next].Choices) next = i;
            }

            var chosen = open[next].Node;
            open.RemoveAt(next);
            // The chosen piece has already left the list, so the 1 counts it in again.
            chosen.color = Choose(chosen, open.Count + 1);
            _used[(int)chosen.color]++;

            // The colour counts for pieces up to two cells away.
            for (var i = 0; i < open.Count; i++)
            {
                var node = open[i].Node;
                if (node.key.DistanceTo(chosen.key.row, chosen.key.col) <= 2) open[i] = (node, node.Priority);
            }
        }
    }

    /// <summary>A small board needs three of a colour to be playable: its last pieces see to that.</summary>
    private ElementColor Choose(Node node, int left) =>
        left <= FewLeft && _used.Max() <= 2 ? GetSpecificColorForMinMatch(node) : GetRandomColor(node);

    private ElementColor GetRandomColor(Node node)
    {
        var color = RandomByWeight(node);
        // No weighted colour avoids a match, so the fallback decides and isMarked stays as it was.
        if (color == ElementColor.None) return LeastHarmful(node);
        node.isMarked = IsDrawnMarked(color);
        return color;
    }

    private ElementColor RandomByWeight(Node node)
    {
        var total = 0;
        var choice = ElementColor.None;
        for (var color = ElementColor.Red; color <= ElementColor.Popcorn; color++)
        {
            var weight = node.WeightOf(color);
            if (weight <= 0 || node.WouldMatch(color)) continue;
            total += weight;
            // One pass draws by weight: with weights 3 and 1 the first colour is always taken,
            // then the second replaces it on 1 draw in 4.
            if (engine.chance.Int(0, total) < weight) choice = color;
        }

        return choice;
    }

    private ElementColor GetSpecificColorForMinMatch(Node node)
    {
        var choice = ElementColor.None;
        for (var color = ElementColor.Red; color <= ElementColor.Popcorn; color++)
        {
            // Prefers the colour used most so far, and the later one on a tie. With three pieces
            // left and no colour used, the last allowed colour wins, and the next two pieces
            // follow it unless it would match.
            if (node.WeightOf(color) > 0 && !node.WouldMatch(color) && _used[(int)color] >= _used[(int)choice]) choice = color;
        }

        return choice == ElementColor.None ? LeastHarmful(node) : choice;
    }

    /// <summary>Every colour would match: the one that makes the smallest match then.</summary>
    private static ElementColor LeastHarmful(Node node)
    {
        var least = int.MaxValue;
        var choice = ElementColor.None;
        for (var color = ElementColor.Red; color <= ElementColor.Popcorn; color++)
        {
            // Only a smaller count replaces the choice, so the first of equals stays. The result
            // is None if no colour has weight.
            if (node.WeightOf(color) <= 0 || node.CountBeside(color) >= least) continue;
            least = node.CountBeside(color);
            choice = color;
        }

        return choice;
    }

    private bool IsDrawnMarked(ElementColor color) =>
        engine.level is { confUnmatchColors: null, ItemGeneratorManager: { } generators }
        && generators.GetAvailableElementColorsWithMarkedJelly().TryGetValue(color, out var pair)
        && pair.RandomMarked(engine.chance);
}
