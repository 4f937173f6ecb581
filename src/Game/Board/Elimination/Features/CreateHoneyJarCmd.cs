/*
 * Flies the jar's view from start to the target and puts the jar into the cell only on landing:
 * Start makes the view and throws it, Finish removes the covered piece and settles the jar. The
 * distance decides how long the flight takes.
 */
namespace orvel.game;

/// <summary>A honey jar is thrown onto the board and takes the place of a piece.</summary>
/// <param name="start">Where it comes from, in cells.</param>
public sealed class CreateHoneyJarCmd(ElementModel elementModel, CellModel target, Vector2 start)
    : TimedCommand(Flights.Seconds(new Vector2(target.col, target.row) - start, 0.7f, 1.2f))
{
    public override void Start()
    {
        target.WaitToReceive();
        elementModel.position = target.pos;
        var view = engine.currGridView.CreateElement(elementModel, false);
        engine.currGridView.AddItem(view);
        engine.effects.ThrowPiece(view, start, target.pos, timeLeft);
    }

    protected override void Finish()
    {
        var board = engine.currGridView;
        engine.TryAddSideShake(target.pos, null, 0.1f, 0.2f);
        // The old piece's view and its report to the level must come before AddElement, which puts
        // the jar in its place.
        board.DestroyItem(board.GetElement(target.element));
        if (target.element is { } covered) engine.level.OnPieceTurns(covered, elementModel.type, elementModel.color);
        target.AddElement(elementModel);
        var view = board.GetElement(elementModel);
        view?.UpdateHolder();
        view?.ResetPosition();
        view?.ShowDroppedAnim(-Vector2.UnitY);
        engine.StartSideShake();
    }
}
