/*
 * Empties the climber's cell at once but lets its view fly on: Start clears the cell in the model,
 * and Update destroys the view when ShowTime has run out.
 */
namespace orvel.game;

/// <summary>A climber that nobody caught flies away over the top of the board.</summary>
public sealed class ExitClimberCmd(CellModel climberCell) : BaseCommand
{
    private const float CellDelay = 0.5f, ShowTime = 0.95f;

    /// <summary>
    /// Taken at construction, because Start empties the cell and the view could no longer be found
    /// through it.
    /// </summary>
    private readonly IElementView? _view = Engine.Instance.currGridView.GetElement(climberCell.element);
    private float _timeLeft = ShowTime;

    public override string ToString() => "ExitClimberCmd";

    public override void Start()
    {
        _view?.SetMasked(false, 0);
        _view?.ShowAnim("Balloon_away");
        engine.sounds.BalloonFlyAway();
        climberCell.ReplaceElement(null);
        engine.SetCellRecvDelayTime(climberCell, CellDelay);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        engine.currGridView.DestroyItem(_view);
        Done();
    }
}
