/*
 * Plays a single prepared swap on a board of eight rows and ten columns. Cells sets the few pieces
 * around the swap and fills the rest with "o", Boards names the results, and Build opens the
 * chosen drawing and swaps the two middle cells once. Row and Col must agree with where Cells puts
 * its middle pair.
 */
namespace orvel.game;

/// <summary>
/// One move on a small board, such as "moves/line-square": a swap, what a match forms, and every pair of special pieces.
/// </summary>
internal sealed class MoveDemo(string name) : Demo
{
    /// <summary>The swap is between the fifth and the sixth cell of the fourth row from below.</summary>
    private const int Row = 3, Col = 4;

    /// <summary>
    /// In "four" the swap brings the red to column 4, where rows 2 to 5 are then red. In "block" it
    /// completes a square in columns 3 and 4, rows 3 and 4. In "cascade" three reds go from column
    /// 5, and the green above them drops to row 2 beside three other greens.
    /// </summary>
    private static readonly Dictionary<string, string> Boards = new()
    {
        ["three"] = Cells("r b", above: "o r"),
        ["refused"] = Cells("r g", above: "b p", below: "y b"),
        ["four"] = Cells("b r", above: "r o", below: "r o", top: "r o"),
        ["five"] = Cells("b r", above: "r o", below: "r o", top: "r o", bottom: "r o"),
        ["block"] = Cells("g r", above: "r b", below: "y g", left: "b r", aboveLeft: "y r"),
        ["corner"] = Cells("g r", above: "r b", below: "y g", top: "r o", left: "r r"),
        ["cascade"] = Cells("r g", above: "b r", below: "g r", top: "p g", bottom: "y b", belowRight: "g g"),
        ["line"] = Cells("- r", above: "r o", below: "r o"),
        ["square"] = Cells("# r", above: "r o", below: "r o"),
        ["cross"] = Cells("+ r", above: "r o", below: "r o"),
        ["line-line"] = Cells("- |"),
        ["line-square"] = Cells("- #"),
        ["square-square"] = Cells("# #"),
        ["cross-line"] = Cells("+ |"),
        ["cross-square"] = Cells("+ #"),
        ["cross-cross"] = Cells("+ +"),
        ["colour-sweet"] = Cells("* r"),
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
                // The left cell is the active one, so the first piece of a middle pair is the one
                // that is moved.
                player.After(0.25, () => player.StartRoutine(player.Swap(board[Row, Col]!, board[Row, Col + 1]!)));
            },
        });
    }

    /// <summary>
    /// Each argument must hold exactly two marks, or its row no longer has ten cells. A line added
    /// below the middle would shift the swap away from Row.
    /// </summary>
    private static string Cells(
        string middle, string above = "o o", string below = "o o", string top = "o o", string bottom = "o o",
        string left = "o o", string aboveLeft = "o o", string belowRight = "o o") => $"""
        o o o o o o o o o o
        o o o o o o o o o o
        o o o o {top} o o o o
        o o {aboveLeft} {above} o o o o
        o o {left} {middle} o o o o
        o o o o {below} {belowRight} o o
        o o o o {bottom} o o o o
        o o o o o o o o o o
        """;
}
