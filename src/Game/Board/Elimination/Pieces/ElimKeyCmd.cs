namespace orvel.game;

/// <summary>A key flies to the next door and opens one of its locks. Without a door it is simply gone.</summary>
public sealed class ElimKeyCmd(ElementModel key) : ElimElementCmd(key, -1)
{
    private const float UnlockTime = 0.1f;
    private const float FadeTime = 0.9f;

    /// <summary>A key that is hurried ahead of others still takes the time to fade.</summary>
    private const float ShortestFlight = 0.15f;

    /// <summary>Keys reach a door at least so many seconds apart.</summary>
    private const float BetweenKeys = 0.2f;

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
            (view as ICourierView)?.ShowWasted();
            return;
        }

        engine.flyingKeys.TryAdd(_door, new(BetweenKeys));
        var flight = Flights.Seconds(element.position, _door.position);
        flight = Math.Max(engine.flyingKeys[_door].CorrectFlyTime(flight, engine.World.Clock.Now), ShortestFlight);
        _timeLeft = flight + UnlockTime;
        (view as ICourierView)?.FlyTo(_door, flight);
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
        if (engine.grid.GetCellAt(_door.position) is not { } cell || cell.element != _door) return;

        // A key reaches the door itself, whatever lies over it.
        engine.currGridView.ShakeCurtain(cell);
        engine.EliminateElement(cell, _door, null, false, ElimSource.None, null);
        if (_door.isDead) BreakCovers(_door.range);
    }

    /// <summary>Nothing falls in below a cover, so none may stay behind over an empty cell.</summary>
    private void BreakCovers(GridRange range)
    {
        foreach (var cell in engine.grid.CellsIn(range))
        {
            while (cell.obstacle is { isInvincible: false, isDead: false } cover) engine.BreakObstacle(cover, true);
        }
    }
}
