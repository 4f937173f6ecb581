namespace orvel.game;

public sealed partial class CellModel
{
    public void AllowToReceive() => mode = CellReceiveMode.Allowable;

    public void WaitToReceive() => mode = CellReceiveMode.Waiting;

    public void ForbidToReceive() => mode = CellReceiveMode.Forbidden;

    public void ResetCellReceiveModeOnStable() =>
        mode = element != null || obstacle != null ? CellReceiveMode.Forbidden : CellReceiveMode.Allowable;

    /// <summary>A piece has come to rest here.</summary>
    public void AddElement(ElementModel piece)
    {
        element = piece;
        mode = CellReceiveMode.Forbidden;
    }

    public void ReplaceElement(ElementModel? piece) => element = piece;

    /// <summary>The piece has left: another may come in, unless one is already on its way.</summary>
    public void RemoveElement()
    {
        element = null;
        if (mode == CellReceiveMode.Waiting) return;
        mode = CellReceiveMode.Allowable;
        hasSoundFlag = true;
    }

    /// <summary>Takes the piece out, where there is one.</summary>
    public void DestroyElement()
    {
        if (element != null) RemoveElement();
    }

    /// <summary>Lets go of a dead piece. The cell stays closed until the piece's end was shown.</summary>
    public void OnEliminateElement()
    {
        if (element is not { isDead: true } dead) return;
        element = null;
        dead.OnEliminate(context);
        hasSoundFlag = true;
    }

    public void AddObstacle(ObstacleModel item) => obstacle = item;

    public void RemoveObstacle() => obstacle = null;

    public void BreakObstacle()
    {
        if (obstacle == null) return;
        obstacle.hp--;
        if (obstacle.isDead) obstacle = null;
    }

    public void CrushAddition()
    {
        if (addition == null) return;
        addition.hp--;
        if (addition.isDead) addition = null;
    }

    /// <summary>Adds hit points to a layer of this type or lays a new one. Returns what lay there before.</summary>
    public AdditionModel? AddAddition(AdditionType type, int hp)
    {
        var before = _layer;
        if (before?.type == type) before.Thicken(hp);
        else PutAddition(AdditionModel.Factory.Create(type, hp, 1, 1));
        return before;
    }

    public void AddOneRecieveLocker() => reciveLockCount++;

    public void RemoveOneRecieveLocker() => reciveLockCount--;

    public void AddOneDropLocker() => dropLockCount++;

    public void RemoveOneDropLocker() => dropLockCount--;

    public void ChangeDirection(Vector2 fall) => direction = fall;

    /// <summary>Something that covered the cell is gone: what lay hidden under it may be free now.</summary>
    public void ReleaseCollection()
    {
        if (context.IsEditing || grid == null) return;
        grid.CleanAddition(this);
        context.CollectionsFreed?.Invoke(grid);
        if (collectionModel is not { type: CollectionType.Antique } antique) return;
        context.AntiqueTaken?.Invoke(antique);
        collectionModel = null;
    }
}
