namespace orvel.game;

/// <summary>A broken honey jar splashes honey along its row or column, cell by cell to the edges of the window.</summary>
public sealed class SplashHoneyCmd(ElementModel jar) : BaseCommand
{
    private const float CellsASecond = 8;
    private const float LeastTime = 0.4f;

    private readonly bool isHorizontal = jar.subType == (int)HoneyJarType.Horizontal;
    private float timeCount;
    private int elimStep;

    public override string ToString() => "SplashHoneyCmd";

    public override void Start() => engine.effects.ShowSplashHoneyEffect(jar.row, jar.col, isHorizontal ? 0 : 90);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        var window = engine.grid.activeRange;
        var last = Math.Max(window.rowSpan, window.colSpan);
        for (; elimStep <= timeCount * CellsASecond && elimStep < last; elimStep++)
        {
            Splash(elimStep);
            if (elimStep > 0) Splash(-elimStep);
        }

        if (elimStep >= last && timeCount >= LeastTime) Done();
    }

    private void Splash(int distance)
    {
        var (row, col) = isHorizontal ? (jar.row, jar.col + distance) : (jar.row + distance, jar.col);
        if (engine.grid.GetActiveCellAt(row, col) is { CanHoney: true } cell) engine.SplashHoney(cell);
    }
}
