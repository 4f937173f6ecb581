namespace orvel.game;

/// <summary>
/// What the engine asks of the view of the current board part: making and finding the views of models, and the looks of
/// the board as a whole. Nothing here decides anything: without a view the board plays the same.
/// </summary>
public interface IBoardView
{
    /// <summary>Builds the view of a piece at its cell, not yet added to the board. Masked: clipped by its outline.</summary>
    IElementView? CreateElement(ElementModel element, bool masked) => null;

    IObstacleView? CreateObstacle(ObstacleModel obstacle, bool masked) => null;

    IAdditionView? CreateAddition(AdditionModel addition, bool masked) => null;

    /// <summary>The object of a booster's template, its animation running.</summary>
    SceneObject? CreateUsePropAnim(string name) => null;

    void AddItem(IItemView? view)
    {
    }

    void DestroyItem(IItemView? view, bool putInPool = true)
    {
    }

    /// <summary>Forgets a view that goes on living elsewhere.</summary>
    void RemoveFromMap(IItemView? view)
    {
    }

    IElementView? GetElement(ElementModel? element) => null;

    IObstacleView? GetObstacle(ObstacleModel? obstacle) => null;

    IAdditionView? GetAddition(AdditionModel? addition) => null;

    /// <summary>Shows the jam of a cell.</summary>
    void AddJamView(CellModel cell)
    {
    }

    void ResetElementZOrders()
    {
    }

    void RereshAllCells()
    {
    }

    /// <summary>Moves an object between the topmost items and the effects, keeping its x and y.</summary>
    void SetBetweenItemTopAndEffect(SceneObject thing)
    {
    }

    void ShakeCurtain(CellModel cell)
    {
    }

    /// <summary>The fairy ship is told that its road was cleaned.</summary>
    void OnRoadCleaned()
    {
    }

    /// <summary>The fairy ship is told that a move with a swap has ended.</summary>
    void OnRoundEnded()
    {
    }

    void UpdateCornerItemViews(GridRange range)
    {
    }

    /// <summary>Redraws the outline round a wall that broke.</summary>
    void RemoveBorderView(BorderModel border)
    {
    }

    void ShowBorderAnim(BorderModel border, string name)
    {
    }

    /// <summary>A belt is about to carry everything on these cells on to the next of them, in so many seconds.</summary>
    void ShowBeltMove(IReadOnlyList<CellModel> belt, float seconds)
    {
    }

    void RemoveCollection(CollectionModel collection)
    {
    }

    /// <summary>A mouse runs from one cell to the next, in a second.</summary>
    void ShowMouseRun(CollectionModel mouse, CellModel from, CellModel to)
    {
    }

    /// <summary>Hides the view of a collection, after placing it at a cell where one is given.</summary>
    void HideCollection(CollectionModel collection, CellModel? at)
    {
    }

    /// <summary>The line that joins two neighbouring buttons, if there is one, wobbles or breaks.</summary>
    void ShowButtonLine(GridPosition button, GridPosition other, bool isBroken)
    {
    }

    /// <summary>The chain between two neighbours, or with one cell given twice the chain on it, shakes or breaks.</summary>
    void ShowChainHit(GridPosition from, GridPosition to, bool isBroken, bool isLeft)
    {
    }

    /// <summary>A carpet passes under a chain and tugs at its links.</summary>
    void ShakeChains(GridPosition cell, bool toLeft)
    {
    }

    /// <summary>Cotton candy grows over a cell from these sides.</summary>
    void ShowFoamGrowing(CellModel cell, IReadOnlyList<Vector2> sides, float seconds)
    {
    }

    /// <summary>A nozzle on the rim blows a bubble.</summary>
    void ShowNozzlePop(OutBubbleNozzleModel nozzle)
    {
    }

    /// <summary>A fly mob takes a free place beside the board.</summary>
    void ShowWaitingFlyMob(ElementModel mob)
    {
    }

    /// <summary>A cell shows that it conducts, or no longer.</summary>
    void ShowLightRoad(GridPosition cell, bool isLit)
    {
    }

    /// <summary>None on a board without a train.</summary>
    ITrainView? toyTrain => null;
}
