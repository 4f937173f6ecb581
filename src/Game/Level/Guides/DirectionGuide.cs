/*
 * Sends a wave of arrows down the streams of the current board at intervals, as long as it is not
 * paused. OnUpdate uses one clock for two phases: the pause between waves, then the wave itself,
 * whose length DrawDirection takes from the longest stream. Each arrow is a routine that waits its
 * turn, fades in and out and destroys itself. CheatShowDirection stands apart from this clock and
 * draws all cells at once.
 */
namespace orvel.game;

/// <summary>Shows now and then where pieces fall: arrows that run along every stream.</summary>
public sealed class DirectionGuide : Component
{
    private const float FirstPause = 3;
    private const float Step = 0.2f;
    private const float Depth = -10;
    private const float CheatTime = 8;
    private const string Arrow = "Level/Grid/arrow_down";

    private bool _isRunning = true;
    private bool _isGuiding;
    private float _guidingTime;
    /// <summary>
    /// Starts the clock part of the way, so the first wave comes after 3 seconds; an interval
    /// shorter than that is waited out in full.
    /// </summary>
    private float _timeCount = Math.Max(0, GameConfig.DIR_INTERVAL - FirstPause);

    private static GridModel? Board => LevelController.Current?.level.currentGrid;

    /// <summary>What runs goes on; nothing new begins.</summary>
    public void Pause() => _isRunning = false;

    public void Resume() => _isRunning = true;

    /// <summary>Shows the direction of every cell at once, in colours for developers.</summary>
    public void CheatShowDirection()
    {
        if (Board is not { } grid) return;
        foreach (var cell in grid.AllActiveCells())
        {
            if (cell.direction == Vector2.Zero || AssetUtility.InstantiatePrefab(Arrow) is not { } arrow) continue;
            arrow.Name = $"cheatArrow_r{cell.row}c{cell.col}";
            arrow.SetParent(Object, false);
            arrow.setColor(ColorOf(cell));
            // Only straight directions have an angle: down gives 0, up 180, right 90 and left -90.
            // A slanting one is logged, and its arrow is put at the origin.
            if (AngleOf(cell.direction) is { } angle)
            {
                arrow.LocalPosition = new(cell.col, cell.row, Depth);
                arrow.LocalAngle = angle;
            }
            else
            {
                GameDebug.LogError($"Cell{cell.pos} has wrong direction:{cell.direction}");
                arrow.LocalPosition = new(0, 0, Depth);
            }

            // Heads are drawn twice as wide and tails twice as long.
            arrow.LocalScale *= new Vector3(grid.heads.Contains(cell) ? 2 : 1, grid.tails.Contains(cell) ? 2 : 1, 1);
            AssetUtility.PoolDestroy(arrow, CheatTime);
        }
    }

    protected override void OnUpdate(float delta)
    {
        // A pause stops the clock only between waves, so a wave under way still counts to its end.
        if (!_isGuiding && !_isRunning) return;
        _timeCount += delta;
        if (_isGuiding && _timeCount >= _guidingTime)
        {
            _isGuiding = false;
            // The next interval counts from the end of the wave, not from its start.
            _timeCount = 0;
        }
        else if (!_isGuiding && _timeCount >= GameConfig.DIR_INTERVAL)
        {
            _timeCount = 0;
            DrawDirection();
        }
    }

    private static Color ColorOf(CellModel cell) => cell switch
    {
        { HasGenerator: true, generatorEnable: true } => new(0.6f, 1, 0),
        { HasGenerator: true } => new(1, 0, 0),
        _ => cell.rawDirection != Vector2.Zero ? new(0, 1, 1) : Color.White,
    };

    /// <summary>The arrow points down where nothing turns it.</summary>
    private static float? AngleOf(Vector2 direction) => (direction.X, direction.Y) switch
    {
        (0, not 0) => (direction.Y * 90) + 90,
        (not 0, 0) => direction.X * 90,
        _ => null,
    };

    private void DrawDirection()
    {
        // With no stream to draw this stays 0, and the next update ends the wave.
        _guidingTime = 0;
        _isGuiding = true;
        foreach (var head in Board?.heads ?? [])
        {
            if (head is { HasGenerator: true, next: not null }) _guidingTime = Math.Max(_guidingTime, DrawAlongDirection(head));
        }
    }

    /// <summary>Sends a wave down a stream and gives the seconds until it has faded.</summary>
    private float DrawAlongDirection(CellModel head)
    {
        var index = 0;
        // The index grows for cells that get no arrow too, so the wave keeps its pace across them.
        // Three cells start at 0, 0.2 and 0.4 seconds and give 1.4, which covers the last arrow's
        // 0.5 seconds.
        for (var cell = head; cell != null; cell = cell.next) DrawDirArrow(cell, index++ * Step);
        return ((index - 1) * Step) + 1;
    }

    private void DrawDirArrow(CellModel cell, float delay)
    {
        if (cell.direction == Vector2.Zero || Board?.IsActiveCell(cell) != true) return;
        StartRoutine(CreateArrow(delay, cell.col, cell.row, AngleOf(cell.direction) ?? 0));
    }

    private IEnumerator<Wait?> CreateArrow(float delay, float x, float y, float rotate)
    {
        // The arrow is created only after the delay, so none lies on the board before its turn.
        yield return Wait.Seconds(delay);
        if (AssetUtility.InstantiatePrefab(Arrow) is not { } arrow) yield break;
        arrow.SetParent(Object, false);
        arrow.LocalPosition = new(x, y, Depth);
        arrow.LocalAngle = rotate;
        arrow.Hide();
        arrow.RunActions(new KKFadeIn(0.2f), new KDelayTime(0.1f), new KKFadeOut(0.2f), new KDestroy());
    }
}
