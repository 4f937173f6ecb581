/*
 * Builds one board from text twice, as the game shows it and as the editor does, and compares what
 * the two draw.
 */
using Game.Tests.Board.View;

namespace Game.Tests.Workshop.Editor;

public sealed class EditorBoardTests
{
    [Theory]
    [InlineData("Tc/=v r r r\nTc/=v> r/=> r/=> Ts/=>")]
    [InlineData("r/w>1 r/wv2 r\nr r/w> r")]
    [InlineData("r/^>/Ru:r r/>v\nr/<^ r/v</Ru:b")]
    public void The_editor_shows_a_board_as_it_will_be_in_play(string cells)
    {
        using var board = new ShownBoard(cells);
        new EditorTemplates().Register(board.World.Templates);
        var editor = new SceneObject("editor").AddComponent<EditorBoard>();
        editor.Show(DrawnLevel.Read(cells).seeds![0].grids[0]);
        editor.Refresh();
        Assert.Equal(LooksOf(board.View.Object), LooksOf(editor.Object));
    }

    /// <summary>
    /// Sorting makes the order of the objects irrelevant, and positions are not compared. A skin
    /// called "default" counts as no skin. Of the sprites only the walls are taken, so other
    /// sprites may differ between the two boards.
    /// </summary>
    private static IEnumerable<string> LooksOf(SceneObject board) =>
    [
        .. board.GetComponentsInChildren<SkeletonRenderer>()
            .Select(art => $"{art.Skeleton} {art.Skin.Replace("default", "")} {art.Object.LocalScale.X}").Order(),
        .. board.GetComponentsInChildren<SpriteRenderer>().Select(art => art.Sprite?.Name ?? "")
            .Where(name => name.StartsWith("board/wall", StringComparison.Ordinal)).Order(),
    ];
}
