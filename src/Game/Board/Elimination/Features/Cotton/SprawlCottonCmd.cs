namespace orvel.game;

/// <summary>Cotton candy swells over a cell from its neighbours: the more they are, the sooner it has closed.</summary>
public sealed class SprawlCottonCmd(CellModel target) : NewCottonCmd(target, 0)
{
    /// <summary>From how many sides it comes.</summary>
    public enum SprawlType
    {
        Single = 1,
        Double = 2,
        Third = 3,
        Full = 4,
    }

    public override void Start()
    {
        Vector2[] around = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];
        var sides = around.Where(HasCotton).ToList();
        if (sides is [var first, var second] && first == -second) sides.RemoveAt(1);
        timeLeft = (SprawlType)sides.Count switch { SprawlType.Third => 0.2f, SprawlType.Full => 0.15f, _ => 0.45f };
        Plant();
        engine.currGridView.ShowFoamGrowing(targetCell, sides, timeLeft);
        engine.sounds.SprawlCotton();
        engine.effects.ShowEffectAndDestroy(
            "Effects/Particle/CottonCandy/CottonCandy_still", new(targetCell.col, targetCell.row, 0), duration: 1.6f);
    }

    private bool HasCotton(Vector2 side) =>
        engine.grid.GetActiveCellByDirection(targetCell.row, targetCell.col, side) is { element.isCottonCandy: true };
}
