namespace orvel.game;

/// <summary>What a player risks in a level of an event, with the keys that tell whether leaving costs it.</summary>
public sealed record LevelStake(string Picture, string IsLost, string IsKept);
