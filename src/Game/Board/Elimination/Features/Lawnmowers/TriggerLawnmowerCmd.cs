/*
 * Drives a mower along the cells before it. The constructor lays the path and locks its first
 * cells; Update then turns the elapsed time into an eased distance, from which Drive moves the
 * picture, locks cells ahead, clears those in reach and unlocks those passed. Three counters index
 * the same path, and the released one never overtakes the held one, so each lock is given back
 * once. Done returns the locks that are left, so the command has to end through it.
 */
namespace orvel.game;

/// <summary>A lawnmower drives off, clears all cells before it up to the edge of the board, and counts for its target.</summary>
public sealed class TriggerLawnmowerCmd : BaseCommand
{
    private const float DELAY_TIME_BEFORE_RUN = 0.3f;
    private const float AVERAGE_TIME_ONE_CELL = 0.2f, MIN_RUN_TIME = 0.6f, MAX_RUN_TIME = 1.6f;
    private const float FadeTime = 0.4f, CountTime = 0.18f;

    /// <summary>Cells before the lawnmower that it already draws in.</summary>
    private const float VACUUM_LEAD_CELLCOUND = 1.6f;

    /// <summary>Cells before the lawnmower in which nothing falls.</summary>
    private const int PRE_LOCK_CELL_MOVE_COUNT = 3;

    private readonly ElementModel _element;
    private readonly IElementView? _lawnmower;
    private readonly Vector2 _way;

    /// <summary>Up to the last cell that exists, with holes between.</summary>
    private readonly List<CellModel?> _path = [];

    private readonly float _moveTime;
    /// <summary>
    /// Starts below zero, so the mower stands still until the delay has passed.
    /// </summary>
    private float _passTime = -DELAY_TIME_BEFORE_RUN;
    private bool _collected;

    /// <summary>So many cells of the path have been held, cleared and let go.</summary>
    private int _held, _cleared, _released;

    public TriggerLawnmowerCmd(ElementModel mower)
    {
        _element = mower;
        _lawnmower = engine.currGridView.GetElement(mower);
        _way = DirectionUtil.dirToV2(mower.direction);
        LayPath();
        // Five cells take 1 second; two would take 0.4 and are raised to 0.6, ten would take 2 and
        // are cut to 1.6.
        _moveTime = Math.Clamp(_path.Count * AVERAGE_TIME_ONE_CELL, MIN_RUN_TIME, MAX_RUN_TIME);
        // Locked from construction on, so the first cells are held through the delay as well.
        Hold(PRE_LOCK_CELL_MOVE_COUNT);
    }

    public override string ToString() => "TriggerLawnmowerCmd";

    public override void Start()
    {
        if (_lawnmower?.Object is { } picture) engine.currGridView.SetBetweenItemTopAndEffect(picture);
        _lawnmower?.ShowAnim("go", setUpPose: true);
        engine.sounds.PlaySoundLanwmower(SoundManager.LawnmowerSoundType.Trigger);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _passTime += deltaTime;
        if (_passTime < 0) return;
        if (_path.Count == 0)
        {
            // It faces out of the board: one that has mown nothing does not count.
            Done();
            return;
        }

        // True only in the update that crosses zero, as the time before this step was still
        // negative.
        if (_passTime < deltaTime) (_lawnmower as ILawnmowerView)?.ShowRunEffect();
        // The cap at 1 ends the drive at the full path length, so even one long frame clears the
        // whole path before Done.
        Drive(_path.Count * Ease.InOutSine.At(Math.Min(_passTime / _moveTime, 1)));
        var left = _moveTime - _passTime;
        if (left < FadeTime) _lawnmower?.Object.SetAlpha(Math.Max(left, 0) / FadeTime);
        if (left < CountTime) Count();
        if (left <= 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        Release(_held);
        engine.currGridView.DestroyItem(_lawnmower);
        base.Done();
    }

    private void LayPath()
    {
        if (_way == Vector2.Zero)
        {
            GameDebug.LogError("割草机方向不支持：" + _element.direction);
            return;
        }

        var place = _element.position;
        while (true)
        {
            place = place.Add((int)_way.Y, (int)_way.X);
            if (!engine.grid.IsValidCell(place.row, place.col)) break;
            // Holes stay in the list as null, so that an index always equals the distance in
            // cells.
            _path.Add(engine.grid.GetCellAt(place));
        }

        while (_path is [.., null]) _path.RemoveAt(_path.Count - 1);
    }

    private void Drive(float distance)
    {
        _lawnmower?.Place(_element.col + (_way.X * distance), _element.row + (_way.Y * distance));
        // At distance 2.5 on a path of six, five cells are locked, four cleared and two unlocked.
        Hold((int)distance + PRE_LOCK_CELL_MOVE_COUNT);
        var reach = Math.Min((int)(distance + VACUUM_LEAD_CELLCOUND), _path.Count);
        while (_cleared < reach) Clear(_path[_cleared++]);
        Release(Math.Min((int)distance, _held));
    }

    private void Clear(CellModel? cell)
    {
        if (cell == null) return;
        if (cell.element is { isElimLocked: false } piece)
            engine.currGridView.GetElement(piece)?.ShowMoveToLawnmowerAnim(_element.direction);
        engine.ClearCell(cell, GameConfig.ELIMINATE_TIME);
    }

    private void Count()
    {
        // Update calls this repeatedly near the end; the flag lets the mower count once.
        if (_collected) return;
        _collected = true;
        var targetIndex = engine.CountForTarget(ItemType.Element, (int)ElementType.Lawnmower, _element.color);
        if (targetIndex >= 0) _lawnmower?.ShowCollectAnim(targetIndex);
    }

    private void Hold(int count)
    {
        for (count = Math.Min(count, _path.Count); _held < count; _held++)
        {
            _path[_held]?.AddOneRecieveLocker();
            _path[_held]?.AddOneDropLocker();
        }
    }

    private void Release(int count)
    {
        for (; _released < count; _released++)
        {
            _path[_released]?.RemoveOneRecieveLocker();
            _path[_released]?.RemoveOneDropLocker();
        }
    }
}
