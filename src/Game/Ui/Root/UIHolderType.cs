namespace orvel.game;

/// <summary>The parts that every interface has, from back to front.</summary>
public enum UIHolderType
{
    /// <summary>What belongs to the scene: bars and buttons.</summary>
    HUD,

    /// <summary>Everything that opens and is closed again.</summary>
    Box,

    /// <summary>What is always seen: counters, short notices.</summary>
    Info,

    /// <summary>What flies over all of it.</summary>
    Effect,
}
