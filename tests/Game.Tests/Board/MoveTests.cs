/*
 * Plays one move per case on a small board given as text and compares the drawing that results.
 * Moves holds the cases, Names hands their keys to the theory, and Moves_end_as_drawn looks a case
 * up, lets TextBoard play it and compares the text. The last line of a drawing is row 0, and a
 * swap names row, column and direction: "0,2 Up" exchanges the third piece of the last line with
 * the one above it.
 */
namespace Game.Tests.Board;

/// <summary>Whole moves, drawn before and after. Without refill, what is gone leaves room at the top.</summary>
public sealed class MoveTests
{
    /// <summary>
    /// In the first case the swap puts r in the middle of the last line, r r r goes, and the three
    /// columns above drop by one, so the blanks (_) show at the top. In results, | is a column
    /// piece, - a row piece, * a colour piece, # a square piece and + a cross piece. A slash ties
    /// something to the piece or cell before it, and a dot is a hole. Names must differ: the
    /// indexer form lets a repeated name replace the earlier case without an error.
    /// </summary>
    private static readonly Dictionary<string, (string Before, string Swap, string After)> Moves = new()
    {
        ["three in a row go"] = (
            """
            b y b y b
            g p r p g
            r r y b y
            """,
            "0,2 Up",
            """
            _ _ _ y b
            b y b p g
            g p y b y
            """),
        ["four in a row make a column piece where the player moved"] = (
            """
            b y g b y
            g p r p g
            r r y r y
            """,
            "0,2 Up",
            """
            _ _ g _ y
            b y y b g
            g p | p y
            """),
        ["four in a column make a row piece"] = (
            """
            r b y
            r p y
            g r p
            r g b
            """,
            "1,0 Right",
            """
            _ _ y
            _ p y
            b g p
            - g b
            """),
        ["five in a row make a colour piece"] = (
            """
            b p g b y
            g y r p g
            r r b r r
            """,
            "0,2 Up",
            """
            _ _ g _ _
            b p b b y
            g y * p g
            """),
        ["five in a column make a colour piece"] = (
            """
            r b
            r p
            g r
            r g
            r b
            """,
            "2,0 Right",
            """
            _ _
            _ _
            p g
            b g
            * b
            """),
        ["a square makes a square piece"] = (
            """
            b y g
            r p r
            r r y
            """,
            "1,2 Left",
            """
            _ _ g
            _ y p
            b # y
            """),
        ["a row of three with a square beside it makes a square piece"] = (
            """
            b y g p
            g r r y
            r r p r
            """,
            "0,3 Left",
            """
            _ _ _ p
            b _ g y
            g y # p
            """),
        ["a corner makes a cross piece"] = (
            """
            r b y
            r p g
            g r r
            r y b
            """,
            "1,0 Down",
            """
            _ _ _
            _ b y
            + p g
            g y b
            """),
        ["a T makes a cross piece"] = (
            """
            p r g
            y r b
            r g r
            y r p
            """,
            "1,1 Down",
            """
            _ _ _
            p _ g
            y + b
            y g p
            """),
        ["five in a row leave the column that crosses them"] = (
            """
            b y r y b
            g p r p g
            r r y r r
            g b r p g
            """,
            "1,2 Down",
            """
            _ _ r _ _
            b y r y b
            g p * p g
            g b y p g
            """),
        ["both pieces of a swap match"] = (
            """
            b y b p
            r r g y
            g g r b
            """,
            "0,2 Up",
            """
            _ _ _ _
            _ _ p y
            b y b b
            """),
        ["a ready block of six makes one square piece at its lower left"] = (
            """
            b y g
            r r r
            r r r
            """,
            "",
            """
            _ _ _
            b _ _
            # y g
            """),
        ["two ready rows go at once"] = (
            """
            b b b
            y p g
            r r r
            """,
            "",
            """
            _ _ _
            _ _ _
            y p g
            """),
        ["pieces slide in where a blocked cell cuts the stream"] = (
            """
            b y b p
            S2 p r g
            r r y g
            """,
            "0,2 Up",
            """
            _ _ _ p
            S2 b b g
            y p y g
            """),
        ["pieces slide in below a hole"] = (
            """
            b p y
            g . p
            y r g
            r g r
            """,
            "0,1 Up",
            """
            _ _ _
            p . y
            g b p
            y g g
            """),
        ["pieces fall over a shaft"] = (
            """
            g b p
            b g y
            Sh Sh Sh
            g r p
            r y r
            """,
            "0,1 Up",
            """
            _ _ _
            g b p
            Sh Sh Sh
            b g y
            g y p
            """),
        ["pieces fall through a portal"] = (
            """
            b . g/Out1 p
            g . r y
            y . r g
            p/In1 . b r
            """,
            "0,2 Right",
            """
            _ . g p
            _ . y y
            _ . p g
            b . g b
            """),
        ["what falls may match again"] = (
            """
            g b p
            r y b
            r b y
            g r g
            """,
            "0,0 Right",
            """
            _ _ _
            _ _ p
            _ y b
            b b y
            """),
        ["pretzels and chains keep a piece in its place"] = (
            """
            b p y
            g/Ch y/Pz p
            y r g
            r g r
            """,
            "0,1 Up",
            """
            b _ _
            g/Ch y/Pz p
            _ y p
            y g g
            """),
        ["a music note leaves through the exit"] = (
            """
            g y p
            p b g
            No r y
            r/X y r
            """,
            "0,1 Up",
            """
            _ _ _
            _ y p
            g b g
            p y y
            """),
    };

    /// <summary>
    /// Only the names are passed on, so each case is reported by its sentence and not by its
    /// boards. This is a property and reads Moves when asked, by which time the static field is
    /// filled.
    /// </summary>
    public static TheoryData<string> Names => [.. Moves.Keys];

    /// <summary>
    /// The result is compared after everything has settled, not after the first match. In "what
    /// falls may match again" the column of r goes, the g above it lands beside two others, that
    /// row goes as well, and a b slides sideways into the emptied first column.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Moves_end_as_drawn(string name)
    {
        var (before, swap, after) = Moves[name];
        using var board = new TextBoard(before);
        // An empty swap marks a board that already holds matches and needs no player. Otherwise
        // Swap must have played the move to its end when it returns, as Play is not called after
        // it. A refused swap fails here with its own message, before any drawing is compared.
        if (swap == "") board.Play();
        else Assert.True(board.Swap(swap), "The swap is refused.");
        // A raw string takes the line endings of the source file, so they are turned into the "\n"
        // that the board's text uses.
        Assert.Equal(after.ReplaceLineEndings("\n"), board.ToString());
    }
}
