/*
 * Carries a single step of a falling piece, frame by frame, and keeps model and view in agreement
 * on the way. Start takes over speed and leftover distance from the piece's MoveInfo and sets the
 * first waypoint; Update turns speed into distance; Travel spends that distance waypoint by
 * waypoint. ChangePosition hands the piece from cell to cell in the model, and UpdateNextPos picks
 * the next waypoint or calls Done at the target. Start must run before Update, because it sets the
 * waypoint that Travel measures against.
 */
namespace orvel.game;

/// <summary>
/// Carries one piece one step along its stream: to the next cell, out of a generator, or diagonally from beside the stream.
/// Where the piece is counts in the piece's <see cref="MoveInfo"/>; its view only follows.
/// </summary>
public sealed class MoveElementCmd : BaseCommand
{
    /// <summary>A piece whose way stays blocked for so long, in seconds, lands where there is room.</summary>
    private const float MaxBlockedTime = 3;

    /// <summary>
    /// Depth given to SetMasked for the masked part of the trip; Land gives 0 when it sets the mask
    /// anew.
    /// </summary>
    private const float MaskedDepth = -0.1f;

    private readonly GridModel _gridModel;
    private readonly CellModel _targetCell;
    private readonly Vector2 _direction;
    private readonly int _dirRow;
    private readonly int _dirCol;
    private readonly float _acceleration;
    private readonly float _maxSpeed;
    private readonly CellModel? _originCell;
    private readonly ObstacleModel? _obstacleModel;

    private ElementModel _elemModel;
    private IElementView? _elemView;
    /// <summary>
    /// Set while the piece is still outside the board. Until it is cleared, ChangePosition neither
    /// checks nor fills cells.
    /// </summary>
    private CellModel? _genCell;
    /// <summary>
    /// The waypoint Travel heads for: the middle of a cell, or the edge of one while _isCrossing is
    /// set.
    /// </summary>
    private Vector2 _nextPos;
    private bool _isCrossing;
    /// <summary>
    /// Remembers that this command masked the view, so that Land touches the mask only then.
    /// </summary>
    private bool _maskGameObj;
    private float _blockedTime;

    public MoveElementCmd(ElementModel element, Vector2 direction, CellModel targetCell, CellModel? generatorCell)
    {
        _elemModel = element;
        _direction = direction;
        _targetCell = targetCell;
        _genCell = generatorCell;
        isGenCellArrived = generatorCell == null;
        // Y counts rows and X columns, so (0, 1) raises the row by one. The cast drops fractions,
        // so the direction needs whole components.
        _dirRow = (int)direction.Y;
        _dirCol = (int)direction.X;
        _gridModel = engine.grid;
        _elemView = engine.currGridView.GetElement(element);
        _acceleration = engine.elemMoveSpeedController.Acceleration;
        _maxSpeed = engine.elemMoveSpeedController.MaxVelocity;
        // A piece from a generator lies in no cell yet, so it has no origin and carries no
        // obstacle along.
        if (generatorCell != null) return;
        _originCell = _gridModel.GetCellAt(element.row, element.col);
        if (_originCell?.obstacle is { } over && over.MoveWithElement()) _obstacleModel = over;
    }

    /// <summary>The piece has reached its generator cell, or never came from one.</summary>
    public bool isGenCellArrived { get; private set; }

    /// <summary>The piece, or the one that took its place on the way.</summary>
    public ElementModel element => _elemModel;

    public int currRow => _elemModel.row;

    public int currCol => _elemModel.col;

    /// <summary>Where the piece is, in cells.</summary>
    public Vector2 currViewPos => _elemModel.moveInfo.position;

    public override string ToString() => "MoveElementCmd";

    public override void Start()
    {
        var info = _elemModel.moveInfo;
        _elemModel.isMoving = true;
        info.destCell = _targetCell;

        // Otherwise the piece keeps the speed and position of its last step, so that steps in a
        // row join without a stop.
        if (info.HasInitialVelocity())
        {
            info.velocity = engine.elemMoveSpeedController.InitialVelocity;
            // A piece from a generator keeps the position it already has.
            if (_genCell == null) info.position = new(_elemModel.col, _elemModel.row);
            ShowFalling();
        }
        else if (!LooksAlike(info.moveEndDirection, _direction))
        {
            ShowFalling();
        }

        if (_genCell != null) MaskMovingElement();
        // Changes only position and view, not row and column; the next Travel catches up on the
        // cell change.
        OffsetLastMove(info.lengthLeft);
        UpdateNextPos();
    }

