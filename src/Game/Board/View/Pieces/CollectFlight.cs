namespace orvel.game;

/// <summary>How a collected piece shows itself and then flies to the counter of its target.</summary>
/// <param name="Curve">One of the common curves of the effects.</param>
/// <param name="Show">Played once before it flies.</param>
/// <param name="Flying">Played in a loop from then on.</param>
/// <param name="Delay">Seconds before it shows itself.</param>
/// <param name="Hold">Seconds that it then stays.</param>
/// <param name="HasBurst">It leaves its cell with a burst.</param>
/// <param name="Trail">What follows it.</param>
public sealed record CollectFlight(
    int Curve = EffectController.CURVE_ITEM_FLY,
    string Show = "",
    string Flying = "",
    float Delay = 0,
    float Hold = 0,
    bool HasBurst = false,
    string? Trail = null)
{
    public const string Sparks = "Effects/Particle/target/target_flying2";
}
