namespace Velkit;

/// <summary>The machine's battery, as far as whoever started the game lets it be read.</summary>
public sealed class Battery
{
    public static Battery Current => World.Current.Single<Battery>();

    /// <summary>Per cent, or -1 without a battery, and whether it is being charged.</summary>
    public Func<(int Percent, bool IsCharging)> Read { get; set; } = static () => (-1, false);
}
