namespace orvel.game;

/// <summary>A gain of lives and of seconds without losing any.</summary>
public readonly record struct EnergyStruct(int num, int time);
