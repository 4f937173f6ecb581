namespace orvel.game;

/// <summary>
/// One move on a small board, such as "moves/line-square": a swap, what a match forms, and every pair of special pieces.
/// </summary>
internal sealed class MoveDemo(string name) : Demo
{
    /// <summary>The swap is between the fifth and the sixth cell of the fourth row from below.</summary>
    private const int Row = 3, Col = 4;

    private static readonly Dictionary<string, string> Boards = new()
    {
        ["three"] = Cells("R B", above: "? R"),
        ["refused"] = Cells("R G", above: "B P", below: "Y B"),
        ["four"] = Cells("B R", above: "R ?", below: "R ?", top: "R ?"),
        ["five"] = Cells("B R", above: "R ?", below: "R ?", top: "R ?", bottom: "R ?"),
        ["block"] = Cells("G R", above: "R B", below: "Y G", left: "B R", aboveLeft: "Y R"),
        ["corner"] = Cells("G R", above: "R B", below: "Y G", top: "R ?", left: "R R"),
        ["cascade"] = Cells("R G", above: "B R", below: "G R", top: "P G", bottom: "Y B", belowRight: "G G"),
        ["line"] = Cells("- R", above: "R ?", below: "R ?"),
        ["square"] = Cells("# R", above: "R ?", below: "R ?"),
        ["cross"] = Cells("+ R", above: "R ?", below: "R ?"),
        ["line-line"] = Cells("- |"),
        ["line-square"] = Cells("- #"),
        ["square-square"] = Cells("# #"),
        ["cross-line"] = Cells("+ |"),
        ["cross-square"] = Cells("+ #"),
        ["cross-cross"] = Cells("+ +"),
        ["colour-sweet"] = Cells("* R"),
        ["colour-line"] = Cells("* -"),
        ["colour-square"] = Cells("* #"),
        ["colour-cross"] = Cells("* +"),
        ["colour-colour"] = Cells("* *"),
    };

    public static IEnumerable<string> Names => Boards.Keys.Select(name => "moves/" + name);

    public override void Build()
    {
        new SceneObject("player").AddComponent(new DemoPlayer
        {
            Begin = player =>
            {
                var board = DemoBoard.OpenDrawing(Boards[name["moves/".Length..]]).grid;
                player.After(0.25, () => player.StartRoutine(player.Swap(board[Row, Col]!, board[Row, Col + 1]!)));
            },
        });
    }

    private static string Cells(
        string middle, string above = "? ?", string below = "? ?", string top = "? ?", string bottom = "? ?",
        string left = "? ?", string aboveLeft = "? ?", string belowRight = "? ?") => $"""
        ? ? ? ? ? ? ? ? ? ?
        ? ? ? ? ? ? ? ? ? ?
        ? ? ? ? {top} ? ? ? ?
        ? ? {aboveLeft} {above} ? ? ? ?
        ? ? {left} {middle} ? ? ? ?
        ? ? ? ? {below} {belowRight} ? ?
        ? ? ? ? {bottom} ? ? ? ?
        ? ? ? ? ? ? ? ? ? ?
        """;
}
