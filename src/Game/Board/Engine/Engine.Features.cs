namespace orvel.game;

/// <summary>
/// The places of board features that have yet to come. Each answers whether it started something. A feature takes its
/// operation from here into a file of its own.
/// </summary>
public sealed partial class Engine
{
    public bool CreateAlternateFlyMobs(bool hasAnim) => false;

    internal bool TriggerPopcorns() => false;

    internal bool TriggerBubbleNozzles() => false;

    internal bool BreakBubbles() => false;

    internal bool HoneyJarCreate() => false;
}
