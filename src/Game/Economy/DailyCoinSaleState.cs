namespace orvel.game;

/// <summary>What the daily sale of coins remembers.</summary>
public sealed class DailyCoinSaleState : KeptRecord;
