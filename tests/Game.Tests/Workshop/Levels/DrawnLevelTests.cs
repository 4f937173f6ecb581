/*
 * Checks that TextBoard reads a whole level file, with its comment, marks and layers, and that the
 * text it prints can be read back to give the same text.
 */
using Game.Tests.Board;

namespace Game.Tests.Workshop.Levels;

public sealed class DrawnLevelTests
{
    [Fact]
    public void A_level_file_can_be_pasted_into_a_test_and_so_can_the_board_that_a_test_printed()
    {
        using var level = new TextBoard("""
            // Its comments may stay.
            {
              "moves": 9,
              "targets": { "r": 3 },
              "falling": "b",
              "marks": { "Q": { "element": { "type": 1, "color": 1 }, "addition": { "type": 1, "hp": 2 } } },
              "board": [
                "r  r    g",
                "W3 Lo:r Q"
              ],
              "layers": { "over": [". . .", ". . Pz"] }
            }
            """);
        Assert.Equal((9, 3), (level.Level.moves, level.Level.targets[0].GetRemainNum()));
        // Q comes out as the r with i2 that its mark describes, and the layer's Pz joins it in the
        // third cell of the second row.
        Assert.Equal("r r g\nW3 Lo:r r/Pz/i2", level.ToString());
        using var printed = new TextBoard(level.ToString());
        Assert.Equal(level.ToString(), printed.ToString());
    }
}
