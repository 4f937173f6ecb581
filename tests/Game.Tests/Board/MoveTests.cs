namespace Game.Tests.Board;

/// <summary>Whole moves, drawn before and after. Without refill, what is gone leaves room at the top.</summary>
public sealed class MoveTests
{
    private static readonly Dictionary<string, (string Before, string Swap, string After)> Moves = new()
    {
        ["three in a row go"] = (
            """
            B Y B Y B
            G P R P G
            R R Y B Y
            """,
            "0,2 Up",
            """
            _ _ _ Y B
            B Y B P G
            G P Y B Y
            """),
        ["four in a row make a column piece where the player moved"] = (
            """
            B Y G B Y
            G P R P G
            R R Y R Y
            """,
            "0,2 Up",
            """
            _ _ G _ Y
            B Y Y B G
            G P | P Y
            """),
        ["four in a column make a row piece"] = (
            """
            R B Y
            R P Y
            G R P
            R G B
            """,
            "1,0 Right",
            """
            _ _ Y
            _ P Y
            B G P
            - G B
            """),
        ["five in a row make a colour piece"] = (
            """
            B P G B Y
            G Y R P G
            R R B R R
            """,
            "0,2 Up",
            """
            _ _ G _ _
            B P B B Y
            G Y * P G
            """),
        ["five in a column make a colour piece"] = (
            """
            R B
            R P
            G R
            R G
            R B
            """,
            "2,0 Right",
            """
            _ _
            _ _
            P G
            B G
            * B
            """),
        ["a square makes a square piece"] = (
            """
            B Y G
            R P R
            R R Y
            """,
            "1,2 Left",
            """
            _ _ G
            _ Y P
            B # Y
            """),
        ["a row of three with a square beside it makes a square piece"] = (
            """
            B Y G P
            G R R Y
            R R P R
            """,
            "0,3 Left",
            """
            _ _ _ P
            B _ G Y
            G Y # P
            """),
        ["a corner makes a cross piece"] = (
            """
            R B Y
            R P G
            G R R
            R Y B
            """,
            "1,0 Down",
            """
            _ _ _
            _ B Y
            + P G
            G Y B
            """),
        ["a T makes a cross piece"] = (
            """
            P R G
            Y R B
            R G R
            Y R P
            """,
            "1,1 Down",
            """
            _ _ _
            P _ G
            Y + B
            Y G P
            """),
        ["five in a row leave the column that crosses them"] = (
            """
            B Y R Y B
            G P R P G
            R R Y R R
            G B R P G
            """,
            "1,2 Down",
            """
            _ _ R _ _
            B Y R Y B
            G P * P G
            G B Y P G
            """),
        ["both pieces of a swap match"] = (
            """
            B Y B P
            R R G Y
            G G R B
            """,
            "0,2 Up",
            """
            _ _ _ _
            _ _ P Y
            B Y B B
            """),
        ["a ready block of six makes one square piece at its lower left"] = (
            """
            B Y G
            R R R
            R R R
            """,
            "",
            """
            _ _ _
            B _ _
            # Y G
            """),
        ["two ready rows go at once"] = (
            """
            B B B
            Y P G
            R R R
            """,
            "",
            """
            _ _ _
            _ _ _
            Y P G
            """),
        ["pieces slide in where a blocked cell cuts the stream"] = (
            """
            B Y B P
            S2 P R G
            R R Y G
            """,
            "0,2 Up",
            """
            _ _ _ P
            S2 B B G
            Y P Y G
            """),
        ["pieces slide in below a hole"] = (
            """
            B P Y
            G . P
            Y R G
            R G R
            """,
            "0,1 Up",
            """
            _ _ _
            P . Y
            G B P
            Y G G
            """),
        ["pieces fall over a shaft"] = (
            """
            G B P
            B G Y
            : : :
            G R P
            R Y R
            """,
            "0,1 Up",
            """
            _ _ _
            G B P
            : : :
            B G Y
            G Y P
            """),
        ["pieces fall through a portal"] = (
            """
            B . G@2 P
            G . R Y
            Y . R G
            P@1 . B R
            """,
            "0,2 Right",
            """
            _ . G P
            _ . Y Y
            _ . P G
            B . G B
            """),
        ["what falls may match again"] = (
            """
            G B P
            R Y B
            R B Y
            G R G
            """,
            "0,0 Right",
            """
            _ _ _
            _ _ P
            _ Y B
            B B Y
            """),
        ["pretzels and chains keep a piece in its place"] = (
            """
            B P Y
            Gx Y% P
            Y R G
            R G R
            """,
            "0,1 Up",
            """
            B _ _
            Gx Y% P
            _ Y P
            Y G G
            """),
        ["a music note leaves through the exit"] = (
            """
            G Y P
            P B G
            M R Y
            R! Y R
            """,
            "0,1 Up",
            """
            _ _ _
            _ Y P
            G B G
            P Y Y
            """),
    };

    public static TheoryData<string> Names => [.. Moves.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Moves_end_as_drawn(string name)
    {
        var (before, swap, after) = Moves[name];
        using var board = new TextBoard(before);
        if (swap == "") board.Play();
        else Assert.True(board.Swap(swap), "The swap is refused.");
        Assert.Equal(after.ReplaceLineEndings("\n"), board.ToString());
    }
}
