namespace orvel.game;

/// <summary>A gain that the player owns already, but that a counter shows only when its reward has flown there.</summary>
/// <param name="delayTime">Unscaled seconds from now on; the largest number holds it until it is removed.</param>
/// <param name="value">The amount held back.</param>
/// <param name="delayTimeNotSure">True never ends it by time.</param>
public sealed class PropertyViewDelayInfo<T>(float delayTime, T value, bool delayTimeNotSure)
{
    private readonly double _endsAt = World.Current.Clock.Unscaled + delayTime;

    public T Value => value;

    public bool DelayTimeNotSure => delayTimeNotSure;

    /// <summary>The reward has landed.</summary>
    public bool Check => !delayTimeNotSure && World.Current.Clock.Unscaled >= _endsAt;
}
