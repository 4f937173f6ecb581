namespace orvel.game;

/// <summary>The coins of a special piece that went off in the bonus phase fly to the counter.</summary>
public sealed class FlyingCashCmd(int cashValue, GridPosition start) : BaseCommand
{
    private const float ShowTime = 0.8f;
    private const float FlyTime = 1.5f;

    private float _timeLeft = ShowTime + FlyTime;

    public override string ToString() => "FlyingCashCmd";

    public override void Start() => engine.effects.FlyCoinToCounter(new(start.col, start.row), ShowTime, FlyTime);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        engine.levelPlay.AddCash(cashValue);
        Done();
    }
}
