namespace orvel.game;

/// <summary>A broken honey jar splashes honey along its row or column, cell by cell to the edges of the window.</summary>
public sealed class SplashHoneyCmd(ElementModel jar) : BaseCommand
{
    private const float LeastTime = 0.4f;

    private readonly bool _isHorizontal = jar.subType == (int)HoneyJarType.Horizontal;
    private float _timeCount;
    private int _elimStep;
    private bool _elimDone;

    public override string ToString() => "SplashHoneyCmd";

    public override void Start() => engine.effects.ShowSplashHoneyEffect(jar.row, jar.col, _isHorizontal ? 0 : 90);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        for (; !_elimDone && _elimStep <= _timeCount * GameConfig.HONEYJAR_EXPLODE_SPEED; _elimStep++)
        {
            var goesOn = Splash(-_elimStep);
            if (_elimStep > 0) _elimDone = !Splash(_elimStep) && !goesOn;
        }

        if (_elimDone && _timeCount >= LeastTime) Done();
    }

    /// <summary>False beyond the edge of the window.</summary>
    private bool Splash(int distance)
    {
        var place = _isHorizontal ? jar.position.Add(0, distance) : jar.position.Add(distance, 0);
        if (!engine.grid.activeRange.Contains(place)) return false;
        if (engine.grid.GetCellAt(place) is { CanHoney: true } cell) engine.SplashHoney(cell);
        return true;
    }
}
