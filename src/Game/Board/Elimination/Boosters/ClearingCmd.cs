namespace orvel.game;

/// <summary>
/// Hits a cell again and again, once a frame, until the obstacle, the piece and the layer that were there are gone or can
/// take no more.
/// </summary>
public abstract class ClearingCmd(CellModel cell, ElimSource source) : BaseCommand
{
    private const int NoLimit = 999;

    private ObstacleModel? _markObstacle;
    private ElementModel? _markElem;
    private AdditionModel? _markAddition;
    private int _hitObstacleMax = NoLimit;
    private int _hitElementMax = NoLimit;
    private int _hitAdditionMax = NoLimit;

    protected CellModel Cell => cell;

    /// <summary>What is left of all that the cell held.</summary>
    private (int?, int?, int?, int?) Strength => (_markObstacle?.hp, _markElem?.hp, _markElem?.triggerCD, _markAddition?.hp);

    /// <summary>Notes what the cell holds and readies a piece of a special kind for its end.</summary>
    protected void Begin()
    {
        _markObstacle = cell.obstacle;
        _markElem = cell.element;
        _markAddition = cell.addition;
        if (_markElem != null) _hitElementMax = HandleSpecialElement(_markElem);
    }

    /// <summary>Hits once. False when nothing is left to hit, or the hit changed nothing, as on ice under water.</summary>
    protected bool HitOnce()
    {
        if (!HasTargetToHit()) return false;
        var before = Strength;
        engine.EliminateCell(cell, source);
        engine.SetCellRecvDelayTime(cell, GameConfig.ELIMINATE_TIME);
        engine.StartSideEliminate();
        return Strength != before;
    }

    protected virtual bool Accepts(ElementModel element) => element.CanUseProp(PropsType.Spoon);

    /// <summary>Readies a piece and answers how many hits it may take.</summary>
    protected virtual int HandleSpecialElement(ElementModel element)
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
                engine.CountLayers(element, element.hp - 1);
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
        if (_markObstacle != null && cell.obstacle == _markObstacle && _markObstacle.CanUseProp(PropsType.Spoon))
            return _hitObstacleMax-- > 0;
        if (_markElem != null && cell.element == _markElem && Accepts(_markElem)) return _hitElementMax-- > 0;
        return _markAddition != null && cell.addition == _markAddition && _markAddition.CanUseProp(PropsType.Spoon)
            && _hitAdditionMax-- > 0;
    }
}
