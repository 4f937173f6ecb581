namespace orvel.game;

/// <summary>A key flies to the next door and opens one of its locks. Without a door it is simply gone.</summary>
public sealed class ElimKeyCmd(ElementModel key) : ElimElementCmd(key, -1)
{
    private const float UnlockTime = 0.1f;
    private const float FadeTime = 0.9f;

    /// <summary>Keys reach a door at least so many seconds apart.</summary>
    private const float BetweenKeys = 0.2f;

    private const int EliminatedState = 5;

    private ElementModel? door;
    private float timeLeft;
    private bool hasUnlocked;

    public override string ToString() => "ElimKeyCmd";

    public override void Start()
    {
        base.Start();
        door = engine.grid.GetDoor();
        if (door == null)
        {
            view?.SetState(EliminatedState);
            return;
        }

        timeLeft = Flights.Seconds(element.position, door.position) + UnlockTime;
        while (engine.flyingKeys.Find(IsTooNear) is { } other) timeLeft = other.timeLeft + BetweenKeys;
        engine.flyingKeys.Add(this);
        view?.FlyTo(door, timeLeft - UnlockTime);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeLeft -= deltaTime;
        if (timeLeft > 0) return;
        if (door == null || hasUnlocked)
        {
            Done();
            return;
        }

        hasUnlocked = true;
        timeLeft = FadeTime;
        engine.flyingKeys.Remove(this);
        if (engine.grid.GetCellAt(door.position) is { } cell && cell.element == door) engine.EliminateCell(cell, ElimSource.None);
    }

    private bool IsTooNear(ElimKeyCmd other) =>
        other.door == door && Math.Abs(other.timeLeft - timeLeft) < BetweenKeys - 0.001f;
}
