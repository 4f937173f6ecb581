/*
 * Sends growing square rings out from startPos. Each time StepInterval has passed, Update widens
 * the ring by one, and ShakeRing shakes those sides that still lie in the board's active range.
 * The command ends at the first ring with no side left in it.
 */
namespace orvel.game;

/// <summary>A wave of shakes that runs from an explosion over the board, ring by ring.</summary>
public sealed class SquareElementShakeCmd(GridPosition startPos) : BaseCommand
{
    private const float StepInterval = 0.06f;
    private const float BasicMagnitude = 0.06f;
    private const int WeakestRing = 9;

    /// <summary>
    /// Starts full, so the first Update shakes ring 1 without a wait.
    /// </summary>
    private float _timeCount = StepInterval;
    private int _step;

    /// <summary>The wave is still on its way.</summary>
    public bool isCommandActive => !isDone;

    public override string ToString() => "SquareElementShakeCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount < StepInterval) return;
        _timeCount = 0;
        _step++;
        if (ShakeRing()) engine.StartSideShake();
        else Done();
    }

    /// <summary>Shakes the ring's cells on screen. False once the whole ring lies outside.</summary>
    private bool ShakeRing()
    {
        var window = engine.grid.activeRange;
        var row = startPos.row;
        var col = startPos.col;
        var left = col - _step >= window.minCol;
        var right = col + _step <= window.maxCol;
        var top = row + _step <= window.maxRow;
        var bottom = row - _step >= window.minRow;
        // Each side takes 2 * _step cells and leaves one of its corners to the next side, so no
        // cell is shaken twice: ring 1 has 2 cells a side, 8 in all.
        for (var i = -_step; i < _step; i++)
        {
            if (left) Shake(i, -_step);
            if (right) Shake(i + 1, _step);
            if (top) Shake(_step, i);
            if (bottom) Shake(-_step, i + 1);
        }

        return left || right || top || bottom;
    }

    private void Shake(int dRow, int dCol)
    {
        // Ring 1 is pushed by 8 * 0.06 = 0.48, ring 8 by 0.06. _step is at least 1 here, so the
        // vector is never zero and can be normalized.
        var push = Vector2.Normalize(new Vector2(dCol, dRow)) * (WeakestRing - _step) * BasicMagnitude;
        engine.TryShakeElementOnCell(
            engine.grid.GetActiveCellAt(startPos.row + dRow, startPos.col + dCol),
            new(push, 0.2f), new(push * -1.8f, 0.2f), new(push * 1.3f, 0.2f), new(push * -0.5f, 0.3f));
    }
}
