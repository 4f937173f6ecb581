/*
 * Waits for the mower's readyTime, then makes it vulnerable with one hit point and eliminates its
 * cell.
 */
namespace orvel.game;

/// <summary>Sets a full lawnmower off as soon as its gauge shows it.</summary>
public sealed class DelayElimLawnmower(CellModel cell) : BaseCommand
{
    private readonly ElementModel _mower = cell.element!;

    private bool ReadToRun => engine.World.Clock.Now >= _mower.readyTime;

    public override string ToString() => "DelayElimLawnmower";

    public override void Update(float deltaTime)
    {
        if (isDone || !ReadToRun) return;
        // The cell may hold another piece after the wait; then nothing is hit.
        if (cell.element == _mower)
        {
            _mower.isInvincible = false;
            _mower.hp = 1;
            engine.EliminateCell(cell, ElimSource.None);
        }

        Done();
    }
}
