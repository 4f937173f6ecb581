namespace orvel.game;

/// <summary>
/// Hits a cell again and again, once a frame, until the obstacle, the piece and the layer that were there are gone or can
/// take no more.
/// </summary>
public abstract class ClearingCmd(CellModel cell, ElimSource source) : BaseCommand
{
    private const float CellDelay = 0.334f;
    private const int NoLimit = 999;

    private ObstacleModel? _obstacle;
    private ElementModel? _element;
    private AdditionModel? _addition;
    private int _obstacleHits = NoLimit;
    private int _elementHits = NoLimit;
    private int _additionHits = NoLimit;

    protected CellModel Cell => cell;

    /// <summary>Notes what the cell holds and readies a piece of a special kind for its end.</summary>
    protected void Begin()
    {
        _obstacle = cell.obstacle;
        _element = cell.element;
        _addition = cell.addition;
        if (_element != null) _elementHits = Prepare(_element);
    }

    /// <summary>Hits once. False when nothing is left to hit.</summary>
    protected bool HitOnce()
    {
        if (!HasTargetToHit()) return false;
        engine.EliminateCell(cell, source);
        engine.SetCellRecvDelayTime(cell, CellDelay);
        engine.StartSideEliminate();
        return true;
    }

    protected virtual bool Accepts(ElementModel element) => element.CanUseProp(PropsType.Spoon);

    /// <summary>Readies a piece and answers how many hits it may take.</summary>
    protected virtual int Prepare(ElementModel element)
    {
        switch (element.type)
        {
            case ElementType.Bomb when element.isColorBomb:
            case ElementType.EndlessWell:
                return 1;
            case ElementType.Alternater or ElementType.Telephone:
                element.isInvincible = false;
                return NoLimit;
            case ElementType.MiceBox or ElementType.AntiqueBox:
                element.hp = 1;
                return NoLimit;
            case ElementType.Umbrella:
                element.hp = 1;
                element.umbrellaColorsGot.AddRange(element.umbrellaColorsToGet);
                element.umbrellaColorsToGet.Clear();
                return NoLimit;
            case ElementType.Door:
                engine.grid.UseSpoonOnDoor(element);
                return NoLimit;
            case ElementType.Lamp:
                return element.hp == 1 ? 0 : 1;
            case ElementType.Lawnmower:
                engine.grid.UseSpoonOnLawnmower(element);
                engine.FillLawnmower(element);
                return 0;
            default:
                return NoLimit;
        }
    }

    private bool HasTargetToHit()
    {
        if (_obstacle != null && cell.obstacle == _obstacle && _obstacle.CanUseProp(PropsType.Spoon)) return _obstacleHits-- > 0;
        if (_element != null && cell.element == _element && Accepts(_element)) return _elementHits-- > 0;
        return _addition != null && cell.addition == _addition && _addition.CanUseProp(PropsType.Spoon) && _additionHits-- > 0;
    }
}
