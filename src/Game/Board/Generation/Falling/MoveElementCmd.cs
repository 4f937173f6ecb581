namespace orvel.game;

/// <summary>
/// Carries one piece one step along its stream: to the next cell, out of a generator, or diagonally from beside the stream.
/// Where the piece is counts in the piece's <see cref="MoveInfo"/>; its view only follows.
/// </summary>
public sealed class MoveElementCmd : BaseCommand
{
    /// <summary>A piece whose way stays blocked for so long, in seconds, lands where there is room.</summary>
    private const float MaxBlockedTime = 3;

    private const float MaskedDepth = -0.1f;

    private readonly GridModel grid;
    private readonly CellModel targetCell;
    private readonly Vector2 direction;
    private readonly int dirRow;
    private readonly int dirCol;
    private readonly float acceleration;
    private readonly float maxSpeed;
    private readonly CellModel? originCell;
    private readonly ObstacleModel? obstacle;

    private ElementModel element;
    private IElementView? view;
    private CellModel? genCell;
    private Vector2 nextPos;
    private bool isCrossing;
    private bool isMasked;
    private float blockedTime;

    public MoveElementCmd(ElementModel element, Vector2 direction, CellModel targetCell, CellModel? generatorCell)
    {
        this.element = element;
        this.direction = direction;
        this.targetCell = targetCell;
        genCell = generatorCell;
        isGenCellArrived = generatorCell == null;
        dirRow = (int)direction.Y;
        dirCol = (int)direction.X;
        grid = engine.grid;
        view = engine.currGridView.GetElement(element);
        acceleration = engine.elemMoveSpeedController.Acceleration;
        maxSpeed = engine.elemMoveSpeedController.MaxVelocity;
        originCell = grid.GetCellAt(element.row, element.col);
        if (originCell?.obstacle is { } over && over.MoveWithElement()) obstacle = over;
    }

    /// <summary>The piece has reached its generator cell, or never came from one.</summary>
    public bool isGenCellArrived { get; private set; }

    public int currRow => element.row;

    public int currCol => element.col;

    /// <summary>Where the piece is, in cells.</summary>
    public Vector2 currViewPos => element.moveInfo.position;

    public override string ToString() => "MoveElementCmd";

    public override void Start()
    {
        var info = element.moveInfo;
        element.isMoving = true;
        info.destCell = targetCell;

        if (info.velocity == 0)
        {
            info.velocity = engine.elemMoveSpeedController.InitialVelocity;
            if (genCell == null) info.position = new(element.col, element.row);
            ShowFalling();
        }
        else if (!LooksAlike(info.moveEndDirection, direction))
        {
            ShowFalling();
        }

        if (genCell != null) Mask();
        if (info.lengthLeft > 0) Show(info.position + (direction * info.lengthLeft));
        UpdateNextPos();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (element.alternateElement is { } replacement)
        {
            element = replacement;
            view = engine.currGridView.GetElement(element);
        }

        if (element.isDead)
        {
            Done();
            return;
        }

        var info = element.moveInfo;
        var before = info.velocity;
        info.velocity = Math.Min(maxSpeed, before + (acceleration * deltaTime));
        if (!Travel((info.velocity + before) * 0.5f * deltaTime)) WaitForRoom(deltaTime);
        else blockedTime = 0;
    }

    public override void Done()
    {
        if (isDone) return;
        isGenCellArrived = true;
        if (element.isDead)
        {
            targetCell.ForbidToReceive();
            engine.SetCellRecvDelayTime(targetCell, 0);
        }
        else
        {
            Land(targetCell);
        }

        base.Done();
    }

    /// <summary>Whether two falls look the same: diagonal ones look like straight ones up or down.</summary>
    private static bool LooksAlike(Vector2 a, Vector2 b) =>
        a.Y == b.Y && (a.Y != 0 || a.X == b.X);

    private bool Travel(float distance)
    {
        var info = element.moveInfo;
        var (x, y) = (info.position.X, info.position.Y);
        while (distance > 0 && !isDone)
        {
            var overshoot = -1f;
            if (dirCol != 0)
            {
                x += distance * dirCol;
                overshoot = dirCol * (x - nextPos.X);
            }

            if (dirRow != 0)
            {
                y += distance * dirRow;
                overshoot = dirRow * (y - nextPos.Y);
            }

            if (overshoot < 0) return ChangePosition(x, y);

            (x, y) = isCrossing ? EntryBehindCrossing() : (nextPos.X, nextPos.Y);
            if (!ChangePosition(x, y)) return false;
            UpdateNextPos();
            distance = overshoot;
        }

        if (isDone) info.lengthLeft = distance;
        return true;
    }

