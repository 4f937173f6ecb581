/*
 * Moves belt loads in two phases with an animation between them. Start lifts the loads off their
 * cells and sets the belts going, Update counts down the same MoveTime, and Done puts each load
 * into the next cell and brings the views into line. In between, the ConveyorMoveInfo objects hold
 * the loads, and the cells no longer refer to them.
 */
namespace orvel.game;

/// <summary>Belts move a step: what lies in each cell goes on to the next, all at once.</summary>
public sealed class ConveyorMoveCmd(IReadOnlyList<ConveyorBelt> activeBelts) : BaseCommand
{
    public const float CONVEYOR_MOVE_START_DELAY = 0.7f;

    /// <summary>Seconds for a cell.</summary>
    private const float MoveTime = 1 / GameConfig.CONVEYOR_MOVE_SPEED;

    /// <summary>
    /// The remainder closes the loop: on a belt of 4 cells, cell 3 hands its load to cell 0.
    /// </summary>
    private readonly List<ConveyorMoveInfo> _moveInfos =
    [
        .. activeBelts.Select(belt => belt.conveyorCells)
            .SelectMany(cells => cells.Select((cell, i) => new ConveyorMoveInfo(cell, cells[(i + 1) % cells.Count]))),
    ];

    private IEnumerable<CellModel> Cells => activeBelts.SelectMany(belt => belt.conveyorCells);

    private float _conveyWaitTime = MoveTime;

    public override string ToString() => "ConveyorMoveCmd";

    public override void Start()
    {
        // Must come before the loads are lifted, since the candy is found through cell.element.
        // For the same reason Done calls it after they are put down.
        ShowClouds(true);
        foreach (var belt in activeBelts) engine.currGridView.ShowBeltMove(belt.conveyorCells, MoveTime);
        _moveInfos.ForEach(info => info.OnStart());
        RedrawFoam();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _conveyWaitTime -= deltaTime;
        if (_conveyWaitTime < 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        // The views below are looked up through the cells, so all the loads must be down first.
        _moveInfos.ForEach(info => info.OnDone());
        foreach (var cell in Cells)
        {
            engine.currGridView.GetElement(cell.element)?.ResetPosition();
            engine.currGridView.GetObstacle(cell.obstacle)?.ResetPosition();
            engine.currGridView.GetAddition(cell.addition)?.ResetPosition();
        }

        engine.currGridView.ResetElementZOrders();
        ShowClouds(false);
        RedrawFoam();
        base.Done();
    }

    /// <summary>Cotton candy is drawn as part of the board's foam, and by itself while it rides.</summary>
    private void ShowClouds(bool areRiding)
    {
        foreach (var cell in Cells.Where(cell => cell.element is { isCottonCandy: true }))
            engine.currGridView.GetElement(cell.element)?.Object?.SetActive(areRiding);
    }

    private void RedrawFoam()
    {
        foreach (var cell in Cells) engine.currGridView.UpdateCornerItemViews(new GridRange(cell.row, cell.col, 1, 1));
    }
}