    public override void Update(float deltaTime)
    {
        // Start may already have finished the command, if the piece stood on its target.
        if (isDone) return;
        // A replacement may itself have been replaced, so the chain is followed to its end before
        // the death check; otherwise the wrong piece would be judged.
        while (_elemModel.alternateElement is { } replacement)
        {
            _elemModel = replacement;
            _elemView = engine.currGridView.GetElement(_elemModel);
        }

        if (_elemModel.isDead)
        {
            Done();
            return;
        }

        var info = _elemModel.moveInfo;
        var before = info.velocity;
        // The mean of old and new speed gives the distance. From speed 4 with acceleration 10 over
        // 0.1 s, the speed becomes 5 and the distance 4.5 * 0.1 = 0.45 cells.
        info.velocity = Math.Min(_maxSpeed, before + (_acceleration * deltaTime));
        if (!Travel((info.velocity + before) * 0.5f * deltaTime)) WaitForRoom(deltaTime);
        else _blockedTime = 0;
    }

    public override void Done()
    {
        if (isDone) return;
        isGenCellArrived = true;
        if (_elemModel.isDead)
        {
            // Nothing arrives, so the target stops waiting for this piece and its delay is set to
            // 0.
            _targetCell.ForbidToReceive();
            engine.SetCellRecvDelayTime(_targetCell, 0);
        }
        else
        {
            Land(_targetCell);
        }

        base.Done();
    }

    /// <summary>Whether two falls look the same: diagonal ones look like straight ones up or down.</summary>
    private static bool LooksAlike(Vector2 a, Vector2 b) =>
        a.Y == b.Y && (a.Y != 0 || a.X == b.X);

    /// <summary>The piece goes on by what was left of the frame in which its last step ended.</summary>
    private void OffsetLastMove(float length)
    {
        if (length > 0) Show(_elemModel.moveInfo.position + (_direction * length));
    }

    /// <summary>
    /// Returns false if a taken cell stops the piece. From y 2.9 with waypoint 3 and distance 0.3,
    /// the piece snaps to 3, gets waypoint 4 and goes on by the remaining 0.2 to 3.2.
    /// </summary>
    private bool Travel(float distance)
    {
        var info = _elemModel.moveInfo;
        var x = info.position.X;
        var y = info.position.Y;
        while (distance > 0 && !isDone)
        {
            var overshoot = -1f;
            if (_dirCol != 0)
            {
                x += distance * _dirCol;
                overshoot = _dirCol * (x - _nextPos.X);
            }

            if (_dirRow != 0)
            {
                y += distance * _dirRow;
                // A diagonal step moves by the full distance on both axes, so the row's overshoot
                // can stand for the column's too.
                overshoot = _dirRow * (y - _nextPos.Y);
            }

            if (overshoot < 0) return ChangePosition(x, y);

            (x, y) = _isCrossing ? EntryBehindCrossing() : (_nextPos.X, _nextPos.Y);
            // x and y are only local, so a blocked piece stays where it was last shown.
            if (!ChangePosition(x, y)) return false;
            UpdateNextPos();
            distance = overshoot;
        }

        // The next step's Start reads this, so the unused part of the frame is not lost.
        if (isDone) info.lengthLeft = distance;
        return true;
    }

    private void UpdateNextPos()
    {
        var row = _elemModel.row;
        var col = _elemModel.col;
        // The piece has just been set down behind the crossing, so row and column are already
        // those of the new cell and only the way to its middle is left.
        if (_isCrossing)
        {
            _isCrossing = false;
            _nextPos = new(col, row);
            if (_gridModel.GetCellAt(row, col) is { isOutTeleporter: true }) engine.sounds.ThroughOutTeleporter();
            return;
        }

        if (_genCell == null && row == _targetCell.row && col == _targetCell.col)
        {
            Done();
            return;
        }

        var nextRow = row + _dirRow;
        var nextCol = col + _dirCol;
        _nextPos = new(nextCol, nextRow);
        var isDiagonal = _dirRow != 0 && _dirCol != 0;
        if (isDiagonal) return;
        if (_genCell != null)
        {
            // Cleared one waypoint early, so that passing into the generator cell already goes
            // through EnterCell.
            if (_genCell.row == nextRow && _genCell.col == nextCol) _genCell = null;
            return;
        }

        isGenCellArrived = true;
        if (_gridModel.GetCellAt(row, col) is { isInTeleporter: true }
            || _gridModel.GetCellAt(nextRow, nextCol) is { isShaft: true }) BeginCrossing();
    }

    /// <summary>Into a portal or a shaft a piece goes as far as the edge of its cell.</summary>
    private void BeginCrossing()
    {
        _isCrossing = true;
        // Half a cell ahead: from row 2 with direction 1 the waypoint is 2.5, and there the piece
        // jumps to the entry point instead of entering the neighbouring cell.
        _nextPos = new(_elemModel.col + (0.5f * _dirCol), _elemModel.row + (0.5f * _dirRow));
        MaskMovingElement();
    }

