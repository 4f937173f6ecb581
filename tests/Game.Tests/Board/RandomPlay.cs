using System.Text;

namespace Game.Tests.Board;

/// <summary>Makes a random board of plain and special pieces from a seed and plays it by random legal moves.</summary>
internal sealed class RandomPlay : IDisposable
{
    private const string AllColors = "RBGYPN";
    private const string Specials = "-|#*+";

    private readonly ulong seed;
    private readonly Chance chance;
    private readonly TextBoard board;
    private readonly bool hasGaps;

    private RandomPlay(ulong seed)
    {
        this.seed = seed;
        chance = new Chance(seed);
        hasGaps = chance.Value < 0.5f;
        var drawing = Draw(chance.Int(5, 10), chance.Int(5, 10));
        board = new TextBoard(drawing, AllColors[..chance.Int(4, 7)], seed);
    }

    /// <summary>Plays so many moves, checks the board after each and gives what it looks like in the end.</summary>
    public static string Play(ulong seed, int moves)
    {
        using var play = new RandomPlay(seed);
        play.board.Play();
        play.Check("the opening");
        for (var i = 0; i < moves && play.Move() is { } what; i++) play.Check($"move {i + 1}, {what}");
        return play.board.ToString();
    }

    public void Dispose() => board.Dispose();

    private string Draw(int rows, int cols)
    {
        var text = new StringBuilder();
        for (var row = 0; row < rows; row++)
        {
            for (var col = 0; col < cols; col++) text.Append(Cell(isTop: row == 0)).Append(' ');
            text.Append('\n');
        }

        return text.ToString();
    }

    private string Cell(bool isTop)
    {
        if (hasGaps && !isTop && chance.Value < 0.1f) return ".";
        return chance.Value < 0.06f ? Specials[chance.Int(0, Specials.Length)].ToString() : "?";
    }

    /// <summary>Makes a move and says which, or null when the board allows none any more.</summary>
    private string? Move()
    {
        var engine = board.Engine;
        var bombs = board.Grid.AllCells().Where(cell => cell.HasTriggerableBomb).ToList();
        var pairs = engine.GetAllSwapablePairs(board.Grid.activeRange);
        if (bombs.Count > 0 && (pairs == null || chance.Value < 0.1f))
        {
            var cell = bombs[chance.Int(0, bombs.Count)];
            var what = $"tapped {cell}";
            engine.TriggerBombByClick(cell);
            board.Settle();
            return what;
        }

        if (pairs == null) return Shuffle();
        var pair = pairs[chance.Int(0, pairs.Count)];
        var swap = $"{pair.type} {pair.activeCell} with {pair.passiveCell}";
        engine.DoSwapping(pair);
        board.Settle();
        return swap;
    }

    private string? Shuffle()
    {
        if (board.Engine.Shuffle().Count == 0) return null;
        Assert.True(board.Engine.CheckSwappable(), Tell("reshuffled without a swap", "shuffle"));
        return "shuffle";
    }

    private void Check(string when)
    {
        var engine = board.Engine;
        Assert.True(board.Errors.Count == 0, Tell(string.Join('\n', board.Errors), when));
        Assert.True(engine.matcher.GetCollapseMatchInfos(board.Grid, board.Grid.activeRange) == null, Tell("a ready match", when));

        HashSet<ElementModel> seen = [];
        foreach (var cell in board.Grid.AllCells())
        {
            if (cell.element is not { } piece)
            {
                Assert.True(hasGaps, Tell($"no piece in {cell.pos}", when));
                continue;
            }

            Assert.True(seen.Add(piece) && piece.position == cell.pos, Tell($"{piece} is lost, its cell is {cell.pos}", when));
            Assert.True(piece is { isDead: false, isMoving: false, isElimLocked: false }, Tell($"{piece} is stuck half way", when));
            Assert.True(cell.isForbidReceive, Tell($"{cell.pos} is open though it holds a piece", when));
        }
    }

    private string Tell(string fault, string when) => $"Seed {seed}, after {when}: {fault}\n{board}";
}