    private void UpdateNextPos()
    {
        var (row, col) = (element.row, element.col);
        var ahead = new Vector2(col + dirCol, row + dirRow);
        if (isCrossing)
        {
            isCrossing = false;
            nextPos = new(col, row);
            if (grid.GetCellAt(row, col) is { isOutTeleporter: true }) engine.sounds.ThroughOutTeleporter();
        }
        else if (genCell == null && row == targetCell.row && col == targetCell.col)
        {
            Done();
        }
        else if (dirRow != 0 && dirCol != 0)
        {
            nextPos = ahead;
        }
        else if (genCell != null)
        {
            nextPos = ahead;
            if (genCell.row == row + dirRow && genCell.col == col + dirCol) genCell = null;
        }
        else
        {
            isGenCellArrived = true;
            nextPos = ahead;
            if (grid.GetCellAt(row, col) is not { isInTeleporter: true }
                && grid.GetCellAt(row + dirRow, col + dirCol) is not { isShaft: true }) return;
            isCrossing = true;
            nextPos = new(col + (0.5f * dirCol), row + (0.5f * dirRow));
            Mask();
        }
    }

    /// <summary>Just inside the edge at which the piece comes out of a portal or a shaft.</summary>
    private (float X, float Y) EntryBehindCrossing()
    {
        var cell = grid.GetCellAt(element.row, element.col)?.next ?? targetCell;
        var entry = cell.inDirection != Vector2.Zero ? cell.inDirection : cell.direction;
        return (cell.col - ((int)entry.X * 0.499f), cell.row - ((int)entry.Y * 0.499f));
    }

    /// <summary>Moves the piece, in the model too once it passes the middle between two cells. False if that cell is taken.</summary>
    private bool ChangePosition(float x, float y)
    {
        var (row, col) = (Rounded(y), Rounded(x));
        if (row != element.row || col != element.col)
        {
            if (genCell == null && !EnterCell(row, col)) return false;
            element.SetPosition(row, col);
            obstacle?.SetPosition(row, col);
        }

        Show(new(x, y));
        return true;
    }

    private bool EnterCell(int row, int col)
    {
        var next = grid.GetCellAt(row, col);
        if (next?.element is { isDead: false } ahead && ahead != element)
        {
            element.moveInfo.velocity = Math.Min(element.moveInfo.velocity, ahead.moveInfo.velocity);
            return false;
        }

        if (grid.GetCellAt(element.row, element.col) is { } left && left.element == element)
        {
            left.ReplaceElement(null);
            TakeSoundFlag(left);
        }

        if (next != null)
        {
            next.ReplaceElement(element);
            TakeSoundFlag(next);
        }

        return true;
    }

    private void TakeSoundFlag(CellModel cell)
    {
        element.soundFlag |= cell.hasSoundFlag;
        cell.hasSoundFlag = false;
    }

    private void WaitForRoom(float deltaTime)
    {
        blockedTime += deltaTime;
        if (blockedTime < MaxBlockedTime) return;

        GameDebug.LogError($"MoveElementCmd: {element} can't reach {targetCell.pos}, something stands in its way.");
        targetCell.ResetCellReceiveModeOnStable();
        isGenCellArrived = true;
        var here = grid.GetCellAt(element.row, element.col);
        if (here != null && here.element == element) Land(here);
        else engine.currGridView.DestroyItem(view);
        base.Done();
    }

    private void Land(CellModel cell)
    {
        element.isMoving = false;
        cell.AddElement(element);
        if (obstacle != null && originCell != cell)
        {
            originCell?.RemoveObstacle();
            cell.AddObstacle(obstacle);
        }

        element.UpdateMinPosWeight(cell);
        element.moveInfo.moveEndDirection = direction;
        if (isMasked && view != null) view.SetMasked(false, 0);
        engine.MoveDoneElements[element] = direction;
    }

    private void ShowFalling()
    {
        if (!element.isElimLocked) view?.ShowFallingAnim(direction);
    }

    private void Mask()
    {
        if (isMasked || view == null) return;
        isMasked = true;
        view.SetMasked(true, MaskedDepth);
    }

    private void Show(Vector2 position)
    {
        element.moveInfo.position = position;
        view?.Place(position.X, position.Y);
        if (obstacle != null) engine.currGridView.GetObstacle(obstacle)?.Place(position.X, position.Y);
    }

    private static int Rounded(float value) => (int)(value >= 0 ? value + 0.5f : value - 0.5f);
}
