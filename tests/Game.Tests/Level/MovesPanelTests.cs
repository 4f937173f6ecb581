/*
 * Checks that a new count which arrives while the counter still rolls up to a higher one is what
 * the digits finally show.
 */
namespace Game.Tests.Level;

/// <summary>The counter of moves.</summary>
public sealed class MovesPanelTests
{
    [Theory]
    [InlineData(18, 23, 0.2, 22)]
    [InlineData(8, 13, 0.1, 12)]
    [InlineData(19, 21, 3, 20)]
    public void A_move_made_while_added_ones_roll_in_is_counted(int before, int after, double wait, int left)
    {
        using var world = new World { Log = { Rethrows = true } };
        DemoSet.Open("levels/2", world, FileAssetStore.Find());
        world.Run(0.1);
        var panel = LevelController.Current!.topBar!.movesPanel;
        panel.SetMoves(before);
        world.Run(1);
        panel.StartUpdateMovesAnim(after);
        world.Run(wait);
        panel.SetMoves(left);
        world.Run(3);
        // Each digit's animation bears its number, so 22 must end as "2" and "2", and 12 as "1"
        // and "2".
        Assert.Equal(($"{left / 10}", $"{left % 10}"), (panel.tensSpine!.CurrentAnimation, panel.onesSpine!.CurrentAnimation));
    }
}
