/*
 * Compares rendered boards with stored pictures. Each test builds a ShownBoard, brings it into the
 * state in question and passes it to AssertLooks, which fixes the screen and camera size, takes
 * the picture and measures its difference to the expected one of that name.
 */
using Stage.MonoGame;

namespace Game.Tests.Board.View;

/// <summary>
/// Boards look as they did. After a change that was meant, run these with KESTRAND_NEW_PICTURES set to the folder "Expected"
/// beside this file, and look at what they leave there.
/// </summary>
public sealed class BoardPictureTests
{
    [Fact]
    public void Sweets_lie_on_their_cells_inside_a_frame_with_corners_of_every_kind()
    {
        using var board = new ShownBoard("""
            r    .    b    g    .    y
            p/i  n    .    k/Pz r    .
            .    g    W4   S2   .    b
            """);
        AssertLooks("cells", board);
    }

    [Fact]
    public void A_piece_that_comes_in_is_cut_off_at_the_edge()
    {
        using var board = new ShownBoard(". b .\nr g y");
        foreach (var (row, col) in (ReadOnlySpan<(int, int)>)[(1, 1), (0, 0)])
        {
            board.PieceAt(row, col).isGridMasked = true;
            // Half a cell too high, each piece sticks out over the top of its column, where the
            // mask has to cut it.
            board.PieceAt(row, col).Place(col, row + 0.5f);
        }

        AssertLooks("edge", board);
    }

    [Fact]
    public void The_frame_goes_round_the_window_while_the_camera_is_between_two_rows()
    {
        using var board = new ShownBoard("r b g\ny p/@2 r\nb g y\nr b g\ny p/@1 r\nb g y", shownRows: 3);
        foreach (var view in board.View.items.Values) view.isGridMasked = true;
        // The way from row 1 to row 4 takes longer than the half second below, so the picture
        // catches the camera on its way.
        board.Scene.gridCamera.LookAt(2, false);
        board.World.Run(0.5);
        AssertLooks("window", board);
    }

    [Fact]
    public void Cells_for_a_booster_stay_bright_with_round_corners()
    {
        using var board = new ShownBoard("r b g\ny p r\nb g y");
        board.Scene.gridMaskForUseProp.Show([new(0, 0), new(0, 1), new(1, 0)]);
        board.World.Run(0.3);
        AssertLooks("bright", board);
    }

    private static void AssertLooks(string name, ShownBoard board)
    {
        board.World.Screen.Resize(384, 216);
        Camera.Main!.Size = 2.1f;
        var picture = Picture.Of(board.World);
        // Saved before the comparison, so the new picture is there even if the test then fails.
        if (Environment.GetEnvironmentVariable("KESTRAND_NEW_PICTURES") is { } folder)
            picture.Save(Path.Combine(folder, name + ".png"));
        var expected = Picture.Load(Path.Combine(AppContext.BaseDirectory, "Board", "View", "Expected", name + ".png"));
        // Small differences pass, up to 0.003.
        Assert.InRange(picture.DifferenceTo(expected), 0, 0.003);
    }
}
