namespace orvel.game;

/// <summary>
/// All sweets and special pieces as they wait on a board, with the mark of a chosen cell and a hint in each direction.
/// </summary>
public sealed class PiecesAtRestDemo : Demo
{
    public override float ViewSize => 2.8f;

    public override void Build() => new SceneObject("player").AddComponent(new DemoPlayer
    {
        Begin = player =>
        {
            var board = DemoBoard.OpenDrawing("""
                r b g y p n k
                . - | # + * .
                . - | # + * .
                b g y p n k r
                """).grid;
            for (var col = 1; col <= 5; col++) board[1, col]!.element!.isMadeByRainbow = true;
            player.After(0.1, () =>
            {
                player.ShowMark(board[3, 3]!);
                Vector2[] ways = [Vector2.UnitX, Vector2.UnitY, Vector2.Zero, -Vector2.UnitY, -Vector2.UnitX];
                for (var i = 0; i < ways.Length; i++)
                    LevelBoard.Current!.currGridView.GetElement(board[0, i + 1]!.element)!.ShowHintAnim(ways[i]);
            });
        },
    });
}
