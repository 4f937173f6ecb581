namespace orvel.game;

/// <summary>
/// What hits mean for board features that have yet to come. A feature takes its operation from here into a file of its own.
/// </summary>
public sealed partial class Engine
{
    /// <summary>A broken honey jar splashes honey along its row or column.</summary>
    internal void SplashHoneyAround(ElementModel jar)
    {
    }
}
