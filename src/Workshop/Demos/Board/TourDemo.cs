namespace orvel.game;

/// <summary>Before play the camera travels over a board that is larger than the screen, and pauses on its way.</summary>
public sealed class TourDemo : Demo
{
    private const int Rows = 22, Cols = 9;

    /// <summary>Rows of the camera's points, from the first to the last.</summary>
    private static readonly int[] Points = [17, 10, 4];

    public override void Build() => new SceneObject("player").AddComponent(new DemoPlayer
    {
        Begin = player =>
        {
            var rows = Enumerable.Range(1, Rows).Select(
                i => string.Join(' ', Enumerable.Range(0, Cols).Select(col => Cell(Rows - i, col))));
            var board = DemoBoard.OpenDrawing(
                string.Join('\n', rows), """{ "cameraMoveSequenceLevelBegin": "1|-2|3" }""").grid;
            player.After(0.5, () =>
            {
                foreach (var view in LevelBoard.Current!.currGridView.items.Values) view.isGridMasked = true;
                LevelBoard.Current.gridCamera.LookAtSequenceExceptFirst(board.cameraSequenceLevelBegin);
            });
        },
    });

    private static string Cell(int row, int col)
    {
        // The board has a waist.
        if (Math.Abs(col - (Cols / 2)) > 2 + Math.Abs((row - (Rows / 2)) / 3)) return ".";
        var point = col == Cols / 2 ? Array.IndexOf(Points, row) + 1 : 0;
        return point > 0 ? $"o/@{point}" : "o";
    }
}
