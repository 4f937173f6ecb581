namespace orvel.game;

/// <summary>A key flies to the next door and opens one of its locks. Without a door it is simply gone.</summary>
public sealed class ElimKeyCmd(ElementModel key) : ElimElementCmd(key, -1)
{
    private const float UnlockTime = 0.1f;
    private const float FadeTime = 0.9f;

    /// <summary>Keys reach a door at least so many seconds apart.</summary>
    private const float BetweenKeys = 0.2f;

    private const int EliminatedState = 5;

    private ElementModel? _door;
    private float _timeLeft;
    private bool _hasUnlocked;

    public override string ToString() => "ElimKeyCmd";

    public override void Start()
    {
        base.Start();
        _door = engine.grid.GetDoor();
        if (_door == null)
        {
            view?.SetState(EliminatedState);
            return;
        }

        _timeLeft = Flights.Seconds(element.position, _door.position) + UnlockTime;
        while (engine.flyingKeys.Find(IsTooNear) is { } other) _timeLeft = other._timeLeft + BetweenKeys;
        engine.flyingKeys.Add(this);
        view?.FlyTo(_door, _timeLeft - UnlockTime);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        if (_door == null || _hasUnlocked)
        {
            Done();
            return;
        }

        _hasUnlocked = true;
        _timeLeft = FadeTime;
        engine.flyingKeys.Remove(this);
        if (engine.grid.GetCellAt(_door.position) is { } cell && cell.element == _door)
            engine.EliminateCell(cell, ElimSource.None);
    }

    private bool IsTooNear(ElimKeyCmd other) =>
        other._door == _door && Math.Abs(other._timeLeft - _timeLeft) < BetweenKeys - 0.001f;
}
