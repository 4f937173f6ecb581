namespace Game.Tests.Board.Elimination;

/// <summary>What fireworks and fish fly to first.</summary>
public sealed class HomingTests
{
    private static readonly Dictionary<char, string> Legend = new(Features.Legend)
    {
        ['1'] = Antique(1),
        ['2'] = Antique(2),
        ['3'] = "\"element\":{\"type\":32,\"hp\":1}",
    };

    /// <summary>The cells that are wanted come by their place in the row, or from the bottom, the most wanted first.</summary>
    [Theory]
    [InlineData("an obstacle, beside pieces", """{"type":3,"subType":4,"num":1},{"type":4,"subType":1,"num":1}""", "R R~ R%", "2")]
    [InlineData("a layer with nothing over its piece", """{"type":2,"subType":1,"num":1}""", "R R~o R~", "2")]
    [InlineData("the box with a mouse", """{"type":1,"subType":3,"num":1}""", "R n m", "2")]
    [InlineData("antiques, first where the box is about to open", """{"type":1,"subType":4,"num":1}""", "R H 2 1", "3 2")]
    [InlineData("keys while there is a door", """{"type":3,"subType":33,"num":1}""", "_ _ R\nD _ k", "2")]
    [InlineData("no keys without a door", """{"type":3,"subType":33,"num":1}""", "R W3 k", "0 1 2")]
    [InlineData("clocks, first the one about to go", """{"type":3,"subType":32,"num":2}""", "R U 3", "2 1")]
    [InlineData("carpet rolls", """{"type":2,"subType":5,"num":1}""", "R W3 e", "2")]
    [InlineData("carpet before its rolls", """{"type":2,"subType":5,"num":1}""", "R e Rt", "2 1")]
    [InlineData("popcorn buckets", """{"type":3,"subType":1,"color":5,"num":1}""", "R W3 Z", "2")]
    [InlineData("purple before its buckets", """{"type":3,"subType":1,"color":5,"num":1}""", "R Z P", "2 1")]
    [InlineData("tickets of a train", """{"type":3,"subType":41,"num":1}""", "R W3 x t p h", "2")]
    [InlineData("no tickets without a train", """{"type":3,"subType":41,"num":1}""", "R W3 x", "0 1 2")]
    [InlineData("what lies right under a note", """{"type":3,"subType":6,"num":1}""", "M\nR\nB\nG!", "2")]
    public void TheLevelDecidesWhatIsWantedMost(string wanted, string target, string cells, string order)
    {
        using var board = new TextBoard(cells, targets: $"[{target}]", legend: Legend);
        List<CellModel> all = [.. board.Grid.AllCells()];
        var ranked = board.Engine.fireWorkTargets.Rank(all, null).Select(cell => all.IndexOf(cell));
        Assert.Equal((wanted, order), (wanted, string.Join(' ', ranked.Take(order.Split(' ').Length))));
    }

    [Theory]
    [InlineData("priorityBasedOnRemainNum", "true", 1)]
    [InlineData("forcedElementType", "3", 2)]
    [InlineData("forcedObstacleType", "1", 3)]
    public void ALevelCanSayWhatFishHitBeforeAllElse(string setting, string value, int first)
    {
        using var board = new TextBoard(
            "W3 S2 C R%", targets: """[{"type":3,"subType":4,"num":2},{"type":3,"subType":21,"num":5}]""",
            settings: $"\"fishTargetFinder\":{{\"{setting}\":{value}}},");
        Assert.Equal(first, board.Engine.fishTargets.Rank(board.Grid.AllCells(), null)[0].col);
    }

    [Theory]
    [InlineData(0, -1, 900)]
    [InlineData(1, -1, -1)]
    public void OnlyFromJamDoesAFishLookForCellsWithoutAny(int from, int jammed, int clean)
    {
        using var board = new TextBoard("6 R", legend: Legend);
        var finder = new SprawlJamFinder();
        Assert.Equal((jammed, clean), (finder.GetCellPriority(board[0, 0], board[0, from]), finder.GetCellPriority(board[0, 1], board[0, from])));
    }

    private static string Antique(int hp) =>
        $"\"element\":{{\"type\":18,\"hp\":{hp}}},\"collection\":{{\"type\":4,\"direction\":0,\"rowSpan\":1,\"colSpan\":1}}";
}
