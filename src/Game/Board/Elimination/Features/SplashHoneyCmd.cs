namespace orvel.game;

/// <summary>A broken honey jar splashes honey along its row or column, cell by cell to the edges of the window.</summary>
public sealed class SplashHoneyCmd(ElementModel jar) : BaseCommand
{
    private const float CellsASecond = 8;
    private const float LeastTime = 0.4f;

    private readonly bool _isHorizontal = jar.subType == (int)HoneyJarType.Horizontal;
    private float _timeCount;
    private int _elimStep;

    public override string ToString() => "SplashHoneyCmd";

    public override void Start() => engine.effects.ShowSplashHoneyEffect(jar.row, jar.col, _isHorizontal ? 0 : 90);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        var window = engine.grid.activeRange;
        var last = Math.Max(window.rowSpan, window.colSpan);
        for (; _elimStep <= _timeCount * CellsASecond && _elimStep < last; _elimStep++)
        {
            Splash(_elimStep);
            if (_elimStep > 0) Splash(-_elimStep);
        }

        if (_elimStep >= last && _timeCount >= LeastTime) Done();
    }

    private void Splash(int distance)
    {
        var (row, col) = _isHorizontal ? (jar.row, jar.col + distance) : (jar.row + distance, jar.col);
        if (engine.grid.GetActiveCellAt(row, col) is { CanHoney: true } cell) engine.SplashHoney(cell);
    }
}
