/*
 * Start makes a bubble and its view for each target cell and works out from the distance when it
 * lands. Update adds the bubble to the cell only when that time has come, so until then the cell
 * doesn't hold it. The command ends RestTime after the last landing.
 */
namespace orvel.game;

/// <summary>A nozzle blows a bubble to each of some cells. Each wraps its piece as it lands.</summary>
public sealed class SprayBubblesCmd(ElementModel nozzle, IReadOnlyList<CellModel> targetCells) : BaseCommand
{
    private const float SecondsACell = 0.2f, RestTime = 0.4f;

    private readonly List<(ObstacleModel Bubble, IObstacleView? View, float Landing)> _flying = [];
    private float _time, _lastLanding;

    public override string ToString() => "SprayBubblesCmd";

    public override void Start()
    {
        var start = new Vector2(nozzle.col, nozzle.row + 0.5f);
        foreach (var cell in targetCells)
        {
            var bubble = ObstacleModel.CreateBubble();
            bubble.position = cell.pos;
            var view = engine.currGridView.CreateObstacle(bubble, false);
            // A cell 3 rows straight above the nozzle is 2.5 away from the start point, which
            // makes 0.5 s.
            var seconds = Vector2.Distance(start, new(cell.col, cell.row)) * SecondsACell;
            view?.ShowBlownFrom(start, seconds);
            _flying.Add((bubble, view, seconds));
            _lastLanding = Math.Max(_lastLanding, seconds);
        }
    }

    public override void Update(float deltaTime)
    {
        _time += deltaTime;
        // Runs backwards, so that RemoveAt shifts only entries already looked at.
        for (var i = _flying.Count - 1; i >= 0; i--)
        {
            var (bubble, view, landing) = _flying[i];
            if (_time < landing) continue;
            _flying.RemoveAt(i);
            engine.grid.GetCellAt(bubble.position)!.AddObstacle(bubble);
            engine.AskForMore(ItemType.Obstacle, (int)ObstacleType.Bubble);
            engine.currGridView.AddItem(view);
            // Ends what is left of the flight, so that it can't override the scale and place set
            // next.
            view?.Object?.StopAllActions();
            view?.Object?.LocalScale = Vector3.One;
            view?.ResetPosition();
            view?.SetMasked(false, 0);
            view?.ShowAnim("bubble_encase");
        }

        // Without targets _lastLanding stays 0, and the command ends after 0.4 s.
        if (_time >= _lastLanding + RestTime) Done();
    }
}
