namespace orvel.game;

/// <summary>A wave of shakes that runs from an explosion over the board, ring by ring.</summary>
public sealed class SquareElementShakeCmd(GridPosition startPos) : BaseCommand
{
    private const float StepInterval = 0.06f;
    private const float BasicMagnitude = 0.06f;
    private const int WeakestRing = 9;

    private float timeCount = StepInterval;
    private int step;

    public override string ToString() => "SquareElementShakeCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (timeCount < StepInterval) return;
        timeCount = 0;
        step++;
        if (ShakeRing()) engine.StartSideShake();
        else Done();
    }

    /// <summary>Shakes the ring's cells on screen. False once the whole ring lies outside.</summary>
    private bool ShakeRing()
    {
        var window = engine.grid.activeRange;
        var (row, col) = (startPos.row, startPos.col);
        var left = col - step >= window.minCol;
        var right = col + step <= window.maxCol;
        var top = row + step <= window.maxRow;
        var bottom = row - step >= window.minRow;
        for (var i = -step; i < step; i++)
        {
            if (left) Shake(i, -step);
            if (right) Shake(i + 1, step);
            if (top) Shake(step, i);
            if (bottom) Shake(-step, i + 1);
        }

        return left || right || top || bottom;
    }

    private void Shake(int dRow, int dCol)
    {
        var push = Vector2.Normalize(new Vector2(dCol, dRow)) * (WeakestRing - step) * BasicMagnitude;
        engine.TryShakeElementOnCell(
            engine.grid.GetActiveCellAt(startPos.row + dRow, startPos.col + dCol),
            new(push, 0.2f), new(push * -1.8f, 0.2f), new(push * 1.3f, 0.2f), new(push * -0.5f, 0.3f));
    }
}
