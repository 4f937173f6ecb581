namespace orvel.game;

/// <summary>What flies off a piece that is hit: the effect of a template, shown for so many seconds.</summary>
public sealed record Burst(string Path, float Seconds = 1, float Delay = 0);
