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

    private readonly ElementModel mower;
    private readonly IElementView? view;
    private readonly Vector2 way;

    /// <summary>Up to the last cell that exists, with holes between.</summary>
    private readonly List<CellModel?> path = [];

    private readonly float driveTime;
    private float time = -StartTime;
    private bool hasCounted;

    /// <summary>So many cells of the path have been held, cleared and let go.</summary>
    private int held, cleared, released;

    public TriggerLawnmowerCmd(ElementModel mower)
    {
        this.mower = mower;
        view = engine.currGridView.GetElement(mower);
        way = DirectionUtil.dirToV2(mower.direction);
        LayPath();
        driveTime = path.Count == 0 ? 0 : Math.Clamp(path.Count * CellTime, ShortestDrive, LongestDrive);
        Hold(Ahead);
    }

    public override string ToString() => "TriggerLawnmowerCmd";

    public override void Start()
    {
        if (view?.Object is { } picture) engine.currGridView.SetBetweenItemTopAndEffect(picture);
        view?.ShowAnim("go", setUpPose: true);
        engine.sounds.PlaySound("Vacuum_Trigger");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        time += deltaTime;
        if (time < 0) return;
        if (driveTime > 0) Drive(path.Count * Ease.InOutSine.At(time / driveTime));
        var left = driveTime - time;
        if (left < FadeTime) view?.Object.SetAlpha(Math.Max(left, 0) / FadeTime);
        if (left < CountTime) Count();
        if (left <= 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        Release(held);
        engine.currGridView.DestroyItem(view);
        base.Done();
    }

    private void LayPath()
    {
        if (way == Vector2.Zero)
        {
            GameDebug.LogError("割草机方向不支持：" + mower.direction);
            return;
        }

        var place = mower.position;
        while (true)
        {
            place = place.Add((int)way.Y, (int)way.X);
            if (!engine.grid.activeRange.Contains(place)) break;
            path.Add(engine.grid.GetCellAt(place));
        }

        while (path is [.., null]) path.RemoveAt(path.Count - 1);
    }

    private void Drive(float distance)
    {
        view?.Place(mower.col + (way.X * distance), mower.row + (way.Y * distance));
        Hold((int)distance + Ahead);
        for (var reach = Math.Min((int)(distance + Suction), path.Count); cleared < reach; cleared++) Clear(path[cleared]);
        Release(Math.Min((int)distance, held));
    }

    private void Clear(CellModel? cell)
    {
        if (cell == null) return;
        if (cell.element is { isElimLocked: false } piece) engine.currGridView.GetElement(piece)?.ShowMoveToLawnmowerAnim(mower.direction);
        engine.ClearCell(cell, CellDelay);
    }

    private void Count()
    {
        if (hasCounted) return;
        hasCounted = true;
        var targetIndex = engine.CountForTarget(ItemType.Element, (int)ElementType.Lawnmower, mower.color);
        if (targetIndex >= 0) view?.ShowCollectAnim(targetIndex);
    }

    private void Hold(int count)
    {
        for (count = Math.Min(count, path.Count); held < count; held++)
        {
            path[held]?.AddOneRecieveLocker();
            path[held]?.AddOneDropLocker();
        }
    }

    private void Release(int count)
    {
        for (; released < count; released++)
        {
            path[released]?.RemoveOneRecieveLocker();
            path[released]?.RemoveOneDropLocker();
        }
    }
}
