namespace orvel.game;

/// <summary>A lawnmower drives off, clears all cells before it up to the edge of the window, and counts for its target.</summary>
public sealed class TriggerLawnmowerCmd : BaseCommand
{
    private const float StartTime = 0.3f;
    private const float CellTime = 0.2f, ShortestDrive = 0.6f, LongestDrive = 1.6f;
    private const float FadeTime = 0.4f, CountTime = 0.18f;

    /// <summary>Cells before the lawnmower that it already draws in.</summary>
    private const float Suction = 1.6f;

    /// <summary>Cells before the lawnmower in which nothing falls.</summary>
    private const int Ahead = 3;

    private const float CellDelay = 0.334f;

    private readonly ElementModel _mower;
    private readonly IElementView? _view;
    private readonly Vector2 _way;

    /// <summary>Up to the last cell that exists, with holes between.</summary>
    private readonly List<CellModel?> _path = [];

    private readonly float _driveTime;
    private float _time = -StartTime;
    private bool _hasCounted;

    /// <summary>So many cells of the path have been held, cleared and let go.</summary>
    private int _held, _cleared, _released;

    public TriggerLawnmowerCmd(ElementModel mower)
    {
        _mower = mower;
        _view = engine.currGridView.GetElement(mower);
        _way = DirectionUtil.dirToV2(mower.direction);
        LayPath();
        _driveTime = _path.Count == 0 ? 0 : Math.Clamp(_path.Count * CellTime, ShortestDrive, LongestDrive);
        Hold(Ahead);
    }

    public override string ToString() => "TriggerLawnmowerCmd";

    public override void Start()
    {
        if (_view?.Object is { } picture) engine.currGridView.SetBetweenItemTopAndEffect(picture);
        _view?.ShowAnim("go", setUpPose: true);
        engine.sounds.PlaySound("Vacuum_Trigger");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _time += deltaTime;
        if (_time < 0) return;
        if (_driveTime > 0) Drive(_path.Count * Ease.InOutSine.At(_time / _driveTime));
        var left = _driveTime - _time;
        if (left < FadeTime) _view?.Object.SetAlpha(Math.Max(left, 0) / FadeTime);
        if (left < CountTime) Count();
        if (left <= 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        Release(_held);
        engine.currGridView.DestroyItem(_view);
        base.Done();
    }

    private void LayPath()
    {
        if (_way == Vector2.Zero)
        {
            GameDebug.LogError("割草机方向不支持：" + _mower.direction);
            return;
        }

        var place = _mower.position;
        while (true)
        {
            place = place.Add((int)_way.Y, (int)_way.X);
            if (!engine.grid.activeRange.Contains(place)) break;
            _path.Add(engine.grid.GetCellAt(place));
        }

        while (_path is [.., null]) _path.RemoveAt(_path.Count - 1);
    }

    private void Drive(float distance)
    {
        _view?.Place(_mower.col + (_way.X * distance), _mower.row + (_way.Y * distance));
        Hold((int)distance + Ahead);
        for (var reach = Math.Min((int)(distance + Suction), _path.Count); _cleared < reach; _cleared++) Clear(_path[_cleared]);
        Release(Math.Min((int)distance, _held));
    }

    private void Clear(CellModel? cell)
    {
        if (cell == null) return;
        if (cell.element is { isElimLocked: false } piece)
            engine.currGridView.GetElement(piece)?.ShowMoveToLawnmowerAnim(_mower.direction);
        engine.ClearCell(cell, CellDelay);
    }

    private void Count()
    {
        if (_hasCounted) return;
        _hasCounted = true;
        var targetIndex = engine.CountForTarget(ItemType.Element, (int)ElementType.Lawnmower, _mower.color);
        if (targetIndex >= 0) _view?.ShowCollectAnim(targetIndex);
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