    /// <summary>Just inside the edge at which the piece comes out of a portal or a shaft.</summary>
    private (float X, float Y) EntryBehindCrossing()
    {
        // The way goes by the cell's next link, not by direction, as the exit need not be a
        // neighbour.
        var cell = _gridModel.GetCellAt(_elemModel.row, _elemModel.col)?.next ?? _targetCell;
        var entry = cell.inDirection != Vector2.Zero ? cell.inDirection : cell.direction;
        // With 0.499 the point still rounds to this cell from either side: row 5 entered with -1
        // gives 5.499 and so 5, where 5.5 would give 6.
        return (cell.col - ((int)entry.X * 0.499f), cell.row - ((int)entry.Y * 0.499f));
    }

    /// <summary>
    /// Moves the piece, in the model too once it passes the middle between two cells. False if that cell is taken.
    /// </summary>
    private bool ChangePosition(float x, float y)
    {
        var row = Rounded(y);
        var col = Rounded(x);
        if (row != _elemModel.row || col != _elemModel.col)
        {
            // Checked before SetPosition, so a refused piece keeps its old row and column.
            if (_genCell == null && !EnterCell(row, col)) return false;
            _elemModel.SetPosition(row, col);
            _obstacleModel?.SetPosition(row, col);
        }

        Show(new(x, y));
        return true;
    }

    private bool EnterCell(int row, int col)
    {
        var next = _gridModel.GetCellAt(row, col);
        // A dead piece does not block; it is replaced below.
        if (next?.element is { isDead: false } ahead && ahead != _elemModel)
        {
            _elemModel.moveInfo.CheckThenSyncVelocity(ahead.moveInfo);
            return false;
        }

        // Only a cell that holds this very piece is emptied; a piece fresh from a generator was in
        // none.
        if (_gridModel.GetCellAt(_elemModel.row, _elemModel.col) is { } left && left.element == _elemModel)
        {
            left.ReplaceElement(null);
            TakeSoundFlag(left);
        }

        if (next != null)
        {
            next.ReplaceElement(_elemModel);
            TakeSoundFlag(next);
        }

        return true;
    }

    /// <summary>
    /// Moves the flag from cell to piece, so that it is taken only once.
    /// </summary>
    private void TakeSoundFlag(CellModel cell)
    {
        _elemModel.soundFlag |= cell.hasSoundFlag;
        cell.hasSoundFlag = false;
    }

    private void WaitForRoom(float deltaTime)
    {
        _blockedTime += deltaTime;
        if (_blockedTime < MaxBlockedTime) return;

        GameDebug.LogError($"MoveElementCmd: {_elemModel} can't reach {_targetCell.pos}, something stands in its way.");
        _targetCell.ResetCellReceiveModeOnStable();
        // From here on the step is given up. If the piece's own cell holds it, it lands there,
        // else its view is destroyed. It ends with base.Done, as Done would land it in the blocked
        // target.
        isGenCellArrived = true;
        var here = _gridModel.GetCellAt(_elemModel.row, _elemModel.col);
        if (here != null && here.element == _elemModel) Land(here);
        else engine.currGridView.DestroyItem(_elemView);
        base.Done();
    }

    private void Land(CellModel cell)
    {
        _elemModel.isMoving = false;
        cell.AddElement(_elemModel);
        // The origin cell has kept the obstacle during the fall; it changes cells only now, and
        // not at all if the piece lands where it began.
        if (_obstacleModel != null && _originCell != cell)
        {
            _originCell?.RemoveObstacle();
            cell.AddObstacle(_obstacleModel);
        }

        _elemModel.UpdateMinPosWeight(cell);
        // The next step's Start compares this with its own direction to decide whether the falling
        // animation must start again.
        _elemModel.moveInfo.moveEndDirection = _direction;
        if (_maskGameObj) _elemView?.SetMasked(!_gridModel.IsActiveCell(cell), 0);
        engine.MoveDoneElements[_elemModel] = _direction;
    }

    private void ShowFalling()
    {
        if (!_elemModel.isElimLocked) _elemView?.ShowFallingAnim(_direction);
    }

    private void MaskMovingElement()
    {
        if (_maskGameObj || _elemView == null) return;
        _maskGameObj = true;
        _elemView.SetMasked(true, MaskedDepth);
    }

    private void Show(Vector2 position)
    {
        _elemModel.moveInfo.position = position;
        _elemView?.Place(position.X, position.Y);
        if (_obstacleModel != null) engine.currGridView.GetObstacle(_obstacleModel)?.Place(position.X, position.Y);
    }

    /// <summary>
    /// The cast cuts towards zero, so negative rows need -0.5: -0.6 becomes -1.1 and so -1, while
    /// adding 0.5 would give 0.
    /// </summary>
    private static int Rounded(float value) => (int)(value >= 0 ? value + 0.5f : value - 0.5f);
}
