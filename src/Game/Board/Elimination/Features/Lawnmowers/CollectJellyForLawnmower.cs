/*
 * Keeps an eliminated jelly's flight running as a command and feeds the mower one piece only when
 * the time is up.
 */
namespace orvel.game;

/// <summary>An eliminated jelly is sucked into a lawnmower.</summary>
public sealed class CollectJellyForLawnmower(ElementModel jelly, ElementModel mower) : BaseCommand
{
    private const float FLY_TIME_MIN = 0.7f, FLY_TIME_MAX = 1.5f;

    /// <summary>
    /// Set once from both positions; Start hands the same value to the effect, so the piece counts
    /// when the flight ends.
    /// </summary>
    private float _timeLeft = Flights.Seconds(jelly.position, mower.position, FLY_TIME_MIN, FLY_TIME_MAX);

    public override string ToString() => "CollectJellyForLawnmower";

    public override void Start() => engine.effects.FlyToLawnmower(jelly, mower, _timeLeft);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        engine.FeedLawnmower(mower);
        if (engine.grid.GetCellAt(mower.position) is { } cell) engine.currGridView.ShakeCurtain(cell);
        Done();
    }
}
